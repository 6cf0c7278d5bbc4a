using System;
using System.Collections.Immutable;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Engine;
using static Nimbril.TypeIAP;

namespace Nimbril;

/// <content>Nothing in the game reads these, so a change here changes nothing.</content>
public static partial class Configs
{
    public static bool IsAndroid => true;
    public static bool IsBasic => false;
    public static bool IsBasicAndroid => false;
    public static bool IsEditor => false;
    public static bool UseSubscriptionOffer => false;
    public static string PackageName => "example.jollyjunction";

    public const string BasicAndroidURL = "https://basic-a.jollyjunction.example:10110";
    public const string BasicIOSURL = "https://basic-b.jollyjunction.example:10110";
    public const string PremiumAndroidURL = "https://premium-a.jollyjunction.example:10110";
    public const string PremiumIOSURL = "https://premium-b.jollyjunction.example:10110";
    public const string ReskinAndroidURL = "https://game-a.jollyjunction.example:10110";
    public const string ReskinIOSURL = "https://game-b.jollyjunction.example:10110";
    public const string BasicNewAndroidURL = "https://basic-a.jollyjunction.example:30330";
    public const string EndpointAnalytics = "https://events.jollyjunction.example";
    public const string EndpointBusiness = "https://business.jollyjunction.example";
    public const bool DefaultProtobufLogEventEnabled = false;
    public const string FAQ_URL = "https://jollyjunction.example/questions";
    public const string GOOGLE_STORE_ID = "market://details?id=example.jollyjunction";
    public const string APPLE_STORE_ID = "itms-apps://itunes.apple.com/app/id" + _iOSDefault;
    public const string GAMEOBJECT_WEBVIEW = "WebView";

    public const string RESOURCE_LEVELINFO_SCRIPTABLEOBJECT = "Config/LevelInfoScriptableObject";
    public const string RESOURCE_LEVELUNLOCKFUNCTION_SCRIPTABLEOBJECT = "Config/LevelUnlockFunctionScriptableObject";

    public const string CSV_DESCRIPTION = "description";
    public const string CSV_VALUE = "value";
    public const string CSV_SPRITE_NAME = "sprite";
    public const string CSV_FUNCTION_TYPE = "function";
    public const string CSV_CHARACTER_TYPE = "character";
    public const string CSV_IAP_ITEM_EXTRA = "ItemExtra";
    public const string CSV_TYPE = "type";
    public const string CSV_RATIO_COIN = "ratioCoin";
    public const string CSV_RATIO_VIDEO = "ratioVideo";
    public const string CSV_ID_SENTENCE = "idSentence";

    public const string CSV_ID_ENGLISH = "English";
    public const string CSV_ID_JAPAN = "Japanese";
    public const string CSV_ID_FRENCH = "French";
    public const string CSV_ID_RUSSIAN = "Russian";
    public const string CSV_ID_GERMAN = "German";
    public const string CSV_ID_KOREAN = "Korean";
    public const string CSV_ID_SPANISH = "Spanish";
    public const string CSV_ID_CHINESESIMPLE = "ChineseSimplified";
    public const string CSV_ID_PORTUGESE = "Portuguese";
    public const string CSV_ID_ITALIAN = "Italian";
    public const string CSV_ID_HEBREW = "Hebrew";
    public const string CSV_ID_DUTCH = "Dutch";

    public const int CoinUnlockAmount = 3;
    public const int LifeUnlockAmount = 5;
    public const int JokerUnlockAmount = 3;
    public const int ClownUnlockAmount = 3;
    public const int PoliceCarUnlockAmount = 3;
    public const int NextCarUnlockAmount = 3;
    public const int AddMovesUnlockAmount = 3;
    public const int DoubleManaUnlockAmount = 3;
    public const int ChangeCarUnlockAmount = 3;

    public const int SilverExtraLives = 3;
    public const int GoldenExtraLives = 5;
    public const int NoMoreLivesCoins = 100;
    public const int NoMoreLivesAddLives = MaxLives;
    public const int MiniGameExtraMovesByWatchVideo = 5;
    public const int VideoAddMoves = 3;

    public static float CoinsPerRainbowBus => (float)JokerBuyCoins / JokerBuyAmount;
    public static float CoinsPerTowTruck => (float)ClownBuyCoins / ClownBuyAmount;
    public static float CoinsPerPoliceCar => (float)PoliceCarBuyCoins / PoliceCarBuyAmount;
    public static float CoinsPerChangeCar => (float)ChangeCarBuyCoins / ChangeCarBuyAmount;

    public const string FORMAT_LOG_EVENT_SPIN_WHEEL = "Spin_Lucky_Wheel_{0}_{1}";
    public const string LOG_EVENT_OPEN_FREECHEST = "Open_FreeChest";
    public const string LOG_EVENT_LOGIN_FB = "LoginFB";
    public const string LOG_EVENT_LUCKY_CARDS = "Event_LuckyCard_{0}";
    public const string FORMAT_KEY_UNLOCK_FUNCTION = "Unlock_Function_{0}";

