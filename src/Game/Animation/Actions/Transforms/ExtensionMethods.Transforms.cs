/*
 * Makes a motion and plays it on the object in a single call. The public methods build a Move,
 * Scale or Rotate action, and the private PlayAction adds the callback, if there is one, before it
 * hands the action on. Ends given without a start are reached from the state at the time of the
 * call, since the action is made right there.
 */
using System.Numerics;
using Engine;

namespace Nimbril.Actions;

/// <summary>
/// Moving, scaling and turning in one call. The callback comes when the motion ends by itself, never when it is stopped.
/// </summary>
public static partial class ExtensionMethods
{
    /// <summary>
    /// The class name is written as Actions.Move because plain Move would mean this method here;
    /// Scale and Rotate need the same.
    /// </summary>
    public static ActionBehaviour Move(
        this EngineObject thing, Vector3Controller controller, Callback? callback = null, UpdateType updateType = UpdateType.Update)
        => thing.PlayAction(Actions.Move.Create(thing, controller), callback, updateType);

    public static ActionBehaviour LocalMove(
        this EngineObject thing, Vector3Controller controller, Callback? callback = null, UpdateType updateType = UpdateType.Update)
        => thing.PlayAction(Actions.Move.Create(thing, controller, local: true), callback, updateType);

    /// <summary>
    /// Passes null as the easer; with that extra argument only the longer overload fits, so this
    /// doesn't call itself.
    /// </summary>
    public static ActionBehaviour MoveTo(
        this EngineObject thing, Vector3 endPos, float duration, Callback? callback = null, UpdateType updateType = UpdateType.Update)
        => thing.MoveTo(endPos, duration, null, callback, updateType);

    public static ActionBehaviour MoveTo(
        this EngineObject thing, Vector3 endPos, float duration, Evaluator? easer, Callback? callback = null,
        UpdateType updateType = UpdateType.Update)
        => thing.PlayAction(Actions.Move.Create(thing, endPos, duration, easer), callback, updateType);

    /// <summary>
    /// Both the start and the end count in local space here.
    /// </summary>
    public static ActionBehaviour LocalMoveTo(
        this EngineObject thing, Vector3 endPos, float duration, Evaluator? easer = null, Callback? callback = null,
        UpdateType updateType = UpdateType.Update)
        => thing.PlayAction(Actions.Move.Create(thing, endPos, duration, easer, local: true), callback, updateType);

    public static ActionBehaviour Scale(
        this EngineObject thing, FloatController controller, Callback? callback = null, UpdateType updateType = UpdateType.Update)
        => thing.PlayAction(Actions.Scale.Create(thing, controller), callback, updateType);

    /// <summary>
    /// Starts from a single number for both axes, so an object scaled unevenly becomes even as soon
    /// as the action plays.
    /// </summary>
    public static ActionBehaviour ScaleTo(
        this EngineObject thing, float endScale, float duration, Callback? callback = null, UpdateType updateType = UpdateType.Update)
        => thing.ScaleTo(endScale, duration, null, callback, updateType);

    public static ActionBehaviour ScaleTo(
        this EngineObject thing, float endScale, float duration, Evaluator? easer, Callback? callback = null,
        UpdateType updateType = UpdateType.Update)
        => thing.PlayAction(Actions.Scale.Create(thing, endScale, duration, easer), callback, updateType);

    public static ActionBehaviour Rotate(
        this EngineObject thing, FloatController controller, Callback? callback = null, UpdateType updateType = UpdateType.Update)
        => thing.PlayAction(Actions.Rotate.Create(thing, controller), callback, updateType);

    public static ActionBehaviour RotateTo(
        this EngineObject thing, float endAngle, float duration, Callback? callback = null, UpdateType updateType = UpdateType.Update)
        => thing.RotateTo(endAngle, duration, null, callback, updateType);

    /// <summary>From the local angle, counted from 0 up to 360.</summary>
    public static ActionBehaviour RotateTo(
        this EngineObject thing, float endAngle, float duration, Evaluator? easer, Callback? callback = null,
        UpdateType updateType = UpdateType.Update)
    {
        // The remainder keeps its sign: 450 gives 90, but -90 stays -90 and becomes 270 below. The
        // turn then runs straight through the numbers, not the shortest way: from 270 an end of 0
        // goes back by 270 degrees, while 360 goes on by 90.
        var startAngle = thing.GetObject().transform.LocalAngle % 360;
        if (startAngle < 0)
            startAngle += 360;
        return thing.PlayAction(Actions.Rotate.CreateLerp(thing, startAngle, endAngle, duration, easer), callback, updateType);
    }

    /// <summary>
    /// Without a callback the action is played unwrapped.
    /// </summary>
    private static ActionBehaviour PlayAction(this EngineObject thing, ActionX action, Callback? callback, UpdateType updateType)
        => thing.PlayAction(callback is null ? action : ActionCallFunc.Create(action, callback), updateType);
}
