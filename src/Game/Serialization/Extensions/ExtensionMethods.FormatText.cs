namespace Nimbril;

/// <content>Cutting and cleaning the texts of stored values.</content>
public static partial class ExtensionMethods
{
    /// <summary>No text and the empty text are the same.</summary>
    public static bool IsSame(this string? s1, string? s2) => (s1 ?? "") == (s2 ?? "");

    public static string? RemoveDoubleQuote(this string? s) => s?.Replace("\"", "");
}
