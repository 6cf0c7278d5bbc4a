namespace Nimbril;

[MenuStep(380, MenuStepKind.Budgeted)]
internal sealed class AnnouncementStep : MenuStep
{
    public override void Run(Callback done) => MainMenu.Instance!.StartCheckUnlockFunction(done);
}

/// <summary>The next level teaches it, so its announcement doesn't wait for a quieter visit.</summary>
[MenuStep(155, MenuStepKind.Must)]
internal sealed class TaughtFeaturesStep : MenuStep
{
    public override void Run(Callback done)
    {
        foreach (var feature in Feature.All)
        {
            var data = LevelUnlockFunctionScriptableObject.Instance!.GetUnlockFunctionData(feature.Data.unlockFunctionType);
            if (!feature.IsTaught || data.Level >= GamePrefs.MaxLevel || GamePrefs.IsFunctionUnlocked2(data.unlockFunctionType))
                continue;
            MainMenu.Instance!.Announce(data, () => Run(done));
            return;
        }
        done();
    }
}
