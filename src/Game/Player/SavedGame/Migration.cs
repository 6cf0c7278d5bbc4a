/*
 * Upgrades stored player values, on the device or in the cloud, by running a list of small steps,
 * each tagged with the version it starts from. VersionHandler creates one instance per upgrade,
 * calls Run with the stored version and writes the new version itself afterwards. Steps share
 * nothing but the data, the highest level and the unlock table, so a later step sees what an
 * earlier one wrote. Values still held in LocalPrefs come in through Take, which notes their names
 * in the caller's list instead of deleting them. Some steps act only when IsLocal is true, because
 * local flags and timers belong to the device.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril.SavedGame;

/// <summary>One way of stored values through the steps from their version to today's. A step never changes once it has shipped.</summary>
internal sealed partial class Migration(IDataController data, List<string> movedPreferences)
{
    /// <summary>
    /// Fails while the object is being built, before any step has changed the data.
    /// </summary>
    private readonly LevelUnlockFunctionScriptableObject _unlocks = LevelUnlockFunctionScriptableObject.Instance
        ?? throw new InvalidOperationException("There is no table of unlocks.");
    /// <summary>
    /// Read once, so all steps judge by the level the data had when the upgrade began.
    /// </summary>
    private readonly int _maxLevel = data.GetInt(Keys.MaxLevel);

    /// <summary>Each with the version that it finds.</summary>
    private (int From, Action Run)[] Steps =>
    [
        (0, UnlockFirstFeatures),
        (1, UnlockFreeVideoCoins),
        (2, UnlockStarChestTutorial),
        (3, TakeOfferFromPreferences),
        (4, MoveAmounts),
        (4, TakeMarksFromPreferences),
        (5, CopyRushFlags),
        (6, UpdateCloudOffers),
        (7, EndOldRush),
        (8, ReplaceBundle1499),
        (9, () => ChallengeSaveData.ConvertRewardRushSaveData(data)),
        (10, GiveFirstAvatars),
        (11, CopyRating),
        (12, EndHalloween),
        (13, ResetSuperOffer),
        (14, CountMembershipDays),
        (14, ReplaceBundle399),
        (14, GiveFirstBorders),
        (15, CopySumOfPurchases),
        (16, TakeHistoryFromPreferences),
        (17, SkipFirstCard),
        (18, RestartTwoPacks),
        (20, ReturnToOnetimeOffers),
        (21, CopyWeekendMark),
        (22, MarkSuperOffer),
        (23, ShowLastOnetimeOffer),
        (24, SkipBoughtBundle499),
        (25, SkipToBundle999),
    ];

    /// <summary>
    /// Runs the steps from the given version on, in the order of the list. Version 24 gets
    /// SkipBoughtBundle499 and SkipToBundle999; version 19 has no step of its own and starts with
    /// ReturnToOnetimeOffers. A new step goes last, with the present VersionHandler.Version as its
    /// From, and that constant is then raised by one; otherwise data already at that version would
    /// not reach it.
    /// </summary>
    public void Run(int version)
    {
        foreach (var step in Steps.Where(step => step.From >= version))
            step.Run();
    }

    private void UnlockFirstFeatures()
    {
        // Coins need a level above the limit, whereas the overload used below accepts the level
        // itself or a flag that is already set.
        Unlock(UnlockFunctionType.UnlockCoin, _maxLevel > _unlocks.LevelUnlockCoin);
        Unlock(UnlockFunctionType.Joker, GameFlags.JokerUnlocked, _unlocks.LevelJoker);
        Unlock(UnlockFunctionType.Clown, GameFlags.ClownUnlocked, _unlocks.LevelClown);
        Unlock(UnlockFunctionType.PoliceCar, GameFlags.PoliceCarUnlocked, _unlocks.LevelPoliceCar);
        Unlock(UnlockFunctionType.Garage, GameFlags.GarageUnlocked, _unlocks.LevelGarage);
        Unlock(UnlockFunctionType.StarChest, GameFlags.StarChestUnlocked, _unlocks.LevelStarChest);
        Unlock(UnlockFunctionType.Rush, GameFlags.RewardRushUnlocked, LevelUnlockFunctionScriptableObject.LevelRush);
        Unlock(UnlockFunctionType.Offer, GameFlags.WelcomePackUnlocked, _unlocks.LevelSpecialOffer);
        Unlock(UnlockFunctionType.LuckyWheel, GameFlags.LuckyWheel, _unlocks.LevelUnlockLuckyWheel);
    }

    private void UnlockFreeVideoCoins()
    {
        var isPassed = _maxLevel > _unlocks.LevelUnlockFreeVideoCoin;
        Unlock(UnlockFunctionType.FreeVideoCoin, isPassed);
        if (isPassed && data.IsLocal)
            Set(GameLocalFlags.FirstTimeShowFreeCoin);
    }

    /// <summary>
    /// Uses the same test as the chest itself in UnlockFirstFeatures, so whoever has the chest has
    /// its tutorial unlocked too.
    /// </summary>
    private void UnlockStarChestTutorial()
        => Unlock(UnlockFunctionType.TutorialStarChest, GameFlags.StarChestUnlocked, _unlocks.LevelStarChest);

    private void MoveAmounts()
    {
        MoveAmount(Keys.Coins, Keys.Coins2);
        data.RemoveKey(Keys.OldCoins);
        MoveAmount(Keys.ChestStars, Keys.Stars);
        MoveBooster(Keys.Jokers, Keys.Jokers2, GameFlags.JokerUnlocked);
        MoveBooster(Keys.Clowns, Keys.Clowns2, GameFlags.ClownUnlocked);
        MoveBooster(Keys.PoliceCars, Keys.PoliceCars2, GameFlags.PoliceCarUnlocked);
        Set(GameFlags.UnlimitedLives, false);
        if (!data.IsLocal)
            return;
        // Copied only if there is a date, but the old key goes in either case.
        if (data.GetDateTime(Keys.UnlimitedLivesEndTime) is { } end)
            data.SetDateTime(Keys.UnlimitedLivesEndTime2, end);
        data.RemoveKey(Keys.UnlimitedLivesEndTime);
    }

    /// <summary>A count below 0 stood for a booster that was locked.</summary>
    private void MoveBooster(string from, string to, GameFlags unlocked)
    {
        // Must come before MoveAmount, which removes the key. A stored 3 sets the flag and moves
        // 3; a stored 0 sets the flag only; a missing key reads as -1 and sets nothing.
        if (data.GetInt(from, -1) >= 0)
            Set(unlocked);
        MoveAmount(from, to);
    }

    private void MoveAmount(string from, string to)
    {
        // An amount of 0 or less is not carried over and leaves the new key as it was; a positive
        // one replaces what the new key holds.
        if (data.GetInt(from) is > 0 and var amount)
            data.SetInt(to, amount);
        data.RemoveKey(from);
    }

    private void TakeMarksFromPreferences()
    {
        if (!data.IsLocal)
            return;
        // For this preference its presence alone sets the flag, whatever its value; the same goes
        // for "firsttimegetavatar".
        Take(Configs.KEY_LOGIN_FB, _ => Set(GameFlags.LoginFB));
        Take("c3", key => data.SetInt(Keys.InterstitialWinCount, LocalPrefs.GetInt(key)));
        Take("c0", key => Set(GameLocalFlags.GetLoseReward, LocalPrefs.GetBool(key)));
        Take("d", key => Set(GameLocalFlags.FirstTimeShowFreeCoin, LocalPrefs.GetBool(key)));
        Take("firsttimegetavatar", _ => Set(GameLocalFlags.FirstTimeGetAvatar));
        Take("KeyFBName", key => CopyText(key, Keys.FacebookName));
        // Joined with the stored flag, so that a false preference can't clear a flag that is
        // already on.
        Take("rushEnded", key => Set(GameLocalFlags.ShowPopupEndRush, LocalPrefs.GetBool(key) || Has(GameLocalFlags.ShowPopupEndRush)));
        Take("SuperBundlePack", key => CopyText(key, Keys.SuperBundlePack));
        Take("NewSuperBundlePack", key => data.SetInt(Keys.NewSuperBundlePack, LocalPrefs.GetInt(key)));
        // Nothing is read from it; Take is called only to get the preference onto the list for
        // deletion.
        Take(Configs.KEY_FIRST_TIME_SPIN, static _ => { });

        void CopyText(string from, string to)
        {
            if (LocalPrefs.GetString(from) is { Length: > 0 } text)
                data.SetString(to, text);
        }
    }

    /// <summary>
    /// EndOldRush reads the local flags, so this copy has to run before it.
    /// </summary>
    private void CopyRushFlags()
    {
        if (data.IsLocal && Has(GameFlags.RewardRushClaimed))
            Set(GameLocalFlags.RewardRushClaimed);
        if (data.IsLocal && Has(GameFlags.RewardRushStarted))
            Set(GameLocalFlags.RewardRushStarted);
    }

    /// <summary>A player who had won it gets its reward; one who had most of its time left gets a new one.</summary>
    private void EndOldRush()
    {
        const int LevelAfterLast = 6;
        const int HoursLeft = 11;
        if (!data.IsLocal || !Has(GameLocalFlags.RewardRushStarted) || Has(GameLocalFlags.RewardRushClaimed))
            return;
        // A next level below 2 earns nothing, and its key stays; only the started flag is cleared
        // below.
        if (data.GetInt(Keys.RewardRushNextLevel) is >= 2 and var nextLevel)
        {
            // Level 6 or more counts as won. At level 4, an end 12 hours ahead gives a free rush
            // and one 10 hours ahead gives none; without an end time the comparison is false.
            if (nextLevel >= LevelAfterLast)
                GamePrefs.HasOldRush = true;
            else if (TimeHelper.CurrentDateTime.AddHours(HoursLeft) <= data.GetDateTime(Keys.RewardRushEndTime))
                GamePrefs.HasFreeRush = true;
            data.RemoveKey(Keys.RewardRushNextLevel);
        }
        Set(GameLocalFlags.RewardRushStarted, false);
    }

    /// <summary>
    /// The bits are added to those already stored, so avatars that were bought remain.
    /// </summary>
    private void GiveFirstAvatars() => AddBits(Keys.BoughtAvatar, FlagHelper.CreateFlags(
        UserAvatarType.PoliceGirl, UserAvatarType.Mechanic, UserAvatarType.Nurse, UserAvatarType.Pilot, UserAvatarType.PoliceBoy));

    private void GiveFirstBorders() => AddBits(Keys.BoughtAvatarBorder, FlagHelper.CreateFlags(
        UserAvatarBorderType.White, UserAvatarBorderType.Purple, UserAvatarBorderType.Green, UserAvatarBorderType.Blue));

    private void CopyRating()
    {
        if (data.IsLocal && Has(GameLocalFlags.RatedUs))
            Set(GameFlags.RatedUs);
    }

    private void EndHalloween()
    {
        if (HasDate(Keys.NextVideoTradeItemTime))
            data.SetDateTime(Keys.NextVideoTradeItemTime, null);
        Set(GameFlags.IsClaimFreeHalloweenReward);
    }

    private void TakeHistoryFromPreferences()
    {
        // The count comes from CountBuyIAP; "_c" only has to exist, and is then listed for
        // deletion.
        if (LocalPrefs.CountBuyIAP >= 1)
            Take("_c", _ => data.SetInt(Keys.BoughtIAPCount, LocalPrefs.CountBuyIAP));
        data.SetDateTime(Keys.FirstTimeOpen, TimeHelper.GlobalFirstOpenDateTime);
    }

    private void SkipFirstCard()
    {
        if (_maxLevel >= _unlocks.LevelUnlockLuckyWheel)
            Set(GameFlags.FirstDrawCard);
    }

    /// <summary>Moves a preference, if it is there.</summary>
    private void Take(string preference, Action<string> read)
    {
        if (!LocalPrefs.HasKey(preference))
            return;
        // Read first, so that a preference whose reading throws does not get onto the list for
        // deletion.
        read(preference);
        movedPreferences.Add(preference);
    }

    private void Unlock(UnlockFunctionType type, GameFlags flag, int level) => Unlock(type, Has(flag) || _maxLevel >= level);

    private void Unlock(UnlockFunctionType type, bool isDue)
    {
        // Only ever adds an unlock: when it is not due, an earlier one stays as it is.
        if (isDue)
            data.SetLong(Keys.UnlockFunctions, FlagHelper.SetFunctionUnlocked(data.GetLong(Keys.UnlockFunctions), type, true));
    }

    private bool HasDate(string key) => data.GetDateTime(key) is not null;

    private bool Has(GameFlags flag) => FlagHelper.IsOn(data.GetInt(Keys.Flags), flag);

    private bool Has(GameLocalFlags flag) => FlagHelper.IsOn(data.GetInt(Keys.LocalFlags), flag);

    private void Set(GameFlags flag, bool isOn = true) => Edit(Keys.Flags, flags => FlagHelper.SetOn(flags, flag, isOn));

    private void Set(GameLocalFlags flag, bool isOn = true) => Edit(Keys.LocalFlags, flags => FlagHelper.SetOn(flags, flag, isOn));

    private void AddBits(string key, int bits) => Edit(key, old => old | bits);

    /// <summary>A key that is missing and would be 0 stays missing: its default may be another.</summary>
    private void Edit(string key, Func<int, int> change)
    {
        var old = data.GetInt(key);
        if (change(old) is var value && value != old)
            data.SetInt(key, value);
    }
}
