using Engine;
using Nimbril.SavedGame;

namespace Nimbril;

/// <summary>
/// Merges the saved game with the server's copy now, and tells how that went. What was played elsewhere needs a new main menu.
/// </summary>
[SettingsEntry(80)]
internal sealed class CloudEntry : SettingsButtonEntry
{
    public override bool IsShown => UserData.CloudController.Authenticated;

    protected override TextID Label => TextID.Text_Button_Cloud;

    protected override string Icon => "icons/icon-save";

    protected override void OnClick() => PanelHelper.StartWaiting(callback: static () =>
    {
        if (UserData.CloudController.Ready)
            UserData.SyncCloud(UserData.CloudController, GroupFlags.All, OnSynced);
        else
            OnSynced(SyncCloudResult.NotReady);
    });

    private static void OnSynced(SyncCloudResult result)
    {
        var isSuccess = result is SyncCloudResult.Success or SyncCloudResult.None;
        AnalyticsManager.LogSyncCloud(isSuccess);
        PanelHelper.StopWaiting();
        if (isSuccess && UserData.HasNews)
        {
            GameDataManager.DoResult(SyncResult.DataChanged, null);
            return;
        }
        var saved = StandInWeb.IsStandIn(RemoteConfig.UserDataURL) ? TextID.Message_Cloud_Saved_Stand_In : TextID.Message_Cloud_Saved;
        PanelHelper.ShowNoticeMessage(isSuccess ? saved : TextID.Message_Cloud_Failed);
    }
}
