using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Linq;
using Nimbril;

namespace Pellwright.Server;

public static partial class ExtensionMethods
{
    public const string EmptyArray = "[]";

    public static bool IsNone(this ErrorCode errorCode) => errorCode == ErrorCode.None;

    /// <summary>The transfer failed: nothing tells whether the server has acted on the request.</summary>
    public static bool IsHttpError(this ErrorCode errorCode) => errorCode >= ErrorCode.CannotResolveDestinationHost;

    public static bool IsTimeout(this ErrorCode errorCode)
        => errorCode is ErrorCode.CannotResolveDestinationHost or ErrorCode.RequestTimeout or ErrorCode.GatewayTimeout;

    /// <summary>Null and empty are the same.</summary>
    public static bool IsEquals(this string? a, string? b) => (a ?? "") == (b ?? "");

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IReadOnlyCollection<T>? items) => items is not { Count: > 0 };

    public static void Copy(this Dictionary<string, string> target, Dictionary<string, string> source)
    {
        target.Clear();
        foreach (var (key, value) in source)
            target[key] = value;
    }

    /// <summary>For logs.</summary>
    public static string ToString2(this Dictionary<string, string> keyValues)
        => $"{{{string.Join(", ", keyValues.Select(static pair => $"\"{pair.Key}\":\"{pair.Value}\""))}}}";

    public static string ToArrayJson(this List<string>? items) => JsonHelper.Join(items);

    /// <summary>The values of those keys that are there, as a JSON list.</summary>
    public static string GetValuesJson(this Dictionary<string, string> keyValues, List<string>? keys)
        => (keys?.Where(keyValues.ContainsKey).Select(key => keyValues[key]).ToList()).ToArrayJson();
}
