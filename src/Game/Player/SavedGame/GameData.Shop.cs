using System;

namespace Nimbril.SavedGame;

/// <content>Purchases and offers. A product is the number of its <see cref="Nimbril.TypeIAP"/>.</content>
public sealed partial class GameData
{
    public int TypeIAP { get => _values.TypeIAP.Value; set => _values.TypeIAP.Value = value; }
    public int CoinBundleIAP { get => _values.CoinBundleIAP.Value; set => _values.CoinBundleIAP.Value = value; }
    public string ExtraBundle { get => _values.ExtraBundle.Value; set => _values.ExtraBundle.Value = value; }
    public int Count999ToShow1999 { get => _values.Count999ToShow1999.Value; set => _values.Count999ToShow1999.Value = value; }
    public int SmallBundleInShop { get => _values.SmallBundleInShop.Value; set => _values.SmallBundleInShop.Value = value; }
    public int InstanceOfferType { get => _values.InstanceOfferType.Value; set => _values.InstanceOfferType.Value = value; }
    public int InstanceOfferTypeTemp { get => _values.InstanceOfferTypeTemp.Value; set => _values.InstanceOfferTypeTemp.Value = value; }
    public DateTime? LastPurchasedTime { get => _values.LastPurchasedTime.Value; set => _values.LastPurchasedTime.Value = value; }
    public CountNextTime2 InstanceOfferTime => _values.InstanceOfferTime;
    public DateTime? SpecialBundleStartTime
    {
        get => _values.SpecialBundleStartTime.Value;
        set => _values.SpecialBundleStartTime.Value = value;
    }
    public DateTime? Show2PacksTime { get => _values.Show2PacksTime.Value; set => _values.Show2PacksTime.Value = value; }
    public DateTime? LimitedPackStartTime { get => _values.LimitedPackStartTime.Value; set => _values.LimitedPackStartTime.Value = value; }
    public DateTime? StartTimeShowLastOneTimeOfferInshop
    {
        get => _values.StartTimeShowLastOneTimeOfferInshop.Value;
        set => _values.StartTimeShowLastOneTimeOfferInshop.Value = value;
    }
    public int NewSuperBundlePack { get => _values.NewSuperBundlePack.Value; set => _values.NewSuperBundlePack.Value = value; }
    public int SuperOffer { get => _values.SuperOffer.Value; set => _values.SuperOffer.Value = value; }
    public int MaxUserBuy { get => _values.MaxUserBuy.Value; set => _values.MaxUserBuy.Value = value; }
    public int SumUserBuyToShowWeekend
    {
        get => _values.SumUserBuyToShowWeekend.Value;
        set => _values.SumUserBuyToShowWeekend.Value = value;
    }
    public DateTime? NextWeekend { get => _values.NextWeekend.Value; set => _values.NextWeekend.Value = value; }
    public int BoughtIAPCount { get => _values.BoughtIAPCount.Value; set => _values.BoughtIAPCount.Value = value; }
    public DateTime? FirstTimeOpen { get => _values.FirstTimeOpen.Value; set => _values.FirstTimeOpen.Value = value; }
    public int SessionBought2999 { get => _values.SessionBought2999.Value; set => _values.SessionBought2999.Value = value; }
    public int SessionShowShop { get => _values.SessionShowShop.Value; set => _values.SessionShowShop.Value = value; }
    public int DayRemainReceiveRewards
    {
        get => _values.DayRemainReceiveRewards.Value;
        set => _values.DayRemainReceiveRewards.Value = value;
    }
    public string MembershipRewardsReceiveDaily
    {
        get => _values.MembershipRewardsReceiveDaily.Value;
        set => _values.MembershipRewardsReceiveDaily.Value = value;
    }
    public DateTime? LastDayReceiveMembershipRewards
    {
        get => _values.LastDayReceiveMembershipRewards.Value;
        set => _values.LastDayReceiveMembershipRewards.Value = value;
    }
    public int DayReceivedMembershipRewards
    {
        get => _values.DayReceivedMembershipRewards.Value;
        set => _values.DayReceivedMembershipRewards.Value = value;
    }
    public bool LogShowWeekendOffer { get => _values.LogShowWeekendOffer.Value; set => _values.LogShowWeekendOffer.Value = value; }
    public int DailyRewardSubscriptionCount
    {
        get => _values.DailyRewardSubscriptionCount.Value;
        set => _values.DailyRewardSubscriptionCount.Value = value;
    }
    public int MonthlyRewardSubscriptionCount
    {
        get => _values.MonthlyRewardSubscriptionCount.Value;
        set => _values.MonthlyRewardSubscriptionCount.Value = value;
    }
    public DateTime? StartDaySubscription { get => _values.StartDaySubscription.Value; set => _values.StartDaySubscription.Value = value; }
    public DateTime? EndDaySubscription { get => _values.EndDaySubscription.Value; set => _values.EndDaySubscription.Value = value; }
    public int SubscriptionSubscribedType
    {
        get => _values.SubscriptionSubscribedType.Value;
        set => _values.SubscriptionSubscribedType.Value = value;
    }
    public DateTime? LastDayGetDailySubscription
    {
        get => _values.LastDayGetDailySubscription.Value;
        set => _values.LastDayGetDailySubscription.Value = value;
    }
    public DateTime? LastDayGetMonthlySubscription
    {
        get => _values.LastDayGetMonthlySubscription.Value;
        set => _values.LastDayGetMonthlySubscription.Value = value;
    }
    public bool SubscriptionSubscribed { get => _values.SubscriptionSubscribed.Value; set => _values.SubscriptionSubscribed.Value = value; }
    public DateTime? EndTimeShowSubAndroid
    {
        get => _values.EndTimeShowSubAndroid.Value;
        set => _values.EndTimeShowSubAndroid.Value = value;
    }

    // These two change nothing now: the next merge with the cloud gives the value to both sides.
    public void SetTypeIAP(int typeIAP) => _values.TypeIAP.SetNextSyncValue(typeIAP);
    public void SetCount999ToShow1999(int count) => _values.Count999ToShow1999.SetNextSyncValue(count);
}
