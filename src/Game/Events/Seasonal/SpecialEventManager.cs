using Engine;

namespace Nimbril;

/// <summary>
/// The themed events with a collection and a gift shop of their own. Nothing selects one, whatever skin the game wears, so the only
/// answers that change are those about the season.
/// </summary>
public static class SpecialEventManager
{
    private static readonly PerGame<bool> _isEventUnlocked = new();
    private static readonly PerGame<bool> _isSeasonPassEnabled = new();
    private static readonly PerGame<int> _multipleReward = new(static () => 1);

    public static SpecialEventType CurrentEventType => SpecialEventType.None;
    public static bool HasEvent => CurrentEventType != SpecialEventType.None;
    public static bool Thanksgiving => CurrentEventType == SpecialEventType.Thanksgiving;
    public static bool Xmas => CurrentEventType == SpecialEventType.Xmas;

    public static bool HasSeason => GamePrefs.DuringSeason;
    public static int LevelUnlock => RemoteConfig.LevelUnlockSeason;

    /// <summary>Once the player has got to the season's level it stays so while the game runs.</summary>
    public static bool EventUnlocked => _isEventUnlocked.Value |= GamePrefs.MaxLevel >= LevelUnlock;

    /// <summary>Once it is true it stays so while the game runs.</summary>
    public static bool SeasonPassEnabled => _isSeasonPassEnabled.Value |= RemoteConfig.SeasonPassEnabled || GamePrefs.SeasonPoints > 0;

    public static bool EventEnded => GamePrefs.SeasonOver;
    public static bool DuringEvent => !WonEvent && EventUnlocked && !EventEnded;
    public static bool DuringSeasonPass => DuringEvent && SeasonPassEnabled;
    public static bool DoubleSeasonPoints => GamePrefs.BoughtSeasonGold;
    public static int MultipleReward { get => _multipleReward.Value; set => _multipleReward.Value = value; }

    // Without an event there is nothing left to win, to collect or to show.

    public static bool WonEvent => true;
    public static bool ThanksgivingEnded => true;
    public static bool HasBonusInShop => false;
    public static bool CanCollectItem => false;
    public static TextID EventTitle => TextID.Blank_Text;
    public static Sprite? EventCollectIconDouble => null;
    public static Sprite? EventSagaIcon => null;
    public static Sprite? EventUnlockIcon => null;

    public static Sprite? EventCollectIcon => HasSeason ? SeasonAssetBundle.CollectIcon : null;

    public static int GetWinPoints(LevelType levelType, int level, bool hasBonus) => 0;

    /// <param name="isDouble">The player gets twice as much.</param>
    public static Sprite? GetEventCollectIcon(bool isDouble) => isDouble ? EventCollectIconDouble : EventCollectIcon;
}
