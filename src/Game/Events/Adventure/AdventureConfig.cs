using Engine;
using Nimbril;

/// <summary>The adventure: a timed run of levels, each of which has one or more versions.</summary>
[Resource("Classic/AdventureConfig")]
public sealed partial class AdventureConfig : SingletonScriptableObject<AdventureConfig>
{
    public const int MaxLevel = LevelsPerStage * RushManager.TotalZone;
    public const int LevelsPerStage = 3;
    public const string LogEventName = "Adventure";
    public const int TotalSeconds = 86400;

    /// <summary>Seconds from its end to the beginning of the next.</summary>
    public const int RestTime = 1;

    /// <summary>For each version of each level, the saga levels of the players whom it suits.</summary>
    private readonly MinMaxInt[][] _levels = ChallengeSublevels.OneEach(MaxLevel);

    private readonly int _ticketPerPlay = 1;

    /// <summary>As the cost icons show it.</summary>
    public static int TicketPerPlay => Instance?._ticketPerPlay ?? 1;

    /// <summary>Levels count from 1; beyond the last there is none.</summary>
    public static int GetSublevelCount(int level) => level > MaxLevel ? 0 : Instance?._levels[level - 1].Length ?? 0;

    public static int[] GetRandomSublevels(int[]? oldSublevels, int sagaMaxLevel)
        => ChallengeSublevels.Choose(Instance?._levels ?? [], oldSublevels, sagaMaxLevel);
}
