using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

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

/// <summary>Places the two control points of an arc: along the way from its start and its end, and to the left of it.</summary>
public readonly record struct BezierCurvePreset(float Delta1X, float Delta2X, float Delta1Y, float Delta2Y)
{
    public Vector3 GetValue(Vector3 start, Vector3 end, float t)
    {
        var way = end - start;
        var left = new Vector3(-way.Y, way.X, 0);
        var (first, second, u) = (start + way * Delta1X + left * Delta1Y, end + way * Delta2X + left * Delta2Y, 1 - t);
        return u * u * u * start + 3 * u * u * t * first + 3 * u * t * t * second + t * t * t * end;
    }
}

/// <summary>Moves an object through a queue of world positions. It gathers speed anew for each of them.</summary>
public sealed class CurveMoveController(Transform transform)
{
    private readonly Queue<Vector3> _wayPoints = [];
    private MovementStyle _style = MovementStyle.Linear;
    private BezierCurvePreset? _arc;
    private Action? _callback;
    private Vector3 _startingPoint;
    private float _distance;
    private float _delayTime;
    private float _timeStamp;
    private float? _tempSpeed;

    public bool Finished => _wayPoints.Count == 0;

    public void SetMoveStyle(MovementStyle style)
    {
        if (style is not (MovementStyle.EaseInOut or MovementStyle.Curve))
            _style = style;
    }

    /// <summary>Until the last waypoint is reached.</summary>
    public void SetTemporarySpeed(float speed) => _tempSpeed = speed;

    /// <summary>Bends the way to the next waypoint. Only the picture differs, so it leaves the dice of the rules alone.</summary>
    public void UseCurveTrajectory() => _arc = MovementConfig.CurvePreset[Chance.Effects.Range(0, MovementConfig.CurvePreset.Length)];

    /// <summary>While a move runs, the place is queued behind it and the delay is ignored. Callbacks run after the last place.</summary>
    public void MoveTo(Vector3 pos, Action? callback = null, float delay = 0)
    {
        if (Finished)
        {
            BeginSegment();
            _delayTime = delay;
        }
        _wayPoints.Enqueue(pos);
        InsertCallback(callback);
    }

    public void InsertCallback(Action? callback) => _callback += callback;

    /// <summary>Stops where it is, without calling back.</summary>
    public void Reset()
    {
        _wayPoints.Clear();
        (_style, _arc, _callback, _tempSpeed) = (MovementStyle.Linear, null, null, null);
    }

    public void Update(float deltaTime)
    {
        if (!_wayPoints.TryPeek(out var end))
            return;
        if (_delayTime > 0)
        {
            _delayTime -= deltaTime;
            return;
        }
        _timeStamp += deltaTime;
        var ramp = Math.Clamp(MovementConfig.GetCurve(_style).Evaluate(_timeStamp), 0, 1);
        _distance += float.Lerp(MovementConfig.MinSpeed, _tempSpeed ?? MovementConfig.Speed, ramp) * deltaTime;
        var length = Vector3.Distance(_startingPoint, end);
        if (_distance < length)
        {
            var t = _distance / length;
            transform.Position = _arc?.GetValue(_startingPoint, end, t) ?? Vector3.Lerp(_startingPoint, end, t);
            return;
        }

        (transform.Position, _arc) = (_wayPoints.Dequeue(), null);
        BeginSegment();
        if (!Finished)
            return;
        var callback = _callback;
        (_callback, _tempSpeed) = (null, null);
        callback?.Invoke();
    }

    private void BeginSegment() => (_startingPoint, _distance, _timeStamp) = (transform.Position, 0, 0);
}
