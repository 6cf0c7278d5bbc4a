using System;
using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>Places all items under one parent, whose layout arranges them.</summary>
public class ItemsCreatorSimple : BaseItemsCreator, IItemsCreator
{
    public GameObject? PoolItem { get; set; }

    /// <summary>Its own object unless told otherwise.</summary>
    public Transform Parent
    {
        get => field ?? transform;
        set;
    }

    public List<GameObject> Items { get; } = [];

    public void InitItems(int itemCount, Action<GameObject, int> callback)
    {
        MakeRoom(itemCount);
        InitItems(itemCount, PoolItem, Items, GetParentItem, callback);
    }

    public void InitItems<T>(int itemCount, Action<T, int> callback) where T : class
        => InitItems(itemCount, (GameObject item, int index) => callback(item.GetComponent<T>()!, index));

    public void InitItem<T>(int indexItem, Action<T> callback) where T : class
    {
        MakeRoom(indexItem + 1);
        InitItem(indexItem, PoolItem, Items, GetParentItem, item => callback(item.GetComponent<T>()!));
    }

    public virtual Transform GetParentItem(int itemIndex) => Parent;

    protected virtual void MakeRoom(int itemCount) { }
}
