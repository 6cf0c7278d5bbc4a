using Engine;

namespace Nimbril;

/// <summary>Reports what happens in the game.</summary>
public static partial class AnalyticsManager
{
    public static void LogEvent(string title, string value) => Log.Info($"Event {title}: {value}");
}
