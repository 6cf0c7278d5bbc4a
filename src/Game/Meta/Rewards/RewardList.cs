using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>A place for rewards.</summary>
public interface IItemRewards
{
    /// <summary>On a pack it may take what it shows out of the list, so that no later place shows it again.</summary>
    void SetDatas(List<ItemData> itemDatas);
}

public interface ISetPoolItem
{
    /// <summary>The template of the cells.</summary>
    GameObject? PoolItem { get; set; }
}

/// <summary>Shows what a reward contains, a cell for each item.</summary>
public sealed class RewardList : ItemsCreatorSimple, IItemRewards, ISetPoolItem
{
    public bool IgnoreCoin { get; set; }

    protected override void OnCreated()
    {
        if (!Pellwright.Helper.IsPrefab(PoolItem))
            PoolItem?.SetActive(false);
    }

    public void SetDatas(List<ItemData> itemDatas)
    {
        var shown = itemDatas.FindAll(item => !IgnoreCoin || item.itemType != ItemType.Coin);
        InitItems<IItemReward>(shown.Count, (cell, index) => cell.SetData(shown[index]));
    }
}
