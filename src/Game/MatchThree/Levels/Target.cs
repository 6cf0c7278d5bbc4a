using System.Collections.Generic;
using Nimbril;

namespace MatchThree;

/// <summary>A goal: a number of one kind are to be collected.</summary>
public sealed class Target : ISerialize, IDeserialize
{
    public ItemType ItemType { get; set; }
    public int Number { get; set; }

    public string Serialize() => Dictionary.Serialize(pairs =>
    {
        pairs.Add("type", (int)ItemType);
        pairs.Add("number", Number);
    });

    public void Deserialize(string json)
        => Dictionary.Deserialize(json, pairs => (ItemType, Number) = ((ItemType)pairs.GetInt("type"), pairs.GetInt("number")));
}

/// <summary>The goals, and the moves that there are for them.</summary>
public sealed class TargetMove : ISerialize, IDeserialize
{
    public List<Target> Targets { get; } = [];
    public int Move { get; set; }

    /// <summary>A list of its own, with the same goals in it.</summary>
    public static TargetMove Clone(TargetMove other)
    {
        var copy = new TargetMove { Move = other.Move };
        copy.Targets.AddRange(other.Targets);
        return copy;
    }

    public string Serialize() => Dictionary.Serialize(pairs =>
    {
        pairs.AddWithDoubleQuote("targets", JsonHelper.JoinItems(Targets));
        pairs.Add("moves", Move);
    });

    public void Deserialize(string json) => Dictionary.Deserialize(json, pairs =>
    {
        JsonHelper.SplitItems(Targets, pairs.GetString("targets"));
        Move = pairs.GetInt("moves");
    });
}
