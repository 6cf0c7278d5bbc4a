using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Reads the tables of assets/config, each a CSV file.</summary>
internal static class ConfigTable
{
    /// <summary>One thing for each row, up to the first row that can't be read.</summary>
    public static List<T> Read<T>(string name, Func<Dictionary<string, object>, T> read)
    {
        var rows = CSVReader.Read("config/" + name, findFault: own => ReadRows(own, read, []));
        var result = new List<T>();
        Report(name, ReadRows(rows, read, result));
        return result;
    }

    public static void Report(string name, string? fault)
    {
        if (fault is not null)
            Log.Error($"The table {name} ends at {fault}");
    }

    /// <summary>Returns the first row that can't be read and why, or null.</summary>
    public static string? ReadRows<T>(List<Dictionary<string, object>> rows, Func<Dictionary<string, object>, T> read, List<T> result)
    {
        try
        {
            foreach (var row in rows)
                result.Add(read(row));
            return null;
        }
        catch (Exception fault) when (fault is KeyNotFoundException or InvalidCastException or FormatException)
        {
            return $"row {result.Count + 1}: {fault.Message}";
        }
    }
}
