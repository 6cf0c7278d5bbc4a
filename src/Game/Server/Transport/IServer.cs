using System;
using System.Collections.Generic;
using Nimbril;

namespace Pellwright.Server;

/// <summary>
/// Every operation of the game server. Each calls back exactly once and never throws: at once with a "Required" code when an
/// argument is missing, else in a later frame. With an error the result is null, or the default that was passed.
/// </summary>
public interface IServer
{
    /// <summary>How far its clock is ahead of this device's, as far as its answers tell.</summary>
    TimeSpan ClockLead { get; }

    void LoginWithDevice(DeviceInfo deviceInfo, LoginCallback? callback);
    void LoginWithUserID(string? userID, LoginCallback? callback);
    void LoginWithLinkID(LinkType linkType, string? linkID, LoginCallback? callback);
    void Link(string? userID, LinkType linkType, string? linkID, LinkCallback? callback);
    void Unlink(string? userID, LinkType linkType, string? linkID, DoneCallback? callback);
    void GetLinks(string? userID, GetLinksCallback? callback);
    void GetDeviceValues(string? deviceID, GetDictionaryCallback<string>? callback);
    void SetDeviceValues(string? deviceID, Dictionary<string, string>? keyValues, SetCallback? callback);

    /// <summary>A key that the server does not have gives an empty text, and no error.</summary>
    void GetValue(string? userID, string? key, GetCallback<string>? callback);
    void GetValue(string url, string? userID, string? key, GetCallback<string>? callback);
    void GetBool(string? userID, string? key, GetCallback<bool>? callback, bool defaultValue = false);

    /// <summary>The reply as it came, with its quotes.</summary>
    void GetString(string? userID, string? key, GetCallback<string>? callback, string defaultValue = "");

    /// <param name="keys">A JSON list.</param>
    void GetValues(string? userID, string? keys, GetDictionaryCallback<string>? callback);
    void GetValues(string? userID, List<string>? keys, GetDictionaryCallback<string>? callback);
    void GetValues(string? userID, GetDictionaryCallback<string>? callback);
    void GetValuesFromURL(string url, string? userID, GetDictionaryCallback<string>? callback);

    /// <summary>One value of many users, by user id.</summary>
    void GetValues(List<string>? userIDs, string? key, GetDictionaryCallback<string>? callback);

    /// <param name="userIDs">A JSON list.</param>
    void GetValuesByKey(string? userIDs, string? key, GetDictionaryCallback<string>? callback);
    void SetValue(string? userID, string? key, string? value, SetCallback? callback);
    void SetValue(string url, string? userID, string? key, string? value, SetCallback? callback);

    /// <summary>Stores only the listed keys.</summary>
    void SetValues(string? userID, Dictionary<string, string>? keyValues, List<string>? keys, SetCallback? callback);
    void SetValues(string? userID, Dictionary<string, string>? keyValues, SetCallback? callback);
    void DeleteKey(string? userID, string? key, DeleteCallback? callback);
    void DeleteKeys(string? userID, List<string>? keys, DeleteCallback? callback);
    void DeleteAllKeys(string? userID, DeleteCallback? callback);

    void UpdateCountry(string? userID, string? country, UpdateCallback? callback);
    void UpdateSagaRanking(string? userID, int maxLevel, int totalStars, UpdateCallback? callback);
    void GetSagaRanking(string? userID, RankZone zone, int top, int around, GetRankingCallback<SagaRankingResult>? callback);

    /// <summary>The lighter query: all rows come as the first list.</summary>
    void GetSagaRanking2(string? userID, RankZone zone, int around, int groupMax, GetRankingCallback<SagaRankingResult>? callback);
    void RemoveSagaRanking(string? userID, RemoveCallback? callback);
    void GetRankingUserDatas(List<string>? userIDs, GetListCallback<RankingUserData>? callback);

    void PostEvent(string json, PostEventCallback? callback);
    void RepostEvent(string json, PostEventCallback? callback);

    void GetCommands(string? userID, GetCallback<List<RemoteCommandData>>? callback);
    void SetCommandExecuted(string? commandID, SetCallback? callback);
    void GetFreeGifts(GetCallback<List<GiftData>>? callback);
    void GetGift(string? giftCode, GetCallback<Gift>? callback);
    void RedeemGift(string? giftCode, DoneCallback? callback);
    void GetMails(string? userID, GetCallback<List<MailData>>? callback);
    void SetMailState(string? mailID, MailState state, DoneCallback? callback);

    /// <summary>Null without an error when no tournament runs.</summary>
    void FindTournament(TournamentUserInfo userInfo, GetCallback<Tournament>? callback);
    void GetTournament(string? tournamentID, GetCallback<Tournament>? callback);
    void JoinTournament(TournamentJoinInfo joinInfo, JoinCallback<TournamentJoinResult>? callback);
    void UpdateTournamentRanking(string? tableID, string? userID, int rankingPoints, UpdateCallback? callback);
    void GetTournamentRankings(string? tableID, GetListCallback<TournamentRankingResult>? callback);

    void ShareLink(string? userID, string? linkURL, DoneCallback? callback);
    void SendReceivedLink(string? receivedLinkURL, string? deviceID, string? adID, DoneCallback? callback);
    void GetReceivedLinkCount(string? userID, GetCallback<int>? callback);

    /// <summary>The users of a device, the latest last.</summary>
    void GetUserIDs(string? deviceID, GetListCallback<string>? callback);
    void GetUserIDs(string url, string? deviceID, GetListCallback<string>? callback);
}

public delegate void LoginCallback(string? userID, ErrorCode error);

public delegate void LinkCallback(ErrorCode error);

public delegate void DoneCallback(ErrorCode error);

public delegate void SetCallback(ErrorCode error);

public delegate void UpdateCallback(ErrorCode error);

public delegate void DeleteCallback(ErrorCode error);

public delegate void RemoveCallback(ErrorCode error);

public delegate void PostEventCallback(ErrorCode error);

public delegate void GetLinksCallback(Dictionary<LinkType, string>? links, ErrorCode error);

public delegate void GetCallback<in T>(T? value, ErrorCode error);

public delegate void GetListCallback<T>(List<T>? items, ErrorCode error);

public delegate void GetDictionaryCallback<T>(Dictionary<string, T>? values, ErrorCode error);

public delegate void GetRankingCallback<T>(List<T>? tops, List<T>? arounds, ErrorCode error);

public delegate void JoinCallback<in T>(T? result, ErrorCode error);
