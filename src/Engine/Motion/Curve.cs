using System;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A point of a <see cref="Curve"/> with the slopes at which the curve arrives and leaves.</summary>
/// <param name="InTangent">Value a second; an infinite one holds the value of the key before until this key.</param>
/// <param name="OutTangent">Value a second; an infinite one holds this key's value until the next.</param>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>
/// A value over time, drawn through keys; before the first and behind the last it keeps their values. It never changes
/// and may be shared between games.
/// </summary>
public sealed partial class Curve
{
    private readonly CurveKey[] _keys;

    /// <summary>Keys of the same time make a jump: the last of them counts from that time on.</summary>
    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        _keys = keys.ToArray();
        for (var i = 1; i < keys.Length; i++)
        {
            if (!(keys[i].Time >= keys[i - 1].Time))
                throw new ArgumentException($"The keys of a curve must be in the order of their times, {keys[i].Time} is not.",
                    nameof(keys));
        }
    }

    public ReadOnlySpan<CurveKey> Keys => _keys;

    /// <summary>The time of the last key.</summary>
    public float EndTime => _keys.Length == 0 ? 0 : _keys[^1].Time;

    public float Evaluate(float time)
    {
        var key = 0;
        return Evaluate(time, ref key);
    }

    /// <summary>The same for someone who asks again and again: starts looking at the key that served the last time.</summary>
    public float Evaluate(float time, ref int key)
    {
        if (_keys.Length == 0)
            return 0;
        var at = Math.Clamp(key, 0, _keys.Length - 1);
        while (at > 0 && !(time >= _keys[at].Time))
            at--;
        while (at + 1 < _keys.Length && time >= _keys[at + 1].Time)
            at++;
        key = at;
        ref readonly var from = ref _keys[at];
        if (at + 1 == _keys.Length || !(time > from.Time))
            return from.Value;
        ref readonly var to = ref _keys[at + 1];
        if (!float.IsFinite(from.OutTangent) || !float.IsFinite(to.InTangent))
            return from.Value;
        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        var rest = 1 - t;
        return rest * rest * ((1 + 2 * t) * from.Value + t * length * from.OutTangent)
            + t * t * ((1 + 2 * rest) * to.Value - rest * length * to.InTangent);
    }

    /// <summary>Leaves and arrives softly, and never swings beyond its keys.</summary>
    public static Curve Smooth(params ReadOnlySpan<(float Time, float Value)> points) => Through(points, Way.Smooth);

    public static Curve Linear(params ReadOnlySpan<(float Time, float Value)> points) => Through(points, Way.Linear);

    /// <summary>Each value holds until the next key.</summary>
    public static Curve Steps(params ReadOnlySpan<(float Time, float Value)> points) => Through(points, Way.Hold);

    [return: NotNullIfNotNull(nameof(text))]
    public static implicit operator Curve?(string? text) => text is null ? null : Parse(text);

    private static Curve Through(ReadOnlySpan<(float Time, float Value)> points, Way way)
    {
        var ways = new Way[points.Length];
        ways.AsSpan().Fill(way);
        return Through(points, ways);
    }

    /// <param name="ways">How the curve comes to each point from the one before.</param>
    private static Curve Through(ReadOnlySpan<(float Time, float Value)> points, ReadOnlySpan<Way> ways)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            var before = i == 0 ? 0 : Slope(points[i - 1], points[i]);
            var after = i + 1 == keys.Length ? 0 : Slope(points[i], points[i + 1]);
            // The harmonic mean keeps the curve between its keys; at a turning point it is level.
            var smooth = before * after > 0 ? 2 * before * after / (before + after) : 0;
            keys[i] = new CurveKey(points[i].Time, points[i].Value,
                Tangent(ways[i], before, smooth), i + 1 == keys.Length ? 0 : Tangent(ways[i + 1], after, smooth));
        }
        return new Curve(keys);
    }

    private static float Slope((float Time, float Value) from, (float Time, float Value) to)
        => to.Time > from.Time ? (to.Value - from.Value) / (to.Time - from.Time) : 0;

    private static float Tangent(Way way, float linear, float smooth) => way switch
    {
        Way.Linear => linear,
        Way.Hold => float.PositiveInfinity,
        _ => smooth,
    };

    private enum Way { Smooth, Linear, Hold }
}
