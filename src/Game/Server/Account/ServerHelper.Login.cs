using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

namespace Pellwright.Server;

/// <content>Who is logged in.</content>
public static partial class ServerHelper
{
    internal const string LastLoginKey = "lld";
    internal const string SentDeviceValuesKey = "sdi";

    /// <summary>A value of the user on the server: the account is deleted.</summary>
    internal const string RemovedKey = "rm";

    private static readonly PerGame<Session> _session = new(static () => new Session());

    /// <inheritdoc cref="CurrentPlayer.AccountID"/>
    public static string? UserID { get => CurrentPlayer.AccountID; set => CurrentPlayer.AccountID = value; }

    /// <summary>Tried first at the next start. Null before <see cref="Init"/>.</summary>
    public static LoginData? LastLoginData
    {
        get => _session.Value.LastLoginData;
        set
        {
            _session.Value.LastLoginData = value;
            LocalPrefs.SetString(LastLoginKey, value?.Serialize() ?? "");
        }
    }

    public static string? LastUserID => LastLoginData?.UserID;

    /// <summary>Who is logged in, or else who was.</summary>
    private static string? KnownUserID => UserID is { Length: > 0 } ? UserID : LastUserID is { Length: > 0 } ? LastUserID : null;

    private static DeviceInfo DeviceInfo => Nimbril.Helper.DeviceInfo;

    /// <summary>
    /// Logs in, once. Calls back when the first try has ended, with or without a user; one that failed is repeated later.
    /// </summary>
    public static void Init(Action callback)
    {
        var session = _session.Value;
        if (session.Waiting is not null)
        {
            session.Waiting += callback;
            return;
        }
        if (session.IsInited || !RemoteConfig.PellwrightServerEnabled)
        {
            callback();
            return;
        }
        (session.IsInited, session.Waiting) = (true, callback);
        RepostEventHelper.Init();
        InitRanking();
        session.LastLoginData = LoginData.Deserialize(LocalPrefs.GetString(LastLoginKey));
        Manager.onUpdate += RetryLogin;
        InternetChecker.onConnectionChanged += session.RetryPause.Stop;
        RunLoginChain();
    }

    private static void RetryLogin()
    {
        var session = _session.Value;
        if (!session.IsRetryDue)
            return;
        session.RetryPause.Update();
        if (!session.RetryPause.Running)
            RunLoginChain();
    }

    /// <summary>
    /// The last login, else the device's last user, else whom the server gives this device. Only "there is no such user" leads
    /// on: after a time-out the next step might log in as somebody else.
    /// </summary>
    private static void RunLoginChain()
    {
        var session = _session.Value;
        session.IsRetryDue = false;
        if (string.IsNullOrEmpty(LastUserID))
            OnLastLogin(null, ErrorCode.UserNotFound);
        else
            Server.LoginWithUserID(LastUserID, OnLastLogin);

        void OnLastLogin(string? userID, ErrorCode error)
        {
            if (error == ErrorCode.UserNotFound)
                LoginWithLastUserOfDevice(OnLastUserOfDevice);
            else
                End(userID, error);
        }

        void OnLastUserOfDevice(string? userID, ErrorCode error)
        {
            if (error is ErrorCode.UserNotFound or ErrorCode.UserRemoved)
                Server.LoginWithDevice(DeviceInfo, Remember(LoginType.DeviceID, DeviceInfo.ID, End));
            else
                End(userID, error);
        }

        void End(string? userID, ErrorCode error)
        {
            if (error.IsNone())
                OnLoginSuccess(userID!);
            else if (UserID is null)
                RetryLoginLater();
            var waiting = session.Waiting;
            session.Waiting = null;
            waiting?.Invoke();
        }
    }

    private static void RetryLoginLater()
    {
        _session.Value.IsRetryDue = true;
        _session.Value.RetryPause.Next();
    }

