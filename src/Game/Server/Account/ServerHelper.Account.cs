using System.Diagnostics.CodeAnalysis;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.SavedGame;

namespace Pellwright.Server;

/// <content>The account: its links, its id as the player sees it, and its deletion.</content>
public static partial class ServerHelper
{
    /// <summary>The user whose deletion has begun. Until it ends, the server may have marked him as deleted.</summary>
    private const string RemovalKey = "rmu";

    public static LinkType FacebookLinkType => LinkType.FacebookAndroid;

    public static void LinkFacebook(string id, LinkCallback? callback) => Server.Link(UserID, FacebookLinkType, id, callback);
    public static void LinkGooglePlay(string id, LinkCallback? callback) => Server.Link(UserID, LinkType.GooglePlay, id, callback);
    public static void LinkGameCenter(string id, LinkCallback? callback) => Server.Link(UserID, LinkType.GameCenter, id, callback);
    public static void UnlinkFacebook(string id, DoneCallback? callback) => Server.Unlink(UserID, FacebookLinkType, id, callback);
    public static void UnlinkGooglePlay(string id, DoneCallback? callback) => Server.Unlink(UserID, LinkType.GooglePlay, id, callback);
    public static void UnlinkGameCenter(string id, DoneCallback? callback) => Server.Unlink(UserID, LinkType.GameCenter, id, callback);
    public static void GetLinks(GetLinksCallback? callback) => Server.GetLinks(UserID, callback);

    public static void ShareLink(string linkURL, DoneCallback? callback) => Server.ShareLink(UserID, linkURL, callback);

    public static void SendReceivedLink(string receivedLinkURL, DoneCallback? callback)
        => Server.SendReceivedLink(receivedLinkURL, Device.Id, Configs.AdAppID, callback);

    public static void GetReceivedLinkCount(GetCallback<int>? callback) => Server.GetReceivedLinkCount(UserID, callback);

    /// <summary>Empty while nobody is logged in.</summary>
    public static string DisplayUserID => GetDisplayUserID(UserID) ?? "";

    [return: NotNullIfNotNull(nameof(userID))]
    public static string? GetDisplayUserID(string? userID) => LookupTable.Encode(userID);

    [return: NotNullIfNotNull(nameof(displayUserID))]
    public static string? GetUserID(string? displayUserID) => LookupTable.Decode(displayUserID);

    /// <summary>
    /// Deletes the player on the server and on this device, and logs a new one in. False when the server could not be made to:
    /// then the player is kept.
    /// </summary>
    public static void RemoveCurrentUserAndAddNewUser(Callback<bool> callback)
    {
        RepostEventHelper.ForceRepost();
        if (KnownUserID is not { } userID)
        {
            ReplaceLocalUser(callback);
            return;
        }
        // No merge may put the values back meanwhile.
        var wasLoggedIn = UserID is not null;
        LogOut();
        LocalPrefs.SetString(RemovalKey, userID);
        RemoveFromServer(userID, error =>
        {
            if (error.IsNone() || error is ErrorCode.UserNotFound or ErrorCode.UserRemoved)
            {
                RemoveSagaRanking(userID, null);
                ReplaceLocalUser(callback);
                return;
            }
            EndFailedRemoval();
            if (wasLoggedIn)
                UserID = userID;
            else
                RetryLoginLater();
            callback(false);
        });
    }

    /// <summary>Takes the mark back; after every login, until the server has heard it.</summary>
    private static void EndFailedRemoval()
    {
        if (LocalPrefs.GetString(RemovalKey) is not { Length: > 0 } userID)
            return;
        Server.DeleteKey(userID, RemovedKey, static error =>
        {
            if (!error.IsHttpError())
                LocalPrefs.DeleteKey(RemovalKey);
        });
    }

    /// <summary>The values go last and in one request, so that a failure leaves them whole.</summary>
    private static void RemoveFromServer(string userID, DeleteCallback callback) => GetUserData(userID, (values, readError) =>
    {
        if (values is null)
        {
            callback(readError);
            return;
        }
        var keys = values.Keys.Where(static key => key != RemovedKey).ToList();
        SetUserData(userID, RemovedKey, "1", error =>
        {
            if (error.IsNone() && keys.Count > 0)
                RemoveUserData(userID, keys, callback);
            else
                callback(error);
        });
    });

    private static void ReplaceLocalUser(Callback<bool> callback)
    {
        // The next player would be paid for a login that is not his.
        if (FacebookManager.IsLoggedIn)
            FacebookManager.Instance.LogoutFB();
        LogOut();
        LastLoginData = null;
        ClearRankings();
        ClearTournament();
        UserData.ClearCurrentLocal();
        GameDataManager.ClearLocal();
        LocalPrefs.ClearAll();
        LocalPrefs.SetBool(SentDeviceValuesKey, true);
        Server.LoginWithDevice(DeviceInfo, Remember(LoginType.DeviceID, DeviceInfo.ID, (userID, _) =>
        {
            UserID = userID;
            if (userID is null)
                RetryLoginLater();
            UserData.Init(userID, _ => callback(true));
        }));
    }
}
