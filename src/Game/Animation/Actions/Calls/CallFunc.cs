namespace Nimbril.Actions;

/// <summary>One call: when it is played, or when a forced stop skips its turn.</summary>
public sealed class CallFunc(Callback? callback) : ActionX
{
    public static CallFunc Create(Callback? callback) => new(callback);

    public override void Play()
    {
        if (Finished)
            return;
        Finished = true;
        callback?.Invoke();
    }

    protected override void OnStop(bool forceEnd)
    {
        if (forceEnd)
            callback?.Invoke();
    }
}
