namespace Nimbril.Actions;

/// <summary>
/// Shows each value of a controller: its start when played, its end when stopped by force, if it has one.
/// </summary>
public abstract class ValueAction<T>(BaseController<T> controller) : ActionX
    where T : struct
{
    public override float Duration => Controller.Duration;

    protected BaseController<T> Controller { get; } = controller;

    protected abstract void Apply(T value);

    protected override bool OnPlay()
    {
        Apply(Controller.Start);
        return Controller.Finished;
    }

    protected override bool OnUpdate(float deltaTime)
    {
        Apply(Controller.Update(deltaTime));
        return Controller.Finished;
    }

    protected override void OnStop(bool forceEnd)
    {
        if (forceEnd && Controller.GetEnd(out var end))
            Apply(end);
    }

    public override void Reset()
    {
        base.Reset();
        Controller.Reset();
    }
}
