using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>The two plans of the store, and what they pay each day and each month.</summary>
public static class Subscription
{
    private const int Quarterly = 3;

    public static List<ItemData> DailyRewards => GetItems(Configs.typeDailySubscriptionRewards);

    /// <summary>Notes a plan that was bought or restored, and pays what is due.</summary>
    public static void Start(TypeIAP plan, Callback? onDone)
    {
        var months = plan == Configs.typeQuarterlySubscription ? Quarterly : 1;
        var info = IAPController.Instance.GetSubscriptionInfo(plan);
        GamePrefs.SetSubscriptionSubscribed(plan, info?.PurchaseDate ?? TimeHelper.Now,
            info?.ExpireDate ?? TimeHelper.Now.AddMonths(months));
        if (GamePrefs.HasDailySubscriptionRewards)
            Claim(onDone);
        else
            onDone?.Invoke();
    }

    /// <summary>The day's reward and, if it is due, the month's. Both plans have the monthly plan's.</summary>
    public static void Claim(Callback? onClose)
    {
        var hasMonthly = GamePrefs.HasMonthlySubscriptionRewards;
        GamePrefs.SetClaimedSubscription(hasMonthly);
        PanelHelper.ShowReward(Membership.Merge(DailyRewards, hasMonthly ? GetItems(Configs.typeMonthlySubscription) : []), onClose);
    }

    /// <summary>
    /// What a quarter saves against three months, and what a month costs then. Null without both prices or without a saving.
    /// </summary>
    public static (int Percent, string PerMonth)? GetSaving()
    {
        var store = IAPController.Instance;
        var storePrice = store.GetLocalPrice(Configs.typeMonthlySubscription);
        var (month, quarter) = (GetPrice(Configs.typeMonthlySubscription), GetPrice(Configs.typeQuarterlySubscription));
        if (month <= 0 || quarter <= 0 || quarter >= month * Quarterly)
            return null;
        var perMonth = Math.Round(quarter / Quarterly);
        return ((int)Math.Round((1 - quarter / (month * Quarterly)) * 100),
            storePrice is null ? PanelHelper.ToPrice((float)perMonth) : IAPController.GetNewPrice(storePrice, $"{perMonth}"));

        decimal GetPrice(TypeIAP plan) => storePrice is null ? (decimal)Configs.GetPriceIAP(plan) : store.GetLocalPriceNumber(plan);
    }

    private static List<ItemData> GetItems(TypeIAP product) => [.. Configs.GetIAPDataByType(product).itemShopDatas ?? []];
}
