/*
 * Moves components through their states and raises the matching callback at each step. Begin,
 * ActivityChanged and SceneBuilt create and enable at once, while starting waits in a queue for
 * StartNewOnes. Destroy just marks and queues; RemoveDestroyed later disables, removes and
 * detaches. The flags in State decide which step is due, so repeated calls raise nothing twice.
 */
using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>Decides when each component is created, enabled, started, disabled and removed.</summary>
internal sealed class LifeCycle(Game game)
{
    /// <summary>
    /// May hold a component twice, when it was enabled, disabled and enabled again before its
    /// start; the Started flag lets one entry through.
    /// </summary>
    private readonly List<Component> _toStart = [];
    private readonly List<EngineObject> _toRemove = [];
    /// <summary>
    /// Callbacks can change the activity of other trees while a list is being walked, so each
    /// nested call takes a list of its own.
    /// </summary>
    private readonly Stack<List<Component>> _freeLists = new();

    private static LifeCycle Current => Game.Current.LifeCycle;

    /// <summary>A component was added to a living object.</summary>
    public static void Begin(Component component)
    {
        // A component on an inactive object is left uncreated; ActivityChanged creates it when the
        // object becomes active.
        if (!component.gameObject.ActiveInHierarchy)
            return;
        Create(component);
        Refresh(component);
    }

    private static void Create(Component component)
    {
        if (component.IsDestroyed || component.IsCreated)
            return;
        // Set before the callback, so that a nested call does not create it again. A callback that
        // throws is not repeated either.
        component.State |= ComponentState.Created;
        Guard(component, static c => c.OnCreated());
    }

    /// <summary>Brings "is working" in line with "is active and enabled".</summary>
    public static void Refresh(Component component)
    {
        var isWorking = component.IsWorking;
        var shouldWork = component.IsActiveAndEnabled && !component.IsDestroyed && component.IsCreated;
        if (isWorking == shouldWork)
            return;
        if (shouldWork)
        {
            component.State |= ComponentState.Working;
            Game.Current.Frames.Add(component);
            // Enabling again after the first start raises OnEnabled but not OnStarted.
            if ((component.State & ComponentState.Started) == 0)
                Current._toStart.Add(component);
            Guard(component, static c => c.OnEnabled());
        }
        else
        {
            component.State &= ~ComponentState.Working;
            Guard(component, static c => c.OnDisabled());
        }
    }

    /// <summary>A whole tree became active or inactive: first all are created, then all are enabled.</summary>
    public static void ActivityChanged(GameObject root)
    {
        var components = Current.TakeList();
        Collect(root, components);
        Current.ActivityChanged(components);
    }

    /// <summary>The same for all trees of a new scene together.</summary>
    public static void SceneBuilt(Scene scene)
    {
        // One list for all roots, so that components of every tree are created before the first is
        // enabled.
        var components = Current.TakeList();
        foreach (var root in scene.Roots)
            Collect(root, components);
        Current.ActivityChanged(components);
    }

    private List<Component> TakeList() => _freeLists.TryPop(out var list) ? list : [];

    private void ActivityChanged(List<Component> components)
    {
        foreach (var component in components)
        {
            // Asked again for each component, because an earlier OnCreated may have switched its
            // object off.
            if (component.gameObject.ActiveInHierarchy)
                Create(component);
        }
        foreach (var component in components)
        {
            Refresh(component);
            // Routines end when the object becomes inactive; disabling the component alone does
            // not stop them here.
            if (!component.gameObject.ActiveInHierarchy)
                game.Routines.StopAll(component);
        }
        components.Clear();
        _freeLists.Push(components);
    }

    /// <summary>
    /// Takes inactive descendants too, since after a deactivation they are the ones to be disabled.
    /// An object's components come before those of its children.
    /// </summary>
    private static void Collect(GameObject root, List<Component> result)
    {
        result.AddRange(root.ComponentList);
        for (var i = 0; i < root.transform.ChildCount; i++)
            Collect(root.transform.GetChild(i).gameObject, result);
    }

    public static void Destroy(EngineObject thing)
    {
        if (thing.IsDestroyed)
            return;
        if (thing is Transform)
            throw new InvalidOperationException("A transform goes with its object only.");
        Mark(thing);
        // Only the top of the destroyed tree is queued; removal reaches the rest through it.
        Current._toRemove.Add(thing);
    }

    private static void Mark(EngineObject thing)
    {
        thing.IsDestroyed = true;
        if (thing is not GameObject gameObject)
            return;
        foreach (var component in gameObject.ComponentList)
            component.IsDestroyed = true;
        for (var i = 0; i < gameObject.transform.ChildCount; i++)
            Mark(gameObject.transform.GetChild(i).gameObject);
    }

    /// <summary>Starts what began to work since the last call, also what that brings into being.</summary>
    public void StartNewOnes()
    {
        // Counts by index because OnStarted may enable further components, which join the end of
        // this list and start in the same pass.
        for (var i = 0; i < _toStart.Count; i++)
        {
            var component = _toStart[i];
            // One that was disabled before its start is dropped here, and Refresh queues it again
            // when it next works.
            if (component.IsDestroyed || (component.State & (ComponentState.Working | ComponentState.Started)) != ComponentState.Working)
                continue;
            component.State |= ComponentState.Started;
            Guard(component, static c => c.OnStarted());
        }
        _toStart.Clear();
    }

    /// <summary>The end of the frame: takes out what was destroyed, also what its last callbacks destroy.</summary>
    public void RemoveDestroyed()
    {
        // By index again: OnDisabled and OnRemoved may destroy more, which is appended and removed
        // in this pass.
        for (var i = 0; i < _toRemove.Count; i++)
        {
            if (_toRemove[i] is GameObject gameObject)
            {
                Remove(gameObject);
                gameObject.transform.Detach();
            }
            else
            {
                var component = (Component)_toRemove[i];
                Remove(component);
                component.gameObject.ComponentList.Remove(component);
            }
        }
        _toRemove.Clear();
    }

    /// <summary>
    /// Children go first, so their callbacks run while the parent's components are not yet removed.
    /// </summary>
    private void Remove(GameObject gameObject)
    {
        for (var i = 0; i < gameObject.transform.ChildCount; i++)
            Remove(gameObject.transform.GetChild(i).gameObject);
        for (var i = 0; i < gameObject.ComponentList.Count; i++)
            Remove(gameObject.ComponentList[i]);
    }

    private void Remove(Component component)
    {
        // Also catches a component added after its object was marked. With the flag set, Refresh
        // can only disable.
        component.IsDestroyed = true;
        Refresh(component);
        game.Routines.StopAll(component);
        // A component that was never created gets no OnRemoved.
        if (!component.IsCreated)
            return;
        component.State &= ~ComponentState.Created;
        Guard(component, static c => c.OnRemoved());
    }

    /// <summary>A fault in one callback is told and ends that callback alone.</summary>
    public static void Guard(Component component, Action<Component> callback)
    {
        try
        {
            callback(component);
        }
        catch (Exception fault)
        {
            Log.Error($"{component}: {fault}");
        }
    }
}
