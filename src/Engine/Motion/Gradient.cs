using System;

namespace Engine;

/// <summary>Colours over time, usually from 0 to 1, with keys of their own for the alpha. It never changes.</summary>
public sealed class Gradient
{
    private readonly ColorKey[] _colors;
    private readonly AlphaKey[] _alphas;
    private readonly Curve _alpha;

    /// <summary>Without alpha keys it is opaque. Both kinds must be in the order of their times.</summary>
    public Gradient(ReadOnlySpan<ColorKey> colors, ReadOnlySpan<AlphaKey> alphas = default)
    {
        (_colors, _alphas) = (colors.ToArray(), alphas.ToArray());
        _alpha = alphas.IsEmpty ? Curve.Linear((0, 1)) : Curve.Linear(Array.ConvertAll(_alphas, key => (key.Time, key.Alpha)));
    }

    /// <summary>From one colour to the other, alpha included.</summary>
    public Gradient(Color from, Color to)
        : this([new(0, from), new(1, to)], [new(0, from.A), new(1, to.A)])
    {
    }

    public ReadOnlySpan<ColorKey> ColorKeys => _colors;

    public ReadOnlySpan<AlphaKey> AlphaKeys => _alphas;

    public Color Evaluate(float time) => ColorAt(time).WithAlpha(_alpha.Evaluate(time));

    private Color ColorAt(float time)
    {
        if (_colors.Length == 0)
            return Color.White;
        var next = 0;
        while (next < _colors.Length && _colors[next].Time <= time)
            next++;
        if (next == 0 || next == _colors.Length)
            return _colors[Math.Max(0, next - 1)].Color;
        var (from, to) = (_colors[next - 1], _colors[next]);
        return Color.Lerp(from.Color, to.Color, (time - from.Time) / (to.Time - from.Time));
    }
}

/// <summary>The alpha of the colour does not count.</summary>
public readonly record struct ColorKey(float Time, Color Color);

public readonly record struct AlphaKey(float Time, float Alpha);
