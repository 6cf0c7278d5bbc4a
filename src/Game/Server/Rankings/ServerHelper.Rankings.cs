using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using RankingCallback = Nimbril.GetRankingCallback<Pellwright.Server.SagaRankingResult>;

namespace Pellwright.Server;

/// <content>The ranking by levels and stars.</content>
public static partial class ServerHelper
{
    internal const string LoadedLocalRankingKey = "llr";
    internal const string FakeUserPrefix = "fake";

    private const string PlatformKey = "pla";

    private static readonly PerGame<RankingSaveData> _globalRanking = new(static () => new RankingSaveData("GlobalRanking.data"));
    private static readonly PerGame<RankingSaveData> _localRanking = new(static () => new RankingSaveData("LocalRanking.data"));

    public static string RankingUserID => string.IsNullOrEmpty(UserID) ? UserData.UserID : UserID;

    /// <summary>The lighter query has fetched the country's rows once, to mix them into the world's.</summary>
    public static bool LoadedLocalRanking
    {
        get => LocalPrefs.GetBool(LoadedLocalRankingKey);
        private set => LocalPrefs.SetBool(LoadedLocalRankingKey, value);
    }

    /// <summary>A computer player, whom the server has made up.</summary>
    public static bool IsFakeUser(string userID) => userID.StartsWith(FakeUserPrefix, StringComparison.OrdinalIgnoreCase);

    private static RankingSaveData CacheOf(RankZone zone) => (zone == RankZone.Global ? _globalRanking : _localRanking).Value;

    private static void InitRanking()
    {
        CacheOf(RankZone.Global).LoadLocal();
        CacheOf(RankZone.Local).LoadLocal();
        CachedRankingUserData.Init();
    }

    private static void ClearRankings()
    {
        CacheOf(RankZone.Global).Clear();
        CacheOf(RankZone.Local).Clear();
        CachedRankingUserData.Clear();
    }

    /// <summary>Nothing is sent unless the values in play are those of the logged-in user.</summary>
    public static void UpdateSagaRanking(int maxLevel, int totalStars)
    {
        if (CurrentPlayer.HasAccount && !UserData.IsUnreadable)
            Server.UpdateSagaRanking(UserID, maxLevel, totalStars, null);
    }

    public static void RemoveSagaRanking(string? userID, RemoveCallback? callback) => Server.RemoveSagaRanking(userID, callback);

    /// <inheritdoc cref="CachedRankingUserData.GetRankingUserData"/>
    public static void GetRankingUserData(string userID, Callback<RankingUserData>? callback)
        => CachedRankingUserData.GetRankingUserData(userID, callback);

    public static void ClearGetRankingUserDataCallbacks() => CachedRankingUserData.ClearCallbacks();

    /// <summary>The last answer, at once; null when the player is not in it.</summary>
    public static void GetLastSagaGlobalRanking(RankingCallback? callback) => GetLastSagaRanking(RankZone.Global, callback);

    /// <inheritdoc cref="GetLastSagaGlobalRanking"/>
    public static void GetLastSagaLocalRanking(RankingCallback? callback) => GetLastSagaRanking(RankZone.Local, callback);

    private static void GetLastSagaRanking(RankZone zone, RankingCallback? callback)
    {
        CacheOf(zone).GetCopy(out var tops, out var arounds);
        var hasPlayer = SetCurrentUser(tops, arounds);
        callback?.Invoke(hasPlayer ? tops : null, hasPlayer ? arounds : null);
    }

    public static void GetSagaGlobalRanking(int top, int around, RankingCallback? callback)
        => Fetch(RankZone.Global, top, around, callback);

    public static void GetSagaLocalRanking(int top, int around, RankingCallback? callback) => Fetch(RankZone.Local, top, around, callback);

    private static void Fetch(RankZone zone, int top, int around, RankingCallback? callback)
    {
        if (OptimizeRanking())
            GetSagaOptimizeRanking(zone, around, callback);
        else
            GetSagaRanking(zone, top, around, callback);
    }

    /// <summary>Whether the lighter query is to be used.</summary>
    public static bool OptimizeRanking()
        => RemoteConfig.OptimizeRankingMaxLevel is not 0 and var level && (level < 0 || level >= GamePrefs.MaxLevel);

    public static void GetSagaOptimizeRanking(RankZone zone, int around, RankingCallback? callback)
        => GetSagaRanking2(zone, RemoteConfig.OptimizeRankingAround >= 1 ? RemoteConfig.OptimizeRankingAround : around,
            Math.Max(1, RemoteConfig.OptimizeRankingGroupMax), callback);

