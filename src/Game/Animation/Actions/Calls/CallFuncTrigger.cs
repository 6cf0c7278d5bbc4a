/*
 * Gives its callback the Trigger method when played and finishes once that has been called: at
 * once if this happens inside the callback, otherwise with the next update.
 */
namespace Nimbril.Actions;

/// <summary>Hands out a trigger and waits until somebody pulls it.</summary>
public sealed class CallFuncTrigger(Callback<Callback>? callback) : ActionX
{
    private bool _isDone;

    /// <summary>
    /// Negative while the wait is open, which makes an enclosing Sequence or Parallel count as
    /// endless.
    /// </summary>
    public override float Duration => _isDone ? 0 : -1;

    public static CallFuncTrigger Create(Callback<Callback>? callback) => new(callback);

    protected override bool OnPlay()
    {
        callback?.Invoke(Trigger);
        return _isDone;
    }

    protected override bool OnUpdate(float deltaTime) => _isDone;

    protected override void OnStop(bool forceEnd)
    {
        if (forceEnd)
            callback?.Invoke(Trigger);
    }

    public override void Reset()
    {
        base.Reset();
        _isDone = false;
    }

    private void Trigger() => _isDone = true;
}
