using System;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.MiniGames;
using Xunit;
using static Nimbril.CarType;

namespace Game.Tests.MiniGames;

public sealed class WavesTests : FlowTest
{
    private const Nimbril.CarType Police = Nimbril.CarType.PoliceCar;

    public WavesTests()
    {
        GamePrefs.JumpToLevel(IconWaves.UnlockLevel);
        GamePrefs.GrantFirstLives();
    }

    private static MainGame Level => MainGame.Instance;

    private static Nimbril.Board Street => Nimbril.Board.Instance;

    private static PlantsZombiesController Parade => (PlantsZombiesController)Level.GameController;

    /// <summary>The lanes from the top, without the deployers, in the colours of the tables: the board exchanges them.</summary>
    private static string Lanes => string.Join(' ', Enumerable.Range(1, 6).Select(static row => string.Concat(Enumerable.Range(0, 7)
        .Select(column => Street.GetCell(row, column)!.Object is Car car ? Letter(car) : '.'))));

    private static char Letter(Car car)
        => Enum.GetValues<EntityColor>().First(color => color >= 0 && Swapped(color) == car.Color).ToString()[0];

    private static EntityColor Swapped(EntityColor color)
    {
        Street.SwapColor(ref color);
        return color;
    }

    /// <summary>Draws until that table comes.</summary>
    private void Open(int table)
    {
        LocalPrefs.WavesWinTime = DateTime.UnixEpoch;
        MainGame.LevelType = LevelType.PlantsZombies;
        for (var tries = 0; tries == 0 || Parade.Table != table; tries++)
        {
            Assert.True(tries < 50, "That table never comes.");
            var old = Level;
            Game.Scenes.Load(Scenes.MainGame);
            Until(() => MainGame.Active && Level != old && Level.LevelData is not null, "the parade");
        }
        Until(static () => Level.Interactable, "the first turn");
    }

    private void Send(Nimbril.CarType car, int row, int column)
    {
        Level.SetMoveCar(new MoveCarData(car <= PurpleCar ? Swapped(car.GetEntityColor()).ToCarType() : car));
        Send(Street.GetCell(row, column)!);
    }

    private void Send(Cell deployer)
    {
        var place = Camera.Main!.WorldToScreen(deployer.Position);
        Host.Input.Down(place);
        Step();
        Host.Input.Up(place);
        Step();
        Assert.False(Level.Interactable, "The tap is not taken.");
        Until(static () => Level.Interactable || Level.IsEnded || OpenPopups.Any(), "the end of the turn");
    }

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
            foreach (var car in Street.Cars.Where(static car => car.Column > 2).ToList())
                car.OnDamaged(DamageType.RoadRoller, null);
            Host.Run(Game, 1);
            Pass();
        }
        Send(Police, 1, 7);
        var lanes = Lanes;
        Send(PurpleCar, 1, 7);
        Assert.Equal(lanes, Lanes);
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
        for (var tries = 0; !Level.IsEnded || Street.Cars.Count > 0; tries++)
        {
            Assert.True(tries < 60, "It is never won.");
            Open(table);
            for (var move = 0; move < PlantsZombiesController.MoveCount && Level.Interactable; move++)
            {
                var place = Helper.FindComponent<BestMove>()!.Place;
                Send(Street.Deployers.First(deployer => deployer.transform.Position == place).Cell!);
            }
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
}
