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

    /// <summary>One of the free deployers.</summary>
    public abstract Cell Choose(Board board, MainGame mainGame);

    protected static List<Cell> GetFreeCells(Board board)
        => [.. board.Deployers.Select(static deployer => deployer.Cell!).Where(static cell => !cell.HasObject)];

    protected Cell Pick(List<Cell> cells) => cells[Random.Next(cells.Count)];
}
