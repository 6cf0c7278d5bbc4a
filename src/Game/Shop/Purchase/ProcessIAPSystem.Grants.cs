using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <content>What a paid purchase gives, and the books that are kept of it.</content>
public sealed partial class ProcessIAPSystem
{
    public static void SetRemoveAds()
    {
        GamePrefs.AdsRemoved = true;
        Messenger.Broadcast(EventID.IAPRemoveAds, true);
    }

    private static void OnSucced(Order order, string transactionID)
    {
        var product = order.Product;
        Attempt(() =>
        {
            OnBought?.Invoke();
            NotePurchase(product, transactionID);
            VantorAnalyticsCustomEvent.Instance.LogEventIAP(product);
        });
        SetUpSubscription(product);
        ShowReward(order);
        EndOffer(product);
        if (product == TypeIAP.bundle_2999 && Configs.SuperOfferInSession)
        {
            EventAnalyticConfigs.LogEventBuyOffer2999();
            GamePrefs.BoughtSuperOfferUnder60 = true;
        }
        if (product == TypeIAP.bundle_299)
            GamePrefs.IsBuyBundle299 = true;
        LogProduct(product switch
        {
            TypeIAP.retry_399 => "bundle_retry_399",
            TypeIAP.blackfriday_299 => "brinvel_rovak_blackfriday_299",
            _ => $"{product}",
        });
        GamePrefs.BoughtIAPCount++;
        GamePrefs.AddIAPMoney(Configs.GetPriceIAP(product));
    }

    /// <summary>In the save of the payment, and whether or not the offer's popup is still there to hear of it.</summary>
    private static void EndOffer(TypeIAP product)
    {
        switch (product)
        {
            case Configs.typeIAPLimitedBooster:
                GamePrefs.LimitedPackStartTime = GamePrefs.LimitedPackStartTime?.AddDays(Configs.LimitedDayOffer);
                PanelHelper.SetActiveSagaIcon(typeof(ILimitedOffer), false);
                break;
            case Configs.typeMembershipPack:
                PanelHelper.SetActiveSagaIcon(typeof(IMembershipOffer), false);
                break;
            case TypeIAP.bundle_instance_2999 or TypeIAP.bundle_instance_3999:
            case TypeIAP.bundle_instance_7999 or TypeIAP.bundle_instance_9999:
                GamePrefs.NextInstanceOffer();
                break;
        }
    }

    private static void ReturnWithoutShowReward(Order order, string transactionID)
    {
        var product = order.Product;
        Attempt(() =>
        {
            if (product.IsNoAdsType())
                SetRemoveAds();
            if (product == TypeIAP.piggy_499)
            {
                GamePrefs.ResetClaimRewardsPiggy();
                Messenger.Broadcast(EventID.ClaimedPiggyRewards, 0, false);
                Messenger.Broadcast(EventID.ClaimedPiggyRewards, 1, false);
            }
            NotePurchase(product, transactionID);
            AddToTotals(product);
            LogProduct($"{product}");
            GamePrefs.BoughtIAPCount++;
        });
        order.Report(true);
    }

    /// <summary>For what comes before the goods. They are paid for: no report, no listener and no popup may keep them back.</summary>
    private static void Attempt(Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault)
        {
            Log.Error($"Part of a purchase failed: {fault}");
        }
    }

    private static void NotePurchase(TypeIAP product, string transactionID)
    {
        GamePrefs.LastPurchasedTime = TimeHelper.CurrentDateTime;
        ShopLogEvent.SetBoughtType(product);
        AnalyticsManager.LogBuyIAP(product, PathTypeIDWrap.FullPathIDType, transactionID, failed: false, PurchaseFailureReason.Unknown);
    }

    private static void LogProduct(string name)
        => AnalyticsServiceManager.LogEvent(string.Format(Configs.FORMAT_LOG_EVENT_IAP_FIREBASE, name));

    /// <summary>While no ads-free offer is on sale, any purchase takes the ads away.</summary>
    private static void AddToTotals(TypeIAP product)
    {
        var price = Configs.GetPriceIAP(product);
        GamePrefs.SetSumUserBuy(price);
        GamePrefs.AddBuyPackage(product);
        if (!GamePrefs.AdsRemoved && (!RemoteConfig.NoAdsEnabled || price >= RemoteConfig.IAPRemoveAds))
            SetRemoveAds();
    }

    /// <summary>The daily items are kept as they are today, whatever becomes of the table.</summary>
    private static void SetUpSubscription(TypeIAP product)
    {
        if (product != Configs.typeMembershipPack)
            return;
        GamePrefs.DayReceivedMembershipRewards = 0;
        GamePrefs.LastDayReceiveMembershipRewards = TimeHelper.Now;
        if (Configs.GetIAPDataByType(Configs.typeDailyMembershipPack).itemShopDatas is { } daily)
            GamePrefs.MembershipRewardsReceiveDaily = JsonHelper.Serialize(daily, static item => item.Serialize());
    }

    private static void ShowReward(Order order)
    {
        var product = order.Product;
        IAPExtraHelper.AddExtra(product);
        GamePrefs.SetNextOffer(product);
        if (Configs.IsCoinPack(product))
            Attempt(() => EventAnalyticConfigs.LogEventBougthCoin(product));
        var row = Configs.GetIAPDataByType(product);
        List<ItemData> rewards = [.. row.itemShopDatas ?? []];
        Attempt(() => AddToTotals(product));
        // While the table has nothing to add, a bonus waits.
        if (row.extraData.number > 0 && IAPExtraHelper.TakeBonus(product))
        {
            rewards.Add(row.extraData);
            Attempt(() => EventAnalyticConfigs.LogEventBoughtExtraCoin(product, row.extraData.number));
        }
        Configs.MarkEventPack(product);
        PanelHelper.ShowReward(rewards, () => OnCloseReward(order));
        EventAnalyticConfigs.LogEventPurchased(product);
    }

    private static void OnCloseReward(Order order)
    {
        if (!order.HasCaller)
            Messenger.Broadcast(EventID.BoughtLate, order.Product);
        order.Report(true);
        GamePrefs.ForceSyncCloud();
    }
}
