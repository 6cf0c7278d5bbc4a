namespace Nimbril;

/// <summary>Nothing waits to be paid, so it ends without a word. Dice that are left lapse.</summary>
[MenuStep(330, MenuStepKind.Must)]
internal sealed class RollAndWinEndStep : MenuStep
{
    public override bool IsDue => GamePrefs.DuringRollAndWin && GamePrefs.RollAndWinOver;

    public override void Run(Callback done)
    {
        GamePrefs.RollAndWinEnded = true;
        AnalyticsManager.LogEndRollAndWin();
        PanelHome.RefreshEventIcon(typeof(IPopupRollnWin));
        done();
    }
}

[MenuStep(530, MenuStepKind.EventStart)]
internal sealed class RollAndWinStartStep : MenuStep
{
    public override bool IsDue => RollAndWinEvent.HasInvitation;

    public override void Run(Callback done) => RollAndWinEvent.LoadBundles(haveCome =>
    {
        if (!haveCome)
        {
            done();
            return;
        }
        RollAndWinEvent.Open(() =>
        {
            PanelHome.SetForceShowLevelInfo();
            done();
        }, done);
    });
}

[MenuStep(535, MenuStepKind.EventStart)]
internal sealed class RollAndWinOfferStep() : EventOfferStep<IRollnWinOffer>(GamePrefs.RollAndWinSaveData.Id)
{
    public override bool IsDue
        => base.IsDue && GamePrefs.RollAndWinPlayedTutorial && RollAndWinEvent.HasOffer && RollAndWinEvent.HasBundles;
}
