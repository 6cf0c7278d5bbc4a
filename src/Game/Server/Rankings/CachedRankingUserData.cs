using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;

namespace Pellwright.Server;

/// <summary>The profiles of ranked players. Those that are asked for within a frame are fetched together, and kept for good.</summary>
public static class CachedRankingUserData
{
    public const string Filename = "RankingUserDatas.data";

    private const float RetryStep = 60;

    /// <summary>How often a profile is asked for that is missing from the server's answers.</summary>
    private const int MaxMisses = 3;

    private static readonly PerGame<State> _state = new(static () => new State());

    private static State My => _state.Value;

    public static void Init()
    {
        if (My.IsInited)
            return;
        My.IsInited = true;
        foreach (var line in (FileHelper.LoadBinary<string>(Filename) ?? "").Split('\n'))
        {
            if (RankingUserData.Deserialize(line) is { UserID.Length: > 0 } user)
                My.Users[user.UserID] = user;
        }
        Manager.onUpdate += Update;
        Manager.onApplicationPause += Save;
        Manager.onApplicationQuit += Save;
        InternetChecker.onConnectionChanged += OnConnectionChanged;
    }

    /// <summary>Fills an empty cache with the players of a ranking; in a filled one it renews their names, once in a run.</summary>
    public static void OnGetRankingFinished(List<SagaRankingResult> tops, List<SagaRankingResult> arounds, Callback callback)
    {
        var userIDs = tops.Concat(arounds).Select(static row => row.UserID).ToList();
        if (My.Users.Count == 0)
            Fill(userIDs, callback);
        else if (!My.IsUpdatedUserName)
            UpdateNames(userIDs.FindAll(My.Users.ContainsKey), callback);
        else
            callback();
    }

    private static void Fill(List<string> userIDs, Callback callback)
    {
        My.IsPaused = true;
        ServerHelper.Server.GetRankingUserDatas(userIDs, (users, _) =>
        {
            My.IsPaused = false;
            users?.ForEach(static user => My.Users.TryAdd(user.UserID, user));
            callback();
        });
    }

    private static void UpdateNames(List<string> userIDs, Callback callback)
        => ServerHelper.Server.GetValues(userIDs, Keys2.UserName, (names, error) =>
        {
            My.IsUpdatedUserName |= error.IsNone();
            foreach (var (userID, name) in names ?? [])
            {
                if (My.Users.TryGetValue(userID, out var user) && user.UserName != name)
                    (user.UserName, My.IsDirty) = (name, true);
            }
            callback();
        });

    /// <summary>At once from the cache, else when the server has answered. A player whom that does not know gets a blank profile.</summary>
    public static void GetRankingUserData(string userID, Callback<RankingUserData>? callback)
    {
        if (My.Users.TryGetValue(userID, out var user) || My.Unknown.TryGetValue(userID, out user))
        {
            callback?.Invoke(user);
            return;
        }
        My.Wanted.TryAdd(userID, new Wish());
        My.Wanted[userID].Callbacks += callback;
    }

    /// <summary>The profiles are still fetched.</summary>
    public static void ClearCallbacks()
    {
        foreach (var wish in My.Wanted.Values)
            wish.Callbacks = null;
    }

    public static void Update()
    {
        var my = My;
        if (my.IsPaused || my.IsFetching)
            return;
        my.Countdown.Update();
        if (!my.Countdown.Running && my.Wanted.Count > 0)
            Fetch([.. my.Wanted.Where(static pair => pair.Value.NextTry <= TimeHelper.CurrentTime).Select(static pair => pair.Key)]);
    }

    private static void Fetch(List<string> userIDs)
    {
        if (userIDs.Count == 0)
            return;
        My.IsFetching = true;
        ServerHelper.Server.GetRankingUserDatas(userIDs, (users, _) =>
        {
            My.IsFetching = false;
            if (users is null)
            {
                My.Countdown.Next();
                return;
            }
            My.Countdown.Stop();
            My.IsDirty = true;
            users.ForEach(static user => Answer(My.Users[user.UserID] = user));
            userIDs.ForEach(OnMissed);
        });
    }

    private static void OnMissed(string userID)
    {
        if (!My.Wanted.TryGetValue(userID, out var wish))
            return;
        if (++wish.Misses < MaxMisses)
            wish.NextTry = TimeHelper.CurrentTime + wish.Misses * RetryStep;
        else
            Answer(My.Unknown[userID] = new RankingUserData(userID));
    }

    private static void Answer(RankingUserData user)
    {
        if (My.Wanted.Remove(user.UserID, out var wish))
            wish.Callbacks?.Invoke(user);
    }

    public static void OnConnectionChanged()
    {
        if (InternetChecker.HasConnection)
            My.Countdown.Stop();
    }

    public static void Save()
    {
        if (My.IsDirty && FileHelper.SaveBinary(Serialize(), Filename))
            My.IsDirty = false;
    }

    public static string Serialize() => string.Join('\n', My.Users.Values.Select(static user => user.Serialize()));

    public static void Clear()
    {
        My.IsDirty |= My.Users.Count > 0;
        My.Users.Clear();
    }

    private sealed class Wish
    {
        public Callback<RankingUserData>? Callbacks;
        public int Misses;
        public float NextTry;
    }

    private sealed class State
    {
        public readonly Dictionary<string, RankingUserData> Users = [];

        /// <summary>Given up for this run.</summary>
        public readonly Dictionary<string, RankingUserData> Unknown = [];

        public readonly Dictionary<string, Wish> Wanted = [];
        public readonly Countdown Countdown = new(firstDelay: 0, RetryStep, RetryStep, maxDelay: 600);
        public bool IsInited;

        /// <summary>The first fill is under way.</summary>
        public bool IsPaused;

        public bool IsFetching;
        public bool IsDirty;
        public bool IsUpdatedUserName;
    }
}
