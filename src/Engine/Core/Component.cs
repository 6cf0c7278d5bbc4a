using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// A part of a scene object. Override the callbacks you need; a component that overrides none costs nothing a frame.
/// The game's own interfaces ask for <c>gameObject</c>, <c>transform</c> and <c>enabled</c>, so these three are
/// written in lower case and every component serves such an interface as it is.
/// </summary>
public abstract class Component : EngineObject
{
    private bool _isEnabled = true;

    [SuppressMessage("Style", "IDE1006", Justification = "Implements the game's interfaces directly.")]
    public GameObject gameObject { get; internal set; } = null!;

    [SuppressMessage("Style", "IDE1006", Justification = "Implements the game's interfaces directly.")]
    public Transform transform => gameObject.transform;

    /// <summary>Its own switch; a component works while it is enabled and its object is active in the hierarchy.</summary>
    [SuppressMessage("Style", "IDE1006", Justification = "Implements the game's interfaces directly.")]
    public bool enabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
                return;
            _isEnabled = value;
            LifeCycle.Refresh(this);
        }
    }

    public bool IsActiveAndEnabled => _isEnabled && gameObject.ActiveInHierarchy;

    public string Name
    {
        get => gameObject.Name;
        set => gameObject.Name = value;
    }

    internal ComponentState State { get; set; }

    /// <summary>Asked for every component in every frame; HasFlag would allocate in a debug build.</summary>
    internal bool IsWorking => (State & ComponentState.Working) != 0;

    internal bool IsCreated => (State & ComponentState.Created) != 0;

    /// <summary>The lists of the frame loop that hold this component, a bit each.</summary>
    internal int FrameLists { get; set; }

    /// <summary>Once, inside the call that adds or copies it; for an inactive object at its first activation.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Each time it begins to work.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Once, before its first frame, after its creator has set it up.</summary>
    protected internal virtual void OnStarted() { }

    /// <summary>Every 0.02 s of scaled time, before the frame's update; several times in a long frame.</summary>
    protected internal virtual void OnFixedFrame() { }

    /// <summary>Once a frame.</summary>
    protected internal virtual void OnFrame() { }

    /// <summary>Once a frame, after every update and routine: clips move their objects here.</summary>
    protected internal virtual void OnAnimation() { }

    /// <summary>Once a frame, after every update, routine and clip.</summary>
    protected internal virtual void OnLateFrame() { }

    /// <summary>Each time it stops working.</summary>
    protected internal virtual void OnDisabled() { }

    /// <summary>Once, at the end of the frame in which it was destroyed; only when it had been created.</summary>
    protected internal virtual void OnRemoved() { }

    /// <summary>The window went to the background (true) or came back (false).</summary>
    protected internal virtual void OnAppPaused(bool paused) { }

    protected internal virtual void OnAppFocus(bool focused) { }

    protected internal virtual void OnAppQuit() { }

    public T? GetComponent<T>() where T : class => gameObject.GetComponent<T>();

    public T[] GetComponents<T>() where T : class => gameObject.GetComponents<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
        => gameObject.GetComponentInChildren<T>(includeInactive);

    public T[] GetComponentsInChildren<T>(bool includeInactive = false) where T : class
        => gameObject.GetComponentsInChildren<T>(includeInactive);

    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class
        => gameObject.GetComponentInParent<T>(includeInactive);

    /// <summary>Runs up to its first wait at once and ends with the object, or when the object is made inactive.</summary>
    public Routine StartRoutine(IEnumerator<Pause> steps) => Game.Current.Routines.Start(this, steps);

    public void StopRoutines() => Game.Current.Routines.StopAll(this);

    /// <summary>Removes this component alone, at the end of the frame.</summary>
    public void Destroy() => LifeCycle.Destroy(this);

    public override string ToString() => $"{gameObject.FullName} ({GetType().Name})";
}

[Flags]
internal enum ComponentState
{
    None = 0,
    Created = 1,
    Working = 2,
    Started = 4,
}
