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
    /// <summary>An edition that has ended before its board was ever opened still counts as new.</summary>
    public override bool IsDue => GamePrefs.MaxLevel >= RemoteConfig.LevelUnlockRollAndWin && GamePrefs.HasNewRollAndWin
        && RollAndWinEvent.IsOpen && Invitation.IsDue<IPopupStartRollnWin>(GamePrefs.RollAndWinSaveData.Id);

    public override void Run(Callback done) => RollAndWinEvent.LoadBundles(haveCome =>
    {
        if (!haveCome)
        {
            done();
            return;
        }
        PanelHome.RefreshEventIcon(typeof(IPopupRollnWin));
        Invitation.Note<IPopupStartRollnWin>(GamePrefs.RollAndWinSaveData.Id);
        Invitation.Show<IPopupStartRollnWin>(() => PanelHelper.ShowPopupRollnWin(() =>
        {
            PanelHome.SetForceShowLevelInfo();
            done();
        }), done);
    });
}

[MenuStep(535, MenuStepKind.EventStart)]
internal sealed class RollAndWinOfferStep() : EventOfferStep<IRollnWinOffer>(GamePrefs.RollAndWinSaveData.Id)
{
    public override bool IsDue
        => base.IsDue && GamePrefs.RollAndWinPlayedTutorial && RollAndWinEvent.HasOffer && RollAndWinEvent.HasBundles;
}
