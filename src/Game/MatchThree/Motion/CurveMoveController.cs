using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>Gathers speed along a curve, anew for each waypoint.</summary>
public sealed class CurveMoveController(Transform transform) : IWaypointMoveController
{
    private readonly List<Vector3> _wayPoints = [];
    private Curve _moveCurve = MovementConfig.LinearCurve;
    private BezierCurvePreset? _curvePreset;
    private Action? _callback;
    private Vector3 _startingPoint;
    private float _distance;
    private float _delayTime;
    private float _timeStamp;
    private float _maxSpeed = MovementConfig.Speed;
    private float? _tempSpeed;

    public Vector3 Current => transform.Position;
    public Vector3 End => Finished ? Current : _wayPoints[0];
    public bool Finished => _wayPoints.Count == 0;

    public void SetMoveStyle(MovementStyle style) => ChangeMoveCurve(style switch
    {
        MovementStyle.EaseIn => MovementConfig.EaseInCurve,
        MovementStyle.EaseOut => MovementConfig.EaseOutCurve,
        MovementStyle.ExtremeEaseInOut => MovementConfig.ExtremeCurve,
        MovementStyle.Linear or MovementStyle.None => MovementConfig.LinearCurve,
        _ => _moveCurve,
    });

    /// <summary>How far the speed is from the least to the highest, by the seconds since the start.</summary>
    public void ChangeMoveCurve(Curve curve) => _moveCurve = curve;

    public void SetSpeed(float speed) => _maxSpeed = speed;

    public void SetTemporarySpeed(float speed) => _tempSpeed = speed;

    /// <summary>Bends the way to the next waypoint. Only the picture differs, so it leaves the dice of the rules alone.</summary>
    public void UseCurveTrajectory()
        => _curvePreset = MovementConfig.CurvePreset[Chance.Effects.Range(0, MovementConfig.CurvePreset.Length)];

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
        transform.Position = End;
        OnFinish();
    }

    public void Reset()
    {
        ClearWaypoint();
        (_moveCurve, _curvePreset, _callback, _tempSpeed, _delayTime) = (MovementConfig.LinearCurve, null, null, null, 0);
    }

    public void Update(float deltaTime)
    {
        if (Finished)
            return;
        if (_delayTime > 0)
        {
            _delayTime -= deltaTime;
            return;
        }
        _timeStamp += deltaTime;
        var speed = float.Lerp(MovementConfig.MinSpeed, _tempSpeed ?? _maxSpeed, Math.Clamp(_moveCurve.Evaluate(_timeStamp), 0, 1));
        _distance += Math.Max(MovementConfig.MinSpeed, Math.Min(speed, _maxSpeed)) * deltaTime;
        var length = Vector3.Distance(_startingPoint, End);
        if (_distance < length)
        {
            transform.Position = _curvePreset is { } preset
                ? CurveGenerator.GetValue(BezierCurveData.Construct(preset, _startingPoint, End), _distance / length)
                : Vector3.Lerp(_startingPoint, End, _distance / length);
            return;
        }

        (transform.Position, _curvePreset) = (End, null);
        _wayPoints.RemoveAt(0);
        BeginSegment();
        if (Finished)
            OnFinish();
    }

    private void OnFinish()
    {
        ClearWaypoint();
        var callback = _callback;
        (_callback, _tempSpeed, _curvePreset) = (null, null, null);
        callback?.Invoke();
    }

    private void BeginSegment() => (_startingPoint, _distance, _timeStamp) = (Current, 0, 0);
}
