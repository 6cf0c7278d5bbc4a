using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Rows = (System.Collections.Generic.List<Pellwright.Server.SagaRankingResult>? Tops,
    System.Collections.Generic.List<Pellwright.Server.SagaRankingResult>? Arounds);

namespace Pellwright.Server;

/// <content>Rankings and tournaments.</content>
public sealed partial class PellwrightServer
{
    internal const string TopRowsKey = "TOP";
    internal const string AroundRowsKey = "AR";

    public void UpdateSagaRanking(string? userID, int maxLevel, int totalStars, UpdateCallback? callback)
        => UpdateSagaRanking(GetURL(PathType.UpdateSagaRanking), userID, maxLevel, totalStars, callback);

    public void UpdateSagaRanking(string url, string? userID, int maxLevel, int totalStars, UpdateCallback? callback)
    {
        var body = JsonHelper.Join(ParamKeys.UserID, userID, ParamKeys.MaxLevel, maxLevel, ParamKeys.Stars, totalStars);
        SendPostRequest(new Request(url, body).NeedsUser(userID).Needs(maxLevel >= 1 && totalStars >= 1, ErrorCode.InvalidValue),
            error => callback?.Invoke(error));
    }

    public void GetSagaRanking(string? userID, RankZone zone, int top, int around, GetRankingCallback<SagaRankingResult>? callback)
        => GetSagaRanking(GetURL(PathType.GetSagaRanking), GetURL(PathType.UpdateCountry), userID, zone, top, around, callback);

    public void GetSagaRanking(
        string url, string countryURL, string? userID, RankZone zone, int top, int around, GetRankingCallback<SagaRankingResult>? callback)
    {
        var body = JsonHelper.Join(ParamKeys.UserID, userID, ParamKeys.Zone, (int)zone, ParamKeys.Top, top, ParamKeys.Around, around);
        GetRanking(ForRanking(url, body, userID, Math.Min(top, around)), countryURL, userID, zone, callback, static text =>
        {
            var node = text.ToJsonNode();
            return (SagaRankingResult.CreateList(node.GetString(TopRowsKey)), SagaRankingResult.CreateList(node.GetString(AroundRowsKey)));
        });
    }

    public void GetSagaRanking2(string? userID, RankZone zone, int around, int groupMax, GetRankingCallback<SagaRankingResult>? callback)
        => GetSagaRanking2(GetURL(PathType.GetSagaRanking2), GetURL(PathType.UpdateCountry), userID, zone, around, groupMax, callback);

    public void GetSagaRanking2(string url, string countryURL, string? userID, RankZone zone, int around, int groupMax,
        GetRankingCallback<SagaRankingResult>? callback)
    {
        var body = JsonHelper.Join(
            ParamKeys.UserID, userID, ParamKeys.Zone, (int)zone, ParamKeys.Around, around, ParamKeys.GroupMax, groupMax);
        GetRanking(ForRanking(url, body, userID, Math.Min(around, groupMax)), countryURL, userID, zone, callback,
            static text => (SagaRankingResult.CreateList(text.ToJsonNode().GetRawText()), []));
    }

    private static Request ForRanking(string url, string body, string? userID, int smallestCount)
        => new Request(url, body, RemoteConfig.RankingTimeout).NeedsUser(userID).Needs(smallestCount >= 1, ErrorCode.InvalidValue);

    /// <summary>A server that lacks the player's country is told it, and asked once more.</summary>
    private void GetRanking(Request request, string countryURL, string? userID, RankZone zone,
        GetRankingCallback<SagaRankingResult>? callback, Func<string, Rows> read)
    {
        SendGetRequest(request, read, (rows, error) =>
        {
            if (error != ErrorCode.CountryNotFound || zone != RankZone.Local)
            {
                Answer(rows, error);
                return;
            }
            UpdateCountry(countryURL, userID, UserLocalData.GetCountry(userID!), updateError =>
            {
                if (updateError.IsNone())
                    SendGetRequest(request, read, Answer);
                else
                    Answer(rows, error);
            });
        });

        void Answer(Rows rows, ErrorCode error) => callback?.Invoke(rows.Tops, rows.Arounds, error);
    }

