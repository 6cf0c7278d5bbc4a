using System;
using System.Collections.Generic;
using Engine;
using Pellwright;

/// <content>Nothing in the game calls these.</content>
public static partial class Utilities
{
    /// <summary>Items that the callback adds are not visited.</summary>
    public static void Browse<T>(IReadOnlyList<T>? items, Action<T, int>? callback)
    {
        var count = items?.Count ?? 0;
        for (var i = 0; i < count; i++)
            callback?.Invoke(items![i], i);
    }

    public static void BrowseReverse<T>(IReadOnlyList<T>? items, Action<T, int>? callback)
    {
        for (var i = (items?.Count ?? 0) - 1; i >= 0; i--)
            callback?.Invoke(items![i], i);
    }

    public static void CacheFromList<T>(int numberItem, List<T> itemList, GameObject baseItem, Action<int, T>? resultValue = null)
        where T : class
        => CacheFromList(numberItem, itemList, baseItem, baseItem.transform.Parent, resultValue);

    /// <summary>
    /// Hides all items and hands out as many as are wanted, those that there are first, then copies of the template. The
    /// callback fills in each item and shows it.
    /// </summary>
    public static void CacheFromList<T>(int numberItem, List<T> itemList, GameObject baseItem, Transform? parent,
        Action<int, T>? resultValue = null) where T : class
    {
        if (!Helper.IsPrefab(baseItem))
            baseItem.SetActive(false);
        foreach (var item in itemList)
            (item.OrNull() as ISetActive)?.SetActive(false);
        for (var i = 0; i < numberItem; i++)
        {
            if (i == itemList.Count)
            {
                var copy = baseItem.Copy(parent);
                copy.Name = $"{baseItem.Name}{i}";
                itemList.Add(copy.GetComponent<T>()!);
            }
            resultValue?.Invoke(i, itemList[i]);
        }
    }
}
