using System;

namespace Nimbril;

/// <content>
/// Where a vehicle would end that starts at a cell. Nothing moves, and what blocks a lane answers for a kind of car,
/// not for a car: a drive may end elsewhere.
/// </content>
public abstract partial class BaseBoard<TCell>
{
    /// <summary>The far end of the lane as it is shown, whatever stands in between.</summary>
    public TCell GetLastCell(TCell startCell, Direction direction)
    {
        var last = startCell;
        var (row, column) = (startCell.Row, startCell.Column);
        while (Step(direction, ref row, ref column))
        {
            if (_cells[row, column] is { HasBlock: false } cell)
                last = cell;
        }
        return last;
    }

    public TCell GetEndCell(TCell startCell, Direction direction, SpecialCarType specialCarType)
        => GetEndCell(startCell, direction, specialCarType, out _);

    private TCell GetEndCell(TCell startCell, Direction direction, SpecialCarType specialCarType, out bool isStopped)
    {
        var cell = startCell;
        var (row, column) = (startCell.Row, startCell.Column);
        isStopped = false;
        while (!isStopped && Step(direction, ref row, ref column))
            isStopped = CheckEndCell(ref cell, _cells[row, column], direction, specialCarType);
        return cell;
    }

    /// <summary>Also where it goes on to when what stops it hands it over, such as a redirecter; once only.</summary>
    public TCell GetEndCell(TCell startCell, Direction direction, SpecialCarType specialCarType,
        out TCell nextEndCell, out Direction nextDirection)
    {
        nextDirection = direction;
        var endCell = GetEndCell(startCell, direction, specialCarType, out var isStopped);
        nextEndCell = endCell;
        if (!isStopped || GetNextStartCell(endCell, ref nextDirection) is not { } nextStart)
            return endCell;
        var end = GetEndCell(nextStart, nextDirection, specialCarType);
        if (end.GetComponent<IMoveBlocker>()?.IsForceStop(specialCarType) ?? true)
            nextEndCell = end;
        return endCell;
    }

    private static TCell? GetNextStartCell(TCell endCell, ref Direction direction) => endCell.GetComponent<IMoveBlocker>() switch
    {
        // The lane ends on the partner's cell already, unless that is taken.
        ITeleporter teleporter => teleporter.TeleportCell is null ? null : endCell,
        var blocker => blocker?.GetNextStartCell(ref direction) as TCell,
    };

    private static bool CheckEndCell(ref TCell cell, TCell? nextCell, Direction direction, SpecialCarType specialCarType)
    {
        if (nextCell is null)
            return true;
        var blocker = nextCell.GetComponent<IMoveBlocker>();
        if (blocker is ITeleporter teleporter)
        {
            if (!teleporter.HasObject())
                cell = teleporter.TeleportCell as TCell ?? nextCell;
            return true;
        }
        if (specialCarType != SpecialCarType.PoliceCar && !nextCell.EnableToEnter(specialCarType.ToEntityType(), direction))
            return true;
        cell = nextCell;
        return blocker?.IsBlock(specialCarType, direction) ?? false;
    }

    /// <summary>The places of a lane up to a hole or the edge.</summary>
    public void BrowseMoveCells(TCell startCell, Direction direction, Func<int, int, bool> func)
    {
        var (row, column) = (startCell.Row, startCell.Column);
        while (Step(direction, ref row, ref column) && _cells[row, column] is not null && func(row, column))
        {
        }
    }
}
