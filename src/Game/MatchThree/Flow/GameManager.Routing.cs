namespace Nimbril;

/// <content>The ways into the Match-3 game and out of it.</content>
public static partial class GameManager
{
    public static void PlayMatchThree(int level)
    {
        MatchThree.GameManager.Level = level;
        TransitionManager.LoadMatchThree();
    }

    /// <summary>A level that was played in the place of the player's newest one on the map passes that.</summary>
    public static void OnWinMatchThree()
    {
        var level = MatchThree.GameManager.Level;
        if (!RemoteConfig.IsPlayMiniGame(level) || level != GamePrefs.MaxLevel)
            return;
        LocalPrefs.PassedLevel1 = true;
        GamePrefs.PassLevel(level);
        GamePrefs.UpdateStar(level, 3);
    }

    /// <summary>Back to the map; a player who has none yet plays on.</summary>
    public static void OnClaimedMatchThreeRewards()
    {
        if (Loading.HasMap)
            TransitionManager.LoadMainMenu();
        else
            PlayMatchThree(GamePrefs.MaxLevel);
    }
}
