using System.Collections.Generic;
using Nimbril;

namespace MatchThree;

public sealed class RailData : ISerialize, IDeserialize
{
    public ItemType ItemType { get; set; }
    public int Row { get; set; }
    public int Col { get; set; }
    public Direction Orientation { get; set; }

    public string Serialize() => Dictionary.Serialize(pairs =>
    {
        pairs.Add("type", (int)ItemType);
        pairs.Add("row", Row);
        pairs.Add("col", Col);
        pairs.Add("orientation", (int)Orientation);
    });

    public void Deserialize(string json) => Dictionary.Deserialize(json, pairs =>
    {
        (ItemType, Orientation) = ((ItemType)pairs.GetInt("type"), (Direction)pairs.GetInt("orientation"));
        (Row, Col) = (pairs.GetInt("row"), pairs.GetInt("col"));
    });
}

/// <summary>The train starts on the first rail and leaves from the last.</summary>
public sealed class PathData : ISerialize, IDeserialize
{
    public List<RailData> Rails { get; } = [];

    public string Serialize() => Dictionary.Serialize(pairs => pairs.AddWithDoubleQuote("railData", JsonHelper.JoinItems(Rails)));

    public void Deserialize(string json)
        => Dictionary.Deserialize(json, pairs => JsonHelper.SplitItems(Rails, pairs.GetString("railData")));
}