    /// <summary>The full query; the ranks are the server's.</summary>
    public static void GetSagaRanking(RankZone zone, int top, int around, RankingCallback? callback)
        => AskForRanking(answer => Server.GetSagaRanking(RankingUserID, zone, top, around, answer), callback,
            (tops, arounds) => FinishRanking(zone, tops, arounds, callback));

    /// <summary>The lighter query: one list, ranked by its own order. The world's list gets the country's rows mixed in.</summary>
    public static void GetSagaRanking2(RankZone zone, int around, int groupMax, RankingCallback? callback)
        => AskForRanking(answer => Server.GetSagaRanking2(RankingUserID, zone, around, groupMax, answer), callback, (tops, arounds) =>
        {
            if (zone != RankZone.Global || LoadedLocalRanking)
            {
                OnGetSagaRanking2Callback(zone, tops, arounds, callback);
                return;
            }
            Server.GetSagaRanking2(RankingUserID, RankZone.Local, around, groupMax, (localTops, localArounds, _) =>
            {
                if (localTops is not null)
                {
                    LoadedLocalRanking = true;
                    SetRankings(localTops);
                    CacheOf(RankZone.Local).Update(localTops, localArounds);
                }
                OnGetSagaRanking2Callback(zone, tops, arounds, callback);
            });
        });

    /// <summary>
    /// With status 500 the server says that it can't place a user whose platform it lacks: it is told, and asked once more.
    /// </summary>
    private static void AskForRanking(Action<GetRankingCallback<SagaRankingResult>> ask, RankingCallback? onFailure,
        Action<List<SagaRankingResult>, List<SagaRankingResult>> onSuccess, bool canRetry = true)
        => ask((tops, arounds, error) =>
        {
            if (error.IsNone())
                onSuccess(tops!, arounds!);
            else if (error != ErrorCode.InternalServerError || !canRetry)
                onFailure?.Invoke(null, null);
            else
            {
                Server.SetValue(RankingUserID, PlatformKey, PellwrightServer.PlatformName, setError =>
                {
                    if (setError.IsNone())
                        AskForRanking(ask, onFailure, onSuccess, canRetry: false);
                    else
                        onFailure?.Invoke(null, null);
                });
            }
        });

    private static void OnGetSagaRanking2Callback(
        RankZone zone, List<SagaRankingResult> tops, List<SagaRankingResult> arounds, RankingCallback? callback)
    {
        if (zone == RankZone.Global)
        {
            GetLastSagaRanking(RankZone.Local, (localTops, localArounds) =>
            {
                InsertLocalRankings(tops, localTops ?? []);
                InsertLocalRankings(tops, localArounds ?? []);
            });
        }
        SetRankings(tops);
        FinishRanking(zone, tops, arounds, callback);
    }

    private static void FinishRanking(RankZone zone, List<SagaRankingResult> tops, List<SagaRankingResult> arounds,
        RankingCallback? callback)
    {
        CacheOf(zone).Update(tops, arounds);
        SetCurrentUser(tops, arounds);
        CachedRankingUserData.OnGetRankingFinished(tops, arounds, () => callback?.Invoke(tops, arounds));
    }

    private static void InsertLocalRankings(List<SagaRankingResult> globalResults, List<SagaRankingResult> localResults)
    {
        var known = new List<string>();
        globalResults.ForEach(row => known.InsertAsc(row.UserID));
        foreach (var row in localResults.Where(row => !known.ContainsAsc(row.UserID)))
        {
            if (known.Count == 0)
                globalResults.Add(new SagaRankingResult(row));
            else
                globalResults.InsertDesc(new SagaRankingResult(row), static (a, b) => a.Compare(b));
        }
    }

    private static void SetRankings(List<SagaRankingResult> rows)
    {
        for (var i = 0; i < rows.Count; i++)
            rows[i].Rank = i + 1;
    }

    /// <summary>Marks the player's first row; false when there is none.</summary>
    private static bool SetCurrentUser(List<SagaRankingResult> tops, List<SagaRankingResult> arounds)
    {
        var own = tops.Concat(arounds).FirstOrDefault(static row => row.UserID == RankingUserID);
        foreach (var row in tops.Concat(arounds))
            row.IsCurrentUser = row == own;
        return own is not null;
    }
}
