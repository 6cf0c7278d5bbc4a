namespace Nimbril.Actions;

/// <summary>A call when it is played, in every frame until it is stopped, and one more when that is by force.</summary>
public sealed class CallFuncLoop(Callback callback) : ActionX
{
    public static CallFuncLoop Create(Callback callback) => new(callback);

    protected override bool OnPlay()
    {
        callback();
        return false;
    }

    protected override bool OnUpdate(float deltaTime)
    {
        callback();
        return false;
    }

    protected override void OnStop(bool forceEnd)
    {
        if (forceEnd)
            callback();
    }
}
