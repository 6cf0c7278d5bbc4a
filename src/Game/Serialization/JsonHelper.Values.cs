using System;
using System.Globalization;

namespace Nimbril;

/// <content>The texts of single values.</content>
public static partial class JsonHelper
{
    public static string Serialize(bool value) => value ? "1" : "0";

    public static string Serialize(int value) => value.ToString(CultureInfo.InvariantCulture);

    public static string Serialize(long value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>The one form in which the game stores fractions: seven digits, with a point, on every device.</summary>
    public static string Serialize(float value)
        => value == 0 ? "0" : value.ToString("G7", CultureInfo.InvariantCulture);

    /// <summary>Day first, to the second; empty for no date.</summary>
    public static string Serialize(DateTime? value) => value.ToString2();

    public static bool Deserialize(string? text, bool defaultValue)
        => TryRead(text, out int value) ? value > 0 : defaultValue;

    public static int Deserialize(string? text, int defaultValue) => TryRead(text, out int value) ? value : defaultValue;

    public static long Deserialize(string? text, long defaultValue)
        => TryRead(text, out long value) ? value : defaultValue;

    public static float Deserialize(string? text, float defaultValue)
        => Deserialize(text, out float value) ? value : defaultValue;

    public static bool Deserialize(string? text, out float value)
        => TryRead(text, NumberStyles.Float | NumberStyles.AllowThousands, out value);

    internal static bool TryRead(ReadOnlySpan<char> text, out int value)
        => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    internal static bool TryRead(ReadOnlySpan<char> text, out long value)
        => long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    /// <summary>Refuses "NaN", "Infinity" and what is too great, which .NET reads.</summary>
    internal static bool TryRead(ReadOnlySpan<char> text, NumberStyles style, out float value)
    {
        if (float.TryParse(text, style, CultureInfo.InvariantCulture, out value) && float.IsFinite(value))
            return true;
        value = 0;
        return false;
    }

    /// <summary>What a value of any kind looks like inside a list: fractions in their stored form, nothing for null.</summary>
    internal static string PlainText<T>(T value) => value switch
    {
        null => "",
        string text => text,
        float number => Serialize(number),
        IFormattable formattable => formattable.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString() ?? "",
    };
}
