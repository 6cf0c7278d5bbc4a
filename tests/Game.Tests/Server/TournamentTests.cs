using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright.Server;
using Xunit;

namespace Game.Tests.Server;

public sealed class TournamentTests : ServerTest
{
    public TournamentTests()
    {
        SetRemote("""{ "tournament_id": { "countOfDays": 7 } }""");
        Host.WallClockOffset = TimeSpan.FromDays(1);
        Start();
    }

    private T Ask<T>(Action<Callback<T>> ask)
    {
        var answers = new List<T>();
        ask(answers.Add);
        Run();
        return Assert.Single(answers);
    }

    private TournamentState Check() => Ask<TournamentState>(ServerHelper.CheckTournament);

    private List<TournamentRankingResult> Table() => Ask<List<TournamentRankingResult>?>(ServerHelper.GetTournamentRankings)!;

    private void PassDays(int days)
    {
        Host.WallClockOffset += TimeSpan.FromDays(days);
        Start();
    }

    [Fact]
    public void A_week_from_the_announcement_to_the_next_one()
    {
        Assert.Equal((TournamentState.New, TournamentType.MedalRace), (Check(), ServerHelper.CurrentTournamentType));
        GamePrefs.TournamentRankingPoints = 6;
        Assert.True(Ask<bool>(ServerHelper.JoinTournament));
        GamePrefs.TournamentState = TournamentState.Joined;
        Assert.Equal(["NewTournament", "JoinTournament"], Reports.TakeNames().Where(static name => name.EndsWith("Tournament")));
        ServerHelper.UpdateTournamentRanking(150);
        Assert.Equal((30, 1), (Table().Count, ServerHelper.MyTournamentRanking!.Rank));

        PassDays(4);
        Assert.Equal(TournamentState.Joined, Check());
        Assert.InRange(Table().Single(static row => row.IsCurrentUser).Rank, 2, 20);

        // The remote values name the next tournament by now, but the prize of this one comes first.
        PassDays(3);
        Assert.Equal((TournamentState.Ended, false), (Check(), ServerHelper.TournamentExpired));
        var final = Table();
        PassDays(1);
        Assert.Equal(final, Table());
        var oldID = GamePrefs.TournamentID;
        GamePrefs.TournamentState = TournamentState.ClaimedOrCongratulated;
        Assert.Equal(TournamentState.New, Check());
        Assert.NotEqual(oldID, GamePrefs.TournamentID);
    }

    [Fact]
    public void A_race_that_was_found_under_last_weeks_number_keeps_its_points_when_the_number_catches_up()
    {
        Host.WallClockOffset += TimeSpan.FromDays(7);
        TimeHelper.UpdateGlobalTime();
        Run();
        Check();
        (GamePrefs.TournamentState, GamePrefs.TournamentRankingPoints) = (TournamentState.Introduced, 4);
        Start();
        Assert.Equal((true, TournamentState.Introduced, 4), (GamePrefs.IsOldTournament(), Check(), GamePrefs.TournamentRankingPoints));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Points_that_did_not_arrive_are_sent_at_the_next_visit_and_before_the_table_shows(bool isRestarted, bool seesTable)
    {
        Check();
        Ask<bool>(ServerHelper.JoinTournament);
        GamePrefs.TournamentState = TournamentState.Joined;
        Answer("/UpdateTR", TimedOut);
        Manager.AddWinPoints(LevelType.Saga, 80, 10);
        Run();
        Host.Web.Answer = null;
        if (isRestarted)
            Start();
        if (seesTable)
            Table();
        else
            Check();
        Assert.Equal(10, Store.Tables.Values.Single().Points[ServerHelper.TournamentUserID!]);
    }

    [Fact]
    public void A_refreshed_tournament_has_local_times_like_a_found_one()
    {
        Check();
        GamePrefs.TournamentState = TournamentState.Introduced;
        Start();
        Answer("/GetTournament", WebReply.Ok("""{"tt":4,"et":"09/01/2027 10:00:00"}"""));
        Assert.Equal(TournamentState.Introduced, Check());
        var end = ServerHelper.TournamentEndTime!.Value;
        Assert.Equal((DateTimeKind.Local, new DateTime(2027, 1, 9, 10, 0, 0)), (end.Kind, end.ToUniversalTime()));
        Assert.Equal((end.AddHours(-6), end.AddHours(72)),
            (ServerHelper.CurrentTournament!.JoinTime, ServerHelper.CurrentTournament.RewardTime));
    }

    [Fact]
    public void An_answer_that_is_no_tournament_does_not_end_the_running_one()
    {
        Check();
        Ask<bool>(ServerHelper.JoinTournament);
        GamePrefs.TournamentState = TournamentState.Joined;
        Start();
        Answer("/GetTournament", WebReply.Ok("""{"message":"Service unavailable"}"""));
        Assert.Equal((TournamentState.Joined, false), (Check(), ServerHelper.TournamentExpired));
    }

    [Fact]
    public void Without_a_tournament_nothing_begins()
    {
        Answer("/FindTournament", WebReply.Ok());
        Assert.Equal((TournamentState.None, false), (Check(), Ask<bool>(ServerHelper.JoinTournament)));
        Assert.Equal((5, true), (ServerHelper.TournamentJoinPoints, ServerHelper.TournamentExpired));
    }

    [Fact]
    public void One_that_is_over_is_not_announced()
    {
        Answer("/FindTournament", WebReply.Ok("""{"tid":"old","tt":4,"et":"01/12/2026 10:00:00"}"""));
        Assert.Equal(TournamentState.None, Check());
    }

    [Fact]
    public void The_file_of_another_tournament_is_dropped()
    {
        Check();
        GamePrefs.NewTournament("other");
        Start();
        Assert.Null(ServerHelper.CurrentTournament);
        Assert.Null(Tournament.Load(ServerHelper.TournamentFilename));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(3, 3)]
    [InlineData(6, 4)]
    [InlineData(7, 5)]
    [InlineData(0, 5)]
    public void A_rank_has_its_prize_also_after_the_file(int rank, int coins)
    {
        var tournament
            = Tournament.Create("""{"r1":"0_1","r2":"0_2","r3":"0_3","r4":"0_4_2","tc":6,"r5":"0_5","et":"soon"}""", all: false)!;
        Assert.Equal(coins, Tournament.Deserialize(tournament.Serialize()).GetRewards(rank).Single().number);
        Assert.Null(tournament.EndTime);
    }
}
