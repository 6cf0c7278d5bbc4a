using System;

namespace Nimbril;

/// <content>Which offers the player sees next.</content>
public static partial class GamePrefs
{
    /// <summary>The current step of the chain of offers that are made once.</summary>
    public static TypeIAP TypeIAP { get => (TypeIAP)UserData.TypeIAP; set => UserData.TypeIAP = (int)value; }

    public static TypeIAP CoinBundleIAP { get => (TypeIAP)GameData.CoinBundleIAP; set => GameData.CoinBundleIAP = (int)value; }
    public static TypeIAP SuperOffer { get => (TypeIAP)UserData.SuperOffer; set => UserData.SuperOffer = (int)value; }
    public static DateTime? SpecialBundleStartTime
    {
        get => UserData.SpecialBundleStartTime.WithinWait();
        set => UserData.SpecialBundleStartTime = value;
    }
    public static DateTime? LimitedPackStartTime
    {
        get => UserData.LimitedPackStartTime.WithinWait(86400L * Configs.LimitedDayOffer);
        set => UserData.LimitedPackStartTime = value;
    }
    public static DateTime? Show2PacksTime { get => UserData.Show2PacksTime; set => UserData.Show2PacksTime = value; }
    public static int NewSuperBundlePack { get => UserData.NewSuperBundlePack; set => UserData.NewSuperBundlePack = value; }
    public static int SessionShowShop { get => UserData.SessionShowShop; set => UserData.SessionShowShop = value; }

    public static DateTime? NextTimeShowWeekendOffer { get => UserData.WeekendOfferNextTime; set => UserData.WeekendOfferNextTime = value; }

    /// <summary>The next showing of the weekend offer is to be reported.</summary>
    public static bool LogShowWeekendOffer { get => UserData.LogShowWeekendOffer; set => UserData.LogShowWeekendOffer = value; }

    public static DateTime? StartTimeShowLastOneTimeOfferInshop
    {
        get => UserData.StartTimeShowLastOneTimeOfferInshop.WithinWait(Configs.TimeNextOneTimeOffer);
        set => UserData.StartTimeShowLastOneTimeOfferInshop = value;
    }

    /// <summary>The first read that returns the larger one also starts its day.</summary>
    public static TypeIAP SmallBundleInShop
    {
        get
        {
            var bundle = (TypeIAP)UserData.SmallBundleInShop;
            if (bundle != TypeIAP.bundle_1999)
                return bundle;
            if (!RemoteConfig.ShowBundle19InShop)
                return TypeIAP.bundle_999;
            StartTimeShowLastOneTimeOfferInshop ??= TimeHelper.GetNextDateTime(Configs.TimeNextOneTimeOffer);
            return bundle;
        }
        set => UserData.SmallBundleInShop = (int)value;
    }

    /// <summary>After a purchase, before it is added to the sums.</summary>
    public static void SetNextOffer(TypeIAP boughtIAP)
    {
        if (boughtIAP == TypeIAP.coin_299)
        {
            IsBuyCoinLimitedTime = true;
            return;
        }
        if (boughtIAP == SuperOffer)
        {
            IsBuySuperOffer = true;
            SuperOffer = Configs.GetSpecialBunde(SuperOffer);
        }
        var next = Configs.GetNextOnetimeOffers(boughtIAP);
        if (next == TypeIAP.NonOffer || boughtIAP != TypeIAP)
            return;
        if (Configs.twoPackTypeIAPs.Contains(boughtIAP))
        {
            Show2PacksTime ??= TimeHelper.GetNextDateTime(Configs.TimeReset2Pack);
            StartTimeShowLastOneTimeOfferInshop ??= TimeHelper.GetNextDateTime(Configs.TimeNextOneTimeOffer);
        }
        TypeIAP = next;
    }
}
