using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A named place in the tree, with a transform and components in the order of their adding.</summary>
public sealed class GameObject : EngineObject
{
    private readonly List<Component> _components = [];
    private string _name;

    /// <summary>An active object under the parent, or at the root of the active scene.</summary>
    public GameObject(string name = "GameObject", Transform? parent = null)
        : this(name, parent, new Transform())
    {
    }

    private GameObject(string name, Transform? parent, Transform transform)
    {
        _name = name;
        this.transform = transform;
        transform.gameObject = this;
        _components.Add(transform);
        Scene = Construction.CurrentScene;
        if (parent is not null)
            transform.SetParent(parent, worldPositionStays: false);
        else
            Scene?.Add(this);
        RefreshActive();
    }

    /// <summary>An object with a <see cref="RectTransform"/>, as everything below a canvas needs it.</summary>
    public static GameObject CreateRect(string name, Transform? parent = null) => new(name, parent, new RectTransform());

    public string Name
    {
        get => _name;
        set => _name = value;
    }

    [SuppressMessage("Style", "IDE1006", Justification = "Implements the game's interfaces directly.")]
    public Transform transform { get; }

    /// <summary>The transform as a rectangle; null for an object that is not part of the interface.</summary>
    public RectTransform? Rect => transform as RectTransform;

    /// <summary>The camera layer: a camera draws the layers of its mask.</summary>
    public int Layer { get; set; }

    /// <summary>The scene it belongs to; null for the prototype of a template, which nothing ever runs.</summary>
    public Scene? Scene { get; internal set; }

    /// <summary>Its own flag, whatever its ancestors' flags are.</summary>
    public bool ActiveSelf { get; private set; } = true;

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The names from the root down, joined by "/".</summary>
    public string FullName => transform.Parent is { } parent ? $"{parent.gameObject.FullName}/{_name}" : _name;

    /// <summary>What built this object; a copy is built by it again.</summary>
    internal Action<GameObject>? Recipe { get; set; }

    internal List<Component> ComponentList => _components;

    /// <summary>Set while a <see cref="SortingGroup"/> works on this object.</summary>
    internal DrawNode? DrawGroup { get; set; }

    public void SetActive(bool active)
    {
        if (ActiveSelf == active)
            return;
        ActiveSelf = active;
        RefreshActive();
        transform.Parent?.OnChildrenChanged();
        if (Scene is not null && !Construction.IsUnderWay)
            LifeCycle.ActivityChanged(this);
    }

    /// <summary>Recomputes the flag of this object and its descendants.</summary>
    internal void RefreshActive()
    {
        var active = ActiveSelf && (transform.Parent?.gameObject.ActiveInHierarchy ?? true);
        if (ActiveInHierarchy == active)
            return;
        ActiveInHierarchy = active;
        for (var i = 0; i < transform.ChildCount; i++)
            transform.GetChild(i).gameObject.RefreshActive();
    }

    public T AddComponent<T>() where T : Component, new()
    {
        var component = new T();
        Attach(component);
        return component;
    }

    public Component AddComponent(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Attach(component);
        return component;
    }

    private void Attach(Component component)
    {
        if (component is Transform)
            throw new InvalidOperationException($"{FullName} has its transform already; use GameObject.CreateRect.");
        component.gameObject = this;
        _components.Add(component);
        if (Scene is not null && !Construction.IsUnderWay)
            LifeCycle.Begin(component);
    }

    public T? GetComponent<T>() where T : class
    {
        for (var i = 0; i < _components.Count; i++)
        {
            if (_components[i] is T { } found && !_components[i].IsDestroyed)
                return found;
        }
        return null;
    }

    public T[] GetComponents<T>() where T : class
    {
        var found = new List<T>();
        GetComponents(found);
        return [.. found];
    }

    /// <summary>Appends to the caller's list, so that a warm list allocates nothing.</summary>
    public void GetComponents<T>(List<T> result) where T : class
    {
        for (var i = 0; i < _components.Count; i++)
        {
            if (_components[i] is T { } found && !_components[i].IsDestroyed)
                result.Add(found);
        }
    }

    /// <summary>The first in this object, then in its descendants depth first.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
            return null;
        if (GetComponent<T>() is { } own)
            return own;
        for (var i = 0; i < transform.ChildCount; i++)
        {
            var child = transform.GetChild(i).gameObject;
            if (!child.IsDestroyed && child.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    public T[] GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetComponentsInChildren(found, includeInactive);
        return [.. found];
    }

    public void GetComponentsInChildren<T>(List<T> result, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
            return;
        GetComponents(result);
        for (var i = 0; i < transform.ChildCount; i++)
        {
            var child = transform.GetChild(i).gameObject;
            if (!child.IsDestroyed)
                child.GetComponentsInChildren(result, includeInactive);
        }
    }

    /// <summary>The first in this object, then in its ancestors from the nearest up.</summary>
    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class
    {
        for (var at = transform; at is not null; at = at.Parent)
        {
            if ((includeInactive || at.gameObject.ActiveInHierarchy) && at.gameObject.GetComponent<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>
    /// Builds the object again from its template, under the parent, with this object's name, active flag and local
    /// placement (or its place in the world). Only what a template or a building callback made can be copied.
    /// </summary>
    public GameObject Copy(Transform? parent = null, bool worldPositionStays = false)
    {
        if (Recipe is not { } recipe)
            throw new InvalidOperationException($"{FullName} can't be copied: neither a template nor a building callback made it.");
        using var construction = Construction.Begin(Construction.CurrentScene);
        var copy = Rect is not null ? CreateRect(_name, parent) : new GameObject(_name, parent);
        copy.Recipe = recipe;
        copy.Layer = Layer;
        recipe(copy);
        copy._name = _name;
        copy.ActiveSelf = ActiveSelf;
        copy.RefreshActive();
        copy.transform.TakePlacement(transform, worldPositionStays);
        construction.Complete(copy);
        return copy;
    }

    /// <summary>Moves a root object (and so its tree) out of the reach of scene loads.</summary>
    public void KeepAcrossScenes() => Game.Current.Scenes.Keep(this);

    /// <summary>
    /// Counts as missing from now on, with all below it; is taken out of the tree at the end of the frame.
    /// </summary>
    public void Destroy() => LifeCycle.Destroy(this);

    public override string ToString() => FullName;
}
