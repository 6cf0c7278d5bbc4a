/*
 * Builds a text for each offer, purchase or reward and sends it under a fixed title through
 * AnalyticsManager.LogEvent. The player's state comes from GamePrefs by way of the ExtraInfo
 * properties, Stock and GetLogMessage, which nest into one flat list parted by bars. Fields have
 * no names, so their order is what a reader relies on. The server switch is tested only inside
 * LogEvent, so the texts are built even while it is off.
 */
using static Nimbril.AnalyticsManager;

namespace Nimbril;

/// <summary>The reports of offers, purchases and rewards: events of free form, whose values tell the player's state.</summary>
public static class EventAnalyticConfigs
{
    /// <summary>
    /// These texts are what is sent as the title; the constants' names are not. Changing a text,
    /// its number included, makes it a different event to whoever reads them.
    /// </summary>
    public const string ShowWeekend = "2_Show_weekend_offer";
    public const string ShowSuperOffer = "2_Show_super_offer";
    public const string Purchased = "3_Purchased";
    public const string PurchasedTimeout = "3_PurchasedTimeOut";
    public const string BoughtExtralCoin = "4_BoughtExtraCoin";
    public const string ClaimMemebership = "5_ClaimMembership";
    public const string ClaimUliveLuckyCard = "7_UliveLuckyCard";
    public const string ClaimPremiumReward = "8_ClaimPremiumReward";
    public const string BoughtCoin = "9_BoughtCoin";
    public const string ShowOffer = "12_ShowOffer";
    public const string BuyOffer = "12_BuyOffer";
    public const string BuyOffer2999 = "13_BuyBundle2999";
    public const string BuyOffer999 = "15_BuyBundle999";
    public const string SaveError = "16_SaveError";
    public const string RemoveData = "18_RemoveData";

    /// <summary>
    /// The dollar sign before the brace is literal. A sum of 5 and a highest level of 120 give
    /// "_$5_Lvlmax.120".
    /// </summary>
    public static string ExtraInfo => $"_${GamePrefs.SumUserBuy}_Lvlmax.{GamePrefs.MaxLevel}";

    /// <summary>
    /// Starts with a bar so that it can directly follow a name. Stock brings five values, which
    /// makes nine in all.
    /// </summary>
    public static string ExtraInfo2 => "|" + Piped(GamePrefs.MaxLevel, GamePrefs.SumUserBuy, GamePrefs.SumUserBuyToShowWeekend,
        Stock, GamePrefs.CurrentLevel);

    public static string ExtraInfo3 => "|" + Piped(GamePrefs.MaxLevel, GamePrefs.SumUserBuy, Stock,
        GamePrefs.NextCars, GamePrefs.AddMoves, GamePrefs.DoubleManas, GamePrefs.ChangeCars);

    /// <summary>
    /// Part of both ExtraInfo2 and ExtraInfo3, so a value added here shifts the later fields of
    /// both.
    /// </summary>
    private static string Stock => Piped(GamePrefs.Lives, GamePrefs.Coins, GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars);

    /// <summary>
    /// With 30 days in all and 12 received, 18 are left. Without a membership it is 0.
    /// </summary>
    private static int MembershipDaysLeft
        => GamePrefs.HasMembershipReward ? Configs.AmountDayReceiveMonthly - GamePrefs.DayReceivedMembershipRewards : 0;

    public static string GetLogMessage(TypeIAP typeIAP) => $"{typeIAP}{ExtraInfo2}";

    public static void LogEventShowWeekend(int group) => LogEvent(ShowWeekend, $"{group}_${GamePrefs.SumUserBuyToShowWeekend}{ExtraInfo}");

    public static void LogEventShowSuperOffer(TypeIAP superOffer) => LogEvent(ShowSuperOffer, $"{superOffer}{ExtraInfo}");

    public static void LogEventPurchased(TypeIAP typeIAP) => LogEvent(Purchased, GetLogMessage(typeIAP));

    public static void LogEventPurchasedTimeOut(TypeIAP typeIAP) => LogEvent(PurchasedTimeout, GetLogMessage(typeIAP));

    /// <summary>
    /// The coins come last, after the type and the nine values of ExtraInfo2, as the eleventh
    /// field.
    /// </summary>
    public static void LogEventBoughtExtraCoin(TypeIAP typeIAP, int extraCoin)
        => LogEvent(BoughtExtralCoin, Piped(GetLogMessage(typeIAP), extraCoin));

    /// <summary>
    /// ExtraInfo3 brings its own bar, so 7 days give a text that starts with "7_|".
    /// </summary>
    public static void LogEventClaimMemebership(int dayRemaining) => LogEvent(ClaimMemebership, $"{dayRemaining}_{ExtraInfo3}");

    public static void LogEventClaimUliveLuckyCard(int value)
        => LogEvent(ClaimUliveLuckyCard, Piped(value, GamePrefs.MaxLevel, GamePrefs.SumUserBuy));

    /// <summary>
    /// Piped adds a bar before the one ExtraInfo2 starts with, so an empty field stands between the
    /// index and the highest level.
    /// </summary>
    public static void LogEventClaimPremiumReward(int milestone)
        => LogEvent(ClaimPremiumReward, Piped(milestone, GamePrefs.IndexPremiumReward, ExtraInfo2));

    /// <summary>
    /// The coin packs are spread into the same list, so the positions of the fields after them
    /// depend on how many packs there are.
    /// </summary>
    public static void LogEventBougthCoin(TypeIAP typeIAP)
        => LogEvent(BoughtCoin, Piped(GetLogMessage(typeIAP), GamePrefs.TypeIAP, Configs.CurrentSuperOffer,
            string.Join('|', Configs.CoinPackHasExtras), MembershipDaysLeft, PanelHome.HasWeekendOffer, MainMenu.Active,
            Configs.ExpandShop));

    public static void LogEventShowOffer(TypeIAP typeIAP) => LogOffer(ShowOffer, typeIAP);

    public static void LogEventBuyOffer(TypeIAP typeIAP) => LogOffer(BuyOffer, typeIAP);

    public static void LogEventBuyOffer2999()
        => LogEvent(BuyOffer2999, Piped(GetLogMessage(TypeIAP.bundle_2999), PanelHome.HasWeekendOffer, GamePrefs.SessionBought2999));

    /// <summary>
    /// Takes the type from GamePrefs.TypeIAP, not from a constant, so that must already hold the
    /// purchase to report.
    /// </summary>
    public static void LogEventBuyOffer999() => LogEvent(BuyOffer999, GetLogMessage(GamePrefs.TypeIAP));

    /// <summary>
    /// Showing and buying an offer share this layout, so their fields match one to one.
    /// </summary>
    private static void LogOffer(string title, TypeIAP typeIAP)
        => LogEvent(title, Piped(GetLogMessage(typeIAP), MembershipDaysLeft, PanelHome.HasWeekendOffer,
            MainMenu.CountShowOffer, MainMenu.ShowOfferViaButton));
}
