using System;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright.Server;
using Xunit;

namespace Game.Tests.Events;

public sealed class TournamentLifeTests : EventLifeTest
{
    private const string Tuning = "bundles/medalrace_configs/EasterRaceConfigsAssetBundle.json";

    private static readonly TimeSpan _week = TimeSpan.FromDays(7);

    private static GameObject Table => PanelHelper.GetInstance<ITournamentRanking>()!.gameObject;

    private static GameObject OwnRow => Find(Table, "MyRanking");

    private static string TextOf(GameObject root, string name) => Find(root, name).GetComponent<UiText>()!.Text;

    private void Answer(string path, WebReply? reply)
        => Host.Web.Answer = request => request.Address.EndsWith(path, StringComparison.Ordinal) ? reply : null;

    private void BeIntroduced()
    {
        Begin(75);
        // On to a level that is worth the usual points: not a hard one, nor the first or last of a zone.
        GamePrefs.SetMaxLevel(Enumerable.Range(78, 12).First(static level => !LevelConfig.IsHardLevel(level)));
        VisitUntil(HasIcon<ITournamentRanking>);
    }

    /// <summary>Leaves him on the map, seated with this many points.</summary>
    private void Join(int points)
    {
        BeIntroduced();
        GamePrefs.TournamentRankingPoints = points;
        VisitUntil(static () => GamePrefs.TournamentState == TournamentState.Joined);
    }

    private void OpenTable()
    {
        TapHome(nameof(IconTournament));
        LiveUntil<ITournamentRanking>();
    }

    [Fact]
    public void Ten_levels_a_day_make_a_race_for_a_place_among_the_first_ten_and_then_the_next_begins()
    {
        BeIntroduced();
        Assert.Contains(typeof(IPopupStartTournament), Seen);
        TapHome(nameof(IconTournament));
        Assert.Equal("Win levels and collect 5 medals to join the race.", Notice);
        var id = GamePrefs.TournamentID;
        for (var day = 0; day < 7; day++)
        {
            Settle();
            WinLevels(10);
            Settle();
            if (day == 0)
            {
                Assert.Equal([typeof(ITournamentRanking)], Seen.SkipWhile(IsOtherPopup));
                VisitUntil(() => Seen.Contains(typeof(ITournamentOffer)));
            }
            ComeBackAfter(TimeSpan.FromDays(1));
        }

        LiveUntil<IPopupTournamentEnded>();
        var (rank, coins) = (ServerHelper.MyTournamentRanking!.Rank, GamePrefs.Coins);
        Assert.InRange(rank, 2, 6);
        Assert.Equal((false, 0), (HasIcon<ITournamentRanking>(), GamePrefs.WinStreak));
        var prize = ServerHelper.GetTournamentRewards(rank)![0].number;
        Settle();
        Assert.Equal(coins + prize, GamePrefs.Coins);
        VisitUntil(HasIcon<ITournamentRanking>);
        Assert.Equal((TournamentState.Introduced, 0), (GamePrefs.TournamentState, GamePrefs.TournamentRankingPoints));
        Assert.NotEqual(id, GamePrefs.TournamentID);

        static bool IsOtherPopup(Type popup) => popup != typeof(ITournamentRanking);
    }

