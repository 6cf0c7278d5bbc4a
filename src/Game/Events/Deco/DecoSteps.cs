namespace Nimbril;

/// <summary>Ends the event without a word, unless the game was closed between a build and the reward that it had earned.</summary>
[MenuStep(340, MenuStepKind.Must)]
internal sealed class DecoEndStep : MenuStep
{
    public override bool IsDue => GamePrefs.DuringDecoSimulation && GamePrefs.DecoSimulationOver;

    public override void Run(Callback done)
    {
        if (GamePrefs.DecoSimulationRewardPoints == 0)
        {
            End(done);
            return;
        }
        // Only the tuning tells whether something is owed; without it the end waits for the next visit.
        DecoSimulationConfigsAssetBundle.TryGet(tuning =>
        {
            if (tuning is null)
                done();
            else
                DecoEvent.ClaimStages(null, () => End(done));
        }, EventBundles.Timeout);
    }

    private static void End(Callback done)
    {
        GamePrefs.DecoSimulationEnded = true;
        GamePrefs.DecoSimulationSaveData.Resume(RemoteConfig.DecoSimulationId);
        AnalyticsManager.LogEndNewEvent(NewEventType.DecoXmas);
        PanelHome.RefreshEventIcon(typeof(IPopupDecoSimulation));
        AssetBundleConfigs.ClearDecoSimulation();
        done();
    }
}

[MenuStep(540, MenuStepKind.EventStart)]
internal sealed class DecoStartStep : MenuStep
{
    public override bool IsDue => DecoEvent.HasInvitation;

    public override void Run(Callback done) => PanelHome.LoadDecoSimulationAssetBundle(haveCome =>
    {
        if (!haveCome)
        {
            done();
            return;
        }
        DecoEvent.Invite(() => PanelHelper.ShowPopupDecoSimulation(() =>
        {
            PanelHome.SetForceShowLevelInfo();
            done();
        }), done);
    });
}

[MenuStep(542, MenuStepKind.EventStart)]
internal sealed class DecoOfferStep() : EventOfferStep<IDecoSimulationOffer>(GamePrefs.DecoSimulationSaveData.Id)
{
    public override bool IsDue => base.IsDue && GamePrefs.DecoSimulationPlayedTutorial2 && DecoEvent.HasOffer && DecoEvent.HasBundles;
}

/// <summary>The reminder is due from a day's first visit on, until it finds room or the player opens the event by himself.</summary>
[MenuStep(50)]
internal sealed class DecoNewDayStep : MenuStep
{
    public override void Run(Callback done)
    {
        if (GamePrefs.MaxLevel >= RemoteConfig.LevelUnlockDecoSimulation && GamePrefs.CheckNewDay2())
            MainMenu.ShowPopupDuringEvent = true;
        done();
    }
}

[MenuStep(545, MenuStepKind.Budgeted)]
internal sealed class DecoReminderStep : MenuStep
{
    public override bool IsDue
        => MainMenu.ShowPopupDuringEvent && DecoEvent.HasBundles && DecoEvent.IsOpen && GamePrefs.DecoSimulationStarted
            && GamePrefs.CanCollectDecoSimulationPoint;

    public override void Run(Callback done)
    {
        MainMenu.ShowPopupDuringEvent = false;
        PanelHelper.GetInstanceOr<IPopupDuringEvent>(done)?.OnSetData(
                DecoSimulationConfigsAssetBundle.TextEventTitle ?? "", DecoSimulationConfigsAssetBundle.TextDuringMessage ?? "",
                DecoSimulationConfigsAssetBundle.TextButtonDuringPopup ?? "", DecoSimulationAssetBundle.BackgroundDuringEvent,
                DecoSimulationAssetBundle.BackgroundTitleDuringEvent, GamePrefs.DecoSimulationEndTime)
            .OnOpen(() => PanelHelper.ShowPopupDecoSimulation(done), done);
    }
}
