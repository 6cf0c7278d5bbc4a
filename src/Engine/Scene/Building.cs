using System;
using System.Numerics;

namespace Engine;

/// <summary>Short calls for building object trees in code. They chain on the object that they change.</summary>
public static class Building
{
    /// <summary>
    /// Adds a child. What is to be copied later gets all its components and children in <paramref name="build"/>: a copy
    /// runs that again.
    /// </summary>
    public static GameObject Child(this GameObject parent, string name, Action<GameObject>? build = null)
        => Finish(new GameObject(name, parent.transform), build);

    /// <summary>Adds a child with a rectangle, for the interface.</summary>
    public static GameObject RectChild(this GameObject parent, string name, Action<GameObject>? build = null)
        => Finish(GameObject.CreateRect(name, parent.transform), build);

    private static GameObject Finish(GameObject child, Action<GameObject>? build)
    {
        child.Recipe = build;
        build?.Invoke(child);
        return child;
    }

    public static GameObject With<T>(this GameObject gameObject, Action<T>? setUp = null) where T : Component, new()
    {
        var component = gameObject.AddComponent<T>();
        setUp?.Invoke(component);
        return gameObject;
    }

    public static GameObject At(this GameObject gameObject, float x, float y, float z = 0)
    {
        gameObject.transform.LocalPosition = new Vector3(x, y, z);
        return gameObject;
    }

    public static GameObject Scaled(this GameObject gameObject, float scale)
    {
        gameObject.transform.LocalScale = new Vector3(scale, scale, 1);
        return gameObject;
    }

    public static GameObject Turned(this GameObject gameObject, float angle)
    {
        gameObject.transform.LocalAngle = angle;
        return gameObject;
    }

    public static GameObject Hidden(this GameObject gameObject)
    {
        gameObject.SetActive(false);
        return gameObject;
    }
}
