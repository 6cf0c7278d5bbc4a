/*
 * Small text helpers for percentages, comparing texts that may be missing, and a sign for a
 * number.
 */
namespace Nimbril;

public static partial class Helper
{
    /// <summary>
    /// A total below 1 is answered before the division; the cast keeps 1 of 4 at 0.25 instead of 0.
    /// </summary>
    public static string GetPercentageString(int count, int total)
        => total < 1 ? "0%" : (count / (float)total).ToPercentageString();

    /// <summary>A missing text equals an empty one.</summary>
    public static bool Equals(string? value1, string? value2) => (value1 ?? "") == (value2 ?? "");

    public static bool Same(string? value1, string? value2) => Equals(value1, value2);

    public static string GetSign(int value) => value < 0 ? "<" : value > 0 ? ">" : "=";
}
