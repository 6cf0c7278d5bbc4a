using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>
/// The motion itself. On the board it follows a curve in a time that grows with the way; once it has left, it speeds up
/// until it is gone.
/// </content>
public abstract partial class Vehicle
{
    /// <summary>Up to this way the speed is lowest, from the other on it is highest.</summary>
    public const float MinDistance = Configs.BoardCellSize;
    public const float MaxDistance = 5 * Configs.BoardCellSize;
    public const float MinFactor = 0.5f;
    public const float MaxFactor = 0.9f;
    public const float SpeedAccFactor = 1.5f;
    public const float MaxSpeedFactor = 3;

    private float _deployTime;
    private float _moveDelayTime;
    private float _stopMoveDelayTime;
    private Vector3 _start;
    private Vector3 _end;
    private bool _fixEnd;
    private float _speed;
    private float _speedAcc;
    private float _maxSpeed;
    private bool _isFinishedX;
    private bool _isFinishedY;
    private bool _isMoved;
    private bool _isMoving;
    private AnimationCurveFloatController? _moveController = new();
    private Callback? _moveCallback;

    /// <summary>Stands still for that long when it is new.</summary>
    public virtual float DeployTime => 0;

    public virtual float Speed => MainGameConfig.CarSpeed;

    public virtual void GetMoveInCurveAndTime(bool isDeploy, bool isBack, out Curve curve, out float time)
    {
        var config = MainGameConfig.Instance!;
        curve = isBack ? config.CarMoveBackCurve : config.CarMoveCurve;
        time = config.CarMoveTime;
    }

    public virtual void GetMoveOutCurveAndTime(bool isDeploy, out Curve curve, out float time)
    {
        var config = MainGameConfig.Instance!;
        (curve, time) = isDeploy
            ? (config.CarDeployMoveOutCurve, config.CarDeployMoveOutTime)
            : (config.CarMoveOutCurve, config.CarMoveOutTime);
    }

    protected void MoveTo(float delay, Vector3 end, MoveType moveType, bool fixEnd, Callback? callback)
    {
        var isDeploy = !_isMoved;
        (_isMoving, _isMoved) = (true, true);
        _moveDelayTime = delay;
        _stopMoveDelayTime = moveType == MoveType.Out ? 0 : MainGameConfig.Instance!.CarStopMoveDelayTime;
        if (delay <= 0)
            OnStartMove();

        (_moveCallback, _fixEnd) = (callback, fixEnd);
        (_start, _end) = (transform.Position, end);
        var way = Vector2.Distance(new Vector2(_start.X, _start.Y), new Vector2(end.X, end.Y));
        StartSpeed(way);
        StartCurve(way / _board.CellSize, moveType, isDeploy);
        SnapCrossAxis();

        if (_isFinishedX && _isFinishedY)
        {
            (_isMoving, _stopMoveDelayTime) = (false, 0);
            callback?.Invoke();
        }
    }

    private void StartSpeed(float way)
    {
        var progress = Math.Clamp((way - MinDistance) / (MaxDistance - MinDistance), 0, 1);
        _speed = Speed * (MinFactor + progress * (MaxFactor - MinFactor));
        _speedAcc = Speed * SpeedAccFactor;
        _maxSpeed = Speed * MaxSpeedFactor;
    }

    private void StartCurve(float cells, MoveType moveType, bool isDeploy)
    {
        if (_moveController is null)
            return;
        if (moveType == MoveType.Out)
        {
            GetMoveOutCurveAndTime(isDeploy, out var outCurve, out var outTime);
            _moveController.Construct(outCurve, cells * outTime);
            return;
        }
        GetMoveInCurveAndTime(isDeploy, moveType == MoveType.InBack, out var curve, out var time);
        _moveController.Construct(curve, Math.Max(cells, 2) * time);
    }

    /// <summary>Only the axis that it drives along moves.</summary>
    private void SnapCrossAxis()
    {
        _isFinishedX = !_direction.IsHorizontal() || _start.X.IsAbout(_end.X);
        _isFinishedY = _direction.IsHorizontal() || _start.Y.IsAbout(_end.Y);
        transform.Position = new Vector3(_isFinishedX ? _end.X : _start.X, _isFinishedY ? _end.Y : _start.Y, _start.Z);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var deltaTime = Clock.DeltaTime;
        if (_deployTime > 0)
        {
            _deployTime -= deltaTime;
        }
        else if (_moveDelayTime > 0)
        {
            _moveDelayTime -= deltaTime;
            if (_moveDelayTime <= 0)
                OnStartMove();
        }
        else if (_isMoving)
        {
            UpdateMove();
            if (!_isFinishedX || !_isFinishedY)
                return;
            _isMoving = false;
            if (_stopMoveDelayTime <= 0)
                _moveCallback?.Invoke();
            else
                OnArrived();
        }
        else if (_stopMoveDelayTime > 0)
        {
            _stopMoveDelayTime -= deltaTime;
            if (_stopMoveDelayTime <= 0)
                _moveCallback?.Invoke();
        }
    }

    public virtual void UpdateMove()
    {
        var deltaTime = Clock.DeltaTime;
        var position = transform.Position;
        if (_moveController is not null)
        {
            var progress = _moveController.Update(deltaTime);
            if (_moveController.Finished)
            {
                position = _end with { Z = position.Z };
                (_isFinishedX, _isFinishedY) = (true, true);
            }
            if (!_isFinishedX)
                position.X = _start.X + progress * (_end.X - _start.X);
            if (!_isFinishedY)
                position.Y = _start.Y + progress * (_end.Y - _start.Y);
        }
        else
        {
            _speed = Math.Min(_speed + deltaTime * _speedAcc, _maxSpeed);
            var step = deltaTime * _speed;
            _isFinishedX = _isFinishedX || Advance(ref position.X, _end.X, step);
            _isFinishedY = _isFinishedY || Advance(ref position.Y, _end.Y, step);
        }
        transform.Position = position;
    }

    private bool Advance(ref float value, float end, float step)
    {
        var isArrived = Math.Abs(end - value) <= step;
        value = isArrived && _fixEnd ? end : value + Math.Sign(end - value) * step;
        return isArrived;
    }
}
