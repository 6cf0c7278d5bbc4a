namespace Nimbril;

internal sealed class UnlockTableCheck : ConfigCheck
{
    /// <summary>With fewer levels than this the game is not whole yet, and features may open beyond its end.</summary>
    private const int FullLevelCount = 300;

    public override void Run()
    {
        Expect("LevelUnlockFunctionScriptableObject", LevelUnlockFunctionScriptableObject.Instance is not null);
        foreach (var feature in LevelUnlockFunctionScriptableObject.Instance?.UnlockFunctionDatas ?? [])
        {
            Expect($"LevelUnlockFunctionScriptableObject: a feature with an icon, not {feature.unlockFunctionType}",
                UIFactory.GetUnlockIcon(feature.unlockFunctionType) is not null);
            Expect($"LevelUnlockFunctionScriptableObject: a level for {feature.unlockFunctionType} that the game has",
                Configs.MAX_LEVEL < FullLevelCount || feature.Level <= Configs.MAX_LEVEL);
        }
    }
}
