using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>Bracketed lists, "[1,2,3]" and "[[a:1],[a:2]]", which travel through a record as one value.</content>
public static partial class JsonHelper
{
    /// <summary>A negative count takes all items.</summary>
    public static string Serialize<T>(T[]? a, int count = -1)
        => count == 0 ? "" : Frame(count < 0 ? a : a![..count], static item => PlainText(item));

    public static string Serialize<T>(List<T>? list, Func<T, string?> func) => Frame(list, func);

    private static string Frame<T>(IReadOnlyCollection<T>? items, Func<T, string?> text)
        => items is null || items.Count == 0 ? "" : $"{Open}{string.Join(Separator, items.Select(text))}{Close}";

    /// <summary>
    /// The items of a flat list. Its closing bracket is needed: a list cut short loses its last character, or the item
    /// that is only that.
    /// </summary>
    public static List<T> Deserialize<T>(string? json, Func<string, T> func)
    {
        var list = new List<T>();
        var rest = json.AsSpan();
        while (true)
        {
            rest = rest.TrimStart("[ ");
            if (rest.Length < 2)
                return list;
            var end = rest[1..].IndexOfAny(Separator, Close) + 1;
            if (end == 0)
                end = rest.Length - 1;
            list.Add(func(rest[..end].ToString()));
            rest = rest[(end + 1)..];
        }
    }

    public static List<T> ToList<T>(string? json, Func<string, T> func) => Deserialize(json, func);

    public static T[] ToArray<T>(string? json, Func<string, T> func) => [.. Deserialize(json, func)];

    /// <summary>
    /// Calls back with every item of a list of bracketed items, which hold no brackets themselves. Throws an
    /// <see cref="ArgumentException"/> for an item that was not opened.
    /// </summary>
    public static void Deserialize2(string? json, Action<string> callback)
    {
        var start = -1;
        for (var i = 1; i < (json?.Length ?? 0) - 1; i++)
        {
            if (json![i] == Open)
                start = i;
            else if (json[i] == Close)
                callback(start >= 0 ? json[start..(i + 1)] : throw new ArgumentException("A list closes an item that it did not open."));
        }
    }

    public static List<T> Deserialize2<T>(string? json, Func<string, T> func)
    {
        var list = new List<T>();
        Deserialize2(json, item => list.Add(func(item)));
        return list;
    }

    /// <summary>The texts of a JSON array of strings, or of a bare list.</summary>
    public static List<string> GetStrings(string? json)
    {
        if (string.IsNullOrEmpty(json))
            return [];
        if (json.Contains('"'))
            return GetQuoted(json);

        var list = json[0] == Open ? json[1..] : json;
        if (list.EndsWith(Close))
            list = list[..^1];
        if (list.Length == 0)
            return [];
        // The first character never separates; an empty last item doesn't count.
        var strings = new List<string>(list[1..].Split(Separator));
        strings[0] = list[0] + strings[0];
        if (strings[^1].Length == 0)
            strings.RemoveAt(strings.Count - 1);
        return strings;
    }

    private static List<string> GetQuoted(string text)
    {
        var pieces = text.Split('"');
        var quoted = new List<string>();
        for (var i = 1; i + 1 < pieces.Length; i += 2)
            quoted.Add(pieces[i]);
        return quoted;
    }
}
