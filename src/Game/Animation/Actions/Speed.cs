/*
 * Wraps an action and multiplies the time that it gets, while playing, stopping and resetting are
 * handed straight on.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>An action faster or slower.</summary>
public sealed class Speed(ActionX action, float speed) : ActionX
{
    private float _speed = speed;

    public override GameObject? Target
    {
        set => base.Target = action.Target = value;
    }

    /// <summary>
    /// At speed 2 an action of length 4 lasts 2. A later SetSpeed changes this answer too.
    /// </summary>
    public override float Duration => action.Duration / _speed;

    public static Speed Create(ActionX action, float speed) => new(action, speed);

    /// <summary>
    /// Works from the next update on; Reset keeps the new speed.
    /// </summary>
    public void SetSpeed(float speed) => _speed = speed;

    protected override bool OnPlay()
    {
        action.Play();
        return action.Finished;
    }

    protected override bool OnUpdate(float deltaTime) => action.Update(_speed * deltaTime);

    protected override void OnStop(bool forceEnd) => action.Stop(forceEnd);

    public override void Reset()
    {
        base.Reset();
        action.Reset();
    }
}
