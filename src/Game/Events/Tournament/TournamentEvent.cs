using System;
using System.Collections.Generic;
using Engine;
using Nimbril.Actions;
using Pellwright.Server;

namespace Nimbril;

/// <summary>Takes the player through a tournament: its announcement, a seat at a table, and the prize.</summary>
internal static class TournamentEvent
{
    /// <summary>How many seconds the final table stays at the player's row before it closes.</summary>
    private const float ResultDuration = 2;

    /// <summary>How many seconds the player waits where requests have no time limit.</summary>
    private const int LongestWait = 10;

    /// <summary>In seconds. After a longer wait in vain, the home screen asks nothing for a while.</summary>
    private const float ShortWait = 2;

    private const float SecondsBetweenWaits = 300;

    private static readonly PerGame<float> _nextCheck = new();

    /// <summary>The home screen may ask the server. On a dead network the player would wait for that after every level.</summary>
    public static bool IsCheckDue => InternetChecker.HasConnection && TimeHelper.CurrentTime >= _nextCheck.Value;

    public static bool IsUnlocked => RemoteConfig.TournamentEnabled && GamePrefs.MaxLevel >= RemoteConfig.TournamentUnlockLevel;

    public static bool HasBundles => EasterRaceAssetBundle.Active && EasterRaceConfigsAssetBundle.Active;

    /// <summary>By the tournament's own end time, whatever the stored state says.</summary>
    public static bool IsOver => ServerHelper.CurrentTournament is not { Ended: false };

    /// <summary>Each ends on another day.</summary>
    public static int Edition => ServerHelper.TournamentEndTime?.DayOfYear ?? 0;

    public static bool HasJoinPoints => GamePrefs.TournamentRankingPoints >= ServerHelper.TournamentJoinPoints;

    /// <summary>Nothing can be touched until the server has answered. When its time is up, the answer is the default: a failure.</summary>
    public static void AskServer<T>(Action<Callback<T?>> ask, Callback<T?> callback)
    {
        var hold = UserInput.Hold();
        var endWaiting = Waiting.ShowSoon();
        var seconds = RemoteConfig.TournamentRankingTimeout is > 0 and var limit ? limit : LongestWait;
        var start = Clock.Time;
        DelayCallHandle? timer = null;
        timer = Manager.Instance.DelayCallReturn(seconds, () => Finish(default));
        ask(Finish);

        void Finish(T? answer)
        {
            if (timer is null)
                return;
            Manager.StopDelayCall(ref timer);
            endWaiting();
            hold.Dispose();
            // A slow server that has answered costs nobody his seat.
            var isInVain = ServerHelper.CurrentTournament is null || EqualityComparer<T>.Default.Equals(answer, default);
            if (isInVain && Clock.Time - start > ShortWait)
                _nextCheck.Value = TimeHelper.CurrentTime + SecondsBetweenWaits;
            callback(answer);
        }
    }

    public static void Introduce(Callback done)
    {
        ResetWinStreak();
        var type = ServerHelper.CurrentTournamentType;
        if (type is not (TournamentType.EasterRace or TournamentType.MedalRace))
        {
            done();
            return;
        }
        WithBundles(done, () =>
        {
            SetState(TournamentState.Introduced);
            if (type == TournamentType.EasterRace)
                Invitation.Show<IPopupIntroTournament>(ShowStart, done);
            else
                ShowStart();
        });

        void ShowStart() => PanelHelper.OpenPopup<IPopupStartTournament>(done);
    }

    /// <summary>Calls back with whether the player has a seat now.</summary>
    public static void Join(Callback<bool> callback) => AskServer<bool>(ServerHelper.JoinTournament, hasJoined =>
    {
        if (hasJoined)
            SetState(TournamentState.Joined);
        callback(hasJoined);
    });

    /// <summary>Hands out the prize if the tournament is over. While its table can't be read it stays ended, for another try.</summary>
    public static void CheckEnd(Callback done) => AskServer<TournamentState>(ServerHelper.CheckTournament, state =>
    {
        if (state != TournamentState.Ended)
        {
            done();
            return;
        }
        SetState(TournamentState.Ended);
        ResetWinStreak();
        if (ServerHelper.TournamentExpired)
        {
            AnalyticsManager.LogTournamentExpired();
            Close(TournamentState.Expired);
            done();
        }
        else if (string.IsNullOrEmpty(GamePrefs.TournamentTableID))
        {
            Close(TournamentState.ClaimedOrCongratulated);
            done();
        }
        else
        {
            WithBundles(done, () => ShowResult(done));
        }
    });

    /// <summary>Without them it is done at once.</summary>
    public static void WithBundles(Callback done, Callback action)
        => PanelHome.LoadTournamentAssetBundle(haveCome => (haveCome ? action : done)());

    private static void ShowResult(Callback done) => PanelHelper.GetTournamentRankings(rows =>
    {
        if (rows is null || ServerHelper.MyTournamentRanking is not { Rank: var rank })
        {
            done();
            return;
        }
        if (GamePrefs.TournamentSaveData.PaidRank is > 0 and var paid && paid <= rank)
        {
            Close(TournamentState.ClaimedOrCongratulated);
            done();
            return;
        }
        var table = PanelHelper.GetInstance<ITournamentRanking>()!;
        table.OnShow(rows, () => PanelHelper.GetInstance<IPopupTournamentEnded>()!.OnShow(rank, () => Claim(rank, done)),
            () => table.OnGotoMyRank(()
                => MainMenu.Instance!.DelayCallFunc(ResultDuration, UserInput.HoldUntil(null, () => table.ClosePopup()))));
    });

    /// <summary>The prize is booked in the same save as the state.</summary>
    private static void Claim(int rank, Callback done)
    {
        AnalyticsManager.LogEndTournament(rank);
        GamePrefs.TournamentSaveData.PaidRank = rank;
        Close(TournamentState.ClaimedOrCongratulated);
        var prize = ServerHelper.GetTournamentRewards(rank) ?? [];
        PanelHelper.ClaimRewards(prize);
        PanelHelper.ShowReward2(prize, done);
    }

    private static void Close(TournamentState state)
    {
        SetState(state);
        AssetBundleConfigs.ClearMedalRace();
    }

    private static void SetState(TournamentState state)
    {
        GamePrefs.TournamentState = state;
        PanelHome.RefreshEventIcon(typeof(ITournamentRanking));
    }

    /// <summary>The other events that count wins in a row keep theirs.</summary>
    private static void ResetWinStreak()
    {
        if (!GamePrefs.DuringRollAndWin && !GamePrefs.DuringDecoSimulation)
            GamePrefs.WinStreak = GamePrefs.PreviousWinstreak = 0;
    }
}
