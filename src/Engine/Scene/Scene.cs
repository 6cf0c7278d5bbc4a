using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>A loaded scene: its root objects in order.</summary>
public sealed class Scene(string name)
{
    private readonly List<GameObject> _roots = [];

    public string Name { get; } = name;

    /// <summary>False once another scene has taken its place.</summary>
    public bool IsLoaded { get; internal set; } = true;

    public IReadOnlyList<GameObject> Roots => _roots;

    internal void Add(GameObject root) => _roots.Add(root);

    internal void Remove(GameObject root) => _roots.Remove(root);

    internal int IndexOf(GameObject root) => _roots.IndexOf(root);

    internal void MoveTo(GameObject root, int index)
    {
        _roots.Remove(root);
        _roots.Insert(Math.Clamp(index, 0, _roots.Count), root);
    }
}

/// <summary>Builds the objects of a scene. Give it its name with <see cref="SceneAttribute"/>, and it can be loaded.</summary>
public abstract class SceneBuilder
{
    /// <summary>Makes the root objects with <c>new GameObject("Name")</c>; their callbacks run after the last.</summary>
    public abstract void Build();
}

[AttributeUsage(AttributeTargets.Class)]
public sealed class SceneAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
