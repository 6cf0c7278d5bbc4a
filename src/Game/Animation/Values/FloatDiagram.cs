using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>Straight lines from point to point; before the first and behind the last it keeps their values.</summary>
public sealed class FloatDiagram
{
    public const char Separator = ',';

    private readonly FloatSegment[] _segments;

    public FloatDiagram(float startTime, float startValue, float endTime, float endValue)
        : this([startTime, startValue, endTime, endValue])
    {
    }

    /// <summary>Time and value in turn: at least two points, in the order of their times.</summary>
    public FloatDiagram(params ReadOnlySpan<float> timeValues)
    {
        if (timeValues.Length < 4 || timeValues.Length % 2 != 0)
            throw new ArgumentOutOfRangeException(nameof(timeValues), "A diagram needs two points or more, each with a time and a value.");
        _segments = new FloatSegment[timeValues.Length / 2 - 1];
        for (var i = 0; i < _segments.Length; i++)
        {
            var at = timeValues.Slice(2 * i, 4);
            _segments[i] = new FloatSegment(at[0], at[1], at[2], at[3]);
        }
    }

    /// <summary>The same numbers as a text, "0,1,0.5,2"; what is no number counts as 0, an empty piece not at all.</summary>
    public FloatDiagram(string timeValues)
        : this(Parse(timeValues))
    {
    }

    public float EndTime => _segments[^1].EndTime;

    public float EndValue => _segments[^1].EndValue;

    public float GetValue(float time)
    {
        var at = 0;
        while (at < _segments.Length - 1 && !(time <= _segments[at].EndTime))
            at++;
        return _segments[at].GetValue(time);
    }

    /// <summary>
    /// For a caller who goes forward in time and keeps the index: leaves at most one segment a call, and then answers
    /// its end value, so that no peak is skipped in a long frame.
    /// </summary>
    public float GetValue(ref int segmentIndex, float time)
    {
        if (segmentIndex >= _segments.Length - 1)
            return _segments[^1].GetValue(time);
        ref readonly var segment = ref _segments[segmentIndex];
        if (time < segment.EndTime)
            return segment.GetValue(time);
        segmentIndex++;
        return segment.EndValue;
    }

    private static float[] Parse(string text)
    {
        var numbers = new List<float>();
        foreach (var piece in text.Split(Separator, StringSplitOptions.RemoveEmptyEntries))
            numbers.Add(piece.ToFloat());
        return [.. numbers];
    }

    private readonly record struct FloatSegment(float StartTime, float StartValue, float EndTime, float EndValue)
    {
        public float GetValue(float time)
            => time <= StartTime ? StartValue
                : time >= EndTime ? EndValue
                : GetValueAt((time - StartTime) / (EndTime - StartTime));

        private float GetValueAt(float t) => StartValue + (EndValue - StartValue) * t;
    }
}
