using Engine;
using Nimbril;

/// <summary>The rush: a timed run of levels, each of which has one or more versions.</summary>
[Resource("Classic/RushConfig")]
public sealed partial class RushConfig : SingletonScriptableObject<RushConfig>
{
    public const int MaxLevel = LevelsPerStage * RushManager.TotalZone;
    public const int LevelsPerStage = 5;
    public const string LogEventName = "Rush";
    public const int TotalSeconds = 86400;

    /// <summary>Seconds from its end to the beginning of the next.</summary>
    public const int RestTime = 1;

    /// <summary>For each version of each level, the saga levels of the players whom it suits.</summary>
    private readonly MinMaxInt[][] _levels = ChallengeSublevels.OneEach(MaxLevel);

    /// <summary>Levels count from 1; beyond the last there is none.</summary>
    public static int GetSublevelCount(int level) => level > MaxLevel ? 0 : Instance?._levels[level - 1].Length ?? 0;

    public static int[] GetRandomSublevels(int[]? oldSublevels, int sagaMaxLevel)
        => ChallengeSublevels.Choose(Instance?._levels ?? [], oldSublevels, sagaMaxLevel);
}
