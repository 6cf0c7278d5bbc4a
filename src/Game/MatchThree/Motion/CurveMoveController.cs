/*
 * Moves by distance covered: an update turns the seconds since the start of the stretch into a
 * speed through the curve, adds the way made and places the object at that share of the stretch.
 * BeginSegment, which the base calls for a new stretch, sets this count back. A bend ends with its
 * stretch and a temporary speed with the whole move.
 */
using System;
using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>Gathers speed along a curve, anew for each waypoint.</summary>
public sealed class CurveMoveController(Transform transform) : BaseWaypoinMoveController(transform)
{
    private Curve _moveCurve = MovementConfig.LinearCurve;
    private BezierCurvePreset? _curvePreset;
    private Vector3 _startingPoint;
    private float _distance;
    private float _timeStamp;
    private float _maxSpeed = MovementConfig.Speed;
    private float? _tempSpeed;

    /// <summary>Bends the way to the next waypoint. Only the picture differs, so it leaves the dice of the rules alone.</summary>
    public bool CurveTrajectory
    {
        get => _curvePreset is not null;
        set => _curvePreset = value ? MovementConfig.CurvePreset[Chance.Effects.Range(0, MovementConfig.CurvePreset.Length)] : null;
    }

    /// <summary>
    /// EaseInOut and Curve keep the curve in use, so one that was given to ChangeMoveCurve survives
    /// them.
    /// </summary>
    public override void SetMoveStyle(MovementStyle style) => ChangeMoveCurve(style switch
    {
        MovementStyle.EaseIn => MovementConfig.EaseInCurve,
        MovementStyle.EaseOut => MovementConfig.EaseOutCurve,
        MovementStyle.ExtremeEaseInOut => MovementConfig.ExtremeCurve,
        MovementStyle.Linear or MovementStyle.None => MovementConfig.LinearCurve,
        _ => _moveCurve,
    });

    /// <summary>How far the speed is from the least to the highest, by the seconds since the start.</summary>
    public void ChangeMoveCurve(Curve curve) => _moveCurve = curve;

    public override void SetSpeed(float speed) => _maxSpeed = speed;

    public override void SetTemporarySpeed(float speed) => _tempSpeed = speed;

    public override void Reset()
    {
        base.Reset();
        (_moveCurve, _curvePreset, _tempSpeed) = (MovementConfig.LinearCurve, null, null);
    }

    protected override void BeginSegment() => (_startingPoint, _distance, _timeStamp) = (Current, 0, 0);

    protected override bool OnUpdate(float deltaTime)
    {
        _timeStamp += deltaTime;
        var speed = float.Lerp(MovementConfig.MinSpeed, _tempSpeed ?? _maxSpeed, Math.Clamp(_moveCurve.Evaluate(_timeStamp), 0, 1));
        // Capped at _maxSpeed, so that a temporary speed can slow the object but not hurry it, and
        // held at MinSpeed or more, so that it goes on even where the curve is 0.
        _distance += Math.Max(MovementConfig.MinSpeed, Math.Min(speed, _maxSpeed)) * deltaTime;
        var length = Vector3.Distance(_startingPoint, End);
        // Also catches a stretch of length 0, before the divisions by length below.
        if (_distance >= length)
        {
            CurveTrajectory = false;
            return true;
        }
        // The share is measured on the straight line, so an arc takes as long as the straight way:
        // 3 of 4 units give t = 0.75.
        Current = _curvePreset is { } preset
            ? CurveGenerator.GetValue(BezierCurveData.Construct(preset, _startingPoint, End), _distance / length)
            : Vector3.Lerp(_startingPoint, End, _distance / length);
        return false;
    }

    protected override void OnFinish()
    {
        (_tempSpeed, _curvePreset) = (null, null);
        // Comes last, as the base runs the callbacks, which may set a speed or a bend for a new
        // move.
        base.OnFinish();
    }
}