    public const string KEY_SAVE_TIME = "SaveTime";
    public const string KEY_WATCH_VIDEO_ADS = "WatchAds";
    public const string KEY_BLACK_FRIDAY = "BuyBundleBlackFriday";
    public const string KEY_UNLOCK_LUCKY_WHEEL = "UnlockLuckyWheel";
    public const string KEY_UNLOCK_USE_COIN = "UnlockUseCoin";
    public const string KEY_SAVE_TIME_FIRST_OPEN = "KeyFirstOpen";
    public const string KEY_ANIMATION_PIGGYPACK_TUTORIAL = "PiggyPack_Tutorial";
    public const string KeyEventEnded = "eventedned";

    public static Vector2 WIDTH_HEIGHT_NORMAL => new(198.2f, 173);
    public static Vector2 WIDTH_HEIGHT_SELECT => new(-287.2f, 245);
    public static Vector2 ANCHORED_POSITION_NORMAL => new(0, -13);
    public static Vector2 ANCHORED_POSITION_SELECT => new(0, -3);
    public static Vector2 SIZE_DELTA_NORMAL => new(-73, -47);
    public static Vector2 SIZE_DELTA_SELECT => new(-110, -66);
    public static Color COLOR_ITEM_LEVEL_LOCKED => new(142 / 255f, 142 / 255f, 142 / 255f, 1);

    public const int MOVE_COUNT_SHOW_HINT = 5;
    public const int StarChestUnlockLevel = 20;
    public const int RewardRushUnlockLevel = 26;
    public const int LevelUnlockHalloween = 30;
    public const int MaxLevelShowHardNotice = 30;
    public const int MAX_LEVEL_SHOW_REWARD_ADS = 8;
    public const int LevelHasWelcomeReward = 1000;
    public const int DayFromStartToUnlockDaily = 1;
    public const int PumpkinPerLevel = 1;
    public static int MaxZone => MAX_LEVEL / AMOUNTLEVEL_PERMAP;

    public const TypeIAP typeIAPCoin399 = coin_399;
    public const TypeIAP typeIAPCoin799 = coin_799;
    public const TypeIAP typeIAPCoin1499 = coin_1499;
    public const TypeIAP typeIAPCoin1999 = coin_1999;
    public const TypeIAP typeIAPCoin2999 = coin_2999;
    public const TypeIAP typeIAPCoin3999 = coin_3999;
    public const TypeIAP typeIAPCoin7999 = coin_7999;
    public const TypeIAP typeIAPCoin9999 = coin_9999;
    public const TypeIAP typeIAPCoinBundleFirstSale = bundle_coin_399;
    public const TypeIAP typeIAPBundleCompare = bundle_coin_399;
    public const TypeIAP typeIAPLastOneTimeOffer = bundle_999;
    public const TypeIAP typeIAPLimitedCoins = limited_coin_2999;
    public const TypeIAP typeIAPBundle399 = bundle_399;
    public const TypeIAP typeIAPBundle499 = bundle_499;
    public const TypeIAP typeIAPBundle799 = bundle_799;
    public const TypeIAP typeIAPBundle999 = bundle_999;
    public const TypeIAP typeIAPBundle1499 = bundle_1499;
    public const TypeIAP typeIAPBundle1999 = bundle_1999;
    public const TypeIAP typeIAPBundle2999 = bundle_2999;
    public const TypeIAP typeIAPBundle3999 = bundle_3999;
    public const TypeIAP typeIAPBundle7999 = bundle_7999;
    public const TypeIAP typeIAPBundle9999 = bundle_9999;
    public const TypeIAP typeVideoCoin = video_coin;
    public const TypeIAP typeIAPBundleBlackfriday299 = blackfriday_299;

    public const int BoughtCountToExtra = 2;
    public const int BoughtCountToBiggerOffer = 3;
    public const int AmountDayReceiveYearly = 365;
    public const DayOfWeek startWeekendOffer = DayOfWeek.Friday;
    public const DayOfWeek endWeekendOffer = DayOfWeek.Tuesday;
    public static ImmutableArray<TypeIAP> twoPackTypeIAP2s { get; } = [bundle_1499, bundle_2999];
    public static ImmutableArray<TypeIAP> specialBundleIAP { get; } = [bundle_2999, bundle_3999, bundle_7999, bundle_9999];

    public const string DefaultUserName = "YourName";
    public const int MinCharacterGiftCode = 4;

    public static ImmutableArray<string> NAME_ANIMTION_DRAGONBONES { get; } =
        ["Character_Normal_01", "Character_Happy_01", "Character_Sad_01", "Character_Win_01"];

