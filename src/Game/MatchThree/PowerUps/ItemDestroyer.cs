/*
 * Moves half a rocket to a given distance from its origin and damages the cells newly reached.
 * Init has to come before FlyTo and clears what an earlier flight left. Past the edge of the board
 * FlyTo still moves the object but strikes nothing more.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>Half a rocket. Hits each cell on its way once, however many it passes in a frame.</summary>
public sealed class ItemDestroyer : Component
{
    private readonly HashSet<Cell> _damagedCell = [];
    private Cell _origin = null!;
    private Cell _current = null!;
    private Direction _direction;
    private int _passed;

    public bool OutOfBound { get; private set; }

    public void Init(Cell origin, Direction direction)
    {
        (_origin, _current, _direction, _passed, OutOfBound) = (origin, origin, direction, 0, false);
        _damagedCell.Clear();
    }

    /// <param name="distance">From its start, in world units.</param>
    public void FlyTo(float distance)
    {
        var board = BoardManager.Instance;
        var (rows, columns) = _direction.ToStep();
        transform.Position = _origin.Position + new Vector3(columns, -rows, 0) * distance;
        if (OutOfBound)
            return;

        var previous = _current;
        // Half a cell is added so that a cell counts from its near edge: with a width of 1, a
        // distance of 1.6 gives 2.1 and so two cells passed.
        var reached = distance / (_direction.IsVertical() ? board.CellHeight : board.CellWidth) + 0.5f;
        while (!OutOfBound && _passed + 1 <= reached)
        {
            var next = board.Cells.OffSetCell(_origin, _direction, ++_passed);
            (_current, OutOfBound) = (next ?? _current, next is null);
        }
        foreach (var cell in Cell.GetCellBetwen(previous, _current)!)
        {
            // Add comes before the check of the content, so a cell that was empty when passed
            // isn't struck later.
            if (cell is not null && _damagedCell.Add(cell) && cell is { Excluded: false, IsEmpty: false })
                cell.OnDamaged(new(DamageType.Rocket));
        }
    }
}
