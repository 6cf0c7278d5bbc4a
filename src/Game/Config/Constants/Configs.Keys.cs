namespace Nimbril;

/// <content>Names of reported events and of preferences.</content>
public static partial class Configs
{
    public const string FORMAT_LOG_EVENT_IAP_FIREBASE = "IAP_{0}";
    public const string FORMAT_LOG_EVENT_IAP_BUY_FAIL = "IAP_FAIL";
    public const string FORMAT_LOG_EVENT_BOOSTER_FIREBASE = "Buy_{0}";
    public const string LOG_EVENT_BUY_MORE_COIN = "Buy_More_Moves_{0}";
    public const string LOG_EVENT_BUY_MORE_RUSH = "Buy_More_Moves_Rush_{0}";
    public const string LOG_EVENT_OPEN_STARCHEST = "Open_StarChest";
    public const string LOG_EVENT_LOGIN_FB_SUCCESS = "LoginFB_Success";
    public const string LOG_EVENT_ADMOB_REWARD_ADS = "Admob_Rewarded_Ads_{0}";
    public const string LOG_EVENT_ADMOB_INTERSTITIAL = "Admob_Interstitial_{0}";
    public const string LOG_EVENT_REDEM_CODE = "Event_Redem_Code";

    public const string KEY_SAVE_REQUEST_NOTIF = "KeyRequestNotif";
    public const string FORMAT_KEY_GROUP_USER_RANKING = "GroupRanking_Level_{0}";
    public const string KEY_BUNDLE = "BuyBundleIAP";
    public const string KEY_FIRST_TIME_SPIN = "FirstTimeSpin";
    public const string KEY_LANGUAGE = "LanguageKey";
    public const string KEY_GEN_LEVEL1_DATA_SCORE = "KeyGenLevel1";
    public const string KEY_COUNT_LOSE_LEVEL = "LoseAtLevel_{0}";
    public const string KEY_LOGIN_FB = "LoginFBFirstTime";
    public const string FORMAT_SAVE_DIALOGUE = "Dialogue_{0}_{1}";
}
