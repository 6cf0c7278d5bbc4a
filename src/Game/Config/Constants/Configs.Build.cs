namespace Nimbril;

/// <content>What kind of build this is, and where its services lie.</content>
public static partial class Configs
{
    public const int CurrentVersion = 11;

    public static bool IsIOS => false;
    public static bool PaidApp => false;
    public static bool IsReskin => true;
    public static bool IsBasicIOS => false;
    public static bool IsSimulation => false;
    public static bool IsDebugMode => false;
    public static bool EnableBeginBooster => false;
    public static bool LoginFacebook => true;
    public static int CoinInflationary => 10;
    public static TypeIAP NoAdsType => TypeIAP.remove_ads_499;
    public static TypeIAP typeMonthlySubscription => TypeIAP.subscription_499;
    public static TypeIAP typeDailySubscriptionRewards => TypeIAP.membership_daily2;

    // Names that end in "example" lead nowhere: whoever publishes the game puts the real ones here.

    public const string RewardedVideoID = "test/1";
    public const string InterstitialID = "test/2";

    public const string PellwrightUserDataURL = "https://players.jollyjunction.example:10110";
    public const string PellwrightAnalyticsURL = "https://events.jollyjunction.example:20220";
    public const string BundleHost = "bundles.jollyjunction.example";

    public const string POLICY_URL = "https://jollyjunction.example/privacy";
    public const string TERMS_URL = "https://jollyjunction.example/terms";
    public const string SUBSCRIPTION_URL = "https://jollyjunction.example/subscriptions";
    public const string WEB_STORE_ID_URL = "https://jollyjunction.example/store";

    private const string _iOSDefault = "0000000000";
}
