using System;

namespace Nimbril;

/// <content>Which offers may show now.</content>
public static partial class Configs
{
    /// <summary>The super offer comes early, during play.</summary>
    public static bool SuperOfferInSession
        => !GamePrefs.BoughtSuperOfferUnder60 && GamePrefs.MaxLevel <= LevelSuperOfferInSession && RemoteConfig.SuperOfferUnder60;

    public static TypeIAP CurrentSuperOffer
        => GamePrefs.IsBuySuperOffer || !MainMenu.HasSupperOffer ? TypeIAP.NonOffer : GamePrefs.SuperOffer;

    public static bool VideoFreeCoinEnabled => RemoteConfig.VideoFreeCoinEnabled;

    public static bool CanShowMemberShip
        => GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.LevelUnlockMonthlyOffer && !GamePrefs.HasMembershipReward;

    public static bool CanShowSubScription() => false;

    public static bool CanShowTwoPack => GamePrefs.Show2PacksTime is not null && twoPackTypeIAPs.Contains(GamePrefs.TypeIAP);

    /// <summary>The next super offer; players who have spent enough get the larger ones.</summary>
    public static TypeIAP GetSpecialBunde(TypeIAP current)
    {
        if (!GamePrefs.IsBuySuperOffer && SuperOfferInSession)
            return TypeIAP.bundle_2999;
        return current switch
        {
            TypeIAP.bundle_2999 => TypeIAP.bundle_3999,
            TypeIAP.bundle_3999 when GamePrefs.SumUserBuy >= RemoteConfig.ValueSuperOffer2 || HasBoughtSuperOffer => TypeIAP.bundle_7999,
            TypeIAP.bundle_7999 when GamePrefs.SumUserBuy >= RemoteConfig.ValueSuperOffer3 => TypeIAP.bundle_9999,
            _ => TypeIAP.bundle_2999,
        };
    }

    private static bool HasBoughtSuperOffer
        => IAPExtraHelper.GetBoughtCount(TypeIAP.bundle_2999) + IAPExtraHelper.GetBoughtCount(TypeIAP.bundle_3999) >= 1;

    public static DateTime GetEndTimeLimited
        => GamePrefs.LimitedPackStartTime?.AddSeconds(LimitedTimeLive) ?? TimeHelper.CurrentDateTime;

    public static bool QualifiesForLimitedPack
        => GamePrefs.TotalIAPMoney > LimitedMoney && !(GamePrefs.PoliceCars > 0 && GamePrefs.Clowns > 0);

    public static bool CanShowLimitedPack
        => GamePrefs.LimitedPackStartTime is { } start && QualifiesForLimitedPack
            && TimeHelper.IsCurrentTimeOver(start) && GetEndTimeLimited > TimeHelper.CurrentDateTime;

    public static DateTime? BlackFridayOfferEndTime => RemoteConfig.BlackFridayEndTime?.AddDays(1);

    /// <summary>What the events sell, once in each edition, and where that is kept.</summary>
    private static (TypeIAP Pack, Func<bool> IsBought, Action Mark)[] EventPacks =>
    [
        (RacePackTypeIAPs[0], static () => GamePrefs.BoughtTournamentOffer, static () => GamePrefs.BoughtTournamentOffer = true),
        (RacePackTypeIAPs[1], static () => GamePrefs.BoughtTournamentOffer2, static () => GamePrefs.BoughtTournamentOffer2 = true),
        (RollnWinPackTypeIAPs[0], static () => GamePrefs.BoughtRollAndWinOffer1, static () => GamePrefs.BoughtRollAndWinOffer1 = true),
        (RollnWinPackTypeIAPs[1], static () => GamePrefs.BoughtRollAndWinOffer2, static () => GamePrefs.BoughtRollAndWinOffer2 = true),
        (DecoPackTypeIAPs[0], static () => GamePrefs.BoughtDecoSimulationOffer1, static () => GamePrefs.BoughtDecoSimulationOffer1 = true),
        (DecoPackTypeIAPs[1], static () => GamePrefs.BoughtDecoSimulationOffer2, static () => GamePrefs.BoughtDecoSimulationOffer2 = true),
    ];

    /// <summary>Whether an event's offer was bought already, with the lives that belong to it.</summary>
    public static bool IgnoreMaxLiveInBunlde(TypeIAP t) => Array.Exists(EventPacks, row => row.Pack == t && row.IsBought());

    /// <summary>Does nothing for other products.</summary>
    internal static void MarkEventPack(TypeIAP bought) => Array.Find(EventPacks, row => row.Pack == bought).Mark?.Invoke();
}
