using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

namespace Pellwright.Server;

/// <content>The tournament that the player takes part in. A request that fails leaves all as it was.</content>
public static partial class ServerHelper
{
    public const string TournamentFilename = "Tournament.data";

    private const int DefaultJoinPoints = 5;

    private static readonly PerGame<HeldTournament> _held = new(static () => new HeldTournament());

    /// <summary>Whoever was logged in when it was first needed in this tournament.</summary>
    public static string? TournamentUserID
    {
        get
        {
            if (string.IsNullOrEmpty(GamePrefs.TournamentUserID) && UserID is not null)
                GamePrefs.TournamentUserID = UserID;
            return GamePrefs.TournamentUserID;
        }
    }

    /// <summary>The player's row in the last table that had one.</summary>
    public static TournamentRankingResult? MyTournamentRanking => _held.Value.MyRanking;

    /// <summary>Kept in a file; its times are local.</summary>
    public static Tournament? CurrentTournament
    {
        get
        {
            var held = _held.Value;
            if (held.IsLoaded)
                return held.Tournament;
            (held.IsLoaded, held.Tournament) = (true, Tournament.Load(TournamentFilename));
            if (held.Tournament is { } loaded && GamePrefs.TournamentID is { Length: > 0 } id && id != loaded.ID)
                CurrentTournament = null;
            return held.Tournament;
        }
        set
        {
            if (value is null)
                FileHelper.DeleteFile(TournamentFilename);
            else
                value.Save(TournamentFilename);
            (_held.Value.IsLoaded, _held.Value.Tournament) = (true, value);
        }
    }

    public static TournamentType CurrentTournamentType => CurrentTournament?.Type ?? TournamentType.Non;

    public static int TournamentJoinPoints => CurrentTournament?.JoinPoints ?? DefaultJoinPoints;

    public static DateTime? TournamentEndTime => CurrentTournament?.EndTime;

    public static bool TournamentExpired => CurrentTournament?.Expired ?? true;

    public static List<ItemData>? GetTournamentRewards(int rank) => CurrentTournament?.GetRewards(rank);

    /// <summary>For the gallery: it is held in memory only.</summary>
    internal static void HoldForExhibit(Tournament tournament)
        => _held.Value = new HeldTournament { Tournament = tournament, IsLoaded = true };

    internal static void ClearTournament()
    {
        _held.Value = new HeldTournament();
        CurrentTournament = null;
    }

    /// <summary>Asks the server for the current tournament's times and prizes: once in a run, unless they aren't known yet.</summary>
    public static void UpdateTournament(Callback? callback)
    {
        var isDue = _held.Value.IsDirty || CurrentTournament is null;
        _held.Value.IsDirty = false;
        var id = CurrentTournament?.ID ?? (GamePrefs.DuringTournament ? GamePrefs.TournamentID : null);
        if (!isDue || string.IsNullOrEmpty(id))
        {
            callback?.Invoke();
            return;
        }
        Server.GetTournament(id, (tournament, _) =>
        {
            Hold(tournament);
            callback?.Invoke();
        });
    }

    /// <summary>Without an end time it is no tournament: a server under maintenance may answer with some other JSON.</summary>
    private static void Hold(Tournament? fromServer)
    {
        if (fromServer?.EndTime is null)
            return;
        fromServer.ConvertTimeToLocal();
        CurrentTournament = fromServer;
    }

    /// <summary>The tournament that runs, or null.</summary>
    public static void FindTournament(Callback<Tournament?>? callback) => UpdateTournament(() =>
    {
        if (CurrentTournament is { Ended: false } running)
        {
            callback?.Invoke(running);
            return;
        }
        if (CurrentTournament is not null)
            CurrentTournament = null;
        Server.FindTournament(new TournamentUserInfo(TournamentUserID, GamePrefs.MaxLevel), (tournament, _) =>
        {
            Hold(tournament);
            // A server may go on naming one that is over, for those who have yet to fetch their prize.
            callback?.Invoke(tournament is { Ended: false } ? tournament : null);
        });
    });

