/*
 * Reports the steps of a purchase with money, how visits to the shop went, and what happens with
 * subscriptions. A purchase is reported by LogStartIAP when it begins and by LogBuyIAP when it
 * succeeds or fails. Shop visits send one wide event to the server, partly packed into a single
 * text by Piped, whose values are known only by their position. The subscription events use the
 * free form of LogEvent2 and append ExtraData.
 */
using System;
using Pellwright.Server;

namespace Nimbril;

/// <content>Purchases with money, and visits of the shop.</content>
public static partial class AnalyticsManager
{
    public static void LogStartIAP(TypeIAP packageType, IAPPathID[] paths)
    {
        if (AttributionLogEventEnabled)
            AttributionHelper.LogStartPurchase($"{packageType}", GetPath(paths));
        ServerEvent?.AddLogIAP(packageType, paths).Send("StartIAP");
    }

    /// <param name="failureReason">As the store names it.</param>
    public static void LogBuyIAP(TypeIAP packageType, IAPPathID[] paths, string? transactionID, bool failed, Enum? failureReason = null)
    {
        // Sent for failed purchases as well. A null transactionID prints as nothing, so the name
        // then ends in "_".
        LogToService($"BuyIAP_{ServerHelper.UserID}_{packageType}_{transactionID}");
        if (AttributionLogEventEnabled)
        {
            if (failed)
                AttributionHelper.LogPurchaseFailure($"{packageType}", GetPath(paths), $"{failureReason}");
            else
                AttributionHelper.LogPurchase($"{packageType}", GetPath(paths), transactionID ?? "");
        }
        // The failure reason is not part of this event: a failure shows only as Failed = 1, and a
        // success has no Failed key. A null or empty transaction ID is left out too.
        ServerEvent?.AddLogIAP(packageType, paths).AddParam(Keys.TransactionID, transactionID)
            .Always(Keys.SecondsFromStart, TimerCounter.TimeFromStart).Always(Keys.SecondsFromFirstOpen, TimerCounter.TimeFromFirstOpen)
            .Always(Keys.DaysFromFirstOpen, TimeHelper.DaysFromFirstOpen).AddParam(Keys.Failed, failed).Send("BuyIAP");
    }

    public static void LogShopEngagement2(ShopLocationType scene, ShopFromType fromType, ShopType shopType, int duration, int session,
        int count, bool viaButton, TypeIAP bought, TypeIAP superOffer, string extraCoin, int weekend, int extraValue)
    {
        // Always turns enums into numbers but leaves flags as they are, hence ToInt on viaButton.
        // Extra packs ten values by position, so inserting or removing one shifts all that follow.
        // Piped converts only flags itself, hence the casts on the two TypeIAP values.
        ServerEvent?.Always(Keys.Location, scene).Always(Keys.From, fromType).Always(Keys.ShopType, shopType)
            .Always(Keys.Duration, duration).Always(Keys.Session, session).Always(Keys.Count, count)
            .Always(Keys.ViaButton, viaButton.ToInt()).Always(Keys.Bought, bought).AddCoinsBoosters()
            .Always(Keys.Extra, Piped(GamePrefs.BoughtIAPCount, GamePrefs.SumUserBuy, GamePrefs.HasMembershipReward, GamePrefs.Subscribed,
                (int)GamePrefs.TypeIAP, (int)superOffer, extraCoin, weekend, extraValue, TimerCounter.TimeFromStart))
            .AddMaxLevel().Send("ShopEngagement2");
        // Stands outside the server chain, so it goes out even while ServerEvent is null. Here the
        // shop type and the bought package are names; the server gets them as numbers.
        AnalyticsServiceManager.LogEvent("show_shop",
            new("shop_type", $"{shopType}"), new("clicked", viaButton.ToInt()), new("bought", $"{bought}"));
    }

    /// <summary>The earlier form of <see cref="LogShopEngagement2"/>.</summary>
    public static void LogShopEngagement(ShopLocationType scene, ShopFromType fromType, ShopType shopType, int duration, int session,
        int count, TypeIAP superOffer, string extraCoin, int weekend, int extraValue)
        => ServerEvent?.Always(Keys.Location, scene).Always(Keys.From, fromType).Always(Keys.ShopType, shopType)
            .Always(Keys.SecondsFromStart, TimerCounter.TimeFromStart).Always(Keys.Duration, duration).Always(Keys.Session, session)
            .Always(Keys.Count, count).Always(Keys.SuperOffer, superOffer).Always(Keys.ExtraCoin, extraCoin).Always(Keys.Weekend, weekend)
            .Always(Keys.BuyCount, GamePrefs.BoughtIAPCount).Always(Keys.TotalIAP, GamePrefs.SumUserBuy)
            .Always(Keys.BoughtMembership, GamePrefs.HasMembershipReward.ToInt())
            .Always(Keys.BoughtCoin299, GamePrefs.IsBuyCoinLimitedTime.ToInt()).Always(Keys.CurrentTypeIAP, GamePrefs.TypeIAP)
            .AddCoinsBoosters().Always(Keys.Extra, extraValue).AddMaxLevel().Send("ShopEngagement");

    /// <summary>
    /// With a highest level of 12, 300 coins, 2 jokers, no clowns, 1 police car and a sum of 0, the
    /// text is "12|300|2|0|1|0".
    /// </summary>
    public static string ExtraData()
        => Piped(GamePrefs.MaxLevel, GamePrefs.Coins, GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars, GamePrefs.SumUserBuy);

    /// <summary>
    /// ExtraData is already joined by bars, so the result is one flat list of seven values, with
    /// the type first.
    /// </summary>
    public static void LogEventShowSubscription(TypeIAP subType) => LogEvent2(Keys.ShowSubscription, Piped(subType, ExtraData()));

    public static void LogEventClaimSubRewards(string value) => LogEvent2(Keys.Subscription, Piped(value, ExtraData()));
}