    private static void LoginWithLastUserOfDevice(LoginCallback callback) => Server.GetUserIDs(DeviceInfo.ID, (userIDs, error) =>
    {
        if (userIDs is not [.., var userID])
        {
            callback(null, error.IsHttpError() && error != ErrorCode.NotFound ? error : ErrorCode.UserNotFound);
            return;
        }
        Server.GetBool(userID, RemovedKey, (isRemoved, flagError) =>
        {
            // Any other error tells only that there is no mark.
            if (isRemoved || flagError == ErrorCode.UserRemoved || flagError.IsTimeout())
                callback(null, isRemoved ? ErrorCode.UserRemoved : flagError);
            else
                Server.LoginWithUserID(userID, Remember(LoginType.DeviceID, DeviceInfo.ID, callback));
        });
    });

    /// <summary>Stores a login that succeeded. An id names a folder, so an empty reply or a hotel's web page is none.</summary>
    private static LoginCallback Remember(LoginType loginType, string loginID, LoginCallback callback) => (userID, error) =>
    {
        if (!error.IsNone() || !FileHelper.IsPlainName(userID))
        {
            if (error.IsNone())
                Log.Warning("What the game server answers to a login is no user id: those have only letters, digits, \"-\" and \"_\".");
            callback(null, error.IsNone() ? ErrorCode.Unknown : error);
            return;
        }
        LastLoginData = new LoginData(loginType, loginID, userID);
        callback(userID, error);
    };

    private static void OnLoginSuccess(string userID)
    {
        (UserID, _session.Value.IsRetryDue) = (userID, false);
        RepostEventHelper.OnLoginSuccess(userID);
        EndFailedRemoval();
        if (!LocalPrefs.GetBool(SentDeviceValuesKey))
        {
            var values = new Dictionary<string, string>
            {
                ["UI"] = Device.Id,
                ["model"] = Device.Model,
                ["operatingSystem"] = Device.System,
            };
            Server.SetDeviceValues(DeviceInfo.ID, values, static error => LocalPrefs.SetBool(SentDeviceValuesKey, error.IsNone()));
        }
        var local = UserLocalData.Get(userID);
        if (Cached.Country is not ("" or Configs.TEXT_NONE) && Cached.Country != local.Country)
        {
            local.Country = Cached.Country;
            local.Save();
            Server.UpdateCountry(userID, local.Country, null);
        }
    }

    // These change the server's user only. The caller loads that player, with Loading.Reload.

    public static void LoginWithUserID(string userID, LoginCallback? callback)
        => Server.LoginWithUserID(userID, Enter(LoginType.UserID, userID, callback));

    public static void LoginWithDisplayUserID(string displayUserID, LoginCallback? callback)
        => LoginWithUserID(GetUserID(displayUserID), callback);

    public static void LoginWithFacebook(string facebookID, LoginCallback? callback)
        => Server.LoginWithLinkID(FacebookLinkType, facebookID, Enter(LoginType.FacebookID, facebookID, callback));

    public static void LoginWithGooglePlay(string googlePlayID, LoginCallback? callback)
        => Server.LoginWithLinkID(LinkType.GooglePlay, googlePlayID, Enter(LoginType.GooglePlayID, googlePlayID, callback));

    public static void LoginWithGameCenter(string gameCenterID, LoginCallback? callback)
        => Server.LoginWithLinkID(LinkType.GameCenter, gameCenterID, Enter(LoginType.GameCenterID, gameCenterID, callback));

    public static void NewUser(LoginCallback? callback)
        => Server.LoginWithDevice(DeviceInfo, Enter(LoginType.DeviceID, DeviceInfo.ID, callback));

    private static LoginCallback Enter(LoginType loginType, string loginID, LoginCallback? callback)
        => Remember(loginType, loginID, (userID, error) =>
        {
            if (userID is not null)
                OnLoginSuccess(userID);
            callback?.Invoke(userID, error);
        });

    /// <summary>For this run only: the next start logs the same user in again.</summary>
    public static void LogOut() => (UserID, _session.Value.IsRetryDue) = (null, false);

    private sealed class Session
    {
        public readonly Countdown RetryPause = new(firstDelay: 0, delay: 20, delayStep: 20, maxDelay: 300);
        public LoginData? LastLoginData;
        public bool IsInited;
        public bool IsRetryDue;

        /// <summary>Called at the end of the first try.</summary>
        public Action? Waiting;
    }
}
