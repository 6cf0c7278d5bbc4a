namespace Nimbril;

/// <summary>What the player is told of a new feature.</summary>
/// <param name="level">Winning it opens the feature.</param>
/// <param name="numerReward">How many items come with it.</param>
public readonly record struct UnlockFunctionData(UnlockFunctionType unlockFunctionType, int level, TextID textFunctionNameID,
    TextID textDescriptionID, int numerReward = 0, TextID textTitleID = TextID.New_feature)
{
    /// <summary>The level that counts: some are decided by the service outside.</summary>
    public int Level => unlockFunctionType switch
    {
        UnlockFunctionType.PremiumReward => RemoteConfig.LevelUnlockPremiumReward,
        UnlockFunctionType.BrainOut => RemoteConfig.BrainOutUnlockLevel,
        UnlockFunctionType.ParkingJam => RemoteConfig.ParkingJamUnlockLevel,
        _ => level,
    };

    /// <summary>
    /// Gives the player what comes with the feature, in the same save as the mark that he has it. Null when nothing does.
    /// </summary>
    internal ItemData? Grant()
    {
        if (numerReward <= 0)
            return null;
        GamePrefs.SetFunctionUnlocked(unlockFunctionType);
        var item = new ItemData(unlockFunctionType.ToItemType(), numerReward);
        AnalyticsManager.LogGetItem(item, GetFromType.Unlock);
        GamePrefs.ClaimReward(item);
        return item;
    }
}
