using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.MiniGames.UnblockCar;
using Xunit;

namespace Game.Tests.MiniGames;

/// <summary>A test in the scene of the sliding puzzle.</summary>
public abstract class UnblockCarTest() : GameTest(withShippedAssets: true)
{
    protected static UnblockCarController Puzzle => UnblockCarController.Instance!;

    protected static UnblockCarBoardController Board => Puzzle.BoardController;

    protected void Open(int level)
    {
        var old = UnblockCarController.Instance;
        UnblockCarController.Level = level;
        Game.Scenes.Load(Nimbril.Scenes.UnblockCar);
        for (var frame = 0; UnblockCarController.Instance is not { Interactable: true } puzzle || puzzle == old; frame++)
        {
            Assert.True(frame < 1000, "The level never begins.");
            Step(Clock.LongestFrame);
        }
    }

    /// <param name="cars">As in a level's text.</param>
    protected void Open(string cars)
    {
        Open(1);
        Board.Construct(LevelData.Deserialize($"[c:[{cars}]]"));
        Step();
    }

    /// <summary>With the pointer, to the right or down.</summary>
    protected void Drag(Car car, float cells)
    {
        var from = car.transform.Position;
        Drag(from, from + cells * Board.CellSize * (car.IsHorizontal ? Vector3.UnitX : -Vector3.UnitY));
    }

    protected void Drag(Vector3 from, Vector3 to)
    {
        Host.Input.Down(Camera.Main!.WorldToScreen(from));
        Step();
        Host.Input.Move(Camera.Main.WorldToScreen((from + to) / 2));
        Step();
        Host.Input.Up(Camera.Main.WorldToScreen(to));
        Step();
    }

    /// <summary>Of all cars, by where they are drawn.</summary>
    protected static List<(int Row, int Column)> TakenCells() => [.. Board.Cars.SelectMany(static car =>
    {
        var (row, column) = (Board.GetRow(car.Top - Board.CellSize / 2), Board.GetColumn(car.Left + Board.CellSize / 2));
        Assert.Equal((car.Row, car.Column), (row, column));
        return Enumerable.Range(0, car.Length).Select(i => car.IsHorizontal ? (row, column + i) : (row + i, column));
    })];
}
