namespace Nimbril;

/// <content>The way into the parking jam without its event, and out of it.</content>
public static partial class GameManager
{
    public static void PlayParkingJam(int level)
    {
        (ParkingJamController.Level, ParkingJamController.TestParkingJam) = (level, true);
        TransitionManager.LoadParkingJam();
    }

    public static void OnWinParkingJam()
    {
        GamePrefs.MiniGameMaxLevel = ParkingJamController.Level + 1;
        OnWinMiniGame(ParkingJamController.Level);
    }

    /// <summary>Back to the map; a player who has none yet plays on. After one level he may choose.</summary>
    public static void OnClaimedParkingJamRewards()
    {
        if (GamePrefs.MiniGameMaxLevel - 1 == RemoteConfig.SwitchModeLevel)
            PanelHelper.ShowPopupConfirmSwitchMode(PlayOn, SwitchToSaga, canSkip: true);
        else if (Loading.HasMap)
            SwitchToSaga();
        else
            PlayOn();

        static void PlayOn() => PlayParkingJam(GamePrefs.MiniGameMaxLevel);

        static void SwitchToSaga()
        {
            if (Loading.HasMap)
                TransitionManager.LoadMainMenu();
            else
                GameController.PlayCurrentLevel();
        }
    }
}
