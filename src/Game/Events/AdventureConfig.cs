using Engine;
using Nimbril;

/// <summary>The adventure: a timed run of levels, each of which has one or more versions.</summary>
[Resource("Classic/AdventureConfig")]
public sealed partial class AdventureConfig : SingletonScriptableObject<AdventureConfig>
{
    public const int MaxLevel = 9;
    public const int LevelsPerStage = 3;

    private readonly int[] _sublevelCounts = [1, 1, 1, 1, 1, 1, 1, 1, 1];

    /// <summary>Levels count from 1; beyond the last there is none.</summary>
    public static int GetSublevelCount(int level) => level > MaxLevel ? 0 : Instance?._sublevelCounts[level - 1] ?? 0;
}
