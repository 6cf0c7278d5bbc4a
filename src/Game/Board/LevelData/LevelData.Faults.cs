using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>Level texts also come from outside, and the board trusts what it is given.</content>
public sealed partial class LevelData
{
    private const int MaxDigits = 3;

    /// <summary>Why no board can be built of it; none when one can.</summary>
    public string? FindFault()
    {
        if (Cells.Length == 0)
            return "it has no cells, more than a board can have, or fewer than it says";
        if (CarRates.All(static rate => rate <= 0))
            return "no colour comes";
        return FindFaultInCells() ?? GetPaths().Select(FindFault).FirstOrDefault(static fault => fault is not null)
            ?? FindFaultInVariants();
    }

    private bool IsHole(int row, int column)
        => row < 0 || column < 0 || row >= Cells.GetLength(0) || column >= Cells.GetLength(1) || Cells[row, column] == NullCell;

    private string? FindFaultInVariants()
        => VariantDatas.SelectMany(static variant => variant.ItemDatas).FirstOrDefault(item => IsHole(item.Row, item.Column)) is { } item
            ? $"a variant has a car in row {item.Row}, column {item.Column}, where there is no cell"
            : null;

    private string? FindFaultInCells()
    {
        for (var row = 0; row < Cells.GetLength(0); row++)
        {
            for (var column = 0; column < Cells.GetLength(1); column++)
            {
                if (IsNullOrEmptyCell(row, column))
                    continue;
                var entities = Cells[row, column]!.Split(EntitySeparator);
                if (entities.Length > MaxEntities)
                    return $"more than {MaxEntities} things are in row {row}, column {column}";
                if (entities.FirstOrDefault(IsBroken) is { } broken)
                    return $"there is no \"{broken}\", as in row {row}, column {column}";
            }
        }
        return null;
    }

    /// <summary>Numbers are places, colours, lengths: a great one would build without end.</summary>
    private static bool IsBroken(string entity)
    {
        var numbers = entity.Split(ParamSeparator);
        return GetEntityType(entity) == EntityType.None || numbers.Length > MaxParams
            || numbers.Any(static number => number.Length > MaxDigits);
    }

    private IEnumerable<Path> GetPaths()
        => [.. TramPaths, .. RaceCarPaths, .. BusPaths, .. TrainPath is null ? [] : new[] { TrainPath }];

    private string? FindFault(Path path)
    {
        if (path.Points.Exists(point => IsHole(point.row, point.column)))
            return $"the path {path.Serialize()} leaves the board";
        var isStraight = path.Points.Zip(path.Points.Skip(1)).All(static leg => leg.First.GetDirectionTo(leg.Second) != Direction.None);
        return isStraight ? null : $"the path {path.Serialize()} is not made of straight legs";
    }
}
