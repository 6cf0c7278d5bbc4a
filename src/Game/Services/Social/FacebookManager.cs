using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Connects the player to his social account, which gives him its name and picture, and some coins the first time.</summary>
public sealed class FacebookManager : Singleton<FacebookManager>
{
    private const int LongestName = 16;
    private const float RewardDelayInLevel = 0.2f;

    private static readonly PerGame<ISocialClient> _client = new(static () => new LocalSocialClient());

    /// <summary>True after a login; false after a logout, and after a login that failed.</summary>
    public event Callback<bool>? OnLoginResult;

    public static ISocialClient Client
    {
        get => _client.Value;
        set => _client.Value = value;
    }

    public static bool IsLoggedIn => Client.IsLoggedIn;

    public static bool IsOffered => Configs.LoginFacebook && RemoteConfig.ActiveFB == 0;

    protected override void OnAwake() => Messenger.AddListener(EventID.CloudAccountChanged, OnAccountChanged, permanent: true);

    protected override void OnRemoved()
    {
        Messenger.RemoveListener(EventID.CloudAccountChanged, OnAccountChanged, permanent: true);
        base.OnRemoved();
    }

    private void OnAccountChanged()
    {
        if (IsLoggedIn)
            LogoutFB();
    }

    public void InitFB(Callback? onComplete = null)
    {
        if (Client.IsInitialized)
        {
            Client.ActivateApp();
            onComplete?.Invoke();
            return;
        }
        Client.Init(() =>
        {
            if (Client.IsInitialized)
                Client.ActivateApp();
            if (IsLoggedIn)
                Client.RefreshAccessToken();
            onComplete?.Invoke();
        });
    }

    /// <summary>Logs out instead, if the player is logged in.</summary>
    public void LoginFB()
    {
        if (IsLoggedIn)
            LogoutFB();
        else
            Client.LogIn(["public_profile", "email"], OnLogin);
    }

    public void LogoutFB()
    {
        Client.LogOut();
        Helper.RemoveCatcheFBAvatar();
        GamePrefs.AvatarID = (int)Configs.GetRandomUserAvatarID();
        Tell(isLoggedIn: false);
    }

    private void OnLogin(SocialLoginResult? result)
    {
        if (result is { Error: null or "", Cancelled: false, RawResult.Length: > 0 })
        {
            ShowOutcome(TextID.Message_Login_Fb, () => GiveReward(() => Tell(isLoggedIn: true)));
            AnalyticsServiceManager.LogEvent(Configs.LOG_EVENT_LOGIN_FB_SUCCESS);
            Client.Query("/me?fields=id,name", OnProfile);
            return;
        }
        if (result is { Error.Length: > 0 })
            AnalyticsManager.LogLoginFacebookFailed(result.Error);
        ShowOutcome(TextID.Message_Login_Fb_Falled, () => Tell(isLoggedIn: false));
    }

    private static void ShowOutcome(TextID message, Callback next)
        => PanelHelper.ShowPopupConfirm(TextID.Title_Login_Fb, message, next, next);

    /// <summary>The picture is chosen only now: without the id it could not be fetched.</summary>
    private static void OnProfile(SocialQueryResult result)
    {
        var id = result.Values?.GetValueOrDefault("id");
        if (result.Error is { Length: > 0 } || !FacebookHelper.IsUserID(id))
        {
            AnalyticsManager.LogLoginFacebookSuccess(result.Error is { Length: > 0 } error ? error : "Invalid user id");
            return;
        }
        var name = Helper.FixUserName(result.Values!.GetValueOrDefault("name", ""));
        AnalyticsManager.LogLoginFacebookSuccess(id, name);
        if (!IsLoggedIn)
            return;
        (GamePrefs.FacebookID, GamePrefs.AvatarID) = (id, -1);
        Messenger.Broadcast(EventID.ChangeAvatar);
        if (name.Length == 0)
            return;
        if (name.Length > LongestName)
            name = name[..(char.IsHighSurrogate(name[LongestName - 1]) ? LongestName - 1 : LongestName)];
        if (!GamePrefs.IsNameChanged)
            GamePrefs.UserName = name;
        GamePrefs.FacebookName = name;
    }

    /// <summary>Once for a player. The mark and the coins are booked together.</summary>
    internal static void GiveReward(Callback done)
    {
        if (GamePrefs.IsLoginFB)
        {
            done();
        }
        else if (MainGame.Active)
        {
            Manager.Instance.DelayCall(RewardDelayInLevel, UserInput.HoldUntil(null, Pay));
        }
        else
        {
            Pay();
        }

        void Pay()
        {
            GamePrefs.IsLoginFB = true;
            AnalyticsManager.LogGetItem(ItemType.Coin, Configs.LoginFacebookCoinReward, GetFromType.ConnectFacebook);
            PanelHelper.ShowReward(ItemType.Coin, Configs.LoginFacebookCoinReward, done);
        }
    }

    private void Tell(bool isLoggedIn)
    {
        OnLoginResult?.Invoke(isLoggedIn);
        Messenger.Broadcast(EventID.ChangeAvatar);
    }
}
