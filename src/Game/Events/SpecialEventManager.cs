namespace Nimbril;

/// <summary>The seasonal events. None runs yet.</summary>
public static partial class SpecialEventManager
{
    public static bool HasEvent => RemoteConfig.EventType != SpecialEventType.None;
    public static bool DuringEvent => false;
    public static bool EventEnded => true;
    public static bool HasBonusInShop => false;
}
