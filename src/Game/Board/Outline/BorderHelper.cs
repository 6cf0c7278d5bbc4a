using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>
/// Walks around groups of 4-connected cells, clockwise from the top left corner of their first cell. Each walk sees its
/// own group only, so that it always comes back, also where groups touch at a corner.
/// </summary>
public static class BorderHelper
{
    /// <summary>Cells are shaded like a checkerboard.</summary>
    public static bool IsDark(int row, int column) => (row + column) % 2 == 0;

    /// <summary>A ring for each group, in the reading order of their first cells. Holes within a group have none.</summary>
    public static List<List<BorderNode>> CreateBorders(int rowCount, int columnCount, float cellSize, Func<int, int, bool> acceptor)
    {
        var rings = new List<List<BorderNode>>();
        var groups = new int[rowCount, columnCount];
        for (var row = 0; row < rowCount; row++)
        {
            for (var column = 0; column < columnCount; column++)
            {
                if (groups[row, column] != 0 || !acceptor(row, column))
                    continue;
                var group = rings.Count + 1;
                FloodFill(groups, row, column, group, acceptor);
                rings.Add(new Walk(groups, group, cellSize, hasBottoms: true).Go(row, column));
            }
        }
        return rings;
    }

    /// <summary>A ring inside each hole of several cells. A single missing cell has a drawing of its own.</summary>
    public static List<List<BorderNode>> CreateHoleBorders(int rowCount, int columnCount, float cellSize, Func<int, int, bool> acceptor)
    {
        var rings = new List<List<BorderNode>>();
        var groups = new int[rowCount, columnCount];
        var count = 0;
        for (var row = 0; row < rowCount; row++)
        {
            for (var column = 0; column < columnCount; column++)
            {
                if (groups[row, column] != 0 || !acceptor(row, column))
                    continue;
                FloodFill(groups, row, column, ++count, acceptor);
                AddHoles(rings, groups, count, cellSize);
            }
        }
        return rings;
    }

    /// <summary>All that is not of the group and has no way to the edge of the grid is a hole in it.</summary>
    private static void AddHoles(List<List<BorderNode>> rings, int[,] groups, int group, float cellSize)
    {
        var (rowCount, columnCount) = (groups.GetLength(0), groups.GetLength(1));
        var areas = new int[rowCount, columnCount];
        var count = 0;
        for (var row = 0; row < rowCount; row++)
        {
            for (var column = 0; column < columnCount; column++)
            {
                if (areas[row, column] != 0 || groups[row, column] == group)
                    continue;
                var (size, isOpen) = (0, false);
                FloodFill(areas, row, column, ++count, (r, c) =>
                {
                    if (groups[r, c] == group)
                        return false;
                    size++;
                    isOpen |= r == 0 || c == 0 || r == rowCount - 1 || c == columnCount - 1;
                    return true;
                });
                if (size > 1 && !isOpen)
                    rings.Add(new Walk(groups, group, cellSize, hasBottoms: true).GoInside(row, column));
            }
        }
    }

    /// <summary>The ring around one group; its first cell in reading order comes first in the list.</summary>
    public static List<BorderNode> CreateNodes(int rowCount, int columnCount, float cellSize, IReadOnlyList<Cell> cells)
    {
        var groups = new int[rowCount, columnCount];
        foreach (var cell in cells)
            groups[cell.Row, cell.Column] = 1;
        return new Walk(groups, 1, cellSize, hasBottoms: false).Go(cells[0].Row, cells[0].Column);
    }

    private static void FloodFill(int[,] groups, int row, int column, int group, Func<int, int, bool> acceptor)
    {
        if (row < 0 || column < 0 || row >= groups.GetLength(0) || column >= groups.GetLength(1)
            || groups[row, column] != 0 || !acceptor(row, column))
            return;
        groups[row, column] = group;
        FloodFill(groups, row, column - 1, group, acceptor);
        FloodFill(groups, row - 1, column, group, acceptor);
        FloodFill(groups, row, column + 1, group, acceptor);
        FloodFill(groups, row + 1, column, group, acceptor);
    }

