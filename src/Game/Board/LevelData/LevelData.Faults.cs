using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;

namespace Nimbril;

/// <summary>
/// Marks a method of <see cref="LevelData"/> that checks the tokens of one kind, written in the kind's <c>.Creation.cs</c>. It takes
/// the row, the column and the token's numbers, and returns what is wrong ("reaches off the board") or null.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TokenCheckAttribute(EntityType entityType) : Attribute
{
    public EntityType EntityType { get; } = entityType;
}

/// <content>Level texts also come from outside, and the board trusts what it is given.</content>
public sealed partial class LevelData
{
    private const int MaxDigits = 3;
    private const int MaxRate = 1000;

    private static readonly ILookup<EntityType, MethodInfo> _tokenChecks = typeof(LevelData)
        .GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.NonPublic)
        .SelectMany(static method => method.GetCustomAttributes<TokenCheckAttribute>(), static (method, check) => (method, check))
        .ToLookup(static found => found.check.EntityType, static found => found.method);

    /// <summary>Why no board can be built of it; null when one can.</summary>
    public string? FindFault()
    {
        if (Cells.Length == 0)
            return "it has no cells, more than a board can have, or fewer than it says";
        if (CarRates.All(static rate => rate <= 0))
            return "no colour comes";
        if (CarRates.Concat(SpecialCarRates).Any(static rate => rate > MaxRate))
            return $"a rate is above {MaxRate}";
        return GetPaths().Select(FindFault).FirstOrDefault(static fault => fault is not null) ?? FindFaultInCells()
            ?? FindFaultInVariants();
    }

    internal bool IsHole(int row, int column)
        => row < 0 || column < 0 || row >= Cells.GetLength(0) || column >= Cells.GetLength(1) || Cells[row, column] == NullCell;

    /// <summary>Whether every cell of the area exists.</summary>
    private bool HasArea(int row, int column, int rows, int columns)
        => Enumerable.Range(0, rows * columns).All(i => !IsHole(row + i / columns, column + i % columns));

    /// <summary>Whether the cell exists, and names no solid thing of its own.</summary>
    private bool HasRoom(int row, int column)
        => !IsHole(row, column) && GetKinds(Cells[row, column]).All(static kind => kind.GetEntityLayer() != EntityLayer.Object);

    internal static IEnumerable<EntityType> GetKinds(string? cell)
        => IsNullOrEmptyCell(cell) ? [] : cell!.Split(EntitySeparator).Select(GetEntityType);

    /// <summary>For the kinds whose first field is a direction.</summary>
    private static string? CheckDirection(int[] numbers) => GetDirection(numbers) == Direction.None ? "has no direction" : null;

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
                if (!IsNullOrEmptyCell(row, column) && FindFaultInCell(row, column) is { } fault)
                    return fault;
            }
        }
        return null;
    }

    private string? FindFaultInCell(int row, int column)
    {
        var (tokens, place) = (Cells[row, column]!.Split(EntitySeparator), $"row {row}, column {column}");
        if (tokens.Length > MaxEntities)
            return $"more than {MaxEntities} things are in {place}";
        if (tokens.FirstOrDefault(IsBroken) is { } broken)
            return $"there is no \"{broken}\", as in {place}";
        var layers = tokens.GroupBy(static token => GetEntityType(token).GetEntityLayer());
        if (layers.FirstOrDefault(static layer => layer.Count() > 1) is { } same)
            return $"\"{string.Join(EntitySeparator, same)}\" share a layer in {place}";
        var numbers = new int[MaxParams];
        foreach (var token in tokens)
        {
            SplitParams(token, numbers);
            foreach (var check in _tokenChecks[GetEntityType(numbers)])
            {
                if (check.Invoke(this, [row, column, numbers]) is string fault)
                    return $"\"{token}\" in {place} {fault}";
            }
        }
        return null;
    }

    /// <summary>Numbers are places, colours and lengths: a huge one would take for ever to build.</summary>
    private static bool IsBroken(string entity)
    {
        var numbers = entity.Split(ParamSeparator);
        return !EntityHelper.CanCreate(GetEntityType(entity)) || numbers.Length > MaxParams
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
