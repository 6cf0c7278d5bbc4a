using System;
using System.Diagnostics.CodeAnalysis;

namespace Nimbril;

/// <summary>A place in the grid: rows count down from the top, columns from the left.</summary>
[SuppressMessage("Style", "IDE1006", Justification = "The game calls them so.")]
public readonly record struct Point(int row, int column)
{
    /// <summary>The way to a point in the same row or column, else None.</summary>
    public Direction GetDirectionTo(Point other) => (Math.Sign(other.row - row), Math.Sign(other.column - column)) switch
    {
        (0, < 0) => Direction.Left,
        (0, > 0) => Direction.Right,
        ( < 0, 0) => Direction.Up,
        ( > 0, 0) => Direction.Down,
        _ => Direction.None,
    };

    public void Get(out int row, out int column) => (row, column) = this;

    public bool IsAt(int row, int column) => this == new Point(row, column);

    public bool IsEqual(Point other) => this == other;
}
