using Engine;

namespace Nimbril;

/// <summary>Reports what happens in the game.</summary>
public static partial class AnalyticsManager
{
    public static void LogEvent(string title, string value) => Log.Info($"Event {title}: {value}");

    public static void LogGetItem(ItemType itemType, int value, GetFromType getFromType, params int[] extraValues)
        => LogEvent("GetItem", $"{itemType}_{value}_{getFromType}_{string.Join('_', extraValues)}");
}
