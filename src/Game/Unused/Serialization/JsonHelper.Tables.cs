using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Nimbril;

/// <content>Tables exported as JSON, a field a line.</content>
public static partial class JsonHelper
{
    /// <summary>
    /// Calls back with every row of a table file, always in the same dictionary. A damaged table ends at the damage,
    /// with a log line; a missing one has no rows.
    /// </summary>
    public static void LoadJson(string path, Action<Dictionary<string, string>> callback, bool absolutePath = false)
    {
        FileHelper.ReadFile(path, reader =>
        {
            try
            {
                ReadTable(reader, callback);
            }
            catch (Exception fault) when (fault is ArgumentException or IndexOutOfRangeException)
            {
                Engine.Log.Error($"The table {path} is damaged: {fault.Message}");
            }
        }, absolutePath);
    }

    /// <summary>
    /// Throws an <see cref="ArgumentException"/> at a key that a row has twice, an
    /// <see cref="IndexOutOfRangeException"/> at an empty line.
    /// </summary>
    public static void ReadTable(TextReader reader, Action<Dictionary<string, string>> callback)
    {
        var row = new Dictionary<string, string>();
        var key = "";
        List<string>? array = null;
        var isFirst = true;
        while (reader.ReadLine() is { } line)
        {
            if (isFirst && line.StartsWith("[{") && line.EndsWith("}]"))
            {
                SplitSimpleJsons(line, item => callback(GetDictionary(item, isSimpleJson: true)));
                return;
            }
            isFirst = false;

            if (array is not null)
            {
                if (line.Contains('"'))
                {
                    array.AddRange(GetQuoted(line).Take(1));
                    continue;
                }
                row.Add(key, $"[{string.Join(", ", array)}]");
                array = null;
            }
            else if (line.Length == 2 || line[^1] == '{')
            {
                if (row.Count > 0 && !(row.Count == 2 && row.ContainsKey("table") && row.ContainsKey("rows")))
                    callback(row);
                row.Clear();
            }
            else if (line.Split('"') is [_, var name, var afterName, ..] pieces)
            {
                key = name;
                if (pieces.Length > 3)
                {
                    if (pieces.Length > 4)
                        row.Add(key, pieces[3]);
                    continue;
                }
                var value = afterName.Length > 1 ? afterName[1..].TrimStart(Space) : "";
                if (value == "[")
                    array = [];
                else
                    row.Add(key, value.EndsWith(Separator) ? value[..^1] : value);
            }
        }
        if (row.Count > 0)
            callback(row);
    }
}
