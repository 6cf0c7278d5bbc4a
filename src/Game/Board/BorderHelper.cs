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
                Fill(groups, row, column, group, acceptor);
                rings.Add(new Walk(groups, group, cellSize, hasBottoms: true).Go(row, column));
            }
        }
        return rings;
    }

    /// <summary>The ring around one group; its first cell in reading order comes first in the list.</summary>
    public static List<BorderNode> CreateNodes(int rowCount, int columnCount, float cellSize, IReadOnlyList<Cell> cells)
    {
        var groups = new int[rowCount, columnCount];
        foreach (var cell in cells)
            groups[cell.Row, cell.Column] = 1;
        return new Walk(groups, 1, cellSize, hasBottoms: false).Go(cells[0].Row, cells[0].Column);
    }

    private static void Fill(int[,] groups, int row, int column, int group, Func<int, int, bool> acceptor)
    {
        if (row < 0 || column < 0 || row >= groups.GetLength(0) || column >= groups.GetLength(1)
            || groups[row, column] != 0 || !acceptor(row, column))
            return;
        groups[row, column] = group;
        Fill(groups, row, column - 1, group, acceptor);
        Fill(groups, row - 1, column, group, acceptor);
        Fill(groups, row, column + 1, group, acceptor);
        Fill(groups, row + 1, column, group, acceptor);
    }

    /// <param name="hasBottoms">A bottom edge gets a node at each boundary of two cells: its front is shaded cell by cell.</param>
    private sealed class Walk(int[,] groups, int group, float cellSize, bool hasBottoms)
    {
        private readonly List<BorderNode> ring = [];
        private int row;
        private int column;

        public List<BorderNode> Go(int startRow, int startColumn)
        {
            (row, column) = (startRow, startColumn);
            var last = Add(CornerType.TopLeft, false, 0, 0, IsDark(row, column));
            do
                last = Step(last);
            while (row != startRow || column != startColumn || last.CornerTypeWithoutOuter != CornerType.BottomLeft);
            last.LinkVertical(ring[0]);
            return ring;
        }

        /// <summary>One cell on, straight or around a corner. A bend into the group is taken before the way straight on.</summary>
        private BorderNode Step(BorderNode last)
        {
            var (type, forward, side, turn, corner, bend) = last.CornerTypeWithoutOuter switch
            {
                CornerType.TopLeft => (0, (0, 1), (-1, 0), CornerType.TopRight, (0, 1), CornerType.BottomRight),
                CornerType.TopRight => (1, (1, 0), (0, 1), CornerType.BottomRight, (1, 1), CornerType.BottomLeft),
                CornerType.BottomLeft => (3, (-1, 0), (0, -1), CornerType.TopLeft, (0, 0), CornerType.TopRight),
                _ => (2, (0, -1), (1, 0), CornerType.BottomLeft, (1, 0), CornerType.TopLeft),
            };
            var (forwardRow, forwardColumn) = forward;
            var (sideRow, sideColumn) = side;
            if (IsIn(row + forwardRow + sideRow, column + forwardColumn + sideColumn))
            {
                // The darkness of the cell that the bend's piece lies on.
                var dark = type switch { 0 => IsDark(row - 1, column), 1 => IsDark(row, column + 1), _ => IsDark(row, column) };
                var node = Add(bend, true, corner.Item1, corner.Item2, dark);
                Link(last, node, type);
                (row, column) = (row + forwardRow + sideRow, column + forwardColumn + sideColumn);
                return node;
            }
            if (IsIn(row + forwardRow, column + forwardColumn))
            {
                var next = last;
                if (type == 2 && hasBottoms)
                {
                    next = Add(CornerType.Bottom, false, corner.Item1, corner.Item2, IsDark(row, column - 1));
                    last.HLink = next;
                }
                (row, column) = (row + forwardRow, column + forwardColumn);
                return next;
            }
            var end = Add(turn, false, corner.Item1, corner.Item2, IsDark(row, column));
            Link(last, end, type);
            return end;
        }

        private static void Link(BorderNode last, BorderNode node, int type)
        {
            if (type is 0 or 2)
                last.LinkHorizontal(node);
            else
                last.LinkVertical(node);
        }

        private bool IsIn(int atRow, int atColumn)
            => atRow >= 0 && atColumn >= 0 && atRow < groups.GetLength(0) && atColumn < groups.GetLength(1) && groups[atRow, atColumn] == group;

        /// <summary>At a corner of the current cell, counted from its top left one.</summary>
        private BorderNode Add(CornerType type, bool isOuter, int cornerRow, int cornerColumn, bool dark)
        {
            var x = (column + cornerColumn - groups.GetLength(1) / 2f) * cellSize;
            var y = (groups.GetLength(0) / 2f - row - cornerRow) * cellSize;
            var node = new BorderNode(x, y, type, isOuter) { Dark = dark };
            ring.Add(node);
            return node;
        }
    }
}
