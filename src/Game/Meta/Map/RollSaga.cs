using System;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Moves a map up and down. Every position is a world y of the map's own object.</summary>
public interface IUpdateSagaPosition
{
    /// <summary>
    /// After each move, with the edge of the view that the map leaves behind, in the map's own space: true and the lower edge
    /// while higher parts come into view, else false and the upper edge.
    /// </summary>
    Callback<bool, float>? OnUpdateItems { get; set; }

    void OnSetBound(float min, float max);

    void OnSetBound(float min, float max, float topScreen, float bottomScreen);

    void SetPosition(float normalizedPosition);

    /// <param name="onCompleted">Called once, on arrival; until then the player can't take the map over.</param>
    /// <param name="speed">5 is as fast as the map follows a finger.</param>
    void GoToPosition(float normalizedPosition, Callback? onCompleted, float speed);
}

/// <summary>The map on the same object.</summary>
public interface IRollSagaListener
{
    void OnStartRolling();

    /// <summary>In every frame in which it moves.</summary>
    void OnRolling();

    /// <summary>In every frame in which it rests.</summary>
    void OnRollComplete();
}

/// <summary>Lets a map follow the finger or the wheel, glide on, and scroll to a place by itself.</summary>
public sealed class RollSaga : Component, IUpdateSagaPosition
{
    private const float Smooth = 0.1f;
    private const float FollowSpeed = 5;

    /// <summary>What is left of a glide's speed after a second.</summary>
    private const float Decrease = 0.135f;
    private const float MinVelocity = 0.1f;
    private const float Epsilon = 0.01f;
    private const float WheelStep = 1.6f;

    /// <summary>Nobody aims at what glides faster: he only wants to stop it.</summary>
    private const float SpeedToAim = 2;

    private IRollSagaListener? _listener;
    private Camera? _camera;
    private Callback? _onMovingCompleted;
    private Vector2 _lastPosition;
    private float _bottomLimit;
    private float _topLimit;
    private float _bottomSagaCamera;
    private float _topSagaCamera;
    private float _nextPositionY;
    private float _velocity;
    private float _speed = FollowSpeed;
    private bool _isMoving;
    private bool _isAutoRoll;

    public Callback<bool, float>? OnUpdateItems { get; set; }

    private float Y
    {
        get => transform.Position.Y;
        set => transform.Position = transform.Position with { Y = Limit(value) };
    }

    private bool IsAwaited => _onMovingCompleted is not null;

    public void OnSetBound(float min, float max)
    {
        (_bottomLimit, _topLimit) = (min, max);
        if (_isAutoRoll)
            _nextPositionY = Limit(_nextPositionY);
    }

    public void OnSetBound(float min, float max, float topScreen, float bottomScreen)
    {
        OnSetBound(min, max);
        (_topSagaCamera, _bottomSagaCamera) = (topScreen, bottomScreen);
    }

    public void SetPosition(float normalizedPosition) => (_velocity, Y) = (0, normalizedPosition);

    public void GoToPosition(float normalizedPosition, Callback? onCompleted, float speed)
    {
        _onMovingCompleted += onCompleted;
        (_nextPositionY, _speed, _velocity) = (Limit(normalizedPosition), speed, 0);
        _isMoving = _isAutoRoll = true;
        _listener?.OnStartRolling();
    }

    protected override void OnCreated() => _listener = GetComponent<IRollSagaListener>();

    protected override void OnStarted()
    {
        _camera = SagaCamera.Current;
        PointerEvent2D.OnPointerDown2D += OnPointerDown;
        PointerEvent2D.OnPointerDrag2D += OnPointerDrag;
        PointerEvent2D.OnPointerUp2D += OnPointerUp;
        PointerEvent2D.OnStationary2D += OnStationary;
        UserInput.OnPointerDown += OnAnyPointerDown;
    }

