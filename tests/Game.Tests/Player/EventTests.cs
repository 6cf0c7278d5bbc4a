using System;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

/// <summary>How players get into live events, and what won levels earn there.</summary>
public sealed class EventTests : PlayerTest
{
    private const int Newest = 40;

    public EventTests()
        : base("""{ "maxLevel": 100, "hardLevels": [41] }""")
    {
        SetNow(10);
        GamePrefs.MaxLevel = Newest;
    }

    private void SetNow(int day) => SetClock(new DateTime(2027, 5, day));

    private static int GetPoints(LevelType type, int level) => Manager.GetWinPoints(type, level, out var points, out _) ? points : 0;

    private static void RunTournament()
    {
        (EasterRaceAssetBundle.Instance, EasterRaceConfigsAssetBundle.Instance) = (new(), new());
        GamePrefs.TournamentState = TournamentState.Introduced;
    }

    private void RunSeason()
    {
        SetRemote("""{ "season_enabled": true, "season_id": 5, "season_end_time": "20/05/27" }""");
        Assets.Add("bundles/season_config/SeasonConfigsAssetBundle.json", """
            { "normalLevelSagaReward": 7, "mileStonePass": { "mileStone": [0, 50] }, "mileStonePassDatas": [["Coin|1", "Coin|2"]] }
            """);
        Assert.True(GamePrefs.HasNewSeason);
        SeasonConfigsAssetBundle.TryLoad();
        Host.Run(Game, 0.5);
    }

    [Fact]
    public void A_new_season_is_joined_once()
    {
        SetRemote("""{ "season_enabled": true, "season_id": 5, "season_end_time": "20/05/27" }""");
        GamePrefs.SeasonPoints = 90;
        Assert.True(GamePrefs.HasNewSeason);
        Assert.False(GamePrefs.HasNewSeason);
        Assert.Equal((5, 0, true), (GamePrefs.SeasonSaveData.Id, GamePrefs.SeasonPoints, GamePrefs.DuringSeason));
    }

    [Fact]
    public void Nobody_joins_on_an_events_last_day()
    {
        SetRemote("""{ "rollandwin_enabled": true, "rollandwin_id": 3, "rollandwin_end_time": "20/05/27" }""");
        SetNow(20);
        Assert.False(GamePrefs.HasNewRollAndWin);
        SetNow(18);
        Assert.True(GamePrefs.HasNewRollAndWin);
    }

    [Fact]
    public void An_event_stays_new_until_it_is_opened()
    {
        SetRemote("""{ "rollandwin_enabled": true, "rollandwin_id": 3, "rollandwin_end_time": "20/05/27" }""");
        Assert.True(GamePrefs.HasNewRollAndWin && GamePrefs.HasNewRollAndWin && GamePrefs.DuringRollAndWin);
        GamePrefs.RollAndWinStarted = true;
        Assert.False(GamePrefs.HasNewRollAndWin);
        Assert.True(GamePrefs.DuringRollAndWin);
    }

    [Fact]
    public void Levels_earn_nothing_without_an_event_or_below_its_level()
    {
        Assert.False(Manager.GetWinPoints(LevelType.Saga, Newest, out var points, out var multiple));
        Assert.Equal((0, 1), (points, multiple));
        RunTournament();
        GamePrefs.MaxLevel = RemoteConfig.TournamentUnlockLevel - 1;
        Assert.Equal(0, GetPoints(LevelType.Saga, GamePrefs.MaxLevel));
    }

    [Fact]
    public void Only_the_newest_level_earns_points_and_a_streak_earns_more()
    {
        RunTournament();
        Assert.Equal((5, 0), (GetPoints(LevelType.Saga, Newest), GetPoints(LevelType.Saga, Newest - 1)));
        GamePrefs.MaxLevel = Newest + 1;
        Assert.Equal(10, GetPoints(LevelType.Saga, Newest + 1));

        GamePrefs.ResetWinstreakTemp();
        GamePrefs.AddWinstreak();
        Assert.Equal((1, 15), (GamePrefs.WinStreak, GetPoints(LevelType.Saga, Newest + 1)));

        GamePrefs.SetWinLevel(ChallengeType.Rush, 2, true);
        Assert.Equal((5, 0), (GetPoints(LevelType.Rush, 1), GetPoints(LevelType.Rush, 2)));
    }

    [Fact]
    public void A_streak_is_lost_by_leaving_a_level_and_has_an_end()
    {
        RunTournament();
        for (var won = 1; won <= 5; won++)
        {
            GamePrefs.ResetWinstreakTemp();
            Assert.Equal(0, GamePrefs.WinStreak);
            GamePrefs.AddWinstreak();
            Assert.Equal(Math.Min(won, Manager.MaxWinStreak), GamePrefs.WinStreak);
        }
        GamePrefs.ResetWinstreakTemp();
        GamePrefs.ResetWinstreakTemp();
        GamePrefs.AddWinstreak();
        Assert.Equal(1, GamePrefs.WinStreak);
    }

