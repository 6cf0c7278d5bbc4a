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

    /// <summary>The same for components; here the caller keeps the list.</summary>
    public static T? GetFreeObject<T>(List<T> objects, Func<GameObject?>? onGetBaseItem, Transform? parent = null)
        where T : class, IGameObject
    {
        if (objects.Find(static item => item.Exists() && !item.gameObject.ActiveSelf) is not { } free)
            return onGetBaseItem?.Invoke().OrNull()?.Copy(parent).GetComponent<T>();
        free.transform.SetParent(parent, worldPositionStays: false);
        free.gameObject.SetActive(true);
        return free;
    }

    /// <summary>
    /// Makes the list long enough and hides what is too much. The callback fills in each item and shows it.
    /// </summary>
    public static void CacheFromList<T>(int numberItem, List<GameObject> itemList, GameObject baseItem, Transform? parent,
        Action<int, T?>? resultValue = null) where T : class
    {
        for (var i = Math.Max(numberItem, 0); i < itemList.Count; i++)
            itemList[i].SetActive(false);
        for (var i = 0; i < numberItem; i++)
        {
            if (i == itemList.Count)
                itemList.Add(baseItem.Copy(parent));
            resultValue?.Invoke(i, itemList[i].GetComponent<T>());
        }
    }
}
