using System;
using System.Globalization;
using System.Linq;

namespace Pellwright;

public static partial class Helper
{
    /// <summary>Digits, perhaps with a sign and white space around; anything else is the default.</summary>
    public static int ToInt2(string? s, int defaultValue = 0)
        => int.TryParse(s, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static T ToEnum<T>(string? value, T defaultValue = default) where T : struct, Enum
        => TryToEnum<T>(value, out var result) ? result : defaultValue;

    /// <summary>Takes a member's exact name, or a number whether a member has it or not.</summary>
    public static bool TryToEnum<T>(string? value, out T result) where T : struct, Enum
    {
        result = default;
        // The parser would also take "Red, Blue" and " Red ".
        return value is not null && !value.Any(c => c == ',' || char.IsWhiteSpace(c)) && Enum.TryParse(value, out result);
    }
}
