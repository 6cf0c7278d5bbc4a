using Engine;

namespace Nimbril;

/// <content>What events and offers leave for the home screen, or ask of it.</content>
public sealed partial class MainMenu
{
    private static readonly PerGame<bool> _challengeNewLevel = new();
    private static readonly PerGame<bool> _parkingJamNewLevel = new();
    private static readonly PerGame<bool> _showPopupDuringEvent = new();

    /// <summary>The player has won a level of a challenge and wants the next one.</summary>
    public static bool ChallengeNewLevel { get => _challengeNewLevel.Value; set => _challengeNewLevel.Value = value; }

    /// <summary>The player has won a level of the parking event.</summary>
    public static bool ParkingJamNewLevel { get => _parkingJamNewLevel.Value; set => _parkingJamNewLevel.Value = value; }

    /// <summary>The player is to be reminded of the running event.</summary>
    public static bool ShowPopupDuringEvent { get => _showPopupDuringEvent.Value; set => _showPopupDuringEvent.Value = value; }

    public static bool HasBlackFriday
        => GamePrefs.MaxLevel >= RemoteConfig.BlackFridayUnlockLevel && RemoteConfig.BlackFridayEndTime?.Date == TimeHelper.Now.Date;

    public static bool MonthlySubscribed => GamePrefs.MonthlySubscribed;

    public static bool QuarterlySubscribed => GamePrefs.QuarterlySubscribed;
}
