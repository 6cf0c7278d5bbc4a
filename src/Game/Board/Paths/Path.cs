using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>
/// The way of a train, a tram, a race car or a bus over the board: straight legs from point to point, with a turn at
/// every inner one. In the board's files, "Path" is this; for file names write System.IO.Path.
/// </summary>
public sealed partial class Path
{
    private readonly List<Point> _points;

    /// <summary>Keeps this very list.</summary>
    public Path(List<Point> points) => _points = points;

    public Path(params Point[] points) => _points = [.. points];

    public List<Point> Points => _points;

    public int PointCount => _points.Count;

    public Point this[int index] => _points[index];

    private int LegCount => _points.Count - 1;

    /// <summary>The direction of the last leg.</summary>
    public Direction EndDirection => LegCount < 1 ? Direction.None : GetLegDirection(LegCount - 1);

    public int CellCount
    {
        get
        {
            var count = Math.Min(1, _points.Count);
            for (var leg = 0; leg < LegCount; leg++)
                count += GetLegLength(leg);
            return count;
        }
    }

    public PathInfo PathInfo
        => LegCount < 1 ? new PathInfo(CellCount, Direction.None, Direction.None)
            : new PathInfo(CellCount, GetLegDirection(0), EndDirection.Reverse());

    private Direction GetLegDirection(int leg) => _points[leg].GetDirectionTo(_points[leg + 1]);

    private int GetLegLength(int leg)
    {
        var (start, end) = (_points[leg], _points[leg + 1]);
        return start.row == end.row ? Math.Abs(end.column - start.column) : Math.Abs(end.row - start.row);
    }

    public void Construct(Path path)
    {
        _points.Clear();
        _points.AddRange(path._points);
    }

    public bool IsStartAt(int row, int column) => _points[0].IsAt(row, column);

    public void GetStartCell(out int row, out int column) => _points[0].Get(out row, out column);

    public void GetEndCell(out int row, out int column) => _points[^1].Get(out row, out column);

    public bool IsEqual(Path other) => _points.SequenceEqual(other._points);

    public void ReverseDirection() => _points.Reverse();

    public bool Contains(int row, int column)
    {
        for (var leg = 0; leg < LegCount; leg++)
        {
            if (IsOnLeg(leg, row, column))
                return true;
        }
        return false;
    }

    private bool IsOnLeg(int leg, int row, int column)
    {
        var (start, end) = (_points[leg], _points[leg + 1]);
        return start.row == end.row
            ? row == start.row && IsBetween(column, start.column, end.column)
            : column == start.column && IsBetween(row, start.row, end.row);
    }

    private static bool IsBetween(int value, int a, int b) => value >= Math.Min(a, b) && value <= Math.Max(a, b);

    /// <summary>Where the path leads from a cell; at a turn, along the new leg. None at its end and beside it.</summary>
    public Direction GetDirection(int startRow, int startColumn)
    {
        for (var leg = 0; leg < LegCount; leg++)
        {
            if (IsOnLeg(leg, startRow, startColumn) && !_points[leg + 1].IsAt(startRow, startColumn))
                return GetLegDirection(leg);
        }
        return Direction.None;
    }

    public void GetTLBR(out int top, out int left, out int bottom, out int right)
    {
        (top, left) = (bottom, right) = _points.Count > 0 ? _points[0] : default;
        foreach (var (row, column) in _points)
        {
            (top, bottom) = (Math.Min(top, row), Math.Max(bottom, row));
            (left, right) = (Math.Min(left, column), Math.Max(right, column));
        }
    }

    /// <summary>Calls back for every cell from the start to the end, until the answer is false.</summary>
    public void BrowseCells(Func<int, int, bool> func)
    {
        if (_points.Count == 0 || !func(_points[0].row, _points[0].column))
            return;
        for (var leg = 0; leg < LegCount; leg++)
        {
            var (row, column) = _points[leg];
            for (var left = GetLegLength(leg); left > 0; left--)
            {
                GetLegDirection(leg).Move(ref row, ref column);
                if (!func(row, column))
                    return;
            }
        }
    }
}
