/*
 * Turns the text form of a curve into points and, for each, the way in which the curve arrives
 * there, then lets Through work out the tangents. The order of times is not looked at here; the
 * constructor throws when one goes back.
 */
using System;
using System.Collections.Generic;
using System.Globalization;

namespace Engine;

public sealed partial class Curve
{
    /// <summary>
    /// Reads "0:0 0.3:1.2 0.5:1": keys of time and value, joined smoothly. The words <c>linear</c>, <c>hold</c> and
    /// <c>smooth</c> say how it goes on from there: "0:0 linear 1:360", "hold 0:1 0.5:0".
    /// </summary>
    public static Curve Parse(string text)
    {
        var points = new List<(float, float)>();
        var ways = new List<Way>();
        var way = Way.Smooth;
        foreach (var word in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "smooth": way = Way.Smooth; continue;
                case "linear": way = Way.Linear; continue;
                case "hold": way = Way.Hold; continue;
            }
            var colon = word.IndexOf(':');
            if (colon < 0 || !TryRead(word.AsSpan(0, colon), out var time) || !TryRead(word.AsSpan(colon + 1), out var value))
                throw new FormatException($"\"{word}\" is no key of a curve; write time:value");
            points.Add((time, value));
            // A word stays in force until the next one: "0:0 linear 1:360" stores Smooth, Linear,
            // and the second rules the stretch between both keys.
            ways.Add(way);
        }
        if (points.Count == 0)
            throw new FormatException("a curve needs at least one key");
        return Through(points.ToArray(), ways.ToArray());
    }

    /// <summary>
    /// The invariant culture reads "0.5" alike on every machine; NaN and infinity are refused.
    /// </summary>
    private static bool TryRead(ReadOnlySpan<char> text, out float number)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}