    /// <summary>Keeps the group at its right hand.</summary>
    /// <param name="hasBottoms">A bottom edge gets a node at each boundary of two cells: its front is shaded cell by cell.</param>
    private sealed class Walk(int[,] groups, int group, float cellSize, bool hasBottoms)
    {
        private readonly List<BorderNode> _ring = [];
        private Direction _direction = Direction.Right;
        private int _row;
        private int _column;

        public List<BorderNode> Go(int startRow, int startColumn)
        {
            (_row, _column) = (startRow, startColumn);
            _ring.Add(new BorderNode((_column - groups.GetLength(1) / 2f) * cellSize,
                (groups.GetLength(0) / 2f - _row) * cellSize, CornerType.TopLeft, false)
            {
                Dark = IsDark(_row, _column),
            });
            do
                Step();
            while (_row != startRow || _column != startColumn || _direction != Direction.Up);
            _ring[^1].LinkVertical(_ring[0]);
            return _ring;
        }

        /// <summary>Counter-clockwise along the edge of a hole, from the top left corner of its first cell.</summary>
        public List<BorderNode> GoInside(int holeRow, int holeColumn)
        {
            (_row, _column, _direction) = (holeRow - 1, holeColumn, Direction.Left);
            var first = AddNode(CornerType.TopLeft, isOuter: true, IsDark(_row, _column));
            (_row, _column, _direction) = (holeRow, holeColumn - 1, Direction.Down);
            do
                Step();
            while (_row != holeRow - 1 || _column != holeColumn || _direction != Direction.Left);
            _ring[^1].LinkHorizontal(first);
            return _ring;
        }

        /// <summary>To the end of the current cell's edge. A bend into the group is taken before the way straight on.</summary>
        private void Step()
        {
            var (aheadRow, aheadColumn) = (_row, _column);
            _direction.Move(ref aheadRow, ref aheadColumn);
            var (bendRow, bendColumn) = (aheadRow, aheadColumn);
            _direction.GetLeft().Move(ref bendRow, ref bendColumn);

            if (IsIn(bendRow, bendColumn))
            {
                AddCorner(isOuter: true);
                _direction = _direction.GetLeft();
                (_row, _column) = (bendRow, bendColumn);
            }
            else if (!IsIn(aheadRow, aheadColumn))
            {
                AddCorner(isOuter: false);
                _direction = _direction.GetRight();
            }
            else
            {
                if (hasBottoms && _direction == Direction.Left)
                    _ring[^1].HLink = AddNode(CornerType.Bottom, isOuter: false, IsDark(_row, _column - 1));
                (_row, _column) = (aheadRow, aheadColumn);
            }
        }

        private bool IsIn(int atRow, int atColumn)
            => atRow >= 0 && atColumn >= 0 && atRow < groups.GetLength(0) && atColumn < groups.GetLength(1)
                && groups[atRow, atColumn] == group;

        private void AddCorner(bool isOuter)
        {
            var type = (isOuter ? _direction.GetRight() : _direction) switch
            {
                Direction.Right => CornerType.TopRight,
                Direction.Down => CornerType.BottomRight,
                Direction.Left => CornerType.BottomLeft,
                _ => CornerType.TopLeft,
            };
            // The piece of a bend to the right or downwards lies on the next cell.
            var isOnNext = isOuter && _direction is (Direction.Right or Direction.Down);
            var last = _ring[^1];
            var node = AddNode(type, isOuter, IsDark(_row, _column) != isOnNext);
            if (_direction.IsHorizontal())
                last.LinkHorizontal(node);
            else
                last.LinkVertical(node);
        }

        /// <summary>At the end of the current cell's edge.</summary>
        private BorderNode AddNode(CornerType type, bool isOuter, bool isDark)
        {
            var x = _column + (_direction is Direction.Right or Direction.Down ? 1 : 0) - groups.GetLength(1) / 2f;
            var y = groups.GetLength(0) / 2f - _row - (_direction is Direction.Down or Direction.Left ? 1 : 0);
            var node = new BorderNode(x * cellSize, y * cellSize, type, isOuter) { Dark = isDark };
            _ring.Add(node);
            return node;
        }
    }
}
