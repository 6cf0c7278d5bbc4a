/*
 * Lets a dictionary of texts carry typed values: the Add methods serialize through JsonHelper, and
 * the getters turn the text back when asked. A getter never adds or changes an entry.
 */
using System;
using System.Collections.Generic;

namespace Nimbril;

/// <content>Typed values in a plain dictionary of texts.</content>
public static partial class ExtensionMethods
{
    /// <summary>
    /// As with the dictionary's own Add, a key that is already there throws an ArgumentException
    /// instead of being overwritten. The overloads below keep the same rule.
    /// </summary>
    public static void Add(this Dictionary<string, string> dictionary, string key, bool value)
        => dictionary.Add(key, JsonHelper.Serialize(value));

    public static void Add(this Dictionary<string, string> dictionary, string key, int value)
        => dictionary.Add(key, JsonHelper.Serialize(value));

    public static void Add(this Dictionary<string, string> dictionary, string key, float value)
        => dictionary.Add(key, JsonHelper.Serialize(value));

    /// <summary>
    /// The default is for a missing key only; an empty text that is stored comes back empty.
    /// </summary>
    public static string Get(this Dictionary<string, string> dictionary, string key, string defaultValue = "")
        => dictionary.GetValueOrDefault(key, defaultValue);

    public static string GetString(this Dictionary<string, string> dictionary, string key, string defaultValue = "")
        => dictionary.GetValueOrDefault(key, defaultValue);

    public static bool GetBool(this Dictionary<string, string> dictionary, string key, bool defaultValue = false)
        => dictionary.GetValueOrDefault(key).ToBool(defaultValue);

    public static int GetInt(this Dictionary<string, string> dictionary, string key, int defaultValue = 0)
        => dictionary.GetValueOrDefault(key).ToInt(defaultValue);

    public static float GetFloat(this Dictionary<string, string> dictionary, string key, float defaultValue = 0)
        => dictionary.GetValueOrDefault(key).ToFloat(defaultValue);

    /// <summary>
    /// The default covers both a missing key and a text that can't be read as a date, since either
    /// gives null first.
    /// </summary>
    public static DateTime? GetDateTime(
        this Dictionary<string, string> dictionary, string key, DateTime? defaultValue = null)
        => dictionary.GetValueOrDefault(key).ToDateTime2() ?? defaultValue;
}
