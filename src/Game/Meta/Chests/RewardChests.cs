using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;

public interface ISetDataItemChest
{
    void SetData(List<ItemData> itemDatas);

    /// <summary>Sends them flying to the counters.</summary>
    void CollectItems();
}

/// <summary>The things above an open chest, as many as it holds.</summary>
public sealed class RewardChests : Component, ISetDataItemChest
{
    private const float SlotsAtFullSize = 3.5f;

    private IItemsCreator _slots = null!;

    private IEnumerable<ItemClaimReward> Shown
        => _slots.Items.Where(static slot => slot.ActiveSelf).Select(static slot => slot.GetComponent<ItemClaimReward>()!);

    public void Build()
        => _slots = gameObject.Sized(680, 180).Row().Items(static slot => slot.With<ItemClaimReward>(static cell => cell.Build()));

    public void SetData(List<ItemData> itemDatas)
    {
        gameObject.Scaled(SlotsAtFullSize / Math.Max(SlotsAtFullSize, itemDatas.Count));
        _slots.InitItems<IClaimReward>(itemDatas.Count, (slot, index) => slot.SetData(itemDatas[index]));
    }

    /// <summary>They will fly from where they stand now.</summary>
    public void KeepPositions()
    {
        foreach (var slot in Shown)
            slot.KeepPosition();
    }

    public void CollectItems()
    {
        foreach (var slot in Shown)
            slot.CollectReward();
    }
}
