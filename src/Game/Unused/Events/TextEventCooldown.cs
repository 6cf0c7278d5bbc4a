using Engine;
using Nimbril;

/// <summary>Lets the <see cref="TimeCountdown"/> of its object count down the rush, and then its rest.</summary>
public sealed class TextEventCooldown : Component
{
    private TimeCountdown Countdown => GetComponent<TimeCountdown>()!;

    protected override void OnStarted()
    {
        if (!GamePrefs.RushUnlocked)
            return;
        var restBegins = GamePrefs.RushEndTime?.AddSeconds(-RushConfig.RestTime);
        if (TimeHelper.IsNullOrLessThanCurrentTime(restBegins))
        {
            ShowEndTime();
            return;
        }
        Countdown.FinishTime = restBegins;
        Countdown.Callback = () =>
        {
            ShowEndTime();
            Messenger.Broadcast(EventID.RewardRushEnd);
        };
    }

    public void ShowEndTime()
    {
        Countdown.Callback = null;
        Countdown.FinishTime = GamePrefs.RushEndTime;
    }
}
