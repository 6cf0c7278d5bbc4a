using System;

namespace Engine;

/// <summary>
/// An object tree written in code, registered under its path by <see cref="TemplateAttribute"/>. Load its prototype
/// with <c>Resources.Load&lt;GameObject&gt;(path)</c> and place copies with <see cref="GameObject.Copy"/>.
/// </summary>
public abstract class Template
{
    /// <summary>True for parts of the interface, whose root has a <see cref="RectTransform"/>.</summary>
    public virtual bool IsInterface => false;

    /// <summary>Adds children, components and settings to the root; no callback runs before all is built.</summary>
    public abstract void Build(GameObject root);
}

/// <summary>
/// A component that builds the object on which it stands: its own class carries the <see cref="TemplateAttribute"/>. So a
/// screen is one class, and what it builds it keeps in its own fields.
/// </summary>
public interface IBuildsItself
{
    /// <summary>Before any callback, and again for each copy.</summary>
    void Build();
}

/// <summary>
/// A component that shows what its object looks like in the game, with samples for what the game would fill in. It is
/// asked for when somebody looks at the template alone.
/// </summary>
public interface IExhibit
{
    void Exhibit();
}

/// <summary>Stands on a <see cref="Template"/>, or on a part of the interface that <see cref="IBuildsItself"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>Makes prototypes: object trees that belong to no scene, to be looked at and copied.</summary>
public static class Prototype
{
    /// <summary>For a small template that has no class of its own, such as the row of a list.</summary>
    public static GameObject Create(string name, Action<GameObject> build, bool isInterface = false)
    {
        using var construction = Construction.Begin(null);
        var root = isInterface ? GameObject.CreateRect(name) : new GameObject(name);
        root.Recipe = build;
        build(root);
        return root;
    }

    internal static GameObject Create(Type type, string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        if (typeof(IBuildsItself).IsAssignableFrom(type))
            return Create(name, root => ((IBuildsItself)root.AddComponent(type)).Build(), isInterface: true);
        var template = (Template)Activator.CreateInstance(type)!;
        return Create(name, template.Build, template.IsInterface);
    }
}
