using Engine;

namespace Nimbril;

/// <summary>The level at which each feature of the game opens. The service outside decides some of them.</summary>
[Resource("Classic/LevelUnlockFunctionScriptableObject")]
public sealed partial class LevelUnlockFunctionScriptableObject : SingletonScriptableObject<LevelUnlockFunctionScriptableObject>
{
    private readonly int _unlockLive = 4;
    private readonly int _unlockCoin = 4;
    private readonly int _unlockFreeVideoCoin = 6;
    private readonly int _unlockDailyReward = 6;
    private readonly int _unlockJoker = 8;
    private readonly int _unlockNoMoreMoveBuyCoin = 8;
    private readonly int _unlockNoMoreMoveOffer = 9;
    private readonly int _unlockSpecialOffer = 10;
    private readonly int _unlockRetryAndHelp = 10;
    private readonly int _unlockRating = 26;
    private readonly int _unlockLuckyWheel = 13;
    private readonly int _unlockPiggyPack = 0;
    private readonly int _unlockGarage = 20;
    private readonly int _unlockClown = 26;
    private readonly int _unlockRush = 27;
    private readonly int _unlockStarChest = 35;
    private readonly int _unlockPoliceCar = 43;
    private readonly int _unlockRushNoMoreMoveNoVideo = 5;
    private readonly int _unlockChangeCar = 11;
    private readonly int _unlockStartReward = 35;
    private readonly int _unlockAdventure = 35;
    private readonly int _unlockUnblockCar = 32;
    private readonly int _unlockMatchThree = 34;
    private readonly int _unlockParkingJam = 0;
    private readonly int _levelEnableTapToSkip = 16;
    private readonly int _unlockItemNextCar = 11;
    private readonly int _unlockItemAddMove = 16;
    private readonly int _unlockItemDoubleMana = 21;

    public int LevelUnlockSaga => Settings.TestVersion60 ? TestVersion60.LevelUnlockSaga : RemoteConfig.SagaUnlockLevel;
    public int LevelUnlockLive => Settings.TestVersion60 ? TestVersion60.LevelUnlockSaga : _unlockLive;
    public int LevelUnlockCoin => _unlockCoin;
    public int LevelUnlockFreeVideoCoin => _unlockFreeVideoCoin;
    public int LevelJoker => _unlockJoker;
    public int LevelSpecialOffer => _unlockSpecialOffer;
    public int LevelRetryAndHelp => _unlockRetryAndHelp;
    public int LevelUnlockLuckyWheel => _unlockLuckyWheel;
    public int LevelGarage => _unlockGarage;
    public int LevelClown => _unlockClown;
    public int LevelRating => _unlockRating;
    public int LevelStarChest => _unlockStarChest;
    public int LevelStartReward => _unlockStartReward;
    public int LevelPoliceCar => _unlockPoliceCar;
    public int LevelNoMoreMoveBuyCoin => _unlockNoMoreMoveBuyCoin;
    public int LevelNoMoreMoveOffer => _unlockNoMoreMoveOffer;
    public int LevelRushNoMoreMoveNoVideo => _unlockRushNoMoreMoveNoVideo;
    public int LevelOffer4Pack => RemoteConfig.LevelUnlockWeekend;
    public int LevelUnlockPiggyPack => _unlockPiggyPack;

    /// <summary>From then on a tap hurries the bonus run after a win.</summary>
    public int LevelEnableTapToSkip => _levelEnableTapToSkip;

    public static int LevelRush => Instance?._unlockRush ?? 0;
    public static int LevelUnlockRanking => RemoteConfig.LevelUnlockRanking;
    public static int LevelUnlockDailyReward => Instance?._unlockDailyReward ?? 0;
    public static int LevelUnlockUnblockCar => Instance?._unlockUnblockCar ?? 0;
    public static int LevelUnlockMatchThree => Instance?._unlockMatchThree ?? 0;
    public static int LevelUnlockParkingJam => Instance?._unlockParkingJam ?? 0;
    public static int LevelUnlockBrainOut => RemoteConfig.BrainOutUnlockLevel;
    public static int LevelUnlockMonthlyOffer => RemoteConfig.LevelUnlockMembership;
    public static int LevelUnlockTowTruck => 26;
    public static int LevelUnlockPoliceCar => Instance?._unlockPoliceCar ?? 0;

    public static bool AdventureUnlocked => GamePrefs.MaxLevel >= Instance?._unlockAdventure;
    public static bool IsChangeCarUnlocked => GamePrefs.MaxLevel >= Instance?._unlockChangeCar;

    /// <summary>Before that, a level without moves is lost at once.</summary>
    public static bool IsAddMoveUnlocked
        => GamePrefs.MaxLevel >= Instance?.LevelNoMoreMoveOffer || GamePrefs.MaxLevel >= Instance?.LevelNoMoreMoveBuyCoin;

    /// <summary>0 for what is no booster.</summary>
    public static int GetLevelUnlockBooster(BoosterType type) => type switch
    {
        BoosterType.Joker => Instance?._unlockJoker ?? 0,
        BoosterType.Clown => Instance?._unlockClown ?? 0,
        BoosterType.PoliceCar => Instance?._unlockPoliceCar ?? 0,
        BoosterType.ChangeCar => Instance?._unlockChangeCar ?? 0,
        _ => 0,
    };

    public static int GetLevelUnlockBeginItem(BeginItemType type) => type switch
    {
        BeginItemType.NextCar => Instance?._unlockItemNextCar ?? 0,
        BeginItemType.AddMove => Instance?._unlockItemAddMove ?? 0,
        BeginItemType.DoubleMana => Instance?._unlockItemDoubleMana ?? 0,
        _ => 0,
    };

    public static bool IsBeginItemUnlocked(BeginItemType type) => GamePrefs.MaxLevel >= GetLevelUnlockBeginItem(type);
}
