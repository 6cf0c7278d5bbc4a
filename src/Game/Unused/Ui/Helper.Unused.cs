using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;

namespace Pellwright;

/// <content>Nothing in the game uses these.</content>
public static partial class Helper
{
    public static int GetCount<T>(IReadOnlyCollection<T>? items) => items.GetCount();
    public static T? GetLastElement<T>(IReadOnlyList<T>? items) => items.GetLast();

    /// <summary>Nothing happens without an element; no collection grows.</summary>
    public static void ForceSet<T>(IList<T>? items, T value, int index)
    {
        if (items is { Count: > 0 })
            items[Math.Clamp(index, 0, items.Count - 1)] = value;
    }

    public static void SetLastElement<T>(T[]? items, T value) => ForceSet(items, value, int.MaxValue);

    /// <summary>
    /// Merges the source into the destination: an incoming element joins the first existing one that the condition
    /// accepts, else it is appended.
    /// </summary>
    public static void CombineLists<T>(List<T>? destination, List<T>? source, Func<T, T, bool> condition, Func<T, T, T> combine)
    {
        if (destination is null || source is null)
            return;
        foreach (var incoming in source)
        {
            var index = destination.FindIndex(existing => condition(existing, incoming));
            if (index < 0)
                destination.Add(incoming);
            else
                destination[index] = combine(destination[index], incoming);
        }
    }

    public static void ForKeys<TKey, TValue>(Dictionary<TKey, TValue>? dictionary, Action<TKey>? action) where TKey : notnull
        => ForKeys(dictionary, (key, _) => action?.Invoke(key));

    public static void ForKeys<TKey, TValue>(Dictionary<TKey, TValue>? dictionary, Action<TKey, int>? action) where TKey : notnull
    {
        if (dictionary is null)
            return;
        var index = 0;
        foreach (var key in dictionary.Keys)
            action?.Invoke(key, index++);
    }

    public static bool SafeContainsKey<TKey, TValue>(Dictionary<TKey, TValue>? dictionary, TKey key) where TKey : notnull
        => dictionary is not null && dictionary.ContainsKey(key);

    /// <summary>A key that is there keeps its value.</summary>
    public static void SafeAdd<TKey, TValue>(Dictionary<TKey, TValue>? dictionary, TKey key, TValue value) where TKey : notnull
        => dictionary?.TryAdd(key, value);

    /// <summary>To a multiple of the modulus; halfway goes to the even one.</summary>
    public static int Round(float source, float modulus) => (int)((int)MathF.Round(source / modulus) * modulus);

    /// <summary>Of all objects together. There is no list while none of them has one.</summary>
    public static List<T>? GetComponents<T>(ref List<T>? cache, GameObject?[]? gameObjects) where T : class
    {
        if (cache is null && AddComponents([], gameObjects) is { Count: > 0 } found)
            cache = found;
        return cache;

        static List<T> AddComponents(List<T> list, GameObject?[]? gameObjects)
        {
            GetComponents<T>(gameObjects, list.Add);
            return list;
        }
    }

    public static T GetOrAdd<T>(ref T? cache, GameObject gameObject) where T : Component, new()
        => cache = cache.OrNull() ?? GetOrAdd<T>(gameObject);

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

    private const float FadeDuration = 0.25f;

    /// <summary>Through the object's setter only; tells whether it was set.</summary>
    public static void SetSprite(GameObject? gameObject, Sprite? sprite, Action<bool>? success)
    {
        var setter = sprite is null ? null : GetComponent<ISetSprite>(gameObject);
        setter?.Sprite = sprite;
        success?.Invoke(setter is not null);
    }

    public static void SetMaterial(GameObject? gameObject, Material? material)
    {
        if (GetComponent<Image>(gameObject) is { } image)
            image.Material = material;
    }

    public static void SetColor(GameObject? gameObject, Color color) => GetComponent<ISetColor>(gameObject)?.SetColor(color);
    public static void SetActive(IGameObject? item, bool isActive) => SetActive(item.OrNull()?.gameObject, isActive);

    public static void SetIconText(GameObject? gameObject, Sprite? icon, string format, params object[] values)
        => GetComponent<ISetIconText>(gameObject)?.SetIconText(icon, format, values);

    /// <summary>Calls back exactly once: at once when there is nothing to fade.</summary>
    public static void FadeIn(GameObject? gameObject, float duration = FadeDuration, Action? callback = null)
    {
        if (GetComponent<IFade>(gameObject) is { } fade)
            fade.OnFadeIn(duration, callback);
        else
            callback?.Invoke();
    }

    /// <summary>Calls back exactly once: at once when there is nothing to fade.</summary>
    public static void FadeOut(GameObject? gameObject, float duration = FadeDuration, Action? callback = null)
    {
        if (GetComponent<IFade>(gameObject) is { } fade)
            fade.OnFadeOut(duration, callback);
        else
            callback?.Invoke();
    }

    public static Vector2 GetSpriteSize(Sprite sprite) => sprite.Size;
}
