using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>Chooses where each car goes in. It sees what a player sees.</summary>
public abstract class Player
{
    protected Random Random { get; private set; } = new(0);

    public void Begin(int seed) => Random = new Random(seed);

    /// <summary>One of the free deployers; null to leave the game.</summary>
    public abstract Cell? Choose(Board board, MainGame mainGame);

    protected static List<Cell> GetFreeCells(Board board)
        => [.. board.Deployers.Select(static deployer => deployer.Cell!).Where(static cell => !cell.HasObject)];

    /// <summary>Where a plain car that goes in here would stop.</summary>
    public static Cell GetEnd(Board board, Cell cell, out Direction direction)
    {
        board.GetEndCell(cell, cell.GetDeployDirection(), SpecialCarType.None, out var end, out direction);
        return end;
    }

    /// <summary>The colour of the car when it has arrived there; None when it can't match.</summary>
    public static EntityColor GetColorAt(Board board, Cell start, Cell end, EntityColor color)
    {
        if (end.GetComponent<IMoveBlocker>()?.IsDisableMatching() == true)
            return EntityColor.None;
        var (arrived, painted) = (false, color);
        board.BrowseMoveCells(start, start.GetDeployDirection(), (row, column) =>
        {
            var cell = board.GetCell(row, column)!;
            if (cell.GetEntity(static thing => thing is ColorChanger) is { } changer)
                painted = changer.Color;
            arrived = cell == end;
            return !arrived;
        });
        return arrived ? painted : color;
    }

    /// <summary>The car would stand in a row of at least this many of its colour.</summary>
    protected static bool HasMatch(Board board, Cell cell, EntityColor color, int count)
    {
        var end = GetEnd(board, cell, out var direction);
        return board.GetMatchingCars(GetColorAt(board, cell, end, color), direction, end.Row, end.Column, [], count);
    }

    public static int CountChoices(Board board, Nimbril.CarType car)
        => GetFreeCells(board).Where(cell => !car.IsColorCar() || HasMatch(board, cell, car.GetEntityColor(), 2))
            .DistinctBy(cell => GetEnd(board, cell, out _)).Count();

    protected Cell Pick(List<Cell> cells) => cells[Random.Next(cells.Count)];
}