    [Fact]
    public void The_announcement_and_the_seat_wait_for_no_quieter_visit()
    {
        Begin(75);
        Interruption.Note();
        Settle();
        Assert.Equal(TournamentState.Introduced, GamePrefs.TournamentState);
        GamePrefs.TournamentRankingPoints = 5;
        WinLevels(0);
        Interruption.Note();
        Settle();
        Assert.Equal(TournamentState.Joined, GamePrefs.TournamentState);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_race_goes_on_when_the_clock_was_ahead_and_is_right_again(bool staysOpen)
    {
        Join(points: 5);
        var id = GamePrefs.TournamentID;
        ComeBackAfter(9 * _week);
        VisitUntil(() => GamePrefs.TournamentID != id);
        if (staysOpen)
        {
            LetPass(-9 * _week);
            WinLevels(0);
        }
        else
        {
            ComeBackAfter(-9 * _week);
        }
        Settle();
        Assert.Equal((id, TournamentState.Joined, 5, true),
            (GamePrefs.TournamentID, GamePrefs.TournamentState, GamePrefs.TournamentRankingPoints, HasIcon<ITournamentRanking>()));
    }

    [Fact]
    public void A_race_that_was_joined_on_another_server_makes_room_for_the_next()
    {
        Join(points: 30);
        GamePrefs.TournamentUserID = "u1";
        ComeBackAfter(TimeSpan.Zero);
        Settle();
        Assert.Equal((TournamentState.Introduced, 0), (GamePrefs.TournamentState, GamePrefs.TournamentRankingPoints));
    }

    [Fact]
    public void The_points_of_a_played_level_reach_the_table_and_the_icon_offers_the_packs_once()
    {
        Join(points: 5);
        PlayLevel();
        var points = 5 + MainMenu.TournamentPoints;
        Settle();
        OpenTable();
        Assert.Equal(10, points);
        Assert.Equal($"{points}", TextOf(OwnRow, "Points"));

        var lives = GamePrefs.MaxLives;
        LiveUntil<ITournamentOffer>();
        TapPart<ITournamentOffer>("BuyButton");
        AnswerStore();
        Settle();
        Assert.Equal(lives + 3, GamePrefs.MaxLives);
        OpenTable();
        Seen.Clear();
        Settle();
        Assert.Equal([typeof(ITournamentRanking)], Seen);
    }

    [Fact]
    public void His_row_waits_at_the_edge_and_leads_to_his_place_and_only_the_first_ten_have_gifts()
    {
        Join(points: 5);
        ComeBackAfter(TimeSpan.FromDays(2));
        Settle();
        OpenTable();
        Assert.Equal("30", TextOf(OwnRow, "Rank"));
        Tap(Find(Table, "Gift"));
        Host.Run(Game, 0.5);
        Assert.Contains(Find(Table, "Preview").GetComponentsInChildren<UiText>(), static text => text.Text.Contains("150"));
        Assert.All(Rows(), static row => Assert.Equal(row.Rank <= 10, row.HasGift));
        Assert.Contains((11, false), Rows());

        Tap(OwnRow);
        Host.Run(Game, 0.5);
        Assert.Contains((30, false), Rows());

        static (int Rank, bool HasGift)[] Rows() => [.. Find(Table, "List").GetComponentsInChildren<SetRankingGiftBox>()
            .Select(static gift => (gift.GetComponent<SetRankingOrder>()!.RankingOrder, gift.Icon.ActiveSelf))];
    }

    [Fact]
    public void A_race_that_ends_while_its_table_is_open_pays_once_however_the_game_is_killed()
    {
        Join(points: 5000);
        OpenTable();
        GamePrefs.Jokers = 0;
        var results = KillAtEveryFrame(() =>
        {
            LetPass(_week);
            Settle();
            Assert.Equal(TournamentState.ClaimedOrCongratulated, GamePrefs.TournamentState);
        }, () =>
        {
            VisitUntil(static () => !GamePrefs.HasUnsettledTournament || GamePrefs.TournamentRankingPoints == 0);
            return GamePrefs.Jokers;
        });
        Assert.Equal([2], results);
    }

    [Fact]
    public void A_race_whose_prize_was_paid_stays_closed_until_another_is_announced()
    {
        SkipTeaching("""{ "tournament_id": 3 }""");
        Join(points: 5000);
        ComeBackAfter(_week);
        LiveUntil<IPopupTournamentEnded>();
        Settle();
        ComeBackAfter(TimeSpan.Zero);
        Assert.Equal(TournamentState.ClaimedOrCongratulated, GamePrefs.TournamentState);
    }

    [Fact]
    public void Nor_does_it_come_back_when_the_next_one_was_late()
    {
        Join(points: 5000);
        Answer("/FindTournament", WebReply.Ok());
        ComeBackAfter(_week);
        LiveUntil<IPopupTournamentEnded>();
        VisitUntil(static () => GamePrefs.TournamentState == TournamentState.None);
        Host.Web.Answer = null;
        VisitUntil(HasIcon<ITournamentRanking>);
        ComeBackAfter(TimeSpan.Zero);
        Assert.Equal(TournamentState.Introduced, GamePrefs.TournamentState);
    }

    [Fact]
    public void On_another_device_it_waits_for_the_server_to_tell_its_times()
    {
        BeIntroduced();
        ServerHelper.ClearTournament();
        Answer("/GetTournament", WebReply.Refused(500));
        ComeBackAfter(TimeSpan.Zero);
        Settle();
        Host.Web.Answer = null;
        VisitUntil(HasIcon<ITournamentRanking>);
        Assert.Equal(TournamentState.Introduced, GamePrefs.TournamentState);
    }

    [Fact]
    public void On_another_device_the_prize_waits_while_the_server_is_down()
    {
        Join(points: 5000);
        ServerHelper.ClearTournament();
        Host.Web.CutOff();
        ComeBackAfter(_week);
        Settle();
        Host.Web.Answer = null;
        ComeBackAfter(TimeSpan.Zero);
        LiveUntil<IPopupTournamentEnded>();
    }

    [Theory]
    [InlineData(TournamentState.None)]
    [InlineData(TournamentState.Introduced)]
    [InlineData(TournamentState.Ended)]
    public void A_dead_network_holds_him_up_once_and_not_after_every_level(TournamentState state)
    {
        Join(points: 5);
        if (state == TournamentState.Ended)
            LetPass(_week);
        else
            GamePrefs.TournamentState = state;
        if (state == TournamentState.None)
            ServerHelper.ClearTournament();
        Host.Web.IsStuck = true;
        Assert.Equal((true, false), (IsHeldUp(), IsHeldUp()));
        Host.Run(Game, 300);
        Assert.True(IsHeldUp());

        bool IsHeldUp()
        {
            var start = TimeHelper.CurrentTime;
            WinLevels(0);
            Settle();
            return TimeHelper.CurrentTime - start > 5;
        }
    }

    [Fact]
    public void A_slow_server_does_not_keep_him_waiting_for_his_seat()
    {
        BeIntroduced();
        TournamentEvent.AskServer<bool>(static answer => Manager.Instance.DelayCall(3, () => answer(true)), static _ => { });
        Host.Run(Game, 4);
        WinLevels(1);
        Settle();
        Assert.Equal(TournamentState.Joined, GamePrefs.TournamentState);
    }

    [Fact]
    public void The_prize_waits_while_the_final_table_fails()
    {
        Join(points: 5000);
        LetPass(_week);
        Answer("/GetTR", WebReply.Refused(500));
        Seen.Clear();
        WinLevels(0);
        Settle();
        Assert.Equal(TournamentState.Ended, GamePrefs.TournamentState);
        Assert.DoesNotContain(typeof(ITournamentRanking), Seen);

        Host.Web.Answer = null;
        ComeBackAfter(TimeSpan.FromDays(1));
        LiveUntil<IPopupTournamentEnded>();
        Assert.EndsWith("1st!", TextOf(PanelHelper.GetInstance<IPopupTournamentEnded>()!.gameObject, "Result"));
    }

    [Fact]
    public void A_final_table_that_lacks_him_leaves_him_his_last_known_place()
    {
        Join(points: 5000);
        Answer("/GetTR", WebReply.Ok("""[{"id":"stranger","rank":1,"rp":9}]"""));
        LetPass(_week);
        WinLevels(0);
        LiveUntil<IPopupTournamentEnded>();
        Assert.EndsWith("1st!", TextOf(PanelHelper.GetInstance<IPopupTournamentEnded>()!.gameObject, "Result"));
    }

    [Fact]
    public void A_table_that_never_comes_gives_the_input_back_and_one_without_him_shows_no_row_of_his()
    {
        Join(points: 5);
        Host.Web.IsStuck = true;
        TapHome(nameof(IconTournament));
        Assert.False(UserInput.Enabled);
        LiveUntil<ITournamentOffer>();
        Assert.Equal(TextManager.GetText(TextID.Message_Request_Timeout), Notice);
        Settle();

        Host.Web.IsStuck = false;
        Answer("/GetTR", WebReply.Ok("""[{"id":"stranger","rank":1,"rp":9}]"""));
        OpenTable();
        Assert.Empty(Table.GetComponentsInChildren<ItemNewMyRanking>());
    }

    [Fact]
    public void Without_a_time_limit_a_slow_table_is_waited_for()
    {
        Join(points: 5);
        OverrideRemote("""{ "tournament_ranking_timeout": 0 }""");
        Host.Web.IsStuck = true;
        TapHome(nameof(IconTournament));
        Host.Run(Game, 5);
        Assert.False(UserInput.Enabled);
    }

    [Theory]
    [InlineData(5000, 61)]
    [InlineData(0, 7)]
    public void Who_is_away_for_two_months_or_never_had_a_seat_gets_no_prize_but_the_next_race(int points, int daysAway)
    {
        if (points > 0)
            Join(points);
        else
            BeIntroduced();
        var id = GamePrefs.TournamentID;
        ComeBackAfter(TimeSpan.FromDays(daysAway));
        VisitUntil(HasIcon<ITournamentRanking>);
        Assert.DoesNotContain(typeof(IPopupTournamentEnded), Seen);
        Assert.NotEqual(id, GamePrefs.TournamentID);
    }

    [Fact]
    public void A_join_that_has_failed_is_made_up_for_by_the_icon()
    {
        BeIntroduced();
        Answer("/JoinTournament", WebReply.Refused(500));
        WinLevels(1);
        Settle();
        Assert.Equal(TournamentState.Introduced, GamePrefs.TournamentState);
        Host.Web.Answer = null;
        OpenTable();
        Assert.Equal(TournamentState.Joined, GamePrefs.TournamentState);
    }

    [Fact]
    public void Offline_the_race_keeps_its_icon_and_points_and_its_prize_waits_for_the_connection()
    {
        Join(points: 5);
        GoOffline();
        // The bundles that come with the game need no network.
        Host.Web.Answer = static request => request.Address.Contains(Configs.BundleHost) ? null : WebReply.Unreachable();
        ComeBackAfter(TimeSpan.FromDays(1));
        Settle();
        WinLevels(1);
        Settle();
        TapHome(nameof(IconTournament));
        Assert.Equal((TextManager.GetText(TextID.Message_No_Internet), 10), (Notice, GamePrefs.TournamentRankingPoints));

        ComeBackAfter(_week);
        Settle();
        Assert.Equal((TournamentState.Joined, false), (GamePrefs.TournamentState, HasIcon<ITournamentRanking>()));

        (Host.Web.Answer, Host.Device.Reachability) = (null, Reachability.Network);
        ComeBackAfter(TimeSpan.Zero);
        LiveUntil<IPopupTournamentEnded>();
        Settle();
        Assert.Contains("EndTournament", Reports.TakeNames());
    }

    [Fact]
    public void A_race_that_is_switched_off_is_given_up()
    {
        Join(points: 5);
        OverrideRemote("""{ "tournament_enabled": false }""");
        WinLevels(0);
        Settle();
        Assert.Equal((TournamentState.None, false), (GamePrefs.TournamentState, HasIcon<ITournamentRanking>()));
    }

    [Fact]
    public void A_race_of_an_unknown_kind_is_not_shown()
    {
        Answer("/FindTournament", WebReply.Ok("""{"tid":"stars","tt":0,"et":"01/03/2027 10:00:00"}"""));
        Begin(75);
        VisitUntil(static () => GamePrefs.TournamentState != TournamentState.None);
        Assert.Equal((TournamentState.New, false), (GamePrefs.TournamentState, HasIcon<ITournamentRanking>()));
    }

    [Fact]
    public void A_holiday_race_shows_its_poster_before_its_start()
    {
        Answer("/FindTournament", WebReply.Ok("""{"tid":"spring","tt":1,"et":"01/03/2027 10:00:00","jp":20}"""));
        BeIntroduced();
        Assert.Equal([typeof(IPopupIntroTournament), typeof(IPopupStartTournament)],
            Seen.Where(static popup => popup.Name.EndsWith("Tournament", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_broken_bundle_hides_the_race_and_loses_no_points()
    {
        Join(points: 30);
        Assets.Add(Tuning, "{");
        ComeBackAfter(TimeSpan.FromDays(1));
        Settle();
        Assert.False(HasIcon<ITournamentRanking>());
        Assert.Contains(Game.LogLines, static line => line.Text.Contains("bundle medalrace_configs"));

        WinLevels(1);
        Settle();
        Assets.Add(Tuning, "{}");
        VisitUntil(HasIcon<ITournamentRanking>);
        Assert.Equal(35, GamePrefs.TournamentRankingPoints);
    }

    [Fact]
    public void Another_language_gets_no_English_ending()
    {
        GoHome();
        TextManager.CurrentLanguage = LanguageType.German;
        var popup = PanelHelper.GetInstance<IPopupTournamentEnded>()!;
        popup.OnShow(22, null);
        Assert.Equal("22", TextOf(popup.gameObject, "Rank"));
        Assert.DoesNotContain("22nd", TextOf(popup.gameObject, "Result"));
    }

    [Fact]
    public void Ranks_have_their_English_endings()
        => Assert.Equal("1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 30th 111th",
            string.Join(' ', ((int[])[1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 30, 111]).Select(PopupTournamentEnded.GetOrdinal)));
}
