using Nimbril.Actions;

namespace Nimbril;

/// <content>
/// Leaving the board. The others go on after <see cref="ExitTime"/>, whether or not the drive has ended; the object goes
/// when both have.
/// </content>
public abstract partial class Vehicle
{
    private const float FadeTimePerCell = 0.2f;

    private bool _isExited;
    private float _exitTime;

    public bool Exited => _isExited;

    public virtual float ExitTime => MainGameConfig.Instance!.CarExitTime;

    public virtual float ExitDistance => _board.CellSize;

    public virtual void OnExit(Cell cell, Callback? callback)
    {
        _moveController = null;
        _fixEnd = true;
        _speedAcc = Speed * SpeedAccFactor;
        _maxSpeed = Speed * MaxSpeedFactor;
        _speed = Speed * 0.75f;
        _end = transform.Position + _direction.GetDeltaPosition(ExitDistance);
        _isFinishedX = !_direction.IsHorizontal();
        _isFinishedY = !_direction.IsVertical();
        (_isMoving, _isExited) = (true, false);
        _moveCallback = OnExited;
        this.FadeTo(0, FadeTimePerCell * ExitDistance / _board.CellSize);

        _exitTime = ExitTime;
        MainGame.Instance.DelayCall(_exitTime, () =>
        {
            _exitTime = -1;
            callback?.Invoke();
            if (_isExited)
                gameObject.Destroy();
        });
    }

    public virtual void OnExited()
    {
        _isExited = true;
        if (_exitTime > 0)
            Hide();
        else
            gameObject.Destroy();
    }
}
