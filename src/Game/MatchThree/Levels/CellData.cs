using Nimbril;

namespace MatchThree;

/// <summary>What a level puts on a cell. A cell without a middle item gets a random piece.</summary>
public sealed class CellData : ISerialize, IDeserialize
{
    public int Row { get; set; }
    public int Col { get; set; }
    public ItemType BotItemType { get; set; }
    public Direction BotItemOrientation { get; set; }
    public ItemType MidItemType { get; set; }
    public Direction MidItemOrientation { get; set; }
    public ItemType TopItemType { get; set; }
    public Direction TopItemOrientation { get; set; }

    /// <summary>A hole in the board.</summary>
    public bool IsExcluded { get; set; }

    public bool DataIsEmpty() => BotItemType == ItemType.None && MidItemType == ItemType.None && TopItemType == ItemType.None;

    public string Serialize() => Dictionary.Serialize(pairs =>
    {
        pairs.Add("row", Row);
        pairs.Add("col", Col);
        pairs.Add("bot", (int)BotItemType);
        pairs.Add("botO", (int)BotItemOrientation);
        pairs.Add("top", (int)TopItemType);
        pairs.Add("topO", (int)TopItemOrientation);
        pairs.Add("mid", (int)MidItemType);
        pairs.Add("midO", (int)MidItemOrientation);
        pairs.Add("exclude", IsExcluded);
    });

    public void Deserialize(string json) => Dictionary.Deserialize(json, pairs =>
    {
        (Row, Col, IsExcluded) = (pairs.GetInt("row"), pairs.GetInt("col"), pairs.GetBool("exclude"));
        (BotItemType, BotItemOrientation) = ((ItemType)pairs.GetInt("bot"), (Direction)pairs.GetInt("botO"));
        (TopItemType, TopItemOrientation) = ((ItemType)pairs.GetInt("top"), (Direction)pairs.GetInt("topO"));
        (MidItemType, MidItemOrientation) = ((ItemType)pairs.GetInt("mid"), (Direction)pairs.GetInt("midO"));
    });
}
