/*
 * Walks a transform through a queue of positions, of which the first is the one it heads for.
 * MoveTo fills the queue and gathers callbacks. Update waits out the delay, lets OnUpdate take a
 * step and, once that reports arrival, snaps to the place, drops it and begins the next stretch.
 * When the queue has run empty, OnFinish calls back.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>Keeps the queue of places, the wait before the start and the callbacks. How a stretch is covered is left open.</summary>
public abstract class BaseWaypoinMoveController(Transform transform) : IWaypointMoveController
{
    private readonly List<Vector3> _wayPoints = [];
    private Action? _callback;
    private float _delayTime;

    public Vector3 Current { get => transform.Position; protected set => transform.Position = value; }
    public Vector3 End => Finished ? Current : _wayPoints[0];
    public bool Finished => _wayPoints.Count == 0;

    public abstract void SetMoveStyle(MovementStyle style);

    public abstract void SetSpeed(float speed);

    public abstract void SetTemporarySpeed(float speed);

    void IMoveController.MoveTo(Vector3 pos) => MoveTo(pos);

    public void MoveTo(Vector3 pos, Action? callback = null, float delay = 0)
    {
        if (Finished)
            _delayTime = delay;
        AddWaypoint(pos);
        InsertCallback(callback);
    }

    public void MoveTo(IEnumerable<Vector3> places, Action? callback = null)
    {
        foreach (var place in places)
            MoveTo(place);
        InsertCallback(callback);
    }

    public void AddWaypoint(Vector3 pos)
    {
        if (Finished)
            BeginSegment();
        _wayPoints.Add(pos);
    }

    public void RemoveWaypoint(Vector3 pos)
    {
        // Dropping the place it heads for changes End, so the stretch is measured anew from where
        // the object is now.
        if (pos == End)
            BeginSegment();
        _wayPoints.Remove(pos);
    }

    public void ClearWaypoint() => _wayPoints.Clear();

    public void InsertCallback(Action? callback) => _callback += callback;

    public void ForceFinish()
    {
        if (Finished)
            return;
        Current = End;
        OnFinish();
    }

    public virtual void Reset()
    {
        ClearWaypoint();
        (_callback, _delayTime) = (null, 0);
    }

    public void Update(float deltaTime)
    {
        if (Finished)
            return;
        if (_delayTime > 0)
        {
            // The update that uses up the delay doesn't move yet: a delay of 0.1 with steps of
            // 0.04 skips three updates, and the fourth takes the first step.
            _delayTime -= deltaTime;
            return;
        }
        if (!OnUpdate(deltaTime))
            return;
        Current = End;
        _wayPoints.RemoveAt(0);
        BeginSegment();
        if (Finished)
            OnFinish();
    }

    protected abstract void BeginSegment();

    /// <summary>True when the step has reached <see cref="End"/>.</summary>
    protected abstract bool OnUpdate(float deltaTime);

    protected virtual void OnFinish()
    {
        ClearWaypoint();
        var callback = _callback;
        // Emptied before the call, so that a callback can start a new move with callbacks of its
        // own without losing them or running the old ones again.
        _callback = null;
        callback?.Invoke();
    }
}
