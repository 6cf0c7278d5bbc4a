using System;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.MiniGames;
using Xunit;
using static Nimbril.CarType;

namespace Game.Tests.MiniGames;

public sealed class WavesTests : WavesTest
{
    private const Nimbril.CarType Police = Nimbril.CarType.PoliceCar;

    /// <summary>A car that crosses the street and hits nothing.</summary>
    private void Pass() => Send(PurpleCar, 0, 6);

    [Fact]
    public void The_first_wave_stands_in_front_and_a_turn_without_a_match_brings_one_more()
    {
        Open(3);
        Assert.Equal("Y.R.... Y.R.... BRY.... BRY.... R.B.... R.B....", Lanes);
        Pass();
        Assert.Equal(".Y.R... .Y.R... YBRY... YBRY... .R.B... .R.B...", Lanes);
    }

    [Fact]
    public void Goal_and_sign_count_the_first_waves_before_they_come_in()
    {
        Load();
        Assert.Equal((PlantsZombiesController.InitWave, false), (Parade.SpawnedWaveCount, TargetController.Instance!.Tick.ActiveSelf));
    }

    [Fact]
    public void A_car_that_came_from_above_or_below_moves_on_in_the_lane_where_it_stopped()
    {
        Open(3);
        Send(PurpleCar, 0, 1);
        Send(GreenCar, 7, 0);
        Assert.Equal("B.Y.R.. B.YPR.. RYBRY.. RYBRY.. YGR.B.. Y.R.B..", Lanes);
    }

    [Fact]
    public void A_match_holds_the_parade_back_only_from_the_third_column_on()
    {
        Open(3);
        Send(RedCar, 0, 2);
        Send(BlueCar, 7, 2);
        Assert.Equal(("Y...... Y...... BRY.... BRY.... R...... R......", 3), (Lanes, Parade.SpawnedWaveCount));
        Send(YellowCar, 0, 2);
        Assert.Equal(".Y..... .Y..... YBR.... YBR.... .R..... .R.....", Lanes);
    }

    [Fact]
    public void A_special_car_holds_it_back_too()
    {
        Open(3);
        Send(Police, 1, 7);
        Assert.Equal("....... Y.R.... BRY.... BRY.... R.B.... R.B....", Lanes);
    }

    [Fact]
    public void At_the_stop_line_a_match_saves_the_level_and_a_miss_loses_it_without_costing_a_life()
    {
        var lives = GamePrefs.Lives;
        Open(3);
        for (var i = 0; i < 4; i++)
            Pass();
        Send(RedCar, 0, 6);
        Assert.True(Level.Interactable);

        Send(PurpleCar, 0, 0);
        UntilPopup<ILevelMessage>();
        TapPart<ILevelMessage>("ContinueButton");
        UntilPopup<IRetry>();
        var lost = Level;
        TapPart<IRetry>("RetryButton");
        Until(() => MainGame.Active && Level != lost && Level.Interactable, "another try");
        Assert.Equal((3, lives), (Parade.SpawnedWaveCount, GamePrefs.Lives));
    }

    [Fact]
    public void The_left_edge_opens_after_the_last_wave()
    {
        Open(2);
        Send(Police, 1, 7);
        Send(PurpleCar, 1, 7);
        Assert.Contains('P', Lanes);

        for (var wave = 0; wave < 5; wave++)
        {
            // The parade is kept short by hand.
            foreach (var car in Street.Cars.Where(static car => car.Cell!.Column > 2).ToList())
                car.OnDamaged(DamageType.RoadRoller, null);
            Host.Run(Game, 1);
            Pass();
        }
        Send(Police, 1, 7);
        var lanes = Lanes;
        Send(PurpleCar, 1, 7);
        Assert.Equal(lanes, Lanes);
    }

