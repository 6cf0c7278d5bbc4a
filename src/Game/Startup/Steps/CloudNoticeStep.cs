namespace Nimbril;

/// <summary>Tells the player when the game that was loaded is not the one that they left on this device.</summary>
[LoadingStep(810)]
internal sealed class CloudNoticeStep : LoadingStep
{
    public override float? TimeLimit => null;

    public override void Run(Callback done)
    {
        if (SavedGameStep.Result == SyncResult.UnknownVersion)
            UpdateStep.ShowUpdate(TextID.Message_Saved_Game_Needs_Update, done);
        else
            PanelHelper.ShowCloudNotice(SavedGameStep.Result, done);
    }
}
