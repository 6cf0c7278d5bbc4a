using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    public static bool HasComponent<T>(this Component component) where T : class => component.gameObject.HasComponent<T>();

    public static bool HasComponent<T>(this GameObject go) where T : class => go.GetComponent<T>() is not null;

    public static T? GetOrAddComponent<T>(this Component? component) where T : Component, new()
        => component.OrNull()?.gameObject.GetOrAddComponent<T>();

    public static T GetOrAddComponent<T>(this GameObject go) where T : Component, new()
        => go.GetComponent<T>() ?? go.AddComponent<T>();

    public static T SafeAddComponent<T>(this GameObject go) where T : Component, new() => go.GetOrAddComponent<T>();

    /// <summary>Of the parent itself, not of those above it.</summary>
    public static T? GetParentComponent<T>(this GameObject go) where T : class => go.transform.Parent?.GetComponent<T>();

    /// <summary>The first in the object at the path and those below it.</summary>
    public static T? GetComponentInChild<T>(this Transform transform, IReadOnlyList<string> path) where T : class
        => transform.GetChild(path)?.GetComponentInChildren<T>();

    /// <summary>One component for each object that has one, inactive objects included.</summary>
    public static void TraverseComponentsInChildren<T>(this Transform transform, Action<T> callback) where T : class
        => transform.BrowseTransforms(item =>
        {
            if (item.GetComponent<T>() is { } component)
                callback(component);
        });

    public static void TraverseComponentsInChildren<T>(this GameObject go, Action<T> callback) where T : class
        => go.transform.TraverseComponentsInChildren(callback);

    /// <summary>The same until the function answers false; the result tells whether all were visited.</summary>
    public static bool BrowseComponentsInChildren<T>(this Transform transform, Func<T, bool> predicate) where T : class
        => transform.BrowseTransforms(item => item.GetComponent<T>() is not { } component || predicate(component));
}
