using Engine;

namespace Nimbril;

/// <summary>Keeps the ads between levels apart: one timer serves wins, quits and running out of moves.</summary>
public static partial class AdsHelper
{
    private static readonly PerGame<bool> _firstInterstitial = new(static () => true);
    private static readonly PerGame<bool> _interstitialUnlocked = new();
    private static readonly PerGame<float> _interstitialSeconds = new();
    private static readonly PerGame<float> _interstitialTime = new();

    /// <summary>No win of this run has been a chance for an ad yet.</summary>
    public static bool FirstInterstitial { get => _firstInterstitial.Value; set => _firstInterstitial.Value = value; }

    /// <summary>Once the player has reached their level it stays so while the game runs.</summary>
    public static bool InterstitialUnlocked => _interstitialUnlocked.Value |= GamePrefs.MaxLevel >= RemoteConfig.InterstitialUnlockLevel;

    /// <summary>Seconds since the last one.</summary>
    public static float InterstitialTime { get => _interstitialTime.Value; set => _interstitialTime.Value = value; }

    private static bool IsTime => _interstitialSeconds.Value > 0 && _interstitialSeconds.Value <= InterstitialTime;

    /// <summary>The timer starts full. With an interval of 0 it never runs.</summary>
    public static void Init()
    {
        (_interstitialSeconds.Value, InterstitialTime) = (RemoteConfig.InterstitialSeconds, 0);
        if (_interstitialSeconds.Value < 1)
            return;
        InterstitialTime = _interstitialSeconds.Value;
        Manager.onUpdate += static () => InterstitialTime += Clock.DeltaTime;
    }

    public static bool CheckShowInterstitialWinLevel() => IsTime;
    public static bool CheckShowInterstitialQuitLevel() => IsTime;
    public static bool CheckShowInterstitialOutOfMoves() => IsTime;

    public static void OnShowInterstitialWinLevel() => InterstitialTime = 0;
    public static void OnShowInterstitialQuitLevel() => InterstitialTime = 0;
    public static void OnShowInterstitialOutOfMoves() => InterstitialTime = 0;

    /// <summary>Calls back after the ad, or at once when none is due.</summary>
    public static void OnQuitLevel(Callback callback)
        => ShowWhenDue(CheckShowInterstitialQuitLevel(), InterstitialFromType.QuitLevel, callback);

    /// <inheritdoc cref="OnQuitLevel"/>
    public static void OnOutOfMoves(Callback callback)
        => ShowWhenDue(CheckShowInterstitialOutOfMoves(), InterstitialFromType.OutOfMoves, callback);

    private static void ShowWhenDue(bool isTime, InterstitialFromType from, Callback callback)
    {
        if (InterstitialUnlocked && isTime)
            Show(from, _ => callback());
        else
            callback();
    }

    /// <summary>Tells whether the player has seen one.</summary>
    private static void Show(InterstitialFromType from, Callback<bool> callback)
    {
        InterstitialTime = 0;
        AdsManager.ShowInterstitial(result =>
        {
            if (result.IsClosed())
            {
                Interruption.Note();
                AnalyticsManager.LogShowInterstitial(from);
            }
            callback(result.IsClosed());
        });
    }
}
