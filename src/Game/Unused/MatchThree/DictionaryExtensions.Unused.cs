using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace MatchThree;

public static partial class DictionaryExtensions
{
    public static void CheckAddDoubleQuote(this Dictionary pairs, string key, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            pairs.AddWithDoubleQuote(key, text);
    }

    public static void CheckAddItems(this Dictionary pairs, string key, string? items)
    {
        if (!string.IsNullOrEmpty(items))
            pairs.Add(key, $"[{items}]");
    }

    public static bool TryGetInt(this Dictionary pairs, string key, out int value) => int.TryParse(pairs.GetValueOrDefault(key), out value);

    public static int GetIntMin(this Dictionary pairs, string key, int minValue, int defaultValue = 0)
        => Math.Max(minValue, pairs.GetInt(key, defaultValue));

    public static string ToLogString(this Dictionary pairs) => string.Join(",\n", pairs.Select(static pair => $"{pair.Key}: {pair.Value}"));
}
