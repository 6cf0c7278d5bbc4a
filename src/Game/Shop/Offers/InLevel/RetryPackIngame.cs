using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

public interface IRetryPack
{
    /// <summary>Gives what the pack shows.</summary>
    void OnBuySuccess(Callback? callBack);
}

/// <summary>The pack for a lost level. Its first thing is whatever another try of that level costs.</summary>
public sealed class RetryPackIngame : BaseItemPack, IRetryPack
{
    private List<ItemData> _rewards = [];

    /// <summary>The kind of level in which it was bought last. Stored, as the payment may come after a restart.</summary>
    internal static LevelType BoughtIn
    {
        get => (LevelType)LocalPrefs.GetInt("retry_pack_level");
        set => LocalPrefs.SetInt("retry_pack_level", (int)value);
    }

    public override void SetData(ShopIAPData data, Action<GameObject, TypeIAP>? onBuy)
    {
        _rewards = GetRewards(data, Context.LevelType);
        base.SetData(data, onBuy);
    }

    public void OnBuySuccess(Callback? callBack) => PanelHelper.ShowReward(_rewards, callBack);

    internal static List<ItemData> GetRewards(ShopIAPData data, LevelType level)
    {
        var entry = level.GetEntryType() switch
        {
            EntryType.Ticket => ItemType.Ticket,
            EntryType.BrainOutTicket => ItemType.BrainOutTicket,
            _ => ItemType.Live,
        };
        return data.itemShopDatas is [var first, .. var rest] ? [new ItemData(entry, first.number), .. rest] : [];
    }

    protected override void InitItem(bool ignore, List<ItemData> items) => base.InitItem(ignore: false, _rewards);
}
