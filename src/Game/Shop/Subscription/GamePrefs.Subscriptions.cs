using System;

namespace Nimbril;

/// <content>Purchases that pay out over time: the subscription and the membership.</content>
public static partial class GamePrefs
{
    public static bool Subscribed { get => UserData.SubscriptionSubscribed; set => UserData.SubscriptionSubscribed = value; }
    public static TypeIAP SubscribedType
    {
        get => (TypeIAP)UserData.SubscriptionSubscribedType;
        set => UserData.SubscriptionSubscribedType = (int)value;
    }
    public static DateTime? StartDaySubscription { get => UserData.StartDaySubscription; set => UserData.StartDaySubscription = value; }
    public static DateTime? EndDaySubscription { get => UserData.EndDaySubscription; set => UserData.EndDaySubscription = value; }
    public static DateTime? EndTimeShowSubAndroid { get => UserData.EndTimeShowSubAndroid; set => UserData.EndTimeShowSubAndroid = value; }
    public static DateTime? LastDayGetDailySubscription
    {
        get => UserData.LastDayGetDailySubscription.WithinWait(isGameTime: true);
        set => UserData.LastDayGetDailySubscription = value;
    }
    public static DateTime? LastDayGetMonthlySubscription
    {
        get => UserData.LastDayGetMonthlySubscription.WithinWait(isGameTime: true);
        set => UserData.LastDayGetMonthlySubscription = value;
    }
    public static int DailyRewardSubscriptionCount
    {
        get => UserData.DailyRewardSubscriptionCount;
        set => UserData.DailyRewardSubscriptionCount = value;
    }
    public static int MonthlyRewardSubscriptionCount
    {
        get => UserData.MonthlyRewardSubscriptionCount;
        set => UserData.MonthlyRewardSubscriptionCount = value;
    }

    public static bool MonthlySubscribed => Subscribed && SubscribedType == Configs.typeMonthlySubscription;

    /// <summary>Once a day, from midnight on.</summary>
    public static bool HasDailySubscriptionRewards
        => Subscribed && TimeHelper.IsNowOver(LastDayGetDailySubscription?.Date.AddDays(1));

    /// <summary>Once a month, from its first day on.</summary>
    public static bool HasMonthlySubscriptionRewards
        => Subscribed
            && TimeHelper.IsNowOver(LastDayGetMonthlySubscription is { } last ? new DateTime(last.Year, last.Month, 1).AddMonths(1) : null);

    /// <summary>Answers whether there was one already.</summary>
    public static bool SetSubscriptionSubscribed(TypeIAP subscriptionType, DateTime startTime, DateTime endTime)
    {
        var wasSubscribed = Subscribed;
        (StartDaySubscription, EndDaySubscription, SubscribedType, Subscribed) = (startTime, endTime, subscriptionType, true);
        return wasSubscribed;
    }

    public static void SetClaimedDailySubscription()
    {
        LastDayGetDailySubscription = TimeHelper.Now;
        DailyRewardSubscriptionCount++;
    }

    public static void SetClaimedMonthlySubscription()
    {
        LastDayGetMonthlySubscription = TimeHelper.Now;
        MonthlyRewardSubscriptionCount++;
    }

    public static void SetClaimedSubscription(bool hasMonthlyRewards)
    {
        SetClaimedDailySubscription();
        if (hasMonthlyRewards)
            SetClaimedMonthlySubscription();
        AnalyticsManager.LogEventClaimSubRewards(
            $"{SubscribedType}|{MonthlyRewardSubscriptionCount}|{DailyRewardSubscriptionCount}|{hasMonthlyRewards.ToInt()}");
    }

    /// <summary>True also without a subscription. The last day has one more day of grace.</summary>
    public static bool CheckSubscriptionExpired()
    {
        if (!Subscribed || EndDaySubscription is not { } end)
            return true;
        if (!TimeHelper.IsNowOver(end.AddDays(1)))
            return false;
        Subscribed = false;
        return true;
    }

    /// <summary>Days of the membership that were claimed; -1 without one.</summary>
    public static int DayReceivedMembershipRewards
    {
        get => UserData.DayReceivedMembershipRewards;
        set => UserData.DayReceivedMembershipRewards = value;
    }
    public static string MembershipRewardsReceiveDaily
    {
        get => UserData.MembershipRewardsReceiveDaily;
        set => UserData.MembershipRewardsReceiveDaily = value;
    }
    public static DateTime? LastDayReceiveMembershipRewards
    {
        get => UserData.LastDayReceiveMembershipRewards;
        set => UserData.LastDayReceiveMembershipRewards = value;
    }
    public static bool HasMembershipReward => DayReceivedMembershipRewards is >= 0 and < Configs.AmountDayReceiveMonthly;
}
