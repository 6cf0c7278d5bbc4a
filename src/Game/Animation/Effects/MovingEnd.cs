using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Lets a flight to a control end where the control stands by then: it moves when the window changes.</summary>
public sealed class MovingEnd : Component
{
    private Transform _target = null!;
    private Vector3 _start;
    private Vector3 _end;
    private Vector3 _corrected;

    /// <summary>Call it where the flight begins.</summary>
    public static void Add(GameObject flying, Transform target)
    {
        var end = flying.GetOrAddComponent<MovingEnd>();
        (end._target, end._start, end._end, end._corrected) = (target, flying.transform.Position, target.Position, default);
    }

    protected override void OnLateFrame()
    {
        var moved = _target.Exists() ? _target.Position - _end : default;
        // The flight places the object anew in each of its frames; without one it is where it belongs.
        if (moved == default || transform.Position == _corrected)
            return;
        var part = Vector3.Distance(_start, transform.Position) / Math.Max(Vector3.Distance(_start, _end), 0.01f);
        transform.Position += Math.Min(part, 1) * moved;
        // Rounded, below another object.
        _corrected = transform.Position;
    }
}
