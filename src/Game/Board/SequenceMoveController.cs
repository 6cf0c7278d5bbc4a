using System;

namespace Nimbril;

/// <summary>
/// Moves vehicles in phases, all that face down, then left, up and right, again and again until nothing moves. The
/// direction of a deploy goes first, alone.
/// </summary>
public sealed class SequenceMoveController
{
    public const float MinDelay = 0;

    private readonly Callback _vehicleMoveFinished;
    private Cell?[,] _cells = new Cell?[0, 0];
    private int _rowCount;
    private int _columnCount;
    private Func<Vehicle, bool> _acceptFunc = static _ => true;
    private bool _isCheckForMove;
    private Direction _deployDirection = Direction.None;
    private Callback<bool>? _doneCallback;
    private MovePhase _movePhase;
    private int _moveCount;
    private float _nextCarMoveDelayTime;
    private bool _isMoved;
    private bool _isRetryMove;
    private bool _isDirty;

    public SequenceMoveController() => _vehicleMoveFinished = OnVehicleMoveFinished;

    /// <summary>The vehicles of the phase that are still on their way.</summary>
    public int MoveCount => _moveCount;

    public bool Finished => _moveCount == 0;

    public void Construct(Cell?[,] cells, Func<Vehicle, bool> acceptFunc, bool isCheckForMove)
    {
        (_cells, _rowCount, _columnCount) = (cells, cells.GetLength(0), cells.GetLength(1));
        (_acceptFunc, _isCheckForMove) = (acceptFunc, isCheckForMove);
    }

    /// <summary>For the next run alone.</summary>
    public void SetDeployDirection(Direction direction) => _deployDirection = direction;

    public void SetMoved() => _isMoved = _isDirty = true;

    /// <summary>Calls back, with whether anything moved, when nothing can move any more.</summary>
    public void TryMove(Callback<bool>? doneCallback)
    {
        _doneCallback = doneCallback;
        (_moveCount, _isMoved, _isRetryMove, _isDirty) = (0, false, false, true);
        _nextCarMoveDelayTime = MainGameConfig.Instance!.NextCarMoveDelayTime;
        _movePhase = MovePhase.Start;
        if (_deployDirection != Direction.None)
        {
            _movePhase = GetMovePhase(_deployDirection);
            _deployDirection = Direction.None;
            _isRetryMove = true;
            if (Move(_movePhase))
                return;
            _isRetryMove = false;
        }
        Sweep();
    }

    private void Sweep()
    {
        while (_isDirty)
        {
            _isDirty = false;
            if (MoveFrom(MovePhase.Start))
                return;
        }
        _doneCallback?.Invoke(_isMoved);
    }

    /// <summary>The first phase from the given one on that moves something waits for its vehicles.</summary>
    private bool MoveFrom(MovePhase phase)
    {
        for (; phase <= MovePhase.End; phase++)
        {
            _movePhase = phase;
            if (Move(phase))
                return true;
        }
        return false;
    }

    public void OnVehicleMoveFinished()
    {
        if (--_moveCount > 0)
            return;
        if (_isRetryMove)
        {
            (_isRetryMove, _isDirty) = (false, true);
            Sweep();
        }
        else if (!MoveFrom(_movePhase + 1))
        {
            Sweep();
        }
    }

    public static MovePhase GetNextMovePhase(MovePhase phase) => phase == MovePhase.End ? MovePhase.Start : phase + 1;

    private static MovePhase GetMovePhase(Direction direction) => direction switch
    {
        Direction.Left => MovePhase.Left,
        Direction.Up => MovePhase.Up,
        Direction.Right => MovePhase.Right,
        _ => MovePhase.Down,
    };

    private bool Move(MovePhase phase)
    {
        var direction = phase switch
        {
            MovePhase.Left => Direction.Left,
            MovePhase.Up => Direction.Up,
            MovePhase.Right => Direction.Right,
            _ => Direction.Down,
        };
        if (_isCheckForMove && !CheckForMove(direction))
            return false;

        // One more than there are, so that the phase can't end before its last vehicle has started.
        _moveCount = 1;
        var (lines, length) = GetLines(direction);
        for (var line = 0; line < lines; line++)
        {
            var delay = MinDelay;
            for (var i = 0; i < length; i++)
            {
                if (GetVehicle(direction, line, i) is not { } vehicle || !_acceptFunc(vehicle))
                    continue;
                // Before it starts, as it may be there at once.
                _moveCount++;
                if (!vehicle.TryMove(direction, delay, _vehicleMoveFinished))
                {
                    _moveCount--;
                    continue;
                }
                delay += _nextCarMoveDelayTime;
                SetMoved();
            }
        }
        return --_moveCount > 0;
    }

    private bool CheckForMove(Direction direction)
    {
        var isAny = false;
        var (lines, length) = GetLines(direction);
        for (var line = 0; line < lines; line++)
        {
            for (var i = 0; i < length; i++)
            {
                if (GetVehicle(direction, line, i) is not { MoveEnabled: true } vehicle || vehicle.Direction != direction)
                    continue;
                vehicle.CheckForMove();
                isAny = true;
            }
        }
        return isAny;
    }

    /// <summary>The rows or columns along the direction, and their length.</summary>
    private (int Lines, int Length) GetLines(Direction direction)
        => direction.IsVertical() ? (_columnCount, _rowCount) : (_rowCount, _columnCount);

    /// <summary>By its place in the line, counted from the edge towards which the line moves.</summary>
    private Vehicle? GetVehicle(Direction direction, int line, int index)
    {
        var cell = direction switch
        {
            Direction.Left => _cells[line, index],
            Direction.Up => _cells[index, line],
            Direction.Right => _cells[line, _columnCount - 1 - index],
            _ => _cells[_rowCount - 1 - index, line],
        };
        return cell?.GetVehicle();
    }
}
