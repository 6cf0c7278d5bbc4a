using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>Half a rocket. Hits each cell on its way once, however many it passes in a frame.</summary>
public sealed class ItemDestroyer : Component
{
    private Cell _origin = null!;
    private Direction _direction;
    private int _passed;

    public bool OutOfBound { get; private set; }

    public void Init(Cell origin, Direction direction) => (_origin, _direction, _passed, OutOfBound) = (origin, direction, 0, false);

    /// <param name="distance">From its start, in world units.</param>
    public void FlyTo(float distance)
    {
        var board = BoardManager.Instance;
        var (rows, columns) = _direction.ToStep();
        transform.Position = _origin.Position + new Vector3(columns, -rows, 0) * distance;
        var reached = distance / (_direction.IsVertical() ? board.CellHeight : board.CellWidth) + 0.5f;
        for (; !OutOfBound && _passed <= reached; _passed++)
        {
            var cell = board.Cells.OffSetCell(_origin, _direction, _passed);
            OutOfBound = cell is null;
            if (cell is { Excluded: false, IsEmpty: false })
                cell.OnDamaged(new(DamageType.Rocket));
        }
    }
}
