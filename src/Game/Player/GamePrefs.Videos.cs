/*
 * Offers the same small set of members for each kind of video: a lazily made counter, a question
 * whether a video may be shown, and a step to the next one. The first use of a counter calls
 * Limit, which puts the limits from RemoteConfig into the record from UserData; later uses get
 * that prepared counter. A caller asks the Has method first and calls the Next method when a video
 * is used up. The kinds share no counter, so using one leaves the others alone.
 */
using System;
using Engine;

namespace Nimbril;

/// <content>
/// Videos that give something, each kind a few times a day. The limits are read once, at the first use.
/// </content>
public static partial class GamePrefs
{
    /// <summary>
    /// RemoteConfig must hold its final values before the first use, because values that arrive
    /// later do not reach a counter already made.
    /// </summary>
    private static readonly PerGame<CountNextTime> _videoFreeCoin
        = new(static () => Limit(UserData.VideoFreeCoin, RemoteConfig.VideoFreeCoinCount, RemoteConfig.VideoFreeCoinMinutes));
    public static CountNextTime VideoFreeCoin => _videoFreeCoin.Value;
    public static bool HasVideoFreeCoin(out DateTime? nextTime) => VideoFreeCoin.IsActive(out nextTime);
    /// <summary>
    /// Goes through the property, not through UserData, so the limits are in place even if this is
    /// the first call.
    /// </summary>
    public static void NextVideoFreeCoin() => VideoFreeCoin.Next();

    private static readonly PerGame<CountNextTime> _videoLife
        = new(static () => Limit(UserData.VideoLife, RemoteConfig.VideoLifeCount, RemoteConfig.VideoLifeMinutes));
    public static CountNextTime VideoLife => _videoLife.Value;
    /// <summary>
    /// For callers that need only yes or no; the overload below also hands out the time that
    /// IsActive reports.
    /// </summary>
    public static bool HasVideoLife() => VideoLife.IsActive();
    public static bool HasVideoLife(out DateTime? nextTime) => VideoLife.IsActive(out nextTime);
    public static void NextVideoLife() => VideoLife.Next();

    private static readonly PerGame<CountNextTime> _videoAdventureTicket
        = new(static () => Limit(UserData.VideoAdventureTicket, RemoteConfig.VideoAdventureTicketCount,
            RemoteConfig.VideoAdventureTicketMinutes));
    public static CountNextTime VideoAdventureTicket => _videoAdventureTicket.Value;
    public static bool HasVideoAdventureTicket(out DateTime? nextTime) => VideoAdventureTicket.IsActive(out nextTime);
    public static void NextVideoAdventureTicket() => VideoAdventureTicket.Next();

    /// <summary>
    /// Separate from the adventure ticket's counter, with its own record, count and minutes.
    /// </summary>
    private static readonly PerGame<CountNextTime> _videoBrainOutTicket
        = new(static () => Limit(UserData.VideoBrainOutTicket, RemoteConfig.VideoBrainOutTicketCount,
            RemoteConfig.VideoBrainOutTicketMinutes));
    public static CountNextTime VideoBrainOutTicket => _videoBrainOutTicket.Value;
    public static bool HasVideoBrainOutTicket(out DateTime? nextTime) => VideoBrainOutTicket.IsActive(out nextTime);
    public static void NextVideoBrainOutTicket() => VideoBrainOutTicket.Next();

    private static readonly PerGame<CountNextTime> _videoLuckyCard
        = new(static () => Limit(UserData.VideoLuckyCard, RemoteConfig.VideoLuckyCardCount, RemoteConfig.VideoLuckyCardMinutes));
    public static CountNextTime VideoLuckyCard => _videoLuckyCard.Value;
    public static bool HasVideoLuckyCard() => VideoLuckyCard.IsActive();
    public static bool HasVideoLuckyCard(out DateTime? nextTime) => VideoLuckyCard.IsActive(out nextTime);
    public static void NextVideoLuckyCard() => VideoLuckyCard.Next();

    private static readonly PerGame<CountNextTime> _videoMiniGame
        = new(static () => Limit(UserData.VideoMiniGame, RemoteConfig.VideoMiniGameCount, RemoteConfig.VideoMiniGameMinutes));
    public static CountNextTime VideoMiniGame => _videoMiniGame.Value;
    public static bool HasVideoMiniGame() => VideoMiniGame.IsActive();
    public static bool HasVideoMiniGame(out DateTime? nextTime) => VideoMiniGame.IsActive(out nextTime);
    public static void NextVideoMiniGame() => VideoMiniGame.Next();

    private static readonly PerGame<CountNextTime> _videoAdd3Moves
        = new(static () => Limit(UserData.VideoAdd3Moves, RemoteConfig.VideoAdd3MovesCount, RemoteConfig.VideoAdd3MovesMinutes));
    public static CountNextTime VideoAdd3Moves => _videoAdd3Moves.Value;
    public static bool HasVideoAdd3Moves(out DateTime? nextTime) => VideoAdd3Moves.IsActive(out nextTime);
    public static void NextVideoAdd3Moves() => VideoAdd3Moves.Next();

    private static readonly PerGame<CountNextTime> _videoAddBooster
        = new(static () => Limit(UserData.VideoAddBooster, RemoteConfig.VideoAddBoosterCount, RemoteConfig.VideoAddBoosterMinutes));
    /// <summary>
    /// A new kind of video needs its own record in UserData and its own two limits in RemoteConfig,
    /// wired together as here; sharing a record would make two kinds use up each other's turns.
    /// </summary>
    public static CountNextTime VideoAddBooster => _videoAddBooster.Value;
    public static bool HasVideoAddBooster() => VideoAddBooster.IsActive();
    public static void NextVideoAddBooster() => VideoAddBooster.Next();

    /// <summary>
    /// Takes the saved record and the limits apart, since the limits come from the configuration
    /// and are set anew for each counter made.
    /// </summary>
    private static CountNextTime Limit(CountNextTime record, int maxPerDay, int minutesBetween)
    {
        // Has to run before the record is handed out, or IsActive and Next would work without
        // these limits.
        record.Construct(maxPerDay, minutesBetween);
        return record;
    }
}
