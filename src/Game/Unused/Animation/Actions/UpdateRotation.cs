/*
 * Wraps another action and, after each of its updates, turns the target along the step just made.
 * Play, Update, Stop and Reset go on to the wrapped action, whose Finished also ends this one.
 */
using System;
using System.Numerics;
using Engine;

namespace Nimbril.Actions;

/// <summary>Turns the object of a moving action the way it goes; one that stands still faces the delta angle.</summary>
public sealed class UpdateRotation : ActionX
{
    private readonly ActionX _action;
    private readonly float _deltaAngle;
    private Transform? _transform;
    private Vector3 _prevPos;

    private UpdateRotation(ActionX action, float deltaAngle)
        => (_action, _deltaAngle, _transform) = (action, deltaAngle, action.Target?.transform);

    public override GameObject? Target
    {
        set
        {
            // The wrapped action and the cached transform must change together, or one object
            // would move and another turn.
            base.Target = _action.Target = value;
            _transform = value?.transform;
        }
    }

    public override float Duration => _action.Duration;

    public static UpdateRotation Create(ActionX action, float deltaAngle = 0) => new(action, deltaAngle);

    protected override bool OnPlay()
    {
        _action.Play();
        // Read after Play, so a jump to the starting place does not count as a direction.
        _prevPos = _transform?.Position ?? default;
        return _action.Finished;
    }

    protected override bool OnUpdate(float deltaTime)
    {
        _action.Update(deltaTime);
        if (_transform is not null)
        {
            var position = _transform.Position;
            var way = position - _prevPos;
            // Atan2 gives radians, turned into degrees here: a step of (0, 1) gives 90 plus the
            // delta angle.
            _transform.LocalAngle = _deltaAngle + MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
            _prevPos = position;
        }
        return _action.Finished;
    }

    protected override void OnStop(bool forceEnd) => _action.Stop(forceEnd);

    public override void Reset()
    {
        base.Reset();
        _action.Reset();
    }
}
