namespace Nimbril;

/// <content>The games that take turns beside the saga.</content>
public static partial class GameManager
{
    public static void PlayMiniGame(MiniGameType game, int level)
    {
        AnalyticsManager.LogPlayMiniGame(game, level);
        if (game == MiniGameType.MatchThree)
            PlayMatchThree(level);
    }
}
