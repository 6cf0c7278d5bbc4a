using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>A pack of several things, which its <see cref="IRewardGroup"/> lays out.</summary>
public abstract class BaseItemPack : ItemShop
{
    public override void SetData(ShopIAPData data, Action<GameObject, TypeIAP>? onBuy)
    {
        base.SetData(data, onBuy);
        SetDiscount(data.saleoff);
        SetItemTitle(Configs.GetPackTitle(TypeIAP));
    }

    /// <summary>Turns the first "this many lives more at most" into the maximum that the player will have.</summary>
    /// <param name="items">Is changed.</param>
    /// <param name="isRaised">He has this increase already.</param>
    private static void ShowMaxLives(List<ItemData> items, bool isRaised)
    {
        var index = items.FindIndex(static item => item.itemType == ItemType.MaxLive);
        if (index >= 0)
            items[index] = items[index] with { number = GamePrefs.MaxLives + (isRaised ? 0 : items[index].number) };
    }

    protected override void InitItem(TypeIAP typeIAP, List<ItemData> items) => InitItem(Configs.IgnoreMaxLiveInBunlde(typeIAP), items);

    protected virtual void InitItem(bool ignore, List<ItemData> items)
    {
        List<ItemData> shown = [.. items];
        ShowMaxLives(shown, ignore);
        GetComponent<IRewardGroup>()?.SetDatas(shown);
    }
}

public sealed class ItemPack : BaseItemPack;
