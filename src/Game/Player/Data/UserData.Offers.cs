using System;

namespace Nimbril;

/// <content>Purchases and offers.</content>
public static partial class UserData
{
    private static OffersValues Offers => _common.Value.Offers;

    public static int IAPTotalPrice { get => Offers.IAPTotalPrice.Value; set => Offers.IAPTotalPrice.Set(value); }
    public static int IAPTotalPriceWeekend { get => Offers.IAPTotalPriceWeekend.Value; set => Offers.IAPTotalPriceWeekend.Value = value; }
    public static int IAPBuyCount { get => Offers.IAPBuyCount.Value; set => Offers.IAPBuyCount.Set(value); }
    public static string IAPPackageNames { get => Offers.IAPPackageNames.Value; set => Offers.IAPPackageNames.Value = value; }
    public static DateTime? WeekendOfferNextTime
    {
        get => Offers.WeekendOfferNextTime.Value;
        set => Offers.WeekendOfferNextTime.Value = value;
    }
    public static DateTime? LimitedPackStartTime
    {
        get => Offers.LimitedPackStartTime.Value;
        set => Offers.LimitedPackStartTime.Value = value;
    }
    public static DateTime? SpecialBundleStartTime
    {
        get => Offers.SpecialBundleStartTime.Value;
        set => Offers.SpecialBundleStartTime.Value = value;
    }
    public static int SuperOffer { get => Offers.SuperOffer.Value; set => Offers.SuperOffer.Value = value; }
    public static int NewSuperBundlePack { get => Offers.NewSuperBundlePack.Value; set => Offers.NewSuperBundlePack.Value = value; }
    public static string ExtraBundle { get => Offers.ExtraBundle.Value; set => Offers.ExtraBundle.Value = value; }
    public static int TypeIAP { get => Offers.TypeIAP.Value; set => Offers.TypeIAP.Value = value; }
    public static int SmallBundleInShop { get => Offers.SmallBundleInShop.Value; set => Offers.SmallBundleInShop.Value = value; }
    public static DateTime? Show2PacksTime { get => Offers.Show2PacksTime.Value; set => Offers.Show2PacksTime.Value = value; }
    public static int DayReceivedMembershipRewards
    {
        get => Offers.DayReceivedMembershipRewards.Value;
        set => Offers.DayReceivedMembershipRewards.Value = value;
    }
    public static string MembershipRewardsReceiveDaily
    {
        get => Offers.MembershipRewardsReceiveDaily.Value;
        set => Offers.MembershipRewardsReceiveDaily.Value = value;
    }
    public static DateTime? LastDayReceiveMembershipRewards
    {
        get => Offers.LastDayReceiveMembershipRewards.Value;
        set => Offers.LastDayReceiveMembershipRewards.Value = value;
    }
    public static bool LogShowWeekendOffer { get => Offers.LogShowWeekendOffer.Value; set => Offers.LogShowWeekendOffer.Value = value; }
    public static int SessionBought2999 { get => Offers.SessionBought2999.Value; set => Offers.SessionBought2999.Value = value; }
    public static DateTime? StartTimeShowLastOneTimeOfferInshop
    {
        get => Offers.StartTimeShowLastOneTimeOfferInshop.Value;
        set => Offers.StartTimeShowLastOneTimeOfferInshop.Value = value;
    }
    public static int SessionShowShop { get => Offers.SessionShowShop.Value; set => Offers.SessionShowShop.Value = value; }
    public static DateTime? StartDaySubscription
    {
        get => Offers.StartDaySubscription.Value;
        set => Offers.StartDaySubscription.Value = value;
    }
    public static DateTime? EndDaySubscription { get => Offers.EndDaySubscription.Value; set => Offers.EndDaySubscription.Value = value; }
    public static DateTime? LastDayGetDailySubscription
    {
        get => Offers.LastDayGetDailySubscription.Value;
        set => Offers.LastDayGetDailySubscription.Value = value;
    }
    public static DateTime? LastDayGetMonthlySubscription
    {
        get => Offers.LastDayGetMonthlySubscription.Value;
        set => Offers.LastDayGetMonthlySubscription.Value = value;
    }
    public static int DailyRewardSubscriptionCount
    {
        get => Offers.DailyRewardSubscriptionCount.Value;
        set => Offers.DailyRewardSubscriptionCount.Value = value;
    }
    public static int MonthlyRewardSubscriptionCount
    {
        get => Offers.MonthlyRewardSubscriptionCount.Value;
        set => Offers.MonthlyRewardSubscriptionCount.Value = value;
    }
    public static int SubscriptionSubscribedType
    {
        get => Offers.SubscriptionSubscribedType.Value;
        set => Offers.SubscriptionSubscribedType.Value = value;
    }
    public static bool SubscriptionSubscribed
    {
        get => Offers.SubscriptionSubscribed.Value;
        set => Offers.SubscriptionSubscribed.Value = value;
    }
    public static DateTime? EndTimeShowSubAndroid
    {
        get => Offers.EndTimeShowSubAndroid.Value;
        set => Offers.EndTimeShowSubAndroid.Value = value;
    }
    public static CountNextTime2 InstanceOfferTime => Offers.InstanceOfferTime.SaveData;
    public static int InstanceOfferType { get => Offers.InstanceOfferType.Value; set => Offers.InstanceOfferType.Value = value; }
    public static int InstanceOfferTypeTemp
    {
        get => Offers.InstanceOfferTypeTemp.Value;
        set => Offers.InstanceOfferTypeTemp.Value = value;
    }
    public static DateTime? LastPurchasedTime { get => Offers.LastPurchasedTime.Value; set => Offers.LastPurchasedTime.Value = value; }

