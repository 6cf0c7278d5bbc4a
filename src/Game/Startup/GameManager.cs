namespace Nimbril;

/// <summary>Decides what game a level is played as. The mini games add their own calls in files of their own.</summary>
public static partial class GameManager
{
    /// <summary>True when choosing the level has started a mini game instead.</summary>
    public static bool HandleSelectLevel(int level)
    {
        if (AutoShowLevelInfo(level))
            return false;
        PlayMiniGame(RemoteConfig.MiniGameType, level);
        return true;
    }

    /// <summary>The level is played on the board, so the map may open its info.</summary>
    public static bool AutoShowLevelInfo(int level) => !RemoteConfig.IsPlayMiniGame(level);
}
