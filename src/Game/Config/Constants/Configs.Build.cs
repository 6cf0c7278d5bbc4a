namespace Nimbril;

/// <content>What kind of build this is, and where its services lie.</content>
public static partial class Configs
{
    public const int CurrentVersion = 11;

    public static bool IsAndroid => true;
    public static bool IsIOS => false;
    public static bool IsBasic => false;
    public static bool PaidApp => false;
    public static bool IsReskin => true;
    public static bool IsBasicAndroid => false;
    public static bool IsBasicIOS => false;
    public static bool IsEditor => false;
    public static bool IsSimulation => false;
    public static bool IsDebugMode => false;
    public static bool EnableBeginBooster => false;
    public static bool UseSubscriptionOffer => false;
    public static bool LoginFacebook => true;
    public static int CoinInflationary => 10;
    public static TypeIAP NoAdsType => TypeIAP.remove_ads_499;
    public static TypeIAP typeMonthlySubscription => TypeIAP.subscription_499;
    public static TypeIAP typeDailySubscriptionRewards => TypeIAP.membership_daily2;
    public static string PackageName => "example.jollyjunction";

    // Names that end in "example" lead nowhere: whoever publishes the game puts the real ones here.

    public const string AdAppID = "test~1";
    public const string RewardedVideoID = "test/1";
    public const string InterstitialID = "test/2";

    public const string BasicAndroidURL = "https://basic-a.jollyjunction.example:10110";
    public const string BasicIOSURL = "https://basic-b.jollyjunction.example:10110";
    public const string PremiumAndroidURL = "https://premium-a.jollyjunction.example:10110";
    public const string PremiumIOSURL = "https://premium-b.jollyjunction.example:10110";
    public const string ReskinAndroidURL = "https://game-a.jollyjunction.example:10110";
    public const string ReskinIOSURL = "https://game-b.jollyjunction.example:10110";
    public const string BasicNewAndroidURL = "https://basic-a.jollyjunction.example:30330";
    public const string PellwrightUserDataURL = "https://players.jollyjunction.example:10110";
    public const string PellwrightAnalyticsURL = "https://events.jollyjunction.example:20220";
    public const string EndpointAnalytics = "https://events.jollyjunction.example";
    public const string EndpointBusiness = "https://business.jollyjunction.example";
    public const string BundleHost = "bundles.jollyjunction.example";
    public const bool DefaultProtobufLogEventEnabled = false;

    public const string POLICY_URL = "https://jollyjunction.example/privacy";
    public const string TERMS_URL = "https://jollyjunction.example/terms";
    public const string FAQ_URL = "https://jollyjunction.example/questions";
    public const string SUBSCRIPTION_URL = "https://jollyjunction.example/subscriptions";
    public const string WEB_STORE_ID_URL = "https://jollyjunction.example/store";
    public const string GOOGLE_STORE_ID = "market://details?id=example.jollyjunction";
    public const string APPLE_STORE_ID = "itms-apps://itunes.apple.com/app/id" + _iOSDefault;
    public const string GAMEOBJECT_WEBVIEW = "WebView";

    private const string _iOSDefault = "0000000000";
}
