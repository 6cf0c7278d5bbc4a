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
                PlayMatchThree(level);
                break;
            case MiniGameType.ParkingJam:
                PlayParkingJam(level);
                break;
        }
    }

    /// <summary>A level that was played in the place of the player's newest one on the map passes that.</summary>
    private static void OnWinMiniGame(int level)
    {
        if (!RemoteConfig.IsPlayMiniGame(level) || level != GamePrefs.MaxLevel)
            return;
        LocalPrefs.PassedLevel1 = true;
        GamePrefs.PassLevel(level);
        GamePrefs.UpdateStar(level, 3);
    }
}
