using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Nimbril.MiniGames;
using Xunit;

namespace Game.Tests.MiniGames;

/// <summary>A player who has the parade.</summary>
public abstract class WavesTest : FlowTest
{
    protected WavesTest()
    {
        GamePrefs.JumpToLevel(IconWaves.UnlockLevel);
        GamePrefs.GrantFirstLives();
    }

    protected static MainGame Level => MainGame.Instance;

    protected static Nimbril.Board Street => Nimbril.Board.Instance;

    private protected static PlantsZombiesController Parade => (PlantsZombiesController)Level.GameController;

    /// <summary>The lanes from the top, without the deployers, in the colours of the tables: the board exchanges them.</summary>
    protected static string Lanes => string.Join(' ', Enumerable.Range(1, 6).Select(static row => string.Concat(Enumerable.Range(0, 7)
        .Select(column => Street.GetCell(row, column)!.Object is Car car ? Letter(car) : '.'))));

    private static char Letter(Car car)
        => Enum.GetValues<EntityColor>().First(color => color >= 0 && Swapped(color) == car.Color).ToString()[0];

    private static EntityColor Swapped(EntityColor color)
    {
        Street.SwapColor(ref color);
        return color;
    }

    protected static bool IsWon => Level.IsEnded && Street.Cars.Count == 0;

    /// <summary>Draws until that table comes.</summary>
    protected void Open(int table)
    {
        for (var tries = 0; tries == 0 || Parade.Table != table; tries++)
        {
            Assert.True(tries < 50, "That table never comes.");
            Load();
        }
        UntilFirstTurn();
    }

    protected void Load()
    {
        LocalPrefs.WavesWinTime = DateTime.UnixEpoch;
        MainGame.LevelType = LevelType.PlantsZombies;
        var old = Level;
        Game.Scenes.Load(Scenes.MainGame);
        Until(() => MainGame.Active && Level != old && Level.LevelData is not null, "the parade");
    }

    protected void UntilFirstTurn() => Until(static () => Level.Interactable, "the first turn");

    /// <summary>Until the level is over or a popup comes. Returns the deployers that were tapped, each as its row and column.</summary>
    protected string FollowHints()
    {
        List<string> taps = [];
        while (Level.Interactable)
        {
            var place = Helper.FindComponent<BestMove>()!.Place;
            var cell = Street.Deployers.First(deployer => deployer.Cell!.Position == place).Cell!;
            taps.Add($"{cell.Row}{cell.Column}");
            Send(cell);
        }
        return string.Join(' ', taps);
    }

    protected void Send(Nimbril.CarType car, int row, int column)
    {
        Level.SetMoveCar(new MoveCarData(car <= Nimbril.CarType.PurpleCar ? Swapped(car.GetEntityColor()).ToCarType() : car));
        Send(Street.GetCell(row, column)!);
    }

    protected void Send(Cell deployer)
    {
        TapAt(deployer.Position);
        Assert.False(Level.Interactable, "The tap is not taken.");
        Until(static () => Level.Interactable || Level.IsEnded || OpenPopups.Any(), "the end of the turn");
    }
}
