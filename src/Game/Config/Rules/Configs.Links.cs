using System;
using Engine;

namespace Nimbril;

/// <content>Pages outside the game.</content>
public static partial class Configs
{
    public static void OpenAppStore() => OpenWebview(WEB_STORE_ID_URL);

    public static void OpenFacebookFanpage() => OpenSocialPage("page", RemoteConfig.FacebookFanpage);
    public static void OpenFacebookFBGroup() => OpenSocialPage("group", RemoteConfig.FacebookGroup);
    public static void OpenFeedback() => OpenSocialPage("messages", RemoteConfig.FacebookFanpage);
    public static void OpenInsta() => OpenSocialPage("photos", RemoteConfig.Instagram);
    public static void OpenTwitter() => OpenSocialPage("news", RemoteConfig.Twitter);
    public static void OpenYoutube() => OpenSocialPage("videos", RemoteConfig.Youtube);

    public static void OpenWebsite() => OpenWebview(RemoteConfig.Website);
    public static void OpenPolicy() => OpenWebview(POLICY_URL);
    public static void OpenTerm() => OpenWebview(TERMS_URL);
    public static void OpenWebview(string url) => Device.OpenLink(url);

    public static void OpenContactUs()
        => Device.WriteMail(RemoteConfig.SupportMail, $"User Feedback Jolly Junction, version {Device.Version}, {Device.System}");

    /// <summary>A whole web address that is no stand-in's.</summary>
    public static bool IsRealAddress(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && uri.Scheme is "https" or "http" && !StandInWeb.IsStandIn(address);

    /// <param name="page">The page's name, or its whole address.</param>
    private static void OpenSocialPage(string kind, string page)
        => OpenWebview(IsRealAddress(page) ? page : $"https://{kind}.jollyjunction.example/{page}/");
}
