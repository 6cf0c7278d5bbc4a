/*
 * Moves a float at a speed that a second controller supplies. The Create overloads end in a
 * Construct that stores the speed controller and sets up the base with its current value; each
 * update then renews the speed before the base does its own step. Reset rewinds both.
 */
namespace Nimbril;

/// <summary>A speed that changes itself: another controller gives it.</summary>
public sealed class SpeedAdapterFloatController : SpeedFloatController
{
    private FloatController _speedController = FloatController.Default;

    public static SpeedAdapterFloatController Create(float start, FloatController speedController)
    {
        var controller = new SpeedAdapterFloatController();
        controller.Construct(start, speedController);
        return controller;
    }

    public static SpeedAdapterFloatController Create(float start, FloatController speedController, float end, bool fixEnd)
    {
        var controller = new SpeedAdapterFloatController();
        controller.Construct(start, speedController, end, fixEnd);
        return controller;
    }

    /// <summary>Gets faster and faster until the end.</summary>
    public static SpeedAdapterFloatController Create(float start, float speed, float acc, float end, bool fixEnd)
    {
        // Speed and acc are amounts towards the end: from 10 to 0 with speed 2 and acc 3 the sign
        // is -1, so CreateSpeed gets -2 and -3.
        var sign = start < end ? 1 : -1;
        return Create(start, CreateSpeed(sign * speed, sign * acc), end, fixEnd);
    }

    /// <summary>Gets faster up to a highest speed.</summary>
    public static SpeedAdapterFloatController Create(float start, float speed, float acc, float speedEnd, float end, bool fixEnd)
    {
        var sign = start < end ? 1 : -1;
        return Create(start, CreateSpeed(sign * speed, sign * acc, sign * speedEnd, fixEnd: true), end, fixEnd);
    }

    /// <summary>
    /// A plain number is wrapped in a fixed controller, so this overload also replaces a speed
    /// controller from an earlier use.
    /// </summary>
    public override void Construct(float start, float speed) => Construct(start, FixedFloatController.Create(speed, isLoop: false));

    public override void Construct(float start, float speed, float end, bool fixEnd)
        => Construct(start, FixedFloatController.Create(speed, isLoop: false), end, fixEnd);

    public void Construct(float start, FloatController speedController)
    {
        _speedController = speedController;
        base.Construct(start, speedController.Value);
    }

    public void Construct(float start, FloatController speedController, float end, bool fixEnd)
    {
        _speedController = speedController;
        base.Construct(start, speedController.Value, end, fixEnd);
    }

    public override void Reset()
    {
        base.Reset();
        _speedController.Reset();
    }

    protected override void OnUpdate(float deltaTime)
    {
        // Must come before the base update, so that it finds this frame's speed. Once the speed
        // controller has finished, _speed is left at its last value.
        if (!_speedController.Finished)
            _speed = _speedController.Update(deltaTime);
        base.OnUpdate(deltaTime);
    }
}
