using System;

namespace Nimbril;

/// <content>Cutting and cleaning the texts of stored values.</content>
public static partial class ExtensionMethods
{
    /// <summary>The lines that are not empty.</summary>
    public static string[] ToLines(this string s) => s.Split('\n', StringSplitOptions.RemoveEmptyEntries);

    public static string[] ToParams(this string s) => s.Split(',');

    /// <summary>No text and the empty text are the same.</summary>
    public static bool IsSame(this string? s1, string? s2) => (s1 ?? "") == (s2 ?? "");

    public static string? RemoveDoubleQuote(this string? s) => s?.Replace("\"", "");

    /// <summary>Without a leading and a trailing square bracket.</summary>
    public static string? RemoveJsonOpenAndClose(this string? s)
    {
        if (s?.StartsWith(JsonHelper.Open) == true)
            s = s[1..];
        return s?.EndsWith(JsonHelper.Close) == true ? s[..^1] : s;
    }

    /// <summary>Removes the spaces at both ends, and answers whether there were any.</summary>
    public static bool TryTrim(this string? s, out string? s2)
    {
        s2 = s?.Trim(' ');
        return s2?.Length != s?.Length;
    }
}
