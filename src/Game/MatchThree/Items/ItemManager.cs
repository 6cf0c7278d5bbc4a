using System;
using System.Collections.Generic;
using Engine;

namespace MatchThree;

/// <summary>Hands out items and takes them back.</summary>
public static class ItemManager
{
    private static readonly PerGame<KindPool<ItemType, Item>> _pool = new(static () => new("ItemPool", Config.GetItemPrefab));
    private static readonly PerGame<List<Item>> _moving = new(static () => []);

    public static IReadOnlyList<Item> LiveItems => _pool.Value.Live;

    public static Item CreateItem(Transform parent, ItemType type)
    {
        var item = _pool.Value.Take(type, parent);
        item.transform.ResetGlobalTransform();
        item.ResetItem();
        return item;
    }

    /// <summary>A second call for the same item does nothing.</summary>
    public static void RemoveItem(Item item)
    {
        if (!_pool.Value.Return(item.Type, item))
            return;
        item.Cell?.IsTargeted = false;
        item.RemoveFromCell();
        item.ResetMoveController();
        BoardManager.Instance.MatchController.Forget(item);
    }

    public static void RemoveAll()
    {
        while (LiveItems is [.., var item])
            RemoveItem(item);
    }

    public static void Clear() => _pool.Value.Clear();

    public static void PreLoadPool(Transform parent)
    {
        for (var type = ItemType.Red; type <= ItemType.Purple; type++)
            _pool.Value.PreLoad(type, 12, parent);
    }

    /// <summary>In the order in which they were handed out, so that a game replays exactly.</summary>
    internal static void UpdateMoves(float deltaTime)
    {
        var moving = _moving.Value;
        moving.AddRange(_pool.Value.Live);
        foreach (var item in moving)
            item.MoveController.Update(deltaTime);
        moving.Clear();
    }

    /// <summary>Any of the five colours but the given ones, of which there are at most four.</summary>
    public static ItemType RandomMatchableType(params ReadOnlySpan<ItemType> excluded)
    {
        Span<ItemType> colors = stackalloc ItemType[5];
        var count = 0;
        for (var color = ItemType.Red; color <= ItemType.Purple; color++)
        {
            if (!excluded.Contains(color))
                colors[count++] = color;
        }
        return colors[Chance.Range(0, count)];
    }
}