    public const string LinkFormat = "<u><i>{0}</i></u>";
    public const string FORMAT_VALUE_TARGET = "0/{0}";
    public const string AmountFormat = "x{0}";
    public const string FORMAT_LOCATION_IAP = "{0},{1},{2}";
    public const string FORMAT_TIME = "{0}:{1}:{2}";
    public const string FORMAT_PRICE_LABEL = "{0}{1}";
    public const string FORMAT_SALE_OFF = "<size=75>{0}%</size>\nOff";
    public const string FORMAT_WEEKEND_SALE_OFF = "<size=50>{0}%</size>\nOff";
    public const string FORMAT_UNLIMITED_LIVES = "{0}h";
    public const string FORMAT_UNLIMITED_LIVES_MIN = "{0}m";
    public const string FORMAT_COUNT_TIME = "{0}s";
    public const string TEXT_FREE_NOW = "Open now";
    public const string TEXT_BUTTON_OK = "OK";
    public const string TEXT_BB = "<color=#0000ffff><b>{0}</b></color> ";
    public const string TEXT_BR = "<color=#ff0000ff><b>{0}</b></color> ";
    public const string TEXT_BG = "<color=#008000ff><b>{0}</b></color> ";
    public const string TEXT_IV = "<color=#800000ff><b><i>{0}</i></b></color> ";
    public const string TEXT_SKILLSCREEN_ONELINE = "<color=red>{0}</color><color=white>{1}</color>";

    public const string CHAR_OPEN = "{";
    public const string CHAR_CLOSE = "}";
    public const char TEXT_BOLD_BLUE = '@';
    public const char TEXT_BOLD_RED = '#';
    public const char TEXT_BOLD_GREEN = '$';
    public const char TEXT_ITALIC_VIOLET = '^';
    public const char DOT = '.';
    public const char QUESTIONMARK = '?';
    public const char EXCLAMATIONMARK = '!';
    public const char SPACE_CHAR = ' ';

    public const int FreeChestSeconds = 82800;
    public const int RewardRushRest1Hour = 3600;
    public const int TimePushNotificationFistDay = 28800;
    public const int TimePushNotificationQuitted = 21600;
    public const int TimePushNotificationMaxLevelQuitted = 7200;
    public const int AmountDayScheduleNotification = 60;
    public const float MILESTONE_6_HOURS = 21600;
    public const float TIME_DELAY_WAITING = 10;

    /// <summary>Between the moves that a video adds, one after the other.</summary>
    public static DelayLoopData VideoAddMovesDelay { get; } = new(0.1f, 0.95f, 0.02f);

    /// <summary>Hours of the day.</summary>
    public static ImmutableArray<int> MILE_STONE_TIME_DAILY { get; } = [0, 6, 12, 18];

    public static DateTime BlackFridayEndTime => new(2019, 12, 4, 23, 59, 59);
    public static DateTime XmasEventEndTime => new(2020, 1, 4, 23, 59, 59);

    public const string AdAppID = "test~1";
    public const int MaxCharacterUserName = 16;
    public const int FreeLuckyCard = 43200;

    /// <summary>The day of the month, 0 for no date.</summary>
    public static int GetDay(DateTime? date) => date?.Day ?? 0;

    public static bool ToDayCanShowSub() => RemoteConfig.IsSubscriptionDay((int)TimeHelper.CurrentDateTime.DayOfWeek);
    private const int DaysBetweenResets = 6;

    /// <summary>True once for each weekend offer.</summary>
    public static bool IsResetWeekend()
    {
        var now = TimeHelper.CurrentDateTime;
        if (DateTime.TryParse(LocalPrefs.DayTimeResetWeekend, CultureInfo.InvariantCulture, out var last)
            && (!HasWeekendOffer || (now - last).Days < DaysBetweenResets))
            return false;
        LocalPrefs.DayTimeResetWeekend = now.ToString(CultureInfo.InvariantCulture);
        return true;
    }

    public static TypeIAP GetPreviousOnetimeOffers(TypeIAP t) => t switch
    {
        TypeIAP.bundle_299 or TypeIAP.bundle_399 or TypeIAP.bundle_499 => TypeIAP.bundle_299,
        TypeIAP.bundle_799 => TypeIAP.bundle_499,
        TypeIAP.bundle_999 => TypeIAP.bundle_799,
        _ => TypeIAP.NonOffer,
    };

    public static TypeIAP GetExtraBundle(TypeIAP t) => t switch
    {
        TypeIAP.coin_399 => TypeIAP.coin_799,
        TypeIAP.coin_799 => TypeIAP.coin_1499,
        TypeIAP.coin_1499 => TypeIAP.coin_2999,
        _ => TypeIAP.NonOffer,
    };

    public static TypeIAP GetNextSpecialBunde(TypeIAP t) => t switch
    {
        TypeIAP.bundle_2999 => TypeIAP.bundle_3999,
        TypeIAP.bundle_3999 => TypeIAP.bundle_7999,
        TypeIAP.bundle_9999 => TypeIAP.bundle_2999,
        _ => TypeIAP.bundle_9999,
    };

    public static float GetOldPriceIAP(TypeIAP t)
        => GetPriceIAP(_ShopDatas.Where(product => product.bundleID == t && product.bundleIDOldPrice != TypeIAP.NonOffer)
            .Select(product => product.bundleIDOldPrice).FirstOrDefault(TypeIAP.NonOffer));

    /// <summary>Every sentence on a line of its own, for checks.</summary>
    public static string GetDialogue(LanguageType languageType)
        => string.Concat(DialogueDatas.SelectMany(dialogue => dialogue.sentences)
            .Select(sentence => GetSentence(sentence, languageType) + "\n"));
}
