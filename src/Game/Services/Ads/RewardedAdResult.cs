namespace Nimbril;

public enum RewardedAdResult
{
    NoInternet = 0,
    NotReady,
    LoadFailed,
    DisplayFailed,
    Closed,
    Rewarded,
}
