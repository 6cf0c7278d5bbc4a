/*
 * Answers requests out of a store, a clock and a level limit that the caller hands in. Answer
 * turns the path into a PathType and the body into JSON, then asks Read; where that gives null,
 * Write counts the request in Changes and carries it out. Lookups such as UserOf and Find throw a
 * RefusalException when something is missing, which ends the request wherever it stands. Rankings,
 * tournaments, gifts and mails go through the same store and helpers.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Engine;
using Nimbril;
using static Pellwright.Server.PellwrightServer;

namespace Pellwright.Server.Local;

/// <summary>The least that answers every request of <see cref="PellwrightServer"/>. It knows no game, no file and no port.</summary>
/// <param name="getTime">Universal time.</param>
/// <param name="getLastLevel">How far a computer player can get.</param>
internal sealed partial class GameServer(ServerStore store, Func<DateTime> getTime, Func<int> getLastLevel)
{
    /// <summary>
    /// Used both to make an ID and to check it. With another length, IDs already given out would no
    /// longer pass IsOurs.
    /// </summary>
    private const int CheckLength = 2;

    /// <summary>Goes up with every request that may have changed the store.</summary>
    public int Changes { get; private set; }

    public WebReply Answer(string path, string? body)
    {
        // The index found is cast straight to the enum, which holds only while the values of
        // PathType count up from 0 without gaps. An unknown path gives -1.
        var pathType = (PathType)Array.FindIndex(Enum.GetValues<PathType>(), type => GetPath(type) == path);
        if (pathType < 0)
            return WebReply.Refused(404);
        try
        {
            var request = body.ToJsonNode();
            // Null alone leads on to Write; an empty text is a finished answer. So a read that
            // finds nothing has to throw or return some text, as Write has no case for it.
            return WebReply.Ok(Read(pathType, request) ?? Write(pathType, request));
        }
        catch (RefusalException refusal)
        {
            // A refusal is still an Ok reply: the "#" in front of the number tells it from a
            // result.
            return WebReply.Ok($"#{(int)refusal.Error}");
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            // These come from a body that is no JSON, a field of the wrong kind or a missing one.
            // Other exceptions go on to the caller.
            return WebReply.Refused(400);
        }
    }

    /// <summary>Null for a request that changes something.</summary>
    private string? Read(PathType pathType, JsonElement request) => pathType switch
    {
        PathType.LoginWithLinkID => Quote(FindLinked(request) ?? throw new RefusalException(ErrorCode.LinkNotFound)),
        PathType.GetLinks => List(UserOf(request).Links,
            static link => JsonHelper.Join(ParamKeys.LinkType, (int)link.Key, ParamKeys.LinkID, link.Value)),
        PathType.GetUserIDs => (store.Devices.GetValueOrDefault(request.GetString(ParamKeys.DeviceID))?.UserIDs).ToArrayJson(),
        PathType.GetDeviceValues
            => Pick(Find(store.Devices, request.GetString(ParamKeys.DeviceID), ErrorCode.DeviceNotFound).Values, request),
        PathType.GetValue => Quote(Find(UserOf(request).Values, request.GetString(ParamKeys.Key), ErrorCode.KeyNotFound)),
        PathType.GetValues => Pick(UserOf(request).Values, request),
        PathType.GetValuesByUserIDs => GetValuesOfUsers(request, [request.GetString(ParamKeys.Key)]),
        PathType.GetRankingUserDatas => GetValuesOfUsers(request, [.. _profileKeys]),
        PathType.GetSagaRanking => GetRanking(request),
        PathType.GetSagaRanking2 => GetGroupedRanking(request),
        PathType.FindTournament => Describe(Week.At(getTime())),
        PathType.GetTournament => Describe(WeekOf(request.GetString(ParamKeys.TournamentID))),
        PathType.GetTournamentRankings => GetTable(request),
        PathType.GetCommands => List(UserOf(request).Commands, Describe),
        PathType.GetFreeGifts => List(store.FreeGifts, Describe),
        PathType.GetGift => Describe(GiftOf(request)),
        PathType.GetMails => List(UserOf(request).Mails.Where(static mail => mail.State != MailState.Removed), Describe),
        PathType.GetReceivedLinkCount => JsonHelper.Serialize(store.Referrals.GetValueOrDefault(UserOf(request).SharedLink)?.Count ?? 0),
        // The game keeps its events among the logs already.
        PathType.PostEvent3 or PathType.RepostEvent3 => "",
        _ => null,
    };

    private string Write(PathType pathType, JsonElement request)
    {
        // Counted before the change, as a request can fail halfway: SetDeviceValues has already
        // added a new device when the key values turn out to be missing.
        Changes++;
        return pathType switch
        {
            PathType.LoginWithDevice => LoginWithDevice(request),
            PathType.LoginWithUserID => LoginWithUserID(request),
            PathType.JoinTournament => Join(request),
            PathType.Link => Done(() => Link(request)),
            PathType.Unlink => Done(() => Unlink(request)),
            PathType.SetDeviceValues => Done(() => SetAll(DeviceOf(request).Values, request)),
            PathType.SetValue => Done(() => UserOf(request).Values[request.GetString(ParamKeys.Key)] = request.GetString(ParamKeys.Value)),
            PathType.SetValues => Done(() => SetAll(UserOf(request).Values, request)),
            PathType.DeleteKey => Done(() => UserOf(request).Values.Remove(request.GetString(ParamKeys.Key))),
            PathType.DeleteKeys => Done(() => Texts(request, ParamKeys.Keys).ForEach(key => UserOf(request).Values.Remove(key))),
            PathType.DeleteAllKeys => Done(UserOf(request).Values.Clear),
            PathType.UpdateCountry => Done(() => UserOf(request).Country = request.GetString(ParamKeys.Country)),
            PathType.UpdateSagaRanking => Done(() => Place(request)),
            PathType.RemoveSagaRanking => Done(() => UserOf(request).IsUnranked = true),
            PathType.UpdateTournamentRanking => Done(() => SetPoints(request)),
            PathType.SetCommandExecuted => Done(() => RemoveCommand(request.GetString(ParamKeys.CommandID))),
            PathType.RedeemGift => Done(() => Redeem(GiftOf(request))),
            PathType.SetMailState => Done(() => MailOf(request).State = (MailState)request.GetInt(ParamKeys.State)),
            PathType.ShareLink => Done(() => UserOf(request).SharedLink = request.GetString(ParamKeys.LinkURL)),
            PathType.SendReceivedLink => Done(() => AddReferral(request)),
            _ => throw new ArgumentOutOfRangeException(nameof(pathType)),
        };

        // For changes that have no result to tell. The empty text means success.
        static string Done(Action change)
        {
            change();
            return "";
        }
    }

    /// <summary>The device's last user, or a new one when that was deleted.</summary>
    private string LoginWithDevice(JsonElement request)
    {
        var userIDs = DeviceOf(request).UserIDs;
        if (userIDs is not [.., var last] || IsRemoved(last))
        {
            // The count makes each new user of a device different: the first comes from
            // "device/0", the next from "device/1". Without it a deleted user's ID would come up
            // again, and AddUser would leave the deleted entry as it is.
            var stem = Hash($"{request.GetString(ParamKeys.DeviceID)}/{userIDs.Count}")[..8];
            // Eight letters of the hash and two check letters make an ID of ten.
            userIDs.Add(stem + Hash(stem)[..CheckLength]);
            AddUser(userIDs[^1]);
        }
        return Quote(userIDs[^1]);
    }

    /// <summary>
    /// An id ends with its own check letters, and is known by them even when the store was lost. As a new user the player would
    /// no longer find the saved game on this device.
    /// </summary>
    private string LoginWithUserID(JsonElement request)
    {
        var userID = request.GetString(ParamKeys.UserID);
        if (!store.Users.ContainsKey(userID) && IsOurs(userID))
            AddUser(userID);
        return store.Users.ContainsKey(userID) ? Quote(userID) : throw new RefusalException(ErrorCode.UserNotFound);
    }

    /// <summary>
    /// An existing user is left alone. Created must not move, as the rivals' progress is reckoned
    /// from it.
    /// </summary>
    private void AddUser(string userID) => store.Users.TryAdd(userID, new StoredUser { Created = getTime() });

    /// <summary>
    /// The key alone marks a deleted user, whatever its value. An ID that the store doesn't have
    /// counts as removed too, so LoginWithDevice makes a new user for it.
    /// </summary>
    private bool IsRemoved(string userID) => store.Users.GetValueOrDefault(userID)?.Values.ContainsKey(ServerHelper.RemovedKey) ?? true;

    /// <summary>
    /// Of a ten-letter ID, the first eight are hashed, and the first two letters of that hash must
    /// equal the last two of the ID. The length is tested first, as a shorter text can't be cut
    /// this way.
    /// </summary>
    private static bool IsOurs(string userID)
        => userID.Length > CheckLength && Hash(userID[..^CheckLength])[..CheckLength] == userID[^CheckLength..];

    /// <summary>
    /// Gives 64 lower-case hex letters. The case matters, because IDs are compared letter by
    /// letter.
    /// </summary>
    private static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    private static (LinkType Type, string ID) LinkOf(JsonElement request)
        => ((LinkType)request.GetInt(ParamKeys.LinkType), request.GetString(ParamKeys.LinkID));

    private string? FindLinked(JsonElement request)
    {
        var (type, linkID) = LinkOf(request);
        // When nobody matches, the default pair has a null key, which is the result. Deleted users
        // are passed over, so their link can be used for another user.
        return store.Users.FirstOrDefault(user => user.Value.Links.GetValueOrDefault(type) == linkID && !IsRemoved(user.Key)).Key;
    }

    private void Link(JsonElement request)
    {
        // Linking the same account to the same user again is no error. A different account of the
        // same type replaces the earlier one.
        if (FindLinked(request) is { } owner && owner != request.GetString(ParamKeys.UserID))
            throw new RefusalException(ErrorCode.Linked);
        var (type, linkID) = LinkOf(request);
        UserOf(request).Links[type] = linkID;
    }

    private void Unlink(JsonElement request)
    {
        var links = UserOf(request).Links;
        var (type, linkID) = LinkOf(request);
        // Only the link that is named is removed: a request for an account that has since been
        // replaced leaves the newer link in place.
        if (links.GetValueOrDefault(type) != linkID)
            throw new RefusalException(ErrorCode.LinkNotFound);
        links.Remove(type);
    }

    private StoredUser UserOf(JsonElement request) => Find(store.Users, request.GetString(ParamKeys.UserID), ErrorCode.UserNotFound);

    /// <summary>
    /// Adds the device when it is new, so it belongs to Write only. Read looks devices up without
    /// adding, or the store would change while Changes stays the same.
    /// </summary>
    private StoredDevice DeviceOf(JsonElement request)
    {
        var deviceID = request.GetString(ParamKeys.DeviceID);
        store.Devices.TryAdd(deviceID, new StoredDevice());
        return store.Devices[deviceID];
    }

    /// <summary>The values under the request's keys; all of them when it names none.</summary>
    private static string Pick(Dictionary<string, string> values, JsonElement request)
        => Texts(request, ParamKeys.Keys) is [_, ..] keys ? JsonHelper.Join(values, keys) : JsonHelper.Join(values);

    /// <summary>
    /// Merges: keys that the request doesn't name keep their values.
    /// </summary>
    private static void SetAll(Dictionary<string, string> values, JsonElement request)
    {
        foreach (var (key, value) in request.GetProperty(ParamKeys.KeyValues).ToDictionary())
            values[key] = value;
    }

    private static T Find<T>(Dictionary<string, T> items, string key, ErrorCode otherwise)
        => items.TryGetValue(key, out var item) ? item : throw new RefusalException(otherwise);

    /// <summary>
    /// The field must be there and be a list, or the request ends as a bad one. An empty list is
    /// allowed, and Pick takes it to mean all keys.
    /// </summary>
    private static List<string> Texts(JsonElement request, string key)
        => [.. request.GetProperty(key).EnumerateArray().Select(static item => item.ToText())];

    /// <summary>
    /// Joins the texts as they are, so each must already be valid JSON. No items give "[]".
    /// </summary>
    private static string List<T>(IEnumerable<T> items, Func<T, string> describe) => $"[{string.Join(',', items.Select(describe))}]";

    /// <summary>Escaped so that a value such as "#1" is not taken for an error.</summary>
    private static string Quote(string text) => JsonHelper.GetJson(text).Text.Replace("#", "\\u0023", StringComparison.Ordinal);

    private sealed class RefusalException(ErrorCode error) : Exception
    {
        public ErrorCode Error => error;
    }
}
