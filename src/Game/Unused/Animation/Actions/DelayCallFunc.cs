/*
 * Counts time up to the delay and then calls back; without a delay it does so on being played. A
 * forced stop also calls, a plain stop does not.
 */
namespace Nimbril.Actions;

/// <summary>One call after some time.</summary>
public sealed class DelayCallFunc(float delay, Callback? callback) : ActionX
{
    private float _time;

    public override float Duration => delay;

    public static DelayCallFunc Create(float delay, Callback? callback) => new(delay, callback);

    protected override bool OnPlay()
    {
        _time = 0;
        if (delay <= 0)
            Call();
        return false;
    }

    protected override bool OnUpdate(float deltaTime)
    {
        _time += deltaTime;
        if (delay <= _time)
            Call();
        return false;
    }

    protected override void OnStop(bool forceEnd)
    {
        if (forceEnd)
            callback?.Invoke();
    }

    private void Call()
    {
        // Set before the call, so the callback already finds the action finished.
        Finished = true;
        callback?.Invoke();
    }
}
