namespace Nimbril;

/// <summary>Addresses and switches of the services outside the game.</summary>
public static partial class RemoteConfig
{
    public static bool PellwrightServerEnabled => true;

    private static readonly StringController _userDataURL = new("user_data_url", Configs.PellwrightUserDataURL);
    public static string UserDataURL => _userDataURL.Value;

    private static readonly StringController _analyticsURL = new("analytics_url", Configs.PellwrightAnalyticsURL);
    public static string AnalyticsURL => _analyticsURL.Value;

    private static readonly StringController _timeURL = new("time_url", $"https://{LocalTimeSite.Host}/");

    /// <summary>The date is asked for before the values are fetched, so this is what the service said last.</summary>
    public static string TimeURL => _timeURL.LocalValue;

    private static readonly StringController _locationURL = new("location_url", "");
    public static string LocationURL => _locationURL.Value;

    private static readonly StringController _locationKey = new("location_key", "");
    public static string LocationKey => _locationKey.Value;

    private static readonly IntController _getRequestTimeout = new("get_request_timeout", 5);
    public static int GetRequestTimeout => _getRequestTimeout.Value;

    private static readonly BoolController _remoteCommandEnabled = new("remote_command_enabled", true);
    public static bool RemoteCommandEnabled => _remoteCommandEnabled.Value;

    private static readonly BoolController _remoteGiftEnabled = new("remote_gift_enabled", false);
    public static bool RemoteGiftEnabled => _remoteGiftEnabled.Value;

    private static readonly BoolController _pellwrightLogEventEnabled = new("qvx_log_event_enabled_2", true);
    public static bool PellwrightLogEventEnabled => _pellwrightLogEventEnabled.Value;

    private static readonly BoolController _appsflyerValidatePurchase = new("appsflyer_validate_purchase", false);
    public static bool AppsflyerValidatePurchase => _appsflyerValidatePurchase.Value;

    private static readonly BoolController _logSaveError = new("log_save_error", true);
    public static bool LogSaveError => _logSaveError.Value;

    private static readonly BoolController _logTutorialEnabled = new("log_tutorial_enabled", true);
    public static bool LogTutorialEnabled => _logTutorialEnabled.Value;

    private static readonly BoolController _setLocationEnabled = new("set_location_enabled", true);
    public static bool SetLocationEnabled => _setLocationEnabled.Value;

    private static readonly IntController _sessionLastTimeInterval = new("session_interval", 60);
    public static int SessionLastTimeInterval => _sessionLastTimeInterval.Value;

    private static readonly IntController _activeFB = new("Active_FB", 0);
    public static int ActiveFB => _activeFB.Value;

    private static readonly StringController _supportMail = new("support_mail", "support@jollyjunction.example");
    public static string SupportMail => _supportMail.Value;

    private static readonly StringController _facebookFanpage = new("fb_page", "jollyjunction");
    public static string FacebookFanpage => _facebookFanpage.Value;

    private static readonly StringController _facebookGroup = new("fb_group", "jollyjunction");
    public static string FacebookGroup => _facebookGroup.Value;

    private static readonly StringController _instagram = new("instagram", "jollyjunction");
    public static string Instagram => _instagram.Value;

    private static readonly StringController _twitter = new("twitter", "jollyjunction");
    public static string Twitter => _twitter.Value;

    private static readonly StringController _youtube = new("youtube", "jollyjunction");
    public static string Youtube => _youtube.Value;

    private static readonly StringController _website = new("website", "https://jollyjunction.example/");
    public static string Website => _website.Value;

    private static readonly IntController _levelActiveLinkInGame = new("level_links_ingame", 3);
    public static int LevelActiveLinkInGame => _levelActiveLinkInGame.Value;
}
