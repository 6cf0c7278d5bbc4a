using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;

namespace Pellwright;

public static partial class Helper
{
    public delegate void CSVCallback(List<Dictionary<string, object>> rows);

    public static string? GetString(Dictionary<string, object>? row, string key)
        => row is not null && row.TryGetValue(key, out var cell) ? Convert.ToString(cell, CultureInfo.InvariantCulture) : null;

    public static int GetInt(Dictionary<string, object>? row, string key) => ToInt2(GetString(row, key));

    /// <summary>How many column names hold the fragment.</summary>
    public static int GetSimilarKeyCount(Dictionary<string, object>? row, string keySimilar)
        => row?.Keys.Count(key => key.Contains(keySimilar, StringComparison.Ordinal)) ?? 0;

    /// <summary>
    /// Hands over the filled cells of numbered columns such as "Item1", "Item2". The fragment only tells how many to
    /// ask for; <paramref name="onGetKey"/> names them.
    /// </summary>
    public static void GetSimilarKeys(Dictionary<string, object>? row, string keySimilar,
        Func<int, string?>? onGetKey, Action<string> callback)
        => GetSimilarKeys(row, keySimilar, onGetKey, (text, _) => callback(text));

    public static void GetSimilarKeys(Dictionary<string, object>? row, string keySimilar,
        Func<int, string?>? onGetKey, Action<string, int> callback)
    {
        var count = onGetKey is null ? 0 : GetSimilarKeyCount(row, keySimilar);
        for (var i = 0; i < count; i++)
        {
            if (onGetKey!(i) is { } key && GetString(row, key) is { Length: > 0 } text)
                callback(text, i);
        }
    }

    /// <summary>Calls back with the rows of a built-in table; only warns when there is none.</summary>
    public static void LoadCSV(string filename, string folder, CSVCallback? callback)
    {
        var path = $"Editor/{folder}/CSVs/{filename}";
        if (Resources.Find<string>(path) is { } text)
            callback?.Invoke(CSVReader.GetListFromContent(text));
        else
            Log.Warning($"{path} not found!");
    }
}
