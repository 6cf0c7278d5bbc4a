using System.Collections.Generic;
using System.Linq;

namespace MatchThree;

/// <summary>The swap of a cell with its neighbour in that direction.</summary>
public readonly record struct MatchSuggestionResult(SimpleCell Origin, Direction Direction);

/// <summary>Three in a row, and the swaps that make them.</summary>
public sealed class Detector3() : PatternDetector(new((0, 1), (0, -1)), new((-1, 0), (1, 0)))
{
    /// <summary>The first, row by row. It stays made on the grid.</summary>
    public static bool FindMove(SimpleCell[,] cells, out MatchSuggestionResult suggestionResult)
        => (suggestionResult = FindMoves(cells).FirstOrDefault()).Origin is not null;

    /// <summary>While a move is being looked at, it is made on the grid; after the last the grid is as before.</summary>
    public static IEnumerable<MatchSuggestionResult> FindMoves(SimpleCell[,] cells)
    {
        foreach (var cell in cells)
        {
            foreach (var direction in (Direction[])[Direction.Right, Direction.Down])
            {
                if (!cell.CanMatch || cells.OffSetCell(cell, direction) is not { CanMatch: true } other)
                    continue;
                cells.SwapItem(cell, direction, out _);
                if (HasLineInGroup(cells, cell) || HasLineInGroup(cells, other))
                    yield return new(cell, direction);
                cells.SwapItem(cell, direction, out _);
            }
        }
    }

    private static bool HasLineInGroup(SimpleCell[,] cells, SimpleCell cell)
    {
        List<SimpleCell> group = [];
        BoardManager.SimpleFloodFill(cells, cell, cell.Type, group);
        return group.Exists(member => IsInLine(cells, member));
    }

    public static bool IsInLine(SimpleCell[,] cells, SimpleCell cell)
        => CountAlike(cells, cell, Direction.Left) + CountAlike(cells, cell, Direction.Right) >= 2
            || CountAlike(cells, cell, Direction.Up) + CountAlike(cells, cell, Direction.Down) >= 2;

    /// <summary>How many pieces of the cell's colour follow it in that direction.</summary>
    public static int CountAlike(SimpleCell[,] cells, SimpleCell cell, Direction direction)
    {
        var count = 0;
        while (cells.OffSetCell(cell, direction, count + 1) is { CanMatch: true } next && next.Type == cell.Type)
            count++;
        return count;
    }
}
