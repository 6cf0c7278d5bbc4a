using Engine;
using Nimbril;

/// <summary>The rush: a timed run of levels, each of which has one or more versions.</summary>
[Resource("Classic/RushConfig")]
public sealed partial class RushConfig : SingletonScriptableObject<RushConfig>
{
    public const int MaxLevel = 15;
    public const int LevelsPerStage = 5;

    private readonly int[] _sublevelCounts = [1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1];

    /// <summary>Levels count from 1; beyond the last there is none.</summary>
    public static int GetSublevelCount(int level) => level > MaxLevel ? 0 : Instance?._sublevelCounts[level - 1] ?? 0;
}
