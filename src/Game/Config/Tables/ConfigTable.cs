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
        var result = new List<T>();
        foreach (var row in CSVReader.Read("config/" + name))
        {
            try
            {
                result.Add(read(row));
            }
            catch (Exception fault) when (fault is KeyNotFoundException or InvalidCastException or FormatException)
            {
                Log.Error($"The table {name} ends at row {result.Count + 1}: {fault.Message}");
                break;
            }
        }
        return result;
    }

    public static List<BaseRewardData> ReadRewards(string name) => Read(name, static row => new BaseRewardData(row));
}