    /// <summary>The store's ids of the last purchases, so that one which it reports again isn't granted again.</summary>
    public static string GrantedTransactions { get => Offers.GrantedTransactions.Value; set => Offers.GrantedTransactions.Value = value; }

    public static float IAPMoney { get => Offers.IAPMoney.Value; set => Offers.IAPMoney.Value = value; }

    /// <summary>A copy of the older saved game while its own file lags behind; else empty.</summary>
    public static string UnsavedOlderGame { get => Offers.UnsavedOlderGame.Value; set => Offers.UnsavedOlderGame.Value = value; }

    public static int PremiumRewardIndex { get => Offers.PremiumRewardIndex.Value; set => Offers.PremiumRewardIndex.Value = value; }

    public static bool ClaimedPremiumRewards(int index) => Offers.ClaimedPremiumRewards.IsBitOn(index);
    public static void SetClaimedPremiumRewards(int index, bool on) => Offers.ClaimedPremiumRewards.SetBitOn(index, on);

    internal sealed class OffersValues(ValueList group)
    {
        public readonly SharedIntController IAPTotalPrice = group.Shared(Keys2.IAPTotalPrice);
        public readonly IntController2 IAPTotalPriceWeekend = group.Int(Keys2.IAPTotalPriceWeekend);
        public readonly SharedIntController IAPBuyCount = group.Shared(Keys2.IAPBuyCount);
        public readonly StringController2 IAPPackageNames = group.Text(Keys2.IAPPackageNames, SyncFuncs2.GreaterThanOrLatest);
        public readonly DateTimeController2 WeekendOfferNextTime = group.Date(Keys2.WeekendOfferNextTime);
        public readonly DateTimeController2 EndTimeShowWeekend3 = group.Date(Keys2.EndTimeShowWeekend3);
        public readonly DateTimeController2 LimitedPackStartTime = group.Date(Keys2.LimitedPackStartTime);
        public readonly DateTimeController2 SpecialBundleStartTime = group.Date(Keys2.SpecialBundleStartTime);
        public readonly IntController2 SuperOffer = group.Int(Keys2.SuperOffer, 1000);
        public readonly IntController2 NewSuperBundlePack = group.Int(Keys2.NewSuperBundlePack, -1);
        public readonly StringController2 ExtraBundle = group.Text(Keys2.ExtraBundle);
        public readonly IntController2 TypeIAP = group.Int(Keys2.TypeIAP, (int)Configs.InitTypeIAP, SyncFuncs2.GreaterThan);
        public readonly IntController2 SmallBundleInShop = group.Int(Keys2.SmallBundleInShop, (int)Configs.twoPackTypeIAPs[0]);
        public readonly IntController2 Count999ToShow1999 = group.Int(Keys2.Count999ToShow1999, SyncFuncs2.GreaterThan);
        public readonly DateTimeController2 Show2PacksTime = group.Date(Keys2.Show2PacksTime);
        public readonly IntController2 DayReceivedMembershipRewards = group.Int(Keys2.DayReceivedMembershipRewards, -1);
        public readonly StringController2 MembershipRewardsReceiveDaily = group.Text(Keys2.MembershipRewardsReceiveDaily);
        public readonly DateTimeController2 LastDayReceiveMembershipRewards = group.Date(Keys2.LastDayReceiveMembershipRewards);
        public readonly BoolController2 LogShowWeekendOffer = group.Bool(Keys2.LogShowWeekendOffer);
        public readonly IntController2 SessionBought2999 = group.Int(Keys2.SessionBought2999, SyncFuncs2.GreaterThan);
        public readonly DateTimeController2 StartTimeShowLastOneTimeOfferInshop = group.Date(Keys2.ShowLastOneTimeOfferInshop);
        public readonly IntController2 SessionShowShop = group.Int(Keys2.SessionShowShop, -1, SyncFuncs2.GreaterThan);
        public readonly DateTimeController2 StartDaySubscription = group.Date(Keys2.StartDaySubscription);
        public readonly DateTimeController2 EndDaySubscription = group.Date(Keys2.EndDaySubscription);
        public readonly DateTimeController2 LastDayGetDailySubscription = group.Date(Keys2.LastDayGetDailySubscription);
        public readonly DateTimeController2 LastDayGetMonthlySubscription = group.Date(Keys2.LastDayGetMonthlySubscription);
        public readonly IntController2 DailyRewardSubscriptionCount = group.Int(Keys2.DailyRewardSubscriptionCount);
        public readonly IntController2 MonthlyRewardSubscriptionCount = group.Int(Keys2.MonthlyRewardSubscriptionCount);
        public readonly IntController2 SubscriptionSubscribedType = group.Int(Keys2.SubscribedType, -1);
        public readonly BoolController2 SubscriptionSubscribed = group.Bool(Keys2.SubscriptionSubscribed);
        public readonly DateTimeController2 EndTimeShowSubAndroid = group.Date(Keys2.EndTimeShowSubAndroid);
        public readonly SaveDataController2<CountNextTime2> InstanceOfferTime = group.Record<CountNextTime2>(Keys2.InstanceOffer);
        public readonly IntController2 InstanceOfferType = group.Int(Keys2.InstanceOfferType, -1);
        public readonly IntController2 InstanceOfferTypeTemp = group.Int(Keys2.InstanceOfferTypeTemp, -1);
        public readonly DateTimeController2 LastPurchasedTime = group.Date(Keys2.LastPurchasedTime);
        public readonly IntController2 PremiumRewardIndex = group.Int(Keys2.PremiumRewardIndex, -1);
        public readonly FlagsController ClaimedPremiumRewards = group.Flags(Keys2.ClaimedPremiumRewards);
        public readonly StringController2 GrantedTransactions = group.Text(Keys2.GrantedTransactions, SyncFuncs2.Union);
        public readonly FloatController2 IAPMoney = group.Float(Keys2.IAPMoney, Math.Max);
        public readonly StringController2 UnsavedOlderGame = group.Text(Keys2.UnsavedOlderGame, SyncFuncs2.Local);
    }
}
