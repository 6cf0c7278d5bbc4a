/*
 * Collects pairs in one shared list and turns them into text. BeginAdd empties the list, Add and
 * the CheckAdd overloads append in call order, and EndAdd formats the pairs without clearing them,
 * so a line begun without BeginAdd would still carry the previous ones.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Builds lines such as <c>id=3, name="abc"</c> for logs. One at a time: finish a line before the next begins.</summary>
public static class StringHelper
{
    private static readonly PerGame<List<(string Key, object? Value)>> _keyValues = new(() => []);

    public static void BeginAdd() => _keyValues.Value.Clear();

    public static void Add(string key, object? value) => _keyValues.Value.Add((key, value));

    /// <summary>
    /// Goes through the int overload, so a flag that converts to 0 is left out.
    /// </summary>
    public static void CheckAdd(string key, bool value) => CheckAdd(key, value.ToInt());

    public static void CheckAdd(string key, int value)
    {
        if (value != 0)
            Add(key, value);
    }

    public static void CheckAdd(string key, string? value)
    {
        if (!string.IsNullOrEmpty(value))
            Add(key, value);
    }

    public static void CheckAdd(string key, DateTime? value)
    {
        if (value is { } date)
            Add(key, date);
    }

    public static void CheckAdd<T>(string key, List<T>? list)
    {
        if (list is { Count: > 0 })
            Add(key, list.ToString2());
    }

    /// <param name="isLog">A line for each pair, with the value in bold.</param>
    public static string EndAdd(bool isLog = false)
        => isLog
            ? string.Join('\n', _keyValues.Value.Select(static pair => $"{pair.Key}: <b>{ToText(pair.Value)}</b>"))
            : string.Join(", ", _keyValues.Value.Select(static pair => $"{pair.Key}={ToText(pair.Value)}"));

    /// <summary>
    /// Text that starts with a brace or square bracket counts as already structured and gets no
    /// quotes: [1,2] stays [1,2], while abc becomes "abc". Null looks the same as empty text.
    /// </summary>
    private static string ToText(object? value) => value switch
    {
        null => "\"\"",
        string text => text is ['{' or '[', ..] ? text : $"\"{text}\"",
        DateTime date => date.ToString2(),
        _ => JsonHelper.PlainText(value),
    };
}
