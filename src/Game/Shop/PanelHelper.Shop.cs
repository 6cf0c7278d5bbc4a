using Engine;

/// <content>Reports of visits to the shop; a popup that is no shop has none.</content>
public static partial class PanelHelper
{
    public static void LogShopEvent(GameObject? popup) => popup?.GetComponent<IShopLogEvent>()?.OnLogEvent();
}
