using System;
using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>Fills a short list that is seen whole. Its items are made once and used again.</summary>
public interface IItemsCreator
{
    /// <summary>The template of the items.</summary>
    GameObject? PoolItem { get; set; }

    /// <summary>All that were made so far, shown or not.</summary>
    List<GameObject> Items { get; }

    /// <summary>Shows this many items, hides the rest, and hands over each shown one with its index.</summary>
    void InitItems(int itemCount, Action<GameObject, int> callback);

    void InitItems<T>(int itemCount, Action<T, int> callback) where T : class;

    /// <summary>Makes this item the last one that shows. It is handed over before it is shown.</summary>
    void InitItem<T>(int indexItem, Action<T> callback) where T : class;
}

/// <summary>The steps that all creators share.</summary>
public abstract class BaseItemsCreator : Component
{
    protected static void InitGroups(Transform parent, GameObject baseGroup, int groupCount, Action<Transform> onCreate)
    {
        for (var i = 0; i < groupCount; i++)
        {
            var group = baseGroup.Copy(parent);
            group.SetActive(true);
            onCreate(group.transform);
        }
    }

    /// <summary>The group of an item; it is shown.</summary>
    protected static Transform GetParent(List<Transform> groups, int maxItem, int indexItem)
    {
        var group = groups[Math.Clamp(indexItem / maxItem, 0, groups.Count - 1)];
        group.gameObject.SetActive(true);
        return group;
    }

    protected static void InitItems(
        int itemCount, GameObject? baseItem, List<GameObject> itemList, Func<int, Transform> onGetParent, Action<GameObject, int> callback)
    {
        HideFrom(itemCount, itemList);
        for (var index = 0; index < itemCount; index++)
        {
            var item = GetItem(index, baseItem, itemList, onGetParent);
            item.SetActive(true);
            callback(item, index);
        }
    }

    protected static void InitItem(
        int indexItem, GameObject? baseItem, List<GameObject> itemList, Func<int, Transform> onGetParent, Action<GameObject> callback)
    {
        HideFrom(indexItem + 1, itemList);
        var item = GetItem(indexItem, baseItem, itemList, onGetParent);
        callback(item);
        item.SetActive(true);
    }

    private static void HideFrom(int index, List<GameObject> itemList)
    {
        for (var i = Math.Max(0, index); i < itemList.Count; i++)
            itemList[i].SetActive(false);
    }

    private static GameObject GetItem(int index, GameObject? baseItem, List<GameObject> itemList, Func<int, Transform> onGetParent)
    {
        while (itemList.Count <= index)
            itemList.Add(baseItem!.Copy(onGetParent(itemList.Count)).Hidden());
        var parent = onGetParent(index);
        if (itemList[index].transform.Parent != parent)
            itemList[index].transform.SetParent(parent);
        return itemList[index];
    }
}
