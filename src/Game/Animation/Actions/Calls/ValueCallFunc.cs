namespace Nimbril.Actions;

/// <summary>Passes each value of a controller on; when played, the one at which the controller stands.</summary>
public abstract class ValueCallFunc<T>(BaseController<T> controller, Callback<T> callback) : ValueAction<T>(controller)
    where T : struct
{
    protected override bool OnPlay()
    {
        callback(Controller.Value);
        return Controller.Finished;
    }

    protected override void Apply(T value) => callback(value);
}
