using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;

namespace Nimbril;

/// <content>The compact JSON that requests to the game server carry.</content>
public static partial class JsonHelper
{
    /// <summary>The value as it stands in a request. Flags are written True and False, and nothing as an empty text.</summary>
    public static JsonText GetJson(object? value) => value switch
    {
        JsonText json => json,
        int or long or bool or float => new JsonText(PlainText(value)),
        _ => new JsonText(Quote(PlainText(value))),
    };

    /// <summary>An object of keys and their values in turn: <c>Join("uid", id, "level", 12)</c>.</summary>
    public static JsonText Join(string key, object? value, params ReadOnlySpan<object?> more)
    {
        if (more.Length % 2 != 0)
            throw new ArgumentException("A key has no value.", nameof(more));
        var text = new StringBuilder("{");
        text.Append(Quote(key)).Append(':').Append(GetJson(value));
        for (var i = 0; i < more.Length; i += 2)
            text.Append(',').Append(Quote((string?)more[i])).Append(':').Append(GetJson(more[i + 1]));
        return new JsonText(text.Append('}').ToString());
    }

    public static JsonText Join(Dictionary<string, object?> keyValues) => Join(keyValues, static value => GetJson(value));

    /// <summary>The function gives each value's JSON, with its quotes.</summary>
    public static JsonText Join(Dictionary<string, object?> keyValues, Func<object?, object?> jsonFunc)
        => Object(keyValues.Select(pair => $"{Quote(pair.Key)}:{PlainText(jsonFunc(pair.Value))}"));

    /// <summary>All values as strings.</summary>
    public static JsonText Join(Dictionary<string, string> keyValues)
        => Object(keyValues.Select(static pair => $"{Quote(pair.Key)}:{Quote(pair.Value)}"));

    /// <summary>Those of the keys that are there, in their order.</summary>
    public static JsonText Join(Dictionary<string, string> keyValues, List<string> keys)
        => Object(keys.Where(keyValues.ContainsKey).Select(key => $"{Quote(key)}:{Quote(keyValues[key])}"));

    public static JsonText Join(List<string>? items)
        => new($"[{string.Join(Separator, (items ?? []).Select(Quote))}]");

    private static JsonText Object(IEnumerable<string> pairs) => new($"{{{string.Join(Separator, pairs)}}}");

    private static string Quote(string? text)
    {
        var quoted = new StringBuilder("\"");
        foreach (var c in text ?? "")
        {
            if (c is '"' or '\\')
                quoted.Append('\\').Append(c);
            else if (c < ' ')
                quoted.Append($"\\u{(int)c:x4}");
            else
                quoted.Append(c);
        }
        return quoted.Append('"').ToString();
    }
}
