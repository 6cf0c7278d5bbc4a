using System.Numerics;

namespace Nimbril;

/// <summary>Tells of each cell that a driving vehicle reaches; of several in one frame one after the other.</summary>
public sealed class MoveDamageController
{
    private const float Epsilon = 0.01f;

    private readonly Vehicle _vehicle;
    private readonly Callback<Cell> _damageCallback;
    private readonly Board _board = Board.Instance;
    private Direction _direction;
    private int _row;
    private int _column;
    private float _lastPos;

    public MoveDamageController(Vehicle vehicle, Callback<Cell> damageCallback) => (_vehicle, _damageCallback) = (vehicle, damageCallback);

    /// <summary>From the cell where it stands; that one is never told.</summary>
    public void StartMove()
    {
        _direction = _vehicle.Direction;
        if (_vehicle.Cell is { } cell)
            (_row, _column) = (cell.Row, cell.Column);
        _lastPos = GetProgress();
    }

    public void UpdateMove()
    {
        if (_direction == Direction.None)
            return;
        while (GetProgress() > _lastPos + _board.CellSize - Epsilon)
        {
            _lastPos += _board.CellSize;
            _direction.Move(ref _row, ref _column);
            if (_board.GetCell(_row, _column) is { } cell)
                _damageCallback(cell);
        }
    }

    /// <summary>How far it is along its direction.</summary>
    private float GetProgress() => Vector3.Dot(_vehicle.transform.Position, _direction.GetDeltaPosition(1));
}
