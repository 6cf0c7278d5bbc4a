using System.Collections.Generic;

namespace MatchThree;

public enum MatchPatern
{
    NoMatch = -1,
    Match3,
    Match4Vertical,
    Match5,
    MatchSquare,
    MatchL,
    MatchT,
    Match4Horizontal,
}

/// <summary>The cells of a pattern on the board.</summary>
/// <param name="Origin">Gets the power-up; null for three in a row.</param>
public sealed record MatchCalculateResult(MatchPatern PatternType, List<Cell> Result, Cell? Origin)
{
    public ItemType PowerUp => PatternType switch
    {
        MatchPatern.Match4Vertical or MatchPatern.Match4Horizontal => ItemType.Rocket,
        MatchPatern.Match5 => ItemType.LightBall,
        MatchPatern.MatchSquare => ItemType.Propeller,
        MatchPatern.MatchL or MatchPatern.MatchT => ItemType.Tnt,
        _ => ItemType.None,
    };
}
