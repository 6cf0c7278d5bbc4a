namespace Nimbril;

/// <summary>Where the system itself asks the player whether apps may follow them. Computers don't.</summary>
public static class AppTrackingHelper
{
    public static void Init(Callback? callback) => callback?.Invoke();
}
