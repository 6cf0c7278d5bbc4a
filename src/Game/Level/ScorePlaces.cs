using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>How a number rises from the board.</summary>
internal readonly record struct ScoreWay(Vector3 Start, Vector3 End, float Duration)
{
    public static Easer Easer => Easers.CubeOut;

    public Vector3 At(float time) => Vector3.Lerp(Start, End, Easer(Math.Min(1, time / Duration)));
}

/// <summary>Keeps the numbers that rise from the board from lying on each other, on their way too.</summary>
internal sealed class ScorePlaces
{
    private const float TimeStep = 0.03f;

    /// <summary>In sizes of the number, nearest first.</summary>
    private static readonly Vector2[] _steps =
        [new(0, 0), new(0, 1), new(0, -1), new(1, 0), new(-1, 0), new(1, 1), new(-1, 1), new(1, -1), new(-1, -1), new(0, 2), new(0, -2)];

    private readonly List<(ScoreWay Way, Vector2 Size, float Start)> _shown = [];

    /// <summary>Returns the nearest place from which the number meets no other; in a crowd, where it covers least of them.</summary>
    public Vector3 Take(Vector3 place, Vector2 size, Func<Vector3, ScoreWay> getWay)
    {
        _shown.RemoveAll(static number => number.Start + number.Way.Duration <= Clock.Time);
        place = _steps.Select(step => place + new Vector3(step * size, 0)).MinBy(start => GetOverlap(getWay(start), size));
        _shown.Add((getWay(place), size, Clock.Time));
        return place;
    }

    private float GetOverlap(ScoreWay way, Vector2 size)
    {
        var overlap = 0f;
        foreach (var (otherWay, otherSize, start) in _shown)
        {
            var age = Clock.Time - start;
            for (var time = 0f; time < otherWay.Duration - age; time += TimeStep)
            {
                var gap = Vector3.Abs(way.At(time) - otherWay.At(age + time));
                var common = Vector2.Max(default, 0.49f * (size + otherSize) - new Vector2(gap.X, gap.Y));
                overlap += common.X * common.Y;
            }
        }
        return overlap;
    }
}
