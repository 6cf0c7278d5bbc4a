using System;

namespace Nimbril;

/// <summary>What the shop offers, when and to whom.</summary>
public static partial class RemoteConfig
{
    private static readonly IntController _dayStartWeekend = new("day_weekend_special_start", 4);
    public static int DayStartWeekend => _dayStartWeekend.Value;

    private static readonly IntController _dayEndWeekend = new("day_weekend_special_end", 2);
    public static int DayEndWeekend => _dayEndWeekend.Value;

    private static readonly IntController _levelUnlockMembership = new("level_unlock_membership", 60);
    public static int LevelUnlockMembership => _levelUnlockMembership.Value;

    private static readonly IntController _valueResetWeekend = new("value_reset_weekend", 20);
    public static int ValueResetWeekend => _valueResetWeekend.Value;

    private static readonly IntArrayController _iapRequiredShowWeekends = new("iap_required_show_weekends", 0, 20, 80);
    public static int ValueWeekend1 => _iapRequiredShowWeekends.ForceGet(0);
    public static int ValueWeekend2 => _iapRequiredShowWeekends.ForceGet(1);
    public static int ValueWeekend3 => _iapRequiredShowWeekends.ForceGet(2);

    private static readonly IntArrayController _iapRequiredShowSuperoffer = new("iap_required_show_superoffer", 0, 50, 80);
    public static int ValueSuperOffer2 => _iapRequiredShowSuperoffer.ForceGet(1);
    public static int ValueSuperOffer3 => _iapRequiredShowSuperoffer.ForceGet(2);

    private static readonly IntController _levelUnlockWeekend = new("lvl_unlock_weekend", 30);
    public static int LevelUnlockWeekend => _levelUnlockWeekend.Value;

    private static readonly IntController _dayToShowWeekend = new("day_show_weekend", 3);
    public static int DayToShowWeekend => _dayToShowWeekend.Value;

    private static readonly BoolController _weekendIngame = new("weekend_ingame", false);
    public static bool WeekendIngame => _weekendIngame.Value;

    private static readonly IntController _purchaseTimeOut = new("iap_time_out", 20);
    public static int PurchaseTimeOut => _purchaseTimeOut.Value;

    private static readonly IntController _subscriptionExtraMaxLive = new("subscription_maxlive", 3);
    public static int SubscriptionExtraMaxLive => _subscriptionExtraMaxLive.Value;

    private static readonly BoolController _logShopEngagement = new("log_shop_engagement", false);
    public static bool LogShopEngagement => _logShopEngagement.Value;

    private static readonly IntArrayController _winShowOffers = new("win_show_offers", 3, 2);
    public static int GetWinToShowOffer(int index) => _winShowOffers.ForceGet(index);

    private static readonly BoolController _superOfferUnder60 = new("offer_60", false);
    public static bool SuperOfferUnder60 => _superOfferUnder60.Value;

    private static readonly BoolController _showBundle19InShop = new("bundle_19_in_shop", false);
    public static bool ShowBundle19InShop => _showBundle19InShop.Value;

    private static readonly BoolController _bundle999UnderSuperInShop = new("bundle_9_in_shop", true);
    public static bool Bundle999UnderSuperInShop => _bundle999UnderSuperInShop.Value;

    private static readonly IntController _blackFridayUnlockLevel = new("blackfriday_unlock_level", 30);
    public static int BlackFridayUnlockLevel => _blackFridayUnlockLevel.Value;

    private static readonly DateTimeController _blackFriday = new("black_friday", "25/11/2022");
    public static DateTime? BlackFridayEndTime => _blackFriday.DateTime;

    private static readonly IntArrayController _androidShowSubscriptionDays = new("day_show_sub_android", 1);
    public static bool IsSubscriptionDay(int dayOfWeek) => _androidShowSubscriptionDays.Contains(dayOfWeek);

    private static readonly IntController _androidSubUnlockLevel = new("android_sub_level", 150);

    private static readonly IntController _androidSubIAPRequire = new("android_sub_iap_require", 0);

    private static readonly IntController _androidSubDuration = new("android_sub_duration", 6);

    private static readonly IntController _instanceOfferMinutes = new("instance_offer_minutes", 180);
    public static int InstanceOfferMinutes => _instanceOfferMinutes.Value;

    private static readonly IntController _instanceOfferDuration = new("instance_offer_duration", 180);
    public static int InstanceOfferDuration => _instanceOfferDuration.Value;

    private static readonly IntController _instanceOfferCount = new("instance_offer_count", 1);
    public static int InstanceOfferCount => _instanceOfferCount.Value;

    private static readonly BoolController _instanceOfferEnabled = new("enable_instance_offer", false);
    public static bool InstanceOfferEnabled => _instanceOfferEnabled.Value;

    private static readonly IntController _dayPurchasedShowInstanceOffer = new("day_purchased_show_io", 5);
    public static int DayPurchasedShowInstanceOffer => _dayPurchasedShowInstanceOffer.Value;

    private static readonly IntController _levelUnlockOnetime = new("level_unlock_onetime", 10);
    public static int LevelUnlockOnetime => _levelUnlockOnetime.Value;

    private static readonly IntController _levelUnlockNoAds = new("level_unlock_noads", 5);
    public static int LevelUnlockNoAds => _levelUnlockNoAds.Value;

    private static readonly BoolController _noAdsEnabled = new("enable_noads", false);
    public static bool NoAdsEnabled => _noAdsEnabled.Value;
    public static bool CanShowRemoveAd
        => NoAdsEnabled && GamePrefs.MaxLevel >= LevelUnlockNoAds && !GamePrefs.AdsRemoved && !GamePrefs.Subscribed;

    private static readonly IntController _iapRemoveAds = new("iap_remove_noads", 19);
    public static int IAPRemoveAds => _iapRemoveAds.Value;

    private static readonly IntController _interstitialCountToShowOffer = new("interstitial_shownoads", 2);

    /// <summary>At least one: whoever has seen no ad has none to remove.</summary>
    public static int InterstitialCountToShowOffer => Math.Max(1, _interstitialCountToShowOffer.Value);

    private static readonly BoolController _shopTestEnabled = new("enable_shop_test", false);
    public static bool ShopTestEnabled => _shopTestEnabled.Value;

    private static readonly BoolController _premiumApp = new("enable_premium_app", false);
    public static bool PremiumApp => _premiumApp.Value;

    private static readonly IntController _uliveInWeekend = new("ulive_weekend", 0);
    public static int UliveInWeekend => _uliveInWeekend.Value;

    private static readonly IntController _uliveInSuperOffer = new("ulive_superoffer", 0);
}
