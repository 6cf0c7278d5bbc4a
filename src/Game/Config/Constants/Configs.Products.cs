using System.Collections.Immutable;
using static Nimbril.TypeIAP;

namespace Nimbril;

/// <content>Products by their part in the shop.</content>
public static partial class Configs
{
    public const TypeIAP typeIAPCoinBundleOneTimePurchase = coin_299;
    public const TypeIAP typeIAPCoinBundleInsteadOneTimePurchase = coin_399;
    public const TypeIAP typeIAPCoinBundleMostPopular = coin_1499;
    public const TypeIAP typeIAPCoinBundleBestValue = coin_9999;
    public const TypeIAP typeIAPFirstOneTimeOffer = bundle_299;
    public const TypeIAP typeIAPLimitedBooster = limited_booster_1999;
    public const TypeIAP typeMembershipPack = membership_1999;
    public const TypeIAP typeDailyMembershipPack = membership_daily;
    public const TypeIAP typeIAPPiggyPack = piggy_499;
    public const TypeIAP typeIAPBundleRetry = retry_399;
    public const TypeIAP InitTypeIAP = bundle_299;
    public const TypeIAP typeQuarterlySubscription = subscription_3999;

    public const int PiggyPackSave = 5;
    public const int HalfFullPiggyPack = 100;
    public const int FullPiggyPack = 150;
    public const int AddPiggyCoin = 5;
    public const int PremiumUserBuyed = 10;
    public const float LimitedMoney = 40;
    public const int LimitedDayOffer = 28;
    public const int AmountDayReceiveMonthly = 30;

    public static ImmutableArray<TypeIAP> multiPackTypeIAPsFree { get; } =
    [
        weekend_499, weekend_999, weekend_1499, weekend_1_2999,
    ];

    public static ImmutableArray<TypeIAP> multiPackTypeIAPsPremium1 { get; } =
    [
        weekend_1_999, weekend_1_1999, weekend_1_2999, weekend_1_3999,
    ];

    public static ImmutableArray<TypeIAP> multiPackTypeIAPsPremium2 { get; } =
    [
        weekend_2_1499, weekend_2_2999, weekend_2_4999, weekend_2_9999,
    ];

    public static ImmutableArray<TypeIAP> twoPackTypeIAPs { get; } = [bundle_999, bundle_1999];

    public static ImmutableArray<TypeIAP> BlackFridayPackTypeIAPs { get; } =
    [
        bundle_blackfriday_999, bundle_blackfriday_2999,
    ];

    public static ImmutableArray<TypeIAP> RollnWinPackTypeIAPs { get; } = [bundle_rollnwin_799, bundle_rollnwin_1999];

    public static ImmutableArray<TypeIAP> RacePackTypeIAPs { get; } = [bundle_race_799, bundle_race_1999];

    public static ImmutableArray<TypeIAP> DecoPackTypeIAPs { get; } = [bundle_deco_799, bundle_deco_1999];

    public static ImmutableArray<TypeIAP> NonConsumabelPackIDs { get; } = [remove_ads_499];

    public static ImmutableArray<TypeIAP> SubscriptionPackIDs { get; } =
    [
        subscription_499, subscription_1999, subscription_3999,
    ];

    public static ImmutableArray<TypeIAP> AvailableIAPBundle { get; } =
    [
        bundle_299, retry_399, bundle_499, bundle_799, bundle_999, bundle_1999, bundle_2999, bundle_3999, bundle_7999,
        bundle_9999, weekend_499, weekend_999, weekend_1499, weekend_1999, weekend_1_999, weekend_1_1999,
        weekend_1_2999, weekend_1_3999, weekend_2_1499, weekend_2_2999, weekend_2_4999, weekend_2_9999,
    ];

    public static ImmutableArray<TypeIAP> AvailableIAPPackIDs { get; } =
    [
        coin_299, coin_399, coin_799, coin_1499, coin_2999, bundle_299, bundle_399, bundle_499, bundle_799,
        bundle_999, bundle_1499, bundle_1999, bundle_2999, bundle_3999, bundle_7999, bundle_9999, retry_399,
        weekend_499, weekend_999, weekend_1499, weekend_1999, weekend_1_999, weekend_1_1999, weekend_1_2999,
        weekend_1_3999, weekend_2_1499, weekend_2_2999, weekend_2_4999, weekend_2_9999, weekend_3_1999,
        weekend_3_4999, weekend_3_9999, weekend_3_19999, bundle_14999, bundle_34999, bundle_39999, coin_1999,
        coin_3999, coin_7999, coin_9999, membership_1999, superpass_999, superpass_1999, superpass_499,
        superpass_1499, bundle_race_999, bundle_race_1999, bundle_rollnwin_999, bundle_rollnwin_1999,
        bundle_instance_2999, bundle_instance_3999, bundle_instance_7999, bundle_instance_9999,
        bundle_blackfriday_999, bundle_blackfriday_2999, bundle_rollnwin_799, bundle_deco_799, bundle_deco_1999,
        superpass_799, bundle_race_799,
        // Without these two the piggy bank and the limited offer could sell nothing.
        piggy_499, limited_booster_1999,
    ];
}
