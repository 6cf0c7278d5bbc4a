namespace Nimbril;

/// <summary>The super offer of the shop runs for a while, rests, and returns with the next product.</summary>
[MenuStep(20)]
internal sealed class SuperOfferStep : MenuStep
{
    public override bool IsDue => GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.Instance!.LevelSpecialOffer;

    public override void Run(Callback done)
    {
        if (IsOver(Configs.SpecialBundleSeconds + Configs.TimeRestSpecialBundleSeconds))
            StartNext();
        MainMenu.HasSupperOffer = !GamePrefs.IsBuySuperOffer && !IsOver(Configs.SpecialBundleSeconds);
        done();
    }

    private static bool IsOver(int seconds)
        => TimeHelper.IsCurrentTimeOver(GamePrefs.SpecialBundleStartTime?.AddSeconds(seconds), overIfNoValue: true);

    private static void StartNext()
    {
        // A purchase has moved the product on already.
        if (!GamePrefs.IsBuySuperOffer)
            GamePrefs.SuperOffer = Configs.GetSpecialBunde(GamePrefs.SuperOffer);
        GamePrefs.IsBuySuperOffer = false;
        GamePrefs.SpecialBundleStartTime = TimeHelper.CurrentDateTime;
        GamePrefs.NewSuperBundlePack = SuperOffer.Unseen;
        EventAnalyticConfigs.LogEventShowSuperOffer(GamePrefs.SuperOffer);
    }
}

/// <summary>
/// Opens the limited offer's first window, and another one some weeks after a window that went by unused. It waits until the
/// player qualifies, or the few hours would pass unseen.
/// </summary>
[MenuStep(30)]
internal sealed class LimitedOfferStep : MenuStep
{
    public override bool IsDue => Configs.QualifiesForLimitedPack
        && TimeHelper.IsCurrentTimeOver(GamePrefs.LimitedPackStartTime?.AddDays(Configs.LimitedDayOffer), overIfNoValue: true);

    public override void Run(Callback done)
    {
        // The window is open after its start, not at it.
        GamePrefs.LimitedPackStartTime = TimeHelper.CurrentDateTime.AddSeconds(-1);
        PanelHelper.SetActiveSagaIcon(typeof(ILimitedOffer), true);
        done();
    }
}

[MenuStep(40)]
internal sealed class WeekendOfferStep : MenuStep
{
    public override void Run(Callback done)
    {
        PanelHome.HasWeekendOffer = Configs.HasWeekendOffer;
        done();
    }
}
