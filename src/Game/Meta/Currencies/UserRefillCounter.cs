using System;

/// <summary>A counter of something that refills by itself, with the time until the next one.</summary>
public abstract class UserRefillCounter : UserCounter
{
    public RefillCountdown Countdown { get; set; } = null!;

    /// <summary>Null while nothing is to come.</summary>
    protected abstract DateTime? NextTime { get; }

    protected override void OnCreated() => Countdown.OnFinish = Refresh;

    protected override void Show(int value)
    {
        base.Show(value);
        Countdown.FinishTime = NextTime;
        if (Countdown.FinishTime is null)
            PanelHelper.SetText(Countdown.TextCooldown, value > 0 ? TextID.Full : TextID.Blank_Text);
    }
}
