using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Nimbril;

namespace MatchThree;

/// <summary>What the records of the Match-3 game can do beyond those of the main game.</summary>
public static partial class DictionaryExtensions
{
    /// <summary>Without the quotes a reader would take the end of the first record for the end of the list.</summary>
    public static void AddWithDoubleQuote(this Dictionary pairs, string key, string text) => pairs.Add(key, $"\"{text}\"");

    /// <summary>Without the quotes and the brackets around them.</summary>
    public static string GetItems(this Dictionary pairs, string key)
    {
        var text = pairs.GetString(key);
        text = text is ['"', .., '"'] ? text[1..^1] : text;
        return text is ['[', .., ']'] ? text[1..^1] : text;
    }

    public static long GetLong(this Dictionary pairs, string key, long defaultValue = 0)
        => long.TryParse(pairs.GetValueOrDefault(key), out var value) ? value : defaultValue;

    public static Vector2 GetOffset(this Dictionary pairs, string xKey, string yKey) => new(pairs.GetFloat(xKey), pairs.GetFloat(yKey));

    public static void BrowseKeyValues(string text, Action<string, string> callback, bool simpleJson = false)
        => Dictionary.Deserialize(text, pairs => pairs.ToList().ForEach(pair => callback(pair.Key, pair.Value)), simpleJson);
}
