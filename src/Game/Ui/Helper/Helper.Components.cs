using System;
using System.Collections.Generic;
using Engine;

namespace Pellwright;

// Looking components up, often into a field of the caller. Missing objects have none.
public static partial class Helper
{
    public static T? GetComponent<T>(GameObject? gameObject) where T : class => gameObject.OrNull()?.GetComponent<T>();

    /// <summary>Once found, it stays: also after it was destroyed.</summary>
    public static T? GetComponent<T>(ref T? cache, GameObject? gameObject) where T : class
        => cache ??= GetComponent<T>(gameObject);

    public static T? GetComponent<T>(IGetComponent? source) where T : class => source.OrNull()?.GetComponent<T>();

    public static T[]? GetComponents<T>(GameObject? gameObject) where T : class => gameObject.OrNull()?.GetComponents<T>();

    public static T[]? GetComponents<T>(ref T[]? cache, GameObject? gameObject) where T : class
        => cache ??= GetComponents<T>(gameObject);

    public static List<T> AddComponents<T>(ref List<T>? list, GameObject?[]? gameObjects) where T : class
    {
        GetComponents<T>(gameObjects, CreateList(ref list).Add);
        return list!;
    }

    public static void GetComponents<T>(GameObject?[]? gameObjects, Action<T> action) where T : class
    {
        foreach (var gameObject in gameObjects ?? [])
        {
            foreach (var component in GetComponents<T>(gameObject) ?? [])
                action(component);
        }
    }

    public static T GetOrAdd<T>(GameObject gameObject) where T : Component, new()
        => gameObject.GetComponent<T>() ?? gameObject.AddComponent<T>();

    public static void RemoveComponent<T>(GameObject gameObject) where T : Component => gameObject.GetComponent<T>()?.Destroy();
}
