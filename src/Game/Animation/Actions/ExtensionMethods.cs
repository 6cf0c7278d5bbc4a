using System.Collections.Generic;
using Engine;

namespace Nimbril.Actions;

/// <summary>Playing and stopping actions, on an object or on the object of any component.</summary>
public static partial class ExtensionMethods
{
    public static ActionBehaviour? AddActionBehaviour(this EngineObject thing, UpdateType updateType) => updateType switch
    {
        UpdateType.Update => thing.GetObject().AddComponent<ActionBehaviour.UpdateAction>(),
        UpdateType.FixedUpdate => thing.GetObject().AddComponent<ActionBehaviour.FixedUpdateAction>(),
        UpdateType.LateFixedUpdate => thing.GetObject().AddComponent<ActionBehaviour.LateFixedUpdateAction>(),
        UpdateType.LateUpdate => thing.GetObject().AddComponent<ActionBehaviour.LateUpdateAction>(),
        _ => null,
    };

    /// <summary>Keeps the action ready on the object; nothing moves before the runner's first replay.</summary>
    public static ActionBehaviour AddAction(this EngineObject thing, ActionX action, UpdateType updateType = UpdateType.Update)
    {
        var runner = thing.AddActionBehaviour(updateType)!;
        runner.Construct(action);
        return runner;
    }

    /// <summary>
    /// Begins at once, beside whatever runs on the object already. Its first update comes with the next frame.
    /// </summary>
    public static ActionBehaviour PlayAction(this EngineObject thing, ActionX action, UpdateType updateType = UpdateType.Update)
    {
        var runner = thing.AddActionBehaviour(updateType)!;
        runner.Play(action);
        return runner;
    }

    /// <summary>Plays curves together. Of a loop the callback comes only with a forced stop.</summary>
    public static ActionBehaviour PlayAction(
        this EngineObject thing, IReadOnlyList<PropertyCurve> curves, bool isLoop = false, Callback? callback = null,
        UpdateType updateType = UpdateType.Update)
        => thing.PlayAction(Sequence.Create(ActionX.Create(thing.GetObject(), curves, isLoop), callback), updateType);

    /// <summary>Plays curves, and keeps the runner to play them again the next time.</summary>
    public static void Replay(this EngineObject thing, ref ActionBehaviour? runner, IReadOnlyList<PropertyCurve> curves)
    {
        if (runner.Exists())
            runner.Replay();
        else
            runner = thing.PlayAction(curves).SetFinishType(FinishType.None);
    }

    public static ActionBehaviour DelayCallFunc(
        this EngineObject thing, float delay, Callback? callback, UpdateType updateType = UpdateType.Update)
        => thing.PlayAction(Sequence.Create(delay, callback), updateType);

    /// <summary>Stops the first runner of the object only.</summary>
    public static void StopAction(this EngineObject? thing, bool forceEnd = false)
        => thing?.GetObject().GetComponent<ActionBehaviour>()?.Stop(forceEnd);

    /// <summary>
    /// Stops the first runner of that name on the object or below it; only the first runner of each object is asked.
    /// </summary>
    public static void StopAction(this EngineObject? thing, string? name, bool forceEnd = false)
    {
        if (thing is not null)
            StopNamed(thing.GetObject(), name, forceEnd);
    }

    private static bool StopNamed(GameObject gameObject, string? name, bool forceEnd)
    {
        if (gameObject.GetComponent<ActionBehaviour>() is { } runner && runner.Name == name)
        {
            runner.Stop(forceEnd);
            return true;
        }
        for (var i = 0; i < gameObject.transform.ChildCount; i++)
        {
            if (StopNamed(gameObject.transform.GetChild(i).gameObject, name, forceEnd))
                return true;
        }
        return false;
    }

    /// <summary>Drops every runner of the object: no end is shown and no callback comes.</summary>
    public static void StopAllActions(this EngineObject? thing)
    {
        if (thing is null)
            return;
        foreach (var runner in thing.GetObject().GetComponents<ActionBehaviour>())
            runner.Destroy();
    }

    internal static GameObject GetObject(this EngineObject thing) => thing as GameObject ?? ((Component)thing).gameObject;
}
