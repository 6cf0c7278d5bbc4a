namespace Nimbril.Actions;

/// <summary>
/// Calls back when an action has finished by itself, never when it is stopped. A callback that must also come with a
/// forced end stands in a <see cref="Sequence"/> as a <see cref="CallFunc"/>.
/// </summary>
public sealed class ActionCallFunc(ActionX action, Callback? callback) : ActionX
{
    public static ActionCallFunc Create(ActionX action, Callback? callback) => new(action, callback);

    protected override bool OnPlay()
    {
        action.Play();
        return CheckFinished();
    }

    protected override bool OnUpdate(float deltaTime)
    {
        action.Update(deltaTime);
        return CheckFinished();
    }

    protected override void OnStop(bool forceEnd) => action.Stop(forceEnd);

    private bool CheckFinished()
    {
        if (Finished || !action.Finished)
            return false;
        Finished = true;
        callback?.Invoke();
        return false;
    }
}
