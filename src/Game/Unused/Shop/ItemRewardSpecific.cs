using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Shows the last reward of each of its kinds, in the order of the kinds.</summary>
public sealed class ItemRewardSpecific : Component, IItemRewards
{
    public ItemType[] ItemTypes { get; set; } = [];

    public void SetDatas(List<ItemData> items)
    {
        List<ItemData> shown = [];
        foreach (var itemType in ItemTypes)
        {
            if (RewardGroup.Take(items, items.FindLastIndex(item => item.itemType == itemType)) is { } reward)
                shown.Add(reward);
        }
        ItemRewards.Show(this, shown);
    }
}