    public void RemoveSagaRanking(string? userID, RemoveCallback? callback)
        => RemoveSagaRanking(GetURL(PathType.RemoveSagaRanking), userID, callback);

    public void RemoveSagaRanking(string url, string? userID, RemoveCallback? callback)
        => SendPostRequest(ForUser(PathType.RemoveSagaRanking, userID) with { URL = url }, error => callback?.Invoke(error));

    public void GetRankingUserDatas(List<string>? userIDs, GetListCallback<RankingUserData>? callback)
    {
        var body = JsonHelper.Join(ParamKeys.UserIDs, JsonHelper.Join(userIDs));
        var request = new Request(GetURL(PathType.GetRankingUserDatas), body, RemoteConfig.RankingTimeout);
        SendGetRequest(request.Needs(userIDs, ErrorCode.UserIDsRequired),
            static text => RankingUserData.CreateList(text.ToJsonNode().GetRawText()), (users, error) => callback?.Invoke(users, error));
    }

    public void FindTournament(TournamentUserInfo userInfo, GetCallback<Tournament>? callback)
    {
        var body = JsonHelper.Join(ParamKeys.UserID, userInfo.UserID, ParamKeys.Platform, userInfo.Platform,
            ParamKeys.AppVersion, userInfo.AppVersion, ParamKeys.MaxLevel, userInfo.MaxLevel);
        SendGetRequest(To(PathType.FindTournament, body).NeedsUser(userInfo.UserID), static text => Tournament.Create(text, all: false),
            (tournament, error) => callback?.Invoke(tournament, error));
    }

    public void GetTournament(string? tournamentID, GetCallback<Tournament>? callback)
    {
        var request = To(PathType.GetTournament, JsonHelper.Join(ParamKeys.TournamentID, tournamentID))
            .Needs(tournamentID, ErrorCode.TournamentIDRequired);
        SendGetRequest(request, static text => Tournament.Create(text, all: true), (tournament, error) =>
        {
            tournament?.ID = tournamentID!;
            callback?.Invoke(tournament, error);
        });
    }

    public void JoinTournament(TournamentJoinInfo joinInfo, JoinCallback<TournamentJoinResult>? callback)
    {
        var body = JsonHelper.Join(ParamKeys.TournamentID, joinInfo.TournamentID, ParamKeys.UserID, joinInfo.UserID,
            ParamKeys.Platform, joinInfo.Platform, ParamKeys.MaxLevel, joinInfo.MaxLevel,
            ParamKeys.RankingPoints, joinInfo.RankingPoints, ParamKeys.TotalIAP, joinInfo.TotalIAP);
        var request = To(PathType.JoinTournament, body)
            .Needs(joinInfo.TournamentID, ErrorCode.TournamentIDRequired).NeedsUser(joinInfo.UserID);
        SendGetRequest(request, TournamentJoinResult.Create, (result, error) => callback?.Invoke(result, error));
    }

    public void UpdateTournamentRanking(string? tableID, string? userID, int rankingPoints, UpdateCallback? callback)
    {
        var body = JsonHelper.Join(ParamKeys.TableID, tableID, ParamKeys.UserID, userID, ParamKeys.RankingPoints, rankingPoints);
        SendPostRequest(To(PathType.UpdateTournamentRanking, body).Needs(tableID, ErrorCode.TournamentTableIDRequired).NeedsUser(userID),
            error => callback?.Invoke(error));
    }

    public void GetTournamentRankings(string? tableID, GetListCallback<TournamentRankingResult>? callback)
    {
        var body = JsonHelper.Join(ParamKeys.TableID, tableID);
        var request = new Request(GetURL(PathType.GetTournamentRankings), body, RemoteConfig.TournamentRankingTimeout);
        SendGetRequest(request.Needs(tableID, ErrorCode.TournamentTableIDRequired),
            static text => text.ReadObjects().Select(TournamentRankingResult.Create).ToList(),
            (rows, error) => callback?.Invoke(rows, error));
    }
}