    /// <summary>What the home screen has to act on. <see cref="TournamentState.Ended"/> is only told, not stored.</summary>
    public static void CheckTournament(Callback<TournamentState>? callback)
    {
        // The next tournament waits until this one has run to its own end and is settled. One that he never saw need not be.
        var isUnsettled = GamePrefs.HasUnsettledTournament && CurrentTournament is not null;
        var isMissed = GamePrefs.TournamentState == TournamentState.New && CurrentTournament is not { Ended: false };
        var state = isMissed || (GamePrefs.IsOldTournament() && !isUnsettled) ? TournamentState.None : GamePrefs.TournamentState;
        if (state.DuringTournament())
        {
            UpdateTournament(() =>
            {
                SendMissingPoints(null);
                callback?.Invoke(CurrentTournament is { Ended: true } ? TournamentState.Ended : state);
            });
        }
        else if (state != TournamentState.None)
        {
            callback?.Invoke(state);
        }
        else
        {
            FindTournament(tournament =>
            {
                if (tournament is not null)
                {
                    GamePrefs.NewTournament(tournament.ID, tournament.RewardTime);
                    AnalyticsManager.LogNewTournament(tournament.ID);
                }
                else if (!GamePrefs.HasUnsettledTournament)
                {
                    GamePrefs.TournamentState = TournamentState.None;
                }
                callback?.Invoke(GamePrefs.TournamentState);
            });
        }
    }

    /// <summary>Gets the player a table. The state stays as it is.</summary>
    public static void JoinTournament(Callback<bool>? callback)
    {
        _held.Value.IsDirty = true;
        UpdateTournament(() =>
        {
            if (CurrentTournament is not { Ended: false } tournament)
            {
                callback?.Invoke(false);
                return;
            }
            var points = GamePrefs.TournamentRankingPoints;
            var info = new TournamentJoinInfo(tournament.ID, TournamentUserID, GamePrefs.MaxLevel, points, GamePrefs.SumUserBuy);
            Server.JoinTournament(info, (table, _) =>
            {
                if (table is not { TableID.Length: > 0 })
                {
                    callback?.Invoke(false);
                    return;
                }
                GamePrefs.TournamentTableID = table.TableID;
                (_held.Value.MyRanking, _held.Value.SentPoints) = (null, points);
                AnalyticsManager.LogJoinTournament(tournament.ID, table.TableID, table.UserCount, table.MinPoints, table.MaxPoints, points);
                callback?.Invoke(true);
            });
        });
    }

    /// <summary>Those of a win without a connection, or whose request failed.</summary>
    private static void SendMissingPoints(Callback? callback)
    {
        var (sent, points) = (_held.Value.SentPoints, GamePrefs.TournamentRankingPoints);
        if (sent != points && GamePrefs.TournamentState == TournamentState.Joined && CurrentTournament is { Ended: false })
            UpdateTournamentRanking(points, _ => callback?.Invoke());
        else
            callback?.Invoke();
    }

    /// <param name="rankingPoints">All that the player has, not the last ones won.</param>
    public static void UpdateTournamentRanking(int rankingPoints, UpdateCallback? callback = null)
    {
        _held.Value.SentPoints = rankingPoints;
        if (InternetChecker.HasConnection)
            Server.UpdateTournamentRanking(GamePrefs.TournamentTableID, TournamentUserID, rankingPoints, Finish);
        else
            Finish(ErrorCode.NoInternetConnection);

        void Finish(ErrorCode error)
        {
            if (!error.IsNone())
                _held.Value.SentPoints = 0;
            callback?.Invoke(error);
        }
    }

    /// <summary>The player's table; null when it can't be had.</summary>
    public static void GetTournamentRankings(Callback<List<TournamentRankingResult>?>? callback)
        => SendMissingPoints(() => Server.GetTournamentRankings(GamePrefs.TournamentTableID, (rows, _) =>
        {
            if (rows?.Find(static row => row.UserID == TournamentUserID) is { } mine)
            {
                _held.Value.MyRanking = mine;
                mine.IsCurrentUser = true;
            }
            callback?.Invoke(rows);
        }));

    private sealed class HeldTournament
    {
        public Tournament? Tournament;
        public TournamentRankingResult? MyRanking;
        public bool IsLoaded;

        /// <summary>The server is to be asked for it again.</summary>
        public bool IsDirty = true;

        /// <summary>0 at each start: the last win may have been one without a connection.</summary>
        public int SentPoints;
    }
}
