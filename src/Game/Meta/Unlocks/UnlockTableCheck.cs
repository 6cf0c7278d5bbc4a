namespace Nimbril;

internal sealed class UnlockTableCheck : ConfigCheck
{
    public override void Run()
    {
        Expect("LevelUnlockFunctionScriptableObject", LevelUnlockFunctionScriptableObject.Instance is not null);
        foreach (var feature in LevelUnlockFunctionScriptableObject.Instance?.UnlockFunctionDatas ?? [])
        {
            Expect($"LevelUnlockFunctionScriptableObject: a feature with an icon, not {feature.unlockFunctionType}",
                UIFactory.GetUnlockIcon(feature.unlockFunctionType) is not null);
        }
    }
}
