/*
 * Runs the countdown of the super offer from its saved start time, and reports through OnFinish
 * when it is over.
 */
using Engine;

namespace Nimbril;

public interface ILimitedTimeOffer
{
    Callback? OnFinish { get; set; }
}

/// <summary>Counts down the time that the super offer has left.</summary>
public sealed class SuperOffer : Component, ILimitedTimeOffer
{
    /// <summary>Values of <see cref="GamePrefs.NewSuperBundlePack"/>.</summary>
    public const int Unseen = 0, Seen = 1;

    public TimeCountdown Countdown { get; set; } = null!;

    public Callback? OnFinish { get; set; }

    protected override void OnStarted()
    {
        // Without a start time nothing happens: the offer isn't marked as seen and OnFinish isn't
        // called.
        if (GamePrefs.SpecialBundleStartTime is not { } start)
            return;
        GamePrefs.NewSuperBundlePack = Seen;
        // OnFinish is read when the countdown ends, so it may still be set after this.
        Countdown.Callback = () => OnFinish?.Invoke();
        var end = start.AddSeconds(Configs.SpecialBundleSeconds);
        if (end > TimeHelper.CurrentDateTime)
            Countdown.FinishTime = end;
        else
            OnFinish?.Invoke();
    }
}
