/*
 * Rewrites the stored shop state: the current one-time offer, the super offer, the two-pack timer,
 * the membership days and the sum of purchases. The Steps list runs these methods in version
 * order, and each reads what earlier steps left in the data. Several test and replace the same
 * value through Offer, so their order decides where a player ends up.
 */
using System;
using System.Collections.Generic;
using static Nimbril.TypeIAP;

namespace Nimbril.SavedGame;

/// <content>The steps that followed the shop as its offers changed.</content>
internal sealed partial class Migration
{
    /// <summary>The current step of the chain of offers that are made once.</summary>
    private TypeIAP Offer
    {
        // A missing key reads as Configs.InitTypeIAP, so steps that compare the offer also work
        // for data that never stored one.
        get => (TypeIAP)data.GetInt(Keys.WelcomePackTypeIAP, (int)Configs.InitTypeIAP);
        set => data.SetInt(Keys.WelcomePackTypeIAP, (int)value);
    }

    private static TypeIAP ToProduct(string name) => Pellwright.Helper.ToEnum(name, coin_299);

    private void TakeOfferFromPreferences()
    {
        // Adding 1 moves on to the next value of the enum and the minimum stops at bundle_999, so
        // the numeric order of TypeIAP matters. The preference is read without Take and so is not
        // listed for deletion.
        if (LocalPrefs.HasKey(Configs.KEY_BUNDLE))
            Offer = (TypeIAP)Math.Min((int)bundle_999, (int)ToProduct(LocalPrefs.GetString(Configs.KEY_BUNDLE)) + 1);
    }

    private void UpdateCloudOffers()
    {
        if (data.IsLocal)
            return;
        Unlock(UnlockFunctionType.PiggyPack, Has(GameFlags.UnlockPiggyPack) || _maxLevel >= _unlocks.LevelUnlockPiggyPack);
        if (data.GetString(Keys.SuperBundlePack) is not { Length: > 0 } name)
            return;
        data.SetInt(Keys.SuperOffer, (int)ToProduct(name));
        data.RemoveKey(Keys.SuperBundlePack);
    }

    private void ReplaceBundle1499()
    {
        if (Offer != bundle_1499)
            return;
        Offer = bundle_1999;
        if (HasDate(Keys.Show2PacksTime))
            ShowTwoPacksAnew();
    }

    private void ResetSuperOffer()
    {
        if (data.HasKey(Keys.SuperOffer))
            data.SetInt(Keys.SuperOffer, (int)NonOffer);
    }

    /// <summary>The days that are left were counted, now those that were received are.</summary>
    private void CountMembershipDays()
    {
        const int Days = Configs.AmountDayReceiveMonthly;
        var left = data.GetInt(Keys.DayRemainReceiveRewards);
        // With -1 left, one day counts as received: Days - (Days - 1) = 1. With 5 left it is Days
        // - 5.
        if (data.GetString(Keys.MembershipRewardsReceiveDaily).Length > 0)
            data.SetInt(Keys.DayReceivedMembershipRewards, Days - (left == -1 ? Days - 1 : left));
    }

    private void ReplaceBundle399()
    {
        if (Offer == bundle_399)
            Offer = bundle_499;
    }

    /// <summary>The sum had cents. Both keys are read as whole numbers now, which a fraction would turn into 0.</summary>
    private void CopySumOfPurchases()
    {
        // The fraction must be read before the same key is overwritten with a whole number: 12.99
        // becomes 13. A sum of 0 or less leaves both keys alone.
        if (data.GetFloat(Keys.SumUserIAP) is not (> 0 and var sum))
            return;
        data.SetInt(Keys.SumUserIAP, (int)MathF.Round(sum));
        data.SetInt(Keys.SumUserIAPToShowWeekend, (int)MathF.Round(sum));
    }

    private void RestartTwoPacks()
    {
        if (!HasDate(Keys.Show2PacksTime) || Configs.twoPackTypeIAPs.Contains(Offer))
            return;
        Offer = bundle_1999;
        ShowTwoPacksAnew();
    }

    private void ShowTwoPacksAnew() => data.SetDateTime(Keys.Show2PacksTime, TimeHelper.GetNextDateTime(Configs.TimeReset2Pack));

    private void ReturnToOnetimeOffers()
    {
        // Players at the two packs, by offer or by date, go to bundle_999, others to bundle_299; a
        // one-time pack stays.
        if (!Configs.IsOnetimePack(Offer))
            Offer = Offer == bundle_1999 || HasDate(Keys.Show2PacksTime) ? bundle_999 : bundle_299;
    }

    private void CopyWeekendMark()
    {
        if (Has(GameFlags.LogShowWeekendOffer))
            data.SetBool(Keys.LogShowWeekendOffer, true);
    }

    private void MarkSuperOffer()
    {
        // The "or" belongs to the pattern, so level, flag and stored offer must all fit. A missing
        // offer reads as NonOffer and fits.
        var isFirstStillOpen = _maxLevel <= Configs.LevelSuperOfferInSession && !Has(GameFlags.BuySuperOffer)
            && (TypeIAP)data.GetInt(Keys.SuperOffer, (int)NonOffer) is bundle_2999 or NonOffer;
        if (!isFirstStillOpen)
            data.SetBool(Keys.SessionBought2999, true);
    }

    private void ShowLastOnetimeOffer()
    {
        if (Offer == bundle_999)
            data.SetDateTime(Keys.ShowLastOneTimeOfferInshop, TimeHelper.CurrentDateTime);
    }

    private void SkipBoughtBundle499()
    {
        if (Offer == bundle_499 && ReadPurchases().Find(static extra => extra.typeIAP == bundle_499) is { buyCount: >= 1 })
            Offer = bundle_799;
    }

    private void SkipToBundle999()
    {
        // An entry for one of the two packs is enough; its buyCount is not looked at.
        if (!Configs.twoPackTypeIAPs.Contains(Offer)
            && ReadPurchases().Exists(static extra => Configs.twoPackTypeIAPs.Contains(extra.typeIAP)))
            Offer = bundle_999;
    }

    private List<IAPExtra> ReadPurchases() => IAPExtra.DeserializeAll(data.GetString(Keys.ExtraBundle));
}
