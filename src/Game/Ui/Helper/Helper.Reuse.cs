using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Pellwright;

// Making objects, and using them again.
public static partial class Helper
{
    private const string _defaultName = "GameObject";

    /// <summary>An object with that component in the middle of its parent.</summary>
    public static T CreateGameObject<T>(Transform? parent = null, string name = _defaultName) where T : Component, new()
    {
        var created = new GameObject(name);
        if (parent.Exists())
            created.transform.SetParent(parent);
        created.transform.LocalPosition = Vector3.Zero;
        created.transform.LocalScale = Vector3.One;
        return GetOrAdd<T>(created);
    }

    public static T CreateGameObject<T>(ref T? cache, Transform? parent = null, string name = _defaultName) where T : Component, new()
        => cache = cache.OrNull() ?? CreateGameObject<T>(parent, name);

    /// <summary>The first hidden object of the list, shown; else a new copy of the template, which joins the list.</summary>
    public static GameObject? GetFreeGameObject(List<GameObject> objects, Func<GameObject?>? onGetBaseItem, Transform? parent = null)
    {
        if (objects.Find(static item => !item.ActiveSelf) is { } free)
        {
            free.transform.SetParent(parent, worldPositionStays: false);
            free.SetActive(true);
            return free;
        }
        var created = onGetBaseItem?.Invoke().OrNull()?.Copy(parent);
        if (created is not null)
            objects.Add(created);
        return created;
    }
}
