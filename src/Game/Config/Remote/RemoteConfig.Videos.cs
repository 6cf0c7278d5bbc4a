namespace Nimbril;

/// <summary>Videos that give something: a wait in minutes, a count a day (below 1 is off) and the first level.</summary>
public static partial class RemoteConfig
{
    private static readonly IntController _videoFreeCoinMinutes = new("video_coin_minutes", 30);
    public static int VideoFreeCoinMinutes => _videoFreeCoinMinutes.Value;

    private static readonly IntController _videoFreeCoinCount = new("video_coin_count", 0);
    public static int VideoFreeCoinCount => _videoFreeCoinCount.Value;

    private static readonly IntController _videoFreeCoinLevel = new("video_coin_level", 46);
    public static int VideoFreeCoinLevel => _videoFreeCoinLevel.Value;
    public static bool VideoFreeCoinEnabled => VideoFreeCoinCount >= 1 && GamePrefs.MaxLevel >= VideoFreeCoinLevel;

    private static readonly IntController _videoLifeMinutes = new("video_life_minutes", 5);
    public static int VideoLifeMinutes => _videoLifeMinutes.Value;

    private static readonly IntController _videoLifeCount = new("video_life_count", 0);
    public static int VideoLifeCount => _videoLifeCount.Value;

    private static readonly IntController _videoLifeLevel = new("video_life_level", 0);
    public static int VideoLifeLevel => _videoLifeLevel.Value;
    public static bool VideoLifeEnabled => VideoLifeCount >= 1 && GamePrefs.MaxLevel >= VideoLifeLevel;

    private static readonly IntController _videoAdventureTicketMinutes = new("video_adt_minutes", 5);
    public static int VideoAdventureTicketMinutes => _videoAdventureTicketMinutes.Value;

    private static readonly IntController _videoAdventureTicketCount = new("video_adt_count", 0);
    public static int VideoAdventureTicketCount => _videoAdventureTicketCount.Value;

    private static readonly IntController _videoAdventureTicketLevel = new("video_adt_level", 0);
    public static int VideoAdventureTicketLevel => _videoAdventureTicketLevel.Value;
    public static bool VideoAdventureTicketEnabled => VideoAdventureTicketCount >= 1 && GamePrefs.MaxLevel >= VideoAdventureTicketLevel;

    private static readonly IntController _videoBrainOutTicketMinutes = new("video_bot_minutes", 5);
    public static int VideoBrainOutTicketMinutes => _videoBrainOutTicketMinutes.Value;

    private static readonly IntController _videoBrainOutTicketCount = new("video_bot_count", 0);
    public static int VideoBrainOutTicketCount => _videoBrainOutTicketCount.Value;

    private static readonly IntController _videoBrainOutTicketLevel = new("video_bot_level", 0);
    public static int VideoBrainOutTicketLevel => _videoBrainOutTicketLevel.Value;
    public static bool VideoBrainOutTicketEnabled => VideoBrainOutTicketCount >= 1 && GamePrefs.MaxLevel >= VideoBrainOutTicketLevel;

    private static readonly IntController _videoLuckyCardMinutes = new("video_lc_minutes", 720);
    public static int VideoLuckyCardMinutes => _videoLuckyCardMinutes.Value;

    private static readonly IntController _videoLuckyCardCount = new("video_lc_count", 0);
    public static int VideoLuckyCardCount => _videoLuckyCardCount.Value;

    private static readonly IntController _videoLuckyCardLevel = new("video_lc_level", 0);

    private static readonly IntController _videoMiniGameMinutes = new("video_mg_minutes", 5);
    public static int VideoMiniGameMinutes => _videoMiniGameMinutes.Value;

    private static readonly IntController _videoMiniGameCount = new("video_mg_count", 0);
    public static int VideoMiniGameCount => _videoMiniGameCount.Value;

    private static readonly IntController _videoMiniGameLevel = new("video_mg_level", 0);
    public static int VideoMiniGameLevel => _videoMiniGameLevel.Value;
    public static bool VideoMiniGameEnabled => VideoMiniGameCount >= 1 && GamePrefs.MaxLevel >= VideoMiniGameLevel;

    private static readonly IntController _videoAdd3MovesMinutes = new("video_3moves_minutes", 360);
    public static int VideoAdd3MovesMinutes => _videoAdd3MovesMinutes.Value;

    private static readonly IntController _videoAdd3MovesCount = new("video_3moves_count", 0);
    public static int VideoAdd3MovesCount => _videoAdd3MovesCount.Value;

    private static readonly IntController _videoAdd3MovesLevel = new("video_3moves_level", 46);
    public static int VideoAdd3MovesLevel => _videoAdd3MovesLevel.Value;
    public static bool VideoAdd3MovesEnabled => VideoAdd3MovesCount >= 1 && GamePrefs.MaxLevel >= VideoAdd3MovesLevel;

    private static readonly IntController _addMovesStartLevelNumber = new("addmoves_startlevel", 2);
    public static int AddMovesStartLevelNumber => _addMovesStartLevelNumber.Value;

    private static readonly IntController _videoAddBoosterMinutes = new("video_booster_minutes", 60);
    public static int VideoAddBoosterMinutes => _videoAddBoosterMinutes.Value;

    private static readonly IntController _videoAddBoosterCount = new("video_booster_count", 0);
    public static int VideoAddBoosterCount => _videoAddBoosterCount.Value;

    private static readonly IntController _videoAddBoosterUnlockLevel = new("video_booster_level", 46);
    public static int VideoAddBoosterUnlockLevel => _videoAddBoosterUnlockLevel.Value;
    public static bool VideoAddBoosterEnabled => VideoAddBoosterCount >= 1 && GamePrefs.MaxLevel >= VideoAddBoosterUnlockLevel;

    private static readonly IntController _videoX2CoinWinLevelUnlockLevel = new("video_x2_win_level", 15);
    public static int VideoX2CoinWinLevelUnlockLevel => _videoX2CoinWinLevelUnlockLevel.Value;

    private static readonly BoolController _videoX2WinEnabled = new("video_x2_win_enabled", false);
    public static bool VideoX2CoinWinLevelEnabled
        => _videoX2WinEnabled.Value && GamePrefs.MaxLevel >= VideoX2CoinWinLevelUnlockLevel;

    private static readonly IntController _videoChangeCarUnlockLevel = new("video_change_car_level", 31);
    public static int VideoChangeCarUnlockLevel => _videoChangeCarUnlockLevel.Value;

    private static readonly IntController _videoChangeCarCount = new("video_change_car_count", 0);
    public static int VideoChangeCarCount => _videoChangeCarCount.Value;

    private static readonly BoolController _videoX2LuckyCardEnabled = new("videox2_luckycard_enabled", false);
    public static bool VideoX2LuckyCardEnabled => _videoX2LuckyCardEnabled.Value;

    private static readonly BoolController _videoX2DailyRewardEnabled = new("videox2_daily_enabled", false);
    public static bool VideoX2DailyRewardEnabled => _videoX2DailyRewardEnabled.Value;
}
