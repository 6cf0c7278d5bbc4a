using System;
using Engine;

namespace Nimbril;

/// <summary>Where a value begins and ends. An end that isn't given is left to the moment of the flight.</summary>
/// <param name="IsEndRelative">The end is a difference from the start.</param>
public sealed record RangeData(FloatRange? Start = null, FloatRange? End = null, bool IsEndRelative = false)
{
    /// <summary>What isn't given is asked of its function, and without one stays as it came.</summary>
    public void GetValues(ref float start, ref float end, Func<float>? getStart = null, Func<float>? getEnd = null)
    {
        start = Start?.Pick(Chance.Effects) ?? getStart?.Invoke() ?? start;
        var given = End?.Pick(Chance.Effects);
        end = IsEndRelative ? start + (given ?? 0) : given ?? getEnd?.Invoke() ?? end;
    }
}

/// <summary>The same for a single value.</summary>
public sealed record ValueData(FloatRange? Value = null)
{
    /// <inheritdoc cref="RangeData.GetValues"/>
    public void GetValue(ref float value, Func<float>? getValue = null)
        => value = Value?.Pick(Chance.Effects) ?? getValue?.Invoke() ?? value;
}
