namespace Nimbril;

public enum InterstitialResult
{
    NoInternet = 0,
    NotReady,
    LoadFailed,
    DisplayFailed,
    Closed,
    Removed,
}
