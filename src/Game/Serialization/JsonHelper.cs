using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// The texts in which the game keeps and exchanges its data. A record is an ordered list of pairs,
/// <c>[a:3,b:x y,c:[1,2]]</c>; the same reader takes flat JSON objects.
/// </summary>
public static partial class JsonHelper
{
    public const char Open = '[';
    public const char Close = ']';
    public const char Separator = ',';
    public const char Space = ' ';
    public const char ParamSeparator = '_';
    public const char ItemSeparator = '|';

    private static readonly PerGame<Dictionary<string, string>> _dict = new(() => []);

    /// <summary>Calls back with every pair in text order, repeated keys included.</summary>
    public static void BrowseKeyValues(string? json, Action<string, string> callback, bool isSimpleJson = false)
    {
        var reader = new KeyValueReader(json, isSimpleJson);
        while (reader.Read())
            callback(reader.Key.ToString(), reader.Value.ToString());
    }

    public static KeyValueList GetKeyValues(string? json, bool isSimpleJson = false)
    {
        var list = new KeyValueList();
        try
        {
            BrowseKeyValues(json, list.Add, isSimpleJson);
        }
        catch (ArgumentException)
        {
            // A broken record has fewer pairs: a player's other values must still be read.
        }
        return list;
    }

    /// <summary>Throws an <see cref="ArgumentException"/> at a repeated key.</summary>
    public static Dictionary<string, string> GetDictionary(string? json, bool isSimpleJson = false)
    {
        var pairs = new Dictionary<string, string>();
        AddPairs(pairs, json, isSimpleJson);
        return pairs;
    }

    internal static void AddPairs(Dictionary<string, string> pairs, string? json, bool isSimpleJson)
    {
        var reader = new KeyValueReader(json, isSimpleJson);
        while (reader.Read())
            pairs.Add(reader.Key.ToString(), reader.Value.ToString());
    }

    /// <summary>The text that stands for a value in a record: quoted where its end could not be found otherwise.</summary>
    public static string? GetValueJson(string? value)
    {
        // The reader skips the spaces in front.
        var text = value.AsSpan().TrimStart(Space);
        if (text.IsEmpty)
            return value;
        var isBare = text[0] switch
        {
            '[' or '{' => KeyValueReader.GetNestedLength(text) == text.Length,
            '"' => text is ['"', .. var inner, '"'] && !inner.Contains('"'),
            _ => text[^1] != '}' && text.IndexOfAny(Separator, Close) < 0,
        };
        // Quoted text can't hold a quote; left in, it would let a name plant further pairs.
        return isBare ? value : $"\"{value!.Replace('"', '\'')}\"";
    }

    public static string Serialize(IReadOnlyDictionary<string, string>? pairs)
        => Frame(pairs, static pair => $"{pair.Key}:{pair.Value}");

    /// <summary>Without the first and the last character, when the first is a bracket.</summary>
    public static string? RemoveOpenClose(string? json)
        => string.IsNullOrEmpty(json) || json[0] != Open ? json : json.Substring(1, Math.Max(0, json.Length - 2));

    /// <summary>Calls back with every flat object in a text that holds several.</summary>
    public static void SplitSimpleJsons(string? json, Action<string> callback)
    {
        var rest = json.AsSpan();
        while (true)
        {
            var start = rest.IndexOf('{');
            if (start < 0)
                return;
            rest = rest[start..];
            var end = rest.IndexOf('}');
            if (end < 0)
                return;
            callback(rest[..(end + 1)].ToString());
            rest = rest[(end + 1)..];
        }
    }
}
