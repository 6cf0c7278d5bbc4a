namespace Nimbril;

/// <summary>The kinds of reminders, which are also their ids. Those that come several times count upwards from there.</summary>
public enum NotificationType
{
    LuckyWheel = 0,
    FullLive,
    RushEnd,
    NewOfferShop,
    FirstDay,
    FiveMinutesQuitted,
    MaxLevelQuitted,
    ComebackReward = 10,
    RushReady = 20,
    Daily = 100,
}
