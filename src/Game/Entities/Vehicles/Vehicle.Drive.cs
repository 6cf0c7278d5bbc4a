using System.Numerics;

namespace Nimbril;

/// <content>Where it drives, and what happens there. A move calls back exactly once.</content>
public abstract partial class Vehicle
{
    private Callback? _endDrive;

    /// <summary>The cell's things refuse it.</summary>
    public virtual bool IsBlockedByCell(Cell? cell) => cell is not null && !cell.EnableToEnter(Type, _direction);

    public virtual bool CanMoveToCell(Cell cell) => true;

    /// <summary>Before the staged moves of its direction, where they ask for it.</summary>
    public virtual void CheckForMove() { }

    /// <summary>False when it can't move that way; the callback never comes then.</summary>
    public bool TryMove(Direction direction, float delay, Callback? callback)
    {
        if (direction != _direction || !MoveEnabled || Cell is not { } start)
            return false;
        Cell? nextCell = null;
        IMoveBlocker? moveBlocker = null;
        for (var cell = _board.GetNeighbourCell(start, direction); cell is not null; cell = _board.GetNeighbourCell(cell, direction))
        {
            if (IsBlockedByCell(cell) || !CanMoveToCell(cell))
                break;
            nextCell = cell;
            if (cell.GetComponent<IMoveBlocker>() is { } blocker && blocker.IsBlock(this))
            {
                moveBlocker = blocker;
                break;
            }
        }
        var isEnded = false;
        if (!TryMoveTo(delay, nextCell, moveBlocker, End))
            return false;
        _endDrive = End;
        return true;

        // Only the first time: a vehicle that is taken away has ended its drive before it would arrive.
        void End()
        {
            if (isEnded)
                return;
            isEnded = true;
            callback?.Invoke();
        }
    }

    /// <summary>For a vehicle that is taken off the board, maybe while it drives: it won't arrive, so it calls back now.</summary>
    protected internal void EndDrive()
    {
        if (_isMoving)
            OnMoveFinished();
        (_isMoving, _moveDelayTime, _stopMoveDelayTime) = (false, 0, 0);
        _endDrive?.Invoke();
    }

    public virtual bool TryMoveTo(float delay, Cell? nextCell, IMoveBlocker? moveBlocker, Callback? callback)
    {
        if (nextCell is null)
        {
            if (Cell is not { } here || !here.IsExit(_direction))
            {
                _isMoved = true;
                return false;
            }
            RemoveFromCell();
            Cell = here;
            OnExit(here, callback);
            return true;
        }

        RemoveFromCell();
        if (moveBlocker is not null)
        {
            AddToCell(nextCell);
            MoveTo(delay, nextCell.Position, MoveType.In, fixEnd: true,
                () => OnHitBlocker(moveBlocker, () => moveBlocker.OnVehicleEntered(this, () => OnMoveFinished(moveBlocker, callback))));
        }
        else if (nextCell.IsExit(_direction))
        {
            Cell = nextCell;
            MoveTo(delay, GetExitPosition(nextCell), MoveType.Out, fixEnd: false, () => OnExit(nextCell, callback));
        }
        else
        {
            AddToCell(nextCell);
            MoveTo(delay, nextCell.Position, MoveType.InBack, fixEnd: true, () => OnMoveFinished(null, callback));
        }
        return true;
    }

    /// <summary>Before the blocker acts on it.</summary>
    public virtual void OnHitBlocker(IMoveBlocker moveBlocker, Callback callback) => callback();

    public virtual void OnStartMove() { }

    /// <summary>Stands where it will stay, a moment before the others hear of it.</summary>
    protected virtual void OnArrived() { }

    public virtual void OnMoveFinished() { }

    public virtual void OnMoveFinished(IMoveBlocker? moveBlocker, Callback? callback) => callback?.Invoke();

    public virtual Vector3 GetExitPosition(Cell exitCell) => exitCell.Position;
}
