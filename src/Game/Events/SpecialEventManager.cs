using Engine;

namespace Nimbril;

/// <summary>The seasonal events. None can be played yet.</summary>
public static partial class SpecialEventManager
{
    private static readonly PerGame<bool> _eventUnlocked = new();

    /// <summary>Once the player has got to the season's level it stays so while the game runs.</summary>
    public static bool EventUnlocked => _eventUnlocked.Value |= GamePrefs.MaxLevel >= RemoteConfig.LevelUnlockSeason;

    public static bool HasEvent => RemoteConfig.EventType != SpecialEventType.None;
    public static bool DuringEvent => false;
    public static bool Xmas => DuringEvent && RemoteConfig.EventType == SpecialEventType.Xmas;
    public static bool Thanksgiving => DuringEvent && RemoteConfig.EventType == SpecialEventType.Thanksgiving;
    public static bool EventEnded => GamePrefs.SeasonOver;
    public static bool HasBonusInShop => false;

    /// <param name="isDouble">The player gets twice as much.</param>
    public static Sprite? GetEventCollectIcon(bool isDouble) => null;
}
