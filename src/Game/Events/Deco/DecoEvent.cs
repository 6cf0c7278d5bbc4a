namespace Nimbril;

/// <summary>How things stand with the decoration game.</summary>
internal static class DecoEvent
{
    public static bool HasBundles => DecoSimulationAssetBundle.Active && DecoSimulationConfigsAssetBundle.Active;

    /// <summary>The player has joined, and its time isn't up.</summary>
    public static bool IsOpen => DecoSimulationAssetBundle.IsRunning && !GamePrefs.DecoSimulationOver;

    /// <summary>Whoever has begun, maybe on another device, needs none.</summary>
    public static bool HasInvitation => IsOpen && !GamePrefs.DecoSimulationStarted
        && Invitation.IsDue<IPopupStartDecoSimulation>(GamePrefs.DecoSimulationSaveData.Id);

    /// <summary>Nothing is sold before the invitation.</summary>
    public static bool HasOffer
        => IsOpen && !HasInvitation && !(GamePrefs.BoughtDecoSimulationOffer1 && GamePrefs.BoughtDecoSimulationOffer2);

    /// <summary>A yes begins the edition; after a no it waits behind its icon.</summary>
    public static void Invite(Callback onYes, Callback onNo)
    {
        Invitation.Note<IPopupStartDecoSimulation>(GamePrefs.DecoSimulationSaveData.Id);
        IconDecoSimulationOffer.Refresh();
        var popup = PanelHelper.GetInstance<IPopupStartDecoSimulation>()!;
        popup.OnShow(DecoSimulationConfigsAssetBundle.TextStartMessage, () => Invitation.Answer(popup, Begin, onNo),
            TextID.text_button_join_now);

        void Begin()
        {
            GamePrefs.DecoSimulationStarted = true;
            AnalyticsManager.LogStartNewEvent(NewEventType.DecoXmas);
            onYes();
        }
    }

    /// <summary>Pays every stage that is reached, one after the other.</summary>
    /// <param name="onClaimed">Called for each stage when its reward has been shown.</param>
    public static void ClaimStages(Callback<int>? onClaimed, Callback then)
    {
        if (!GamePrefs.HasDecoSimulationReward(out var stage))
        {
            then();
            return;
        }
        GamePrefs.ClaimeDecoSimulationStageRewards(stage, _ =>
        {
            onClaimed?.Invoke(stage);
            ClaimStages(onClaimed, then);
        });
    }
}
