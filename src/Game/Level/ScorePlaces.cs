using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Keeps the numbers that rise from the board from lying on each other.</summary>
internal sealed class ScorePlaces
{
    /// <summary>In sizes of the number, nearest first.</summary>
    private static readonly Vector2[] _steps =
        [new(0, 0), new(0, 1), new(0, -1), new(1, 0), new(-1, 0), new(1, 1), new(-1, 1), new(1, -1), new(-1, -1), new(0, 2), new(0, -2)];

    private readonly List<(Vector2 Middle, Vector2 Size, double Until)> _taken = [];

    /// <summary>Returns how far the number has to step aside; in a crowd that leaves no room it stays.</summary>
    public Vector2 Take(Vector2 middle, Vector2 size, float duration)
    {
        _taken.RemoveAll(static place => place.Until <= Clock.Time);
        var shift = size * System.Array.Find(_steps, step => IsFree(middle + size * step, size));
        _taken.Add((middle + shift, size, Clock.Time + duration));
        return shift;
    }

    private bool IsFree(Vector2 middle, Vector2 size) => _taken.TrueForAll(place =>
    {
        var gap = Vector2.Abs(place.Middle - middle) - 0.49f * (place.Size + size);
        return gap.X >= 0 || gap.Y >= 0;
    });
}
