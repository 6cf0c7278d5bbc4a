/*
 * Answers from which level on something is available, and for a few things whether the player is
 * there yet. A level comes from a field here, from RemoteConfig, or, where a nullable field is
 * null, from the feature's announcement row through GetUnlockFunctionData. The checks compare
 * GamePrefs.MaxLevel with that level, and equal is enough. The static members also work without an
 * Instance, but they differ in what they answer then: levels mostly fall back to 0, while checks
 * that compare with a field directly give false.
 */
using Engine;

namespace Nimbril;

/// <summary>
/// The level from which on the player has each thing. What is announced opens when the level in its <see cref="Feature"/> is won, unless
/// the file says otherwise; the service outside decides some of the others.
/// </summary>
[Resource("Classic/LevelUnlockFunctionScriptableObject")]
public sealed partial class LevelUnlockFunctionScriptableObject : SingletonScriptableObject<LevelUnlockFunctionScriptableObject>
{
    private readonly int _unlockLive = 4;
    private readonly int _unlockCoin = 4;
    private readonly int _unlockFreeVideoCoin = 6;
    /// <summary>
    /// With 8 here and 9 for the offer, IsAddMoveUnlocked is true from 8 on, since either level is
    /// enough.
    /// </summary>
    private readonly int _unlockNoMoreMoveBuyCoin = 8;
    private readonly int _unlockNoMoreMoveOffer = 9;
    private readonly int _unlockSpecialOffer = 10;
    private readonly int _unlockRating = 26;
    private readonly int _unlockLuckyWheel = 13;
    private readonly int _unlockRushNoMoreMoveNoVideo = 5;
    private readonly int _unlockChangeCar = 11;
    private readonly int _unlockStartReward = 35;
    private readonly int _unlockAdventure = 35;
    private readonly int _unlockUnblockCar = 32;
    private readonly int _levelEnableTapToSkip = 16;
    private readonly int _unlockItemNextCar = 11;
    private readonly int _unlockItemAddMove = 16;
    private readonly int _unlockItemDoubleMana = 21;

    // Null for what the feature itself states.
    private readonly int? _unlockDailyReward = null;
    private readonly int? _unlockJoker = null;
    private readonly int? _unlockPiggyPack = null;
    private readonly int? _unlockGarage = null;
    private readonly int? _unlockClown = null;
    private readonly int? _unlockRush = null;
    private readonly int? _unlockStarChest = null;
    private readonly int? _unlockPoliceCar = null;
    private readonly int? _unlockMatchThree = null;
    private readonly int? _unlockParkingJam = null;

    public int LevelUnlockSaga => Settings.TestVersion60 ? TestVersion60.LevelUnlockSaga : RemoteConfig.SagaUnlockLevel;
    /// <summary>
    /// In the test version lives open together with the saga, and the field is not used.
    /// </summary>
    public int LevelUnlockLive => Settings.TestVersion60 ? TestVersion60.LevelUnlockSaga : _unlockLive;
    public int LevelUnlockCoin => _unlockCoin;
    public int LevelUnlockFreeVideoCoin => _unlockFreeVideoCoin;
    public int LevelSpecialOffer => _unlockSpecialOffer;
    public int LevelUnlockLuckyWheel => _unlockLuckyWheel;
    /// <summary>
    /// A number in the field is taken as it stands, while a row's level is raised by one: 20 in the
    /// field gives 20, but a row with level 20 gives 21, the level reached by winning 20. The other
    /// members that use GetLevelAfter follow the same rule.
    /// </summary>
    public int LevelGarage => _unlockGarage ?? GetLevelAfter(UnlockFunctionType.Garage);
    public int LevelRating => _unlockRating;
    public int LevelStarChest => _unlockStarChest ?? GetLevelAfter(UnlockFunctionType.StarChest);
    public int LevelStartReward => _unlockStartReward;
    public int LevelNoMoreMoveBuyCoin => _unlockNoMoreMoveBuyCoin;
    public int LevelNoMoreMoveOffer => _unlockNoMoreMoveOffer;
    public int LevelRushNoMoreMoveNoVideo => _unlockRushNoMoreMoveNoVideo;
    public int LevelOffer4Pack => RemoteConfig.LevelUnlockWeekend;
    public int LevelUnlockPiggyPack => _unlockPiggyPack ?? GetLevelAfter(UnlockFunctionType.PiggyPack);

