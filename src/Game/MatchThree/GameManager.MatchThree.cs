namespace Nimbril;

/// <content>The ways into the Match-3 game and out of it.</content>
public static partial class GameManager
{
    public static void PlayMatchThree(int level)
    {
        MatchThree.GameManager.Level = level;
        TransitionManager.LoadMatchThree();
    }

    public static void OnWinMatchThree() => OnWinMiniGame(MatchThree.GameManager.Level);

    /// <summary>Back to the map; a player who has none yet plays on.</summary>
    public static void OnClaimedMatchThreeRewards()
    {
        if (Loading.HasMap)
            TransitionManager.LoadMainMenu();
        else
            PlayMatchThree(GamePrefs.MaxLevel);
    }
}