    [Fact]
    public void A_bundle_with_a_senseless_streak_stops_no_level()
    {
        RunTournament();
        Assets.Add("config/EasterRaceConfigsAssetBundle.json", """{ "maxWinStreak": -1 }""");
        ConfigFile.Fill(EasterRaceConfigsAssetBundle.Instance!);
        GamePrefs.AddWinstreak();
        Assert.Equal(0, GamePrefs.WinStreak);
    }

    [Fact]
    public void While_a_season_is_won_no_event_takes_points()
    {
        RunSeason();
        Assert.Equal(7, GetPoints(LevelType.Saga, Newest));
        RunTournament();
        GamePrefs.SeasonPoints = 50;
        Assert.Equal(0, GetPoints(LevelType.Saga, Newest));

        GamePrefs.SetSeasonClaimedReward();
        Assert.Equal(5, GetPoints(LevelType.Saga, Newest));
    }

    [Fact]
    public void A_season_without_its_tuning_takes_what_the_other_events_give()
    {
        RunSeason();
        RunTournament();
        SeasonConfigsAssetBundle.Instance = null;
        Manager.AddWinPoints(LevelType.Saga, Newest, GetPoints(LevelType.Saga, Newest));
        Assert.Equal((5, 5), (GamePrefs.SeasonPoints, GamePrefs.TournamentRankingPoints));
    }

    [Fact]
    public void A_season_ends_at_its_own_time_and_is_settled_before_the_next_is_joined()
    {
        RunSeason();
        GamePrefs.SeasonPoints = 20;
        SetNow(21);
        SetRemote("""{ "season_enabled": true, "season_id": 6, "season_end_time": "17/06/27" }""");
        Assert.Equal((true, false, 20), (GamePrefs.SeasonOver, GamePrefs.HasNewSeason, GamePrefs.SeasonPoints));
        GamePrefs.SetSeasonClaimedReward();
        Assert.Equal((true, false, 0), (GamePrefs.HasNewSeason, GamePrefs.SeasonOver, GamePrefs.SeasonPoints));
    }

    [Fact]
    public void A_running_season_can_be_made_longer()
    {
        RunSeason();
        SetNow(21);
        Assert.True(GamePrefs.SeasonOver);
        SetRemote("""{ "season_enabled": true, "season_id": 5, "season_end_time": "30/05/27" }""");
        Assert.Equal((false, new DateTime(2027, 5, 30)), (GamePrefs.SeasonOver, GamePrefs.SeasonEndTime));
    }

    [Fact]
    public void A_season_that_was_made_shorter_stays_closed()
    {
        RunSeason();
        SetRemote("""{ "season_enabled": true, "season_id": 5, "season_end_time": "09/05/27" }""");
        SeasonTrack.CloseSeason();
        Assert.True(GamePrefs.SeasonEnded);
    }

    [Fact]
    public void Levels_that_are_given_leave_the_season_and_the_day_for_the_home_screen_to_begin()
    {
        SetRemote("""{ "season_enabled": true, "season_id": 5, "season_end_time": "20/05/27" }""");
        GamePrefs.SetMaxLevel(Newest + 5);
        Assert.True(GamePrefs.HasNewSeason && GamePrefs.CheckNewDay());
    }

    /// <summary>Editions are numbered by the week, and most players come late.</summary>
    [Fact]
    public void The_first_parking_jam_that_a_player_opens_gives_him_ice()
    {
        foreach (var (edition, isOpened, isNew) in new[] { (161, false, true), (162, true, true), (163, true, false) })
        {
            SetRemote($"{{ \"parking_jam_id\": {edition} }}");
            Assert.True(GamePrefs.CheckNewParkingJam());
            Assert.Equal(isNew, GamePrefs.IsNewUserParkingJam);
            GamePrefs.ParkingJamStarted = isOpened;
        }
    }

    [Fact]
    public void The_rocket_rise_alone_earns_nothing()
    {
        GamePrefs.RocketRiseReady = true;
        Assert.True(Manager.IsRocketRise);
        Assert.Equal(0, GetPoints(LevelType.Saga, Newest));
    }

    [Fact]
    public void Every_running_event_gets_all_of_the_points()
    {
        RunTournament();
        RunSeason();
        GamePrefs.RollAndWinReady = GamePrefs.RocketRiseReady = true;
        Manager.AddWinPoints(LevelType.Saga, Newest, 15);
        Manager.AddWinPoints(LevelType.Saga, Newest, 0);
        Assert.Equal((15, 15, 15, 15, 0),
            (GamePrefs.SeasonPoints, GamePrefs.TournamentRankingPoints, GamePrefs.RollAndWinPoints,
                GamePrefs.RocketRisePoints, GamePrefs.DecoSimulationPoints));
    }
}