    // Boosters can already come up in the level that opens them.
    public int LevelJoker => _unlockJoker ?? GetUnlockFunctionData(UnlockFunctionType.Joker).Level;
    /// <summary>
    /// Uses the row's level without adding one, unlike the features above: a row with level 12
    /// gives 12.
    /// </summary>
    public int LevelClown => _unlockClown ?? GetUnlockFunctionData(UnlockFunctionType.Clown).Level;
    public int LevelPoliceCar => _unlockPoliceCar ?? GetUnlockFunctionData(UnlockFunctionType.PoliceCar).Level;
    /// <summary>
    /// Without an Instance this is 0, which any comparison with a level of 0 or more passes.
    /// </summary>
    public static int LevelUnlockPoliceCar => Instance?.LevelPoliceCar ?? 0;

    /// <summary>From then on a tap hurries the bonus run after a win.</summary>
    public int LevelEnableTapToSkip => _levelEnableTapToSkip;

    /// <summary>
    /// The fallback covers two cases, a missing Instance and a null field. In the first,
    /// GetLevelAfter finds no Instance either and gives 0.
    /// </summary>
    public static int LevelRush => Instance?._unlockRush ?? GetLevelAfter(UnlockFunctionType.Rush);
    public static int LevelUnlockRanking => RemoteConfig.LevelUnlockRanking;
    public static int LevelUnlockDailyReward => Instance?._unlockDailyReward ?? GetLevelAfter(UnlockFunctionType.DailyReward);
    public static int LevelUnlockUnblockCar => Instance?._unlockUnblockCar ?? 0;
    public static int LevelUnlockMatchThree => Instance?._unlockMatchThree ?? GetLevelAfter(UnlockFunctionType.MatchThree);
    public static int LevelUnlockParkingJam => Instance?._unlockParkingJam ?? GetLevelAfter(UnlockFunctionType.ParkingJam);
    public static int LevelUnlockBrainOut => RemoteConfig.BrainOutUnlockLevel;
    public static int LevelUnlockMonthlyOffer => RemoteConfig.LevelUnlockMembership;
    /// <summary>
    /// A fixed number, so neither the file nor RemoteConfig can move it.
    /// </summary>
    public static int LevelUnlockTowTruck => 26;

    /// <summary>
    /// Without an Instance the right side is null, and comparing with null gives false, so the
    /// adventure stays closed here instead of opening at 0.
    /// </summary>
    public static bool AdventureUnlocked => GamePrefs.MaxLevel >= Instance?._unlockAdventure;
    public static bool IsChangeCarUnlocked => GamePrefs.MaxLevel >= Instance?._unlockChangeCar;

    /// <summary>Before that, a level without moves is lost at once.</summary>
    public static bool IsAddMoveUnlocked
        => GamePrefs.MaxLevel >= Instance?.LevelNoMoreMoveOffer || GamePrefs.MaxLevel >= Instance?.LevelNoMoreMoveBuyCoin;

    /// <summary>0 for what is no booster.</summary>
    public static int GetLevelUnlockBooster(BoosterType type) => type switch
    {
        BoosterType.Joker => Instance?.LevelJoker ?? 0,
        BoosterType.Clown => Instance?.LevelClown ?? 0,
        BoosterType.PoliceCar => LevelUnlockPoliceCar,
        BoosterType.ChangeCar => Instance?._unlockChangeCar ?? 0,
        _ => 0,
    };

    /// <summary>
    /// A type without a row here gets 0, just like a missing Instance.
    /// </summary>
    public static int GetLevelUnlockBeginItem(BeginItemType type) => type switch
    {
        BeginItemType.NextCar => Instance?._unlockItemNextCar ?? 0,
        BeginItemType.AddMove => Instance?._unlockItemAddMove ?? 0,
        BeginItemType.DoubleMana => Instance?._unlockItemDoubleMana ?? 0,
        _ => 0,
    };

    /// <summary>
    /// For NextCar with 11, a MaxLevel of 10 gives false and 11 gives true. A level of 0 means open
    /// from the start, so a new item type needs its row above to be held back.
    /// </summary>
    public static bool IsBeginItemUnlocked(BeginItemType type) => GamePrefs.MaxLevel >= GetLevelUnlockBeginItem(type);

    /// <summary>
    /// The addition binds tighter than the fallback: without an Instance, null + 1 stays null and
    /// the result is 0, not 1.
    /// </summary>
    private static int GetLevelAfter(UnlockFunctionType type) => Instance?.GetUnlockFunctionData(type).Level + 1 ?? 0;
}
