namespace Nimbril;

/// <summary>Decides what game a level is played as. The mini games add their own calls in files of their own.</summary>
public static partial class GameManager
{
    /// <summary>True when choosing the level has started a mini game instead. No level of the saga is played as one.</summary>
    public static bool HandleSelectLevel(int level) => !AutoShowLevelInfo(level);

    /// <summary>The level is played on the board, so the map may open its info.</summary>
    public static bool AutoShowLevelInfo(int level) => true;
}
