using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Linq;
using System.Text;
using System.Text.Json;
using Nimbril;

namespace Pellwright.Server;

/// <content>
/// Reads replies. Text that is no JSON is a <see cref="JsonException"/>, and a node of the wrong kind an
/// <see cref="InvalidOperationException"/>.
/// </content>
public static partial class ExtensionMethods
{
    /// <summary>An empty text is an empty object.</summary>
    public static JsonElement ToJsonNode(this string? text) => JsonElement.Parse(string.IsNullOrWhiteSpace(text) ? "{}" : text);

    internal static bool TryParseJson([NotNullWhen(true)] this string? text, out JsonElement node)
    {
        try
        {
            node = JsonElement.Parse(text ?? "");
            // Half of a surrogate pair passes the parser, and fails only here.
            _ = node.ToText();
            return true;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            node = default;
            return false;
        }
    }

    /// <summary>A string's characters; of anything else but null, its JSON.</summary>
    public static string ToText(this JsonElement node) => node.ValueKind switch
    {
        JsonValueKind.String => node.GetString()!,
        JsonValueKind.Null => "",
        _ => node.GetRawText(),
    };

    public static string GetString(this JsonElement node, string key, string defaultValue = "")
        => node.TryGetProperty(key, out var value) ? value.ToText() : defaultValue;

    public static int GetInt(this JsonElement node, string key, int defaultValue = 0) => node.GetString(key).ToInt(defaultValue);

    /// <summary>Null for what is no date.</summary>
    public static DateTime? GetDate(this JsonElement node, string key) => node.GetString(key).ToStoredDateTime2();

    /// <summary>Of a repeated key the last value stays.</summary>
    public static Dictionary<string, string> ToDictionary(this JsonElement node)
    {
        var values = new Dictionary<string, string>();
        foreach (var member in node.EnumerateObject())
            values[member.Name] = member.Value.ToText();
        return values;
    }

    /// <summary>The objects in a text, whatever stands between them; an empty one is an object like any other.</summary>
    public static List<JsonElement> ReadObjects(this string? text)
    {
        var objects = new List<JsonElement>();
        ReadOnlySpan<byte> rest = Encoding.UTF8.GetBytes(text ?? "");
        for (int start; (start = rest.IndexOf((byte)'{')) >= 0;)
        {
            var reader = new Utf8JsonReader(rest[start..]);
            objects.Add(JsonElement.ParseValue(ref reader));
            rest = rest[(start + (int)reader.BytesConsumed)..];
        }
        return objects;
    }

    /// <summary>The objects in a text, up to the first empty one.</summary>
    public static void SplitJsons(this string? text, Action<JsonElement> callback)
    {
        foreach (var item in text.ReadObjects().TakeWhile(static item => item.GetPropertyCount() > 0))
            callback(item);
    }

    /// <inheritdoc cref="SplitJsons"/>
    public static List<T> ReadList<T>(this string? text, Func<JsonElement, T> read)
    {
        var items = new List<T>();
        text.SplitJsons(item => items.Add(read(item)));
        return items;
    }
}
