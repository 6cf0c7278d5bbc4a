namespace Nimbril;

/// <content>The way into the parking jam without its event, and out of it.</content>
public static partial class GameManager
{
    public static void PlayParkingJam(int level)
    {
        (ParkingJamController.Level, ParkingJamController.TestParkingJam) = (level, true);
        TransitionManager.LoadParkingJam();
    }

    public static void OnWinParkingJam() => GamePrefs.MiniGameMaxLevel = ParkingJamController.Level + 1;

    /// <summary>Back to the map; a player who has none yet plays on.</summary>
    public static void OnClaimedParkingJamRewards()
    {
        if (Loading.HasMap)
            TransitionManager.LoadMainMenu();
        else
            PlayParkingJam(GamePrefs.MiniGameMaxLevel);
    }
}