    protected override void OnRemoved()
    {
        PointerEvent2D.OnPointerDown2D -= OnPointerDown;
        PointerEvent2D.OnPointerDrag2D -= OnPointerDrag;
        PointerEvent2D.OnPointerUp2D -= OnPointerUp;
        PointerEvent2D.OnStationary2D -= OnStationary;
        UserInput.OnPointerDown -= OnAnyPointerDown;
    }

    private void OnPointerDown(Vector2 position)
    {
        _lastPosition = position;
        if (IsAwaited || !IsActiveAndEnabled)
            return;
        // Thrown against its end it stands, whatever the speed.
        if (!_isAutoRoll && Math.Abs(_velocity) > SpeedToAim && Limit(Y + _velocity) != Y)
            PointerEvent2D.Catch();
        (_nextPositionY, _speed, _velocity) = (Y, FollowSpeed, 0);
        _isMoving = _isAutoRoll = false;
    }

    private void OnPointerDrag(Vector2 position)
    {
        if (IsAwaited || !IsActiveAndEnabled || _camera is null)
            return;
        var way = _camera.ScreenToWorld(position) - _camera.ScreenToWorld(_lastPosition);
        _lastPosition = position;
        if (!_isMoving)
        {
            if (Math.Abs(way.Y) <= Math.Abs(way.X))
                return;
            _listener?.OnStartRolling();
        }
        _isMoving = true;
        _nextPositionY += way.Y;
    }

    private void OnPointerUp(Vector2 position) => _isMoving = _isAutoRoll;

    private void OnStationary(Vector2 position) => _velocity = 0;

    private void OnAnyPointerDown(Vector2 position)
    {
        if (UserInput.IsPointerOverGameObject())
            _velocity = 0;
    }

    protected override void OnFrame()
    {
        if (Input.Wheel != 0 && !IsAwaited && Input.Touch is null && PointerEvent2D.CanDrag && !UserInput.IsPointerOverGameObject())
            GoToPosition((_isAutoRoll ? _nextPositionY : Y) - Input.Wheel * WheelStep, null, FollowSpeed * 0.7f);
    }

    protected override void OnLateFrame()
    {
        var time = Clock.UnscaledDeltaTime;
        if (time <= 0)
            return;
        if (_isMoving)
            Follow(time);
        else if (_velocity == 0)
            _listener?.OnRollComplete();
        else
            Glide(time);
    }

    private void Follow(float time)
    {
        var distance = Y - _nextPositionY;
        if (Math.Abs(distance) > Epsilon)
        {
            // One critically damped step, from rest.
            var x = 2 * time * _speed / Smooth;
            var step = distance * (1 + x) / (1 + x + 0.48f * x * x + 0.235f * x * x * x) - distance;
            _velocity = step / time;
            // Far up a long map a float can't take the last tiny steps.
            MoveTo(Y + step == Y ? _nextPositionY : Y + step);
        }
        else if (_isAutoRoll)
        {
            var onCompleted = _onMovingCompleted;
            (_onMovingCompleted, _velocity, _isMoving, _isAutoRoll) = (null, 0, false, false);
            onCompleted?.Invoke();
        }
    }

    private void Glide(float time)
    {
        _velocity *= MathF.Pow(Decrease, time);
        if (Math.Abs(_velocity) < MinVelocity)
        {
            _velocity = 0;
            _listener?.OnRollComplete();
        }
        else
        {
            MoveTo(Y + time * _velocity);
        }
    }

    private void MoveTo(float y)
    {
        var isMoveUp = y > Y;
        Y = y;
        UpdateSaga(isMoveUp);
        _listener?.OnRolling();
    }

    private void UpdateSaga(bool isToTop)
        => OnUpdateItems?.Invoke(!isToTop, transform.ToLocal(new Vector3(0, isToTop ? _topSagaCamera : _bottomSagaCamera, 0)).Y);

    /// <summary>In a window that is higher than the map, the map's lower end counts.</summary>
    private float Limit(float y) => Math.Min(Math.Max(y, _bottomLimit), _topLimit);
}
