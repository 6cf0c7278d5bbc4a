namespace Nimbril;

/// <summary>The game's general helpers, a file for each concern.</summary>
public static partial class Helper
{
    /// <summary>-1, 0 or 1. A missing component counts as 0: "2" equals "2.0.0".</summary>
    public static int CompareVersion(string? version1, string? version2)
    {
        ParseVersion(version1, out var version, out var major, out var minor);
        ParseVersion(version2, out var otherVersion, out var otherMajor, out var otherMinor);
        return (version, major, minor).CompareTo((otherVersion, otherMajor, otherMinor));
    }

    /// <summary>Reads "1.10.2"; what is missing or no number is 0.</summary>
    public static void ParseVersion(string? s, out int version, out int major, out int minor)
    {
        var parts = SplitParts(s, '.');
        version = ParsePart(parts, 0);
        major = ParsePart(parts, 1);
        minor = ParsePart(parts, 2);
    }

    /// <summary>Up to three parts, the last with all that is left; one when the text begins with the separator.</summary>
    private static string[] SplitParts(string? s, char separator)
        => string.IsNullOrEmpty(s) ? [] : s[0] == separator ? [s] : s.Split(separator, 3);

    private static int ParsePart(string[] parts, int index) => Pellwright.Helper.ToInt2(parts.TryGet(index));
}
