namespace Nimbril;

/// <summary>What the player is told of a new feature.</summary>
/// <param name="Level">The level that opens it: the player hears of it as soon as he has come there.</param>
/// <param name="numerReward">How many items come with it.</param>
public readonly record struct UnlockFunctionData(UnlockFunctionType unlockFunctionType, int Level, TextID textFunctionNameID,
    TextID textDescriptionID, int numerReward = 0, TextID textTitleID = TextID.New_feature)
{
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
