using Engine;

namespace Nimbril;

/// <summary>What there is one of in a scene, and the level that is played, or was played last.</summary>
public static partial class Context
{
    private static readonly PerGame<(LevelType Type, int Level, int Sublevel, bool IsHard)> _level
        = new(() => (LevelType.None, 0, 0, false));

    public static LevelType LevelType => _level.Value.Type;

    /// <summary>Counts from 1; 0 when there is none, as once a level's info was closed.</summary>
    public static int Level => _level.Value.Level;

    public static int Sublevel => _level.Value.Sublevel;

    public static bool HardLevelSelected => _level.Value.IsHard;

    /// <summary>Leaves <see cref="HardLevelSelected"/> as it is.</summary>
    public static void SetLevel(LevelType levelType, int number, int sublevel)
        => _level.Value = (levelType, number, sublevel, _level.Value.IsHard);

    public static void SetLevel(LevelData levelData) => SetLevel(levelData, levelData.Level);

    public static void SetLevel(LevelData levelData, int number)
        => _level.Value = (levelData.LevelType, number, levelData.Sublevel, levelData.HardLevel);

    public static void ClearLevel() => _level.Value = (LevelType.None, 0, 0, false);
}
