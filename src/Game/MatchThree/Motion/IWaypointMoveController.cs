using System;
using System.Collections.Generic;
using System.Numerics;

namespace MatchThree;

public enum MovementStyle
{
    None = -1,
    EaseIn,
    EaseOut,
    EaseInOut,
    ExtremeEaseInOut,
    Curve,
    Linear,
}

/// <summary>Moves an object to a world position, a step with each update.</summary>
public interface IMoveController
{
    Vector3 Current { get; }

    /// <summary>Of the stretch that it is on.</summary>
    Vector3 End { get; }

    bool Finished { get; }

    void MoveTo(Vector3 pos);

    /// <summary>Jumps to <see cref="End"/> and stops there.</summary>
    void ForceFinish();

    void Update(float deltaTime);
}

/// <summary>Moves an object through a queue of world positions.</summary>
public interface IWaypointMoveController : IMoveController
{
    /// <summary>While a move runs, the place is queued behind it and the delay is ignored. Callbacks run after the last place.</summary>
    void MoveTo(Vector3 pos, Action? callback = null, float delay = 0);

    void MoveTo(IEnumerable<Vector3> places, Action? callback = null);

    /// <summary>Runs after those that wait already.</summary>
    void InsertCallback(Action? callback);

    void SetMoveStyle(MovementStyle style);

    /// <summary>The highest speed, from now on.</summary>
    void SetSpeed(float speed);

    /// <summary>A lower speed, until the last waypoint is reached.</summary>
    void SetTemporarySpeed(float speed);

    /// <summary>Stops where it is, without calling back.</summary>
    void Reset();
}
