using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>How the grid's text falls into cells, the cells into tokens and the tokens into numbers.</content>
public sealed partial class LevelData
{
    public const char ParamSeparator = '_';
    public const char ColorSeparator = '_';
    public const char EntitySeparator = ',';
    public const char ItemSeparator = ',';
    public const char CellSeparator = '|';
    public const char ElementSeparator = '|';
    public const char ListSeparator = '|';
    public const string NullCell = "x";

    /// <summary>As many numbers as a token may hold, the kind included.</summary>
    public const int MaxParams = 10;

    /// <summary>As many tokens as a cell may hold.</summary>
    public const int MaxEntities = 5;

    // One token is handled at a time: read its numbers before the next is split.
    private static readonly PerGame<int[]> _params = new(() => new int[MaxParams]);
    private static readonly PerGame<string[]> _entities = new(() => new string[MaxParams]);

    /// <summary>
    /// Answers how many numbers the token has. The rest of the array becomes 0, so that a short token never shows what
    /// the one before left; more numbers than fit are dropped.
    /// </summary>
    public static int SplitParams(string? json, int[] @params)
    {
        Array.Clear(@params);
        var text = json.AsSpan();
        var count = 0;
        foreach (var number in text.Split(ParamSeparator))
        {
            if (count == @params.Length)
                break;
            JsonHelper.TryRead(text[number], out @params[count++]);
        }
        return count;
    }

    /// <summary>Answers how many tokens the cell has; more than fit are dropped.</summary>
    public static int SplitEntities(string? cell, string[] entities)
    {
        if (string.IsNullOrEmpty(cell))
            return 0;
        var count = 0;
        foreach (var entity in cell.AsSpan().Split(EntitySeparator))
        {
            if (count == entities.Length)
                break;
            entities[count++] = cell[entity];
        }
        return count;
    }

    public static string JoinEntities(string[] entities, int count) => string.Join(EntitySeparator, entities, 0, count);

    public static string JoinEntities(IEnumerable<string> entities) => string.Join(EntitySeparator, entities);

    /// <summary>Cells that the text lacks become holes.</summary>
    public static string?[,] SplitCells(string? s, int rowCount, int columnCount)
    {
        var texts = (s ?? "").Split(CellSeparator);
        var cells = new string?[rowCount, columnCount];
        for (var i = 0; i < cells.Length; i++)
            cells[i / columnCount, i % columnCount] = i < texts.Length ? texts[i] : NullCell;
        return cells;
    }

    public static string JoinCells(string?[,] cells) => string.Join(CellSeparator, cells.Cast<string?>());

    public static string JoinCells(IEnumerable<string> cells) => string.Join(CellSeparator, cells);

    public static string[] SplitItems(string? json) => [.. JsonHelper.SplitItems(json, ItemSeparator)];

    public static string JoinItems(IEnumerable<string> items) => string.Join(ItemSeparator, items);

    public static string[] SplitLists(string? json) => [.. JsonHelper.SplitItems(json, ListSeparator)];

    public static string JoinLists(IEnumerable<string> lists) => string.Join(ListSeparator, lists);

    public static List<EntityColor> SplitColors(string? json)
        => JsonHelper.SplitItems(json, static id => ToColor(id.ToInt()), ColorSeparator);

    public static string JoinColors(List<EntityColor> colors) => string.Join(ColorSeparator, colors.Select(static color => color.ToId()));

    /// <summary>Whether nothing stands there, be it a hole or a free cell.</summary>
    public static bool IsNullOrEmptyCell([NotNullWhen(false)] string? cellJson) => string.IsNullOrEmpty(cellJson) || cellJson == NullCell;

    public bool IsNullOrEmptyCell(int row, int column)
        => row < 0 || column < 0 || row >= Cells.GetLength(0) || column >= Cells.GetLength(1) || IsNullOrEmptyCell(Cells[row, column]);

    public bool HasEntity(int row, int column, EntityType entityType)
        => !IsNullOrEmptyCell(row, column) && HasEntity(Cells[row, column], entityType);

    private static bool HasEntity(string? cell, EntityType entityType)
    {
        var count = SplitEntities(cell, _entities.Value);
        for (var i = 0; i < count; i++)
        {
            if (GetEntityType(_entities.Value[i]) == entityType)
                return true;
        }
        return false;
    }

    private static EntityType GetEntityType(string entity)
    {
        SplitParams(entity, _params.Value);
        return GetEntityType(_params.Value);
    }
}
