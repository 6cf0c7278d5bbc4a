using System;
using System.Globalization;

namespace Engine.Synthesis;

/// <summary>
/// A number that moves while a sound lasts, through any points at equal distances: "C4", "C4>G4", "900>300>900".
/// It moves in equal ratios, as the ear counts pitch.
/// </summary>
internal sealed class Glide(params float[] points)
{
    public static Glide One { get; } = new(1);

    public float At(float part)
    {
        if (points.Length == 1)
            return points[0];
        var place = Math.Clamp(part, 0, 1) * (points.Length - 1);
        var from = Math.Min((int)place, points.Length - 2);
        return points[from] * MathF.Pow(points[from + 1] / points[from], place - from);
    }

    public static Glide Parse(string text, int steps) => new(Array.ConvertAll(text.Split('>'), point => ParsePoint(point, steps)));

    private static float ParsePoint(string text, int steps)
    {
        if (Pitch.TryParse(text, out var pitch))
            return Pitch.Frequency(Pitch.Raise(pitch, steps));
        var value = float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;
        return value > 0 ? value : throw new FormatException($"\"{text}\" is neither a note nor a number above 0");
    }
}
