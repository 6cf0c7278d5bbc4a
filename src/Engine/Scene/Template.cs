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

[AttributeUsage(AttributeTargets.Class)]
public sealed class TemplateAttribute(string path) : Attribute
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

    internal static GameObject Create(Template template, string path)
        => Create(path[(path.LastIndexOf('/') + 1)..], template.Build, template.IsInterface);
}