    [Fact]
    public void An_empty_street_is_no_win_while_waves_are_to_come()
    {
        Open(3);
        foreach (var car in Street.Cars.Where(static car => car.Cell!.Row > 1).ToList())
            car.OnDamaged(DamageType.RoadRoller, null);
        Host.Run(Game, 1);
        Send(Police, 1, 7);
        Assert.Equal((6, true), (Parade.SpawnedWaveCount, Level.Interactable));
    }

    [Fact]
    public void Giving_up_costs_no_life_and_leaves_the_prize_to_be_won()
    {
        var lives = GamePrefs.Lives;
        Open(3);
        Pass();
        var first = Level;
        Confirm(EventID.SettingRestart);
        Until(() => MainGame.Active && Level != first && Level.Interactable, "another try");
        Assert.Equal(PlantsZombiesController.InitWave, Parade.SpawnedWaveCount);
        Confirm(EventID.SettingQuit);
        SettleHome();
        Assert.Equal((lives, DateTime.UnixEpoch), (GamePrefs.Lives, LocalPrefs.WavesWinTime));

        void Confirm(EventID question)
        {
            Messenger.Broadcast(question);
            Host.Run(Game, 0.6);
            Tap(Find(OpenPopups.Last().gameObject, "NegativeButton"));
        }
    }

    [Fact]
    public void Bought_moves_go_on_with_the_same_parade()
    {
        GamePrefs.Coins = 1000;
        Open(3);
        Level.MoveController.Moves = 1;
        Pass();
        UntilPopup<IAddMove>();
        TapPart<IAddMove>("KeepPlayingButton");
        UntilFirstTurn();
        Assert.Equal(4, Parade.SpawnedWaveCount);
        Assert.True(GamePrefs.Coins < 1000);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Each_table_is_won_by_following_the_hints_within_some_tries_and_pays_once(int table)
    {
        GamePrefs.RemoveLife();
        var lives = GamePrefs.Lives;
        for (var tries = 0; !IsWon; tries++)
        {
            Assert.True(tries < 150, "It is never won.");
            Open(table);
            FollowHints();
        }
        Assert.Equal(lives + 1, GamePrefs.Lives);

        GamePrefs.RatedUs = true;
        ClaimReward();
        SettleHome();
        TapHome(nameof(IconWaves));
        Assert.Equal((lives + 1, IconWaves.UnlockLevel, LevelType.Saga), (GamePrefs.Lives, GamePrefs.MaxLevel, MainGame.LevelType));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void Wild_play_ends_every_turn_and_keeps_each_car_in_a_cell_of_its_own(int table)
    {
        Open(table);
        var random = new Random(table);
        Nimbril.CarType[] cars = [RedCar, BlueCar, YellowCar, Nimbril.CarType.Joker, Nimbril.CarType.Clown, Police];
        for (var move = 0; move < PlantsZombiesController.MoveCount && Level.Interactable; move++)
        {
            var free = Street.Deployers.Where(static deployer => !deployer.Cell!.HasObject).ToList();
            var cell = free[random.Next(free.Count)].Cell!;
            Send(cars[random.Next(cars.Length)], cell.Row, cell.Column);
            Assert.All(Street.Cars, static car => Assert.Same(car, car.Cell!.Object));
        }
        Assert.DoesNotContain(Game.LogLines, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void Before_the_first_win_the_rules_come_first_and_then_the_goal()
    {
        MainGame.LevelType = LevelType.PlantsZombies;
        Game.Scenes.Load(Scenes.MainGame);
        UntilPopup<ILevelMessage>();
        TapPart<ILevelMessage>("ContinueButton");
        UntilFirstTurn();
        Assert.Equal("Popup StartLevel", Game.LogLines.Last(static line => line.Text.StartsWith("Popup ")).Text);
    }

    [Fact]
    public void The_info_button_tells_the_rules_of_the_parade()
    {
        Open(3);
        Level.ShowTargetInfo();
        UntilPopup<ILevelMessage>();
        Assert.Contains(PanelHelper.GetInstance<ILevelMessage>()!.gameObject.GetComponentsInChildren<UiText>(),
            static text => text.Text.Contains("stop line"));
    }
}
