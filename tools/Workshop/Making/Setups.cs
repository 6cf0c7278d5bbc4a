/*
 * Scores a level by trying out each pair of neighbouring cars of one colour. Count reads the cells
 * into _places and sums the pairs side by side and those one above the other. For each pair
 * CountPairs empties both places, CountReleased lets the cars that faced them drive one at a time,
 * and the places are put back. The methods share _places and change it as they go, so each has to
 * restore what it emptied.
 */
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>
/// Finds cars that lean on a pair of another colour: when the pair is matched they drive on, and some match where they stop.
/// These make the chains of a level.
/// </summary>
internal sealed class Setups
{
    private readonly int _rows;
    private readonly int _columns;

    /// <summary>Colour and direction of a car, a sign for anything else that is solid, or nothing; null outside of the board.</summary>
    private readonly string?[,] _places;

    private Setups(LevelData level)
    {
        (_rows, _columns) = (level.Cells.GetLength(0), level.Cells.GetLength(1));
        _places = new string?[_rows, _columns];
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
                _places[row, column] = Read(level.Cells[row, column]);
        }
    }

    public static int Count(LevelData level)
    {
        var setups = new Setups(level);
        return setups.CountPairs(0, 1) + setups.CountPairs(1, 0);
    }

    /// <summary>
    /// The length tells the kinds apart: two signs for a car, one for another solid thing, none for
    /// a free place. A null cell reads like the outside, so a car that drives there has left the
    /// board.
    /// </summary>
    private static string? Read(string? cell)
    {
        if (cell == LevelData.NullCell)
            return null;
        var kinds = Words.GetKinds(cell);
        return kinds.Contains(EntityType.Car) ? Words.Describe(cell)[..2] : kinds.Any(Words.IsSolid) ? "#" : "";
    }

    private string? Get(int row, int column)
        => row >= 0 && column >= 0 && row < _rows && column < _columns ? _places[row, column] : null;

    private static bool IsCar(string? place) => place is { Length: 2 };

    private int CountPairs(int down, int right)
    {
        var count = 0;
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
            {
                var (first, second) = (Get(row, column), Get(row + down, column + right));
                if (!IsCar(first) || !IsCar(second) || first![0] != second![0])
                    continue;
                (_places[row, column], _places[row + down, column + right]) = ("", "");
                // One car can count several times over, once for each pair that it leans on.
                count += CountReleased(row, column) + CountReleased(row + down, column + right);
                (_places[row, column], _places[row + down, column + right]) = (first, second);
            }
        }
        return count;
    }

    /// <summary>The cars that faced the place, which is now free, and match where they stop.</summary>
    private int CountReleased(int row, int column)
    {
        var count = 0;
        for (var direction = Direction.Left; direction <= Direction.Down; direction++)
        {
            var (fromRow, fromColumn) = (row, column);
            direction.Reverse().Move(ref fromRow, ref fromColumn);
            if (Get(fromRow, fromColumn) is not { Length: 2 } car || Words.ToDirection(car[1]) != direction)
                continue;
            // Without this, a car that stops one place further would find itself as a neighbour of
            // its own colour in CountLine.
            _places[fromRow, fromColumn] = "";
            if (FindEnd(row, column, direction) is var (endRow, endColumn)
                && (CountLine(endRow, endColumn, 0, 1, car[0]) > 2 || CountLine(endRow, endColumn, 1, 0, car[0]) > 2))
                count++;
            _places[fromRow, fromColumn] = car;
        }
        return count;
    }

    /// <summary>Null when it leaves the board.</summary>
    private (int Row, int Column)? FindEnd(int row, int column, Direction direction)
    {
        // Starts on the freed place and looks one ahead. Driving left from column 3, with column 2
        // free and something solid in column 1, the car stops in column 2.
        while (true)
        {
            var (nextRow, nextColumn) = (row, column);
            direction.Move(ref nextRow, ref nextColumn);
            var next = Get(nextRow, nextColumn);
            if (next is null)
                return null;
            if (next.Length > 0)
                return (row, column);
            (row, column) = (nextRow, nextColumn);
        }
    }

    private int CountLine(int row, int column, int down, int right, char color)
    {
        // Starts at 1 for the arriving car, which is not in _places at its new place. Two of its
        // colour on one side and one on the other make 4; callers ask for more than 2.
        var count = 1;
        for (var step = 1; IsColor(row + step * down, column + step * right); step++)
            count++;
        for (var step = 1; IsColor(row - step * down, column - step * right); step++)
            count++;
        return count;

        bool IsColor(int otherRow, int otherColumn) => Get(otherRow, otherColumn) is { Length: 2 } car && car[0] == color;
    }
}
