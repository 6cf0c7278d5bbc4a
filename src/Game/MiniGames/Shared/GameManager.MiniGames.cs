namespace Nimbril;

/// <content>The games that take turns beside the saga.</content>
public static partial class GameManager
{
    public static void PlayMiniGame(MiniGameType game, int level)
    {
        switch (game)
        {
            case MiniGameType.UnblockCar:
                PlayUnblockCar(level);
                break;
            case MiniGameType.MatchThree:
                AnalyticsManager.LogPlayMiniGame(game, level);
                PlayMatchThree(level);
                break;
        }
    }
}
