/*
 * Loads the rankings' sprites by their resource paths. Numbers outside a set take its nearest end,
 * so callers needn't clamp them.
 */
using Engine;

namespace Nimbril;

/// <content>The rankings.</content>
public sealed partial class UIFactory
{
    public static Sprite? IconTabGlobalRanking => Resources.Load<Sprite>("icons/icon-globe");

    public static Sprite? IconTabLocalRanking => Resources.Load<Sprite>("icons/icon-flag");

    /// <summary>
    /// Takes a place counted from 0, not a rank: -1 and 0 give gold, 2 and above bronze.
    /// </summary>
    public static Sprite? GetRankingMedal(int index)
        => Resources.Load<Sprite>("icons/icon-medal-" + index switch { <= 0 => "gold", 1 => "silver", _ => "bronze" });

    /// <summary>The frame around the best players: its top, its sides and its end.</summary>
    public static Sprite? GetRankingDeco(int index)
        => Resources.Load<Sprite>("rankings/frame-" + index switch { <= 0 => "top", 1 => "sides", _ => "end" });

    public static Sprite? GetRankingBoard(bool isMine) => Resources.Load<Sprite>(isMine ? "rankings/row-mine" : "rankings/row");
}
