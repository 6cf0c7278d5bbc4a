using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Text.RegularExpressions;
using Engine;

/// <summary>Reads tables: the first line names the columns, each later one is a row.</summary>
public static partial class CSVReader
{
    private const string LINE_SPLIT_RE = @"\r\n|\n\r|\n|\r|\\n";

    // A comma with an even number of quotes behind it stands outside of them.
    private const string SPLIT_RE = @",(?=(?:[^""]*""[^""]*"")*(?![^""]*""))";

    private const char TRIM_CHARS = '"';

    [GeneratedRegex(LINE_SPLIT_RE)]
    private static partial Regex LineEnd { get; }

    [GeneratedRegex(SPLIT_RE)]
    private static partial Regex CellEnd { get; }

    /// <summary>
    /// The table of that name, without ending: from the player's data folder when somebody has put one there, else the
    /// built-in one. A missing table has no rows. One in the data folder that is unreadable or cut is logged and ignored.
    /// </summary>
    /// <param name="findFault">Tells what else is wrong with the rows from the data folder, or returns null.</param>
    public static List<Dictionary<string, object>> Read(
        string file, bool canEmptyValue = false, Func<List<Dictionary<string, object>>, string?>? findFault = null)
    {
        var builtInText = Resources.Find<string>(file.Replace('\\', '/')) ?? "";
        var builtIn = GetListFromContent(builtInText, canEmptyValue);
        var path = $"{Game.Current.Host.Folders.Data}/Resources/{file}.csv".Replace('\\', '/');
        if (!File.Exists(path))
            return builtIn;
        string? fault;
        try
        {
            var text = File.ReadAllText(path);
            var rows = GetListFromContent(text, canEmptyValue);
            fault = rows.Count == 0 && builtIn.Count > 0 ? "it has no rows"
                : IsCut(text) && !IsCut(builtInText) ? "its last row is cut" : findFault?.Invoke(rows);
            if (fault is null)
                return rows;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            fault = error.Message;
        }
        Log.Error($"{path} is ignored, and the built-in table used: {fault}");
        return builtIn;
    }

    /// <summary>The text stops in the middle of a line: none of the rows before it has so few columns.</summary>
    private static bool IsCut(string text)
    {
        var lines = LineEnd.Split(text);
        var columns = CellEnd.Count(lines[^1]);
        return lines[^1].Length > 0 && Array.TrueForAll(lines[..^1], line => line.Length == 0 || CellEnd.Count(line) > columns);
    }

    /// <summary>
    /// A cell is an int, else a float, else a text. An empty one is left out of its row, or is an empty text when
    /// <paramref name="canEmptyValue"/>. A line whose first cell is empty is no row.
    /// </summary>
    public static List<Dictionary<string, object>> GetListFromContent(string text, bool canEmptyValue = false)
    {
        var rows = new List<Dictionary<string, object>>();
        var lines = LineEnd.Split(text);
        var names = CellEnd.Split(lines[0]);
        for (var i = 1; i < lines.Length; i++)
        {
            var cells = CellEnd.Split(lines[i]);
            if (cells[0].Length == 0)
                continue;
            var row = new Dictionary<string, object>();
            for (var column = 0; column < names.Length && column < cells.Length; column++)
            {
                if (cells[column].Length > 0 || canEmptyValue)
                    row[Clean(names[column])] = ToValue(Clean(cells[column]));
            }
            rows.Add(row);
        }
        return rows;
    }

    private static string Clean(string cell) => cell.Trim(TRIM_CHARS).Replace("\\", "");

    private static object ToValue(string cell)
    {
        if (int.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole))
            return whole;
        var isNumber = float.TryParse(cell, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number);
        return isNumber && float.IsFinite(number) ? number : cell;
    }
}
