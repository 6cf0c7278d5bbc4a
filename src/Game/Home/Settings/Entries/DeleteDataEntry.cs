using Pellwright.Server;

namespace Nimbril;

[SettingsEntry(190)]
internal sealed class DeleteDataEntry : SettingsButtonEntry
{
    protected override TextID Label => TextID.Text_Button_Delete_Data;

    protected override string Icon => "icons/icon-bin";

    protected override ColorType Color => ColorType.Red;

    protected override void OnClick()
        => PanelHelper.ShowConfirmQuitOrRestart(
            TextManager.GetText(TextID.Title_Delete_Data), TextManager.GetText(TextID.Message_Delete_Data), OnConfirmed, null,
            TextManager.GetText(TextID.Text_Button_Delete), TextManager.GetText(TextID.Text_Button_Keep), null);

    private static void OnConfirmed() => Delete(static isDeleted =>
    {
        if (isDeleted)
            Loading.Reload();
    });

    /// <summary>After a success the player is held off until the caller has loaded the game anew. Of a failure he is told.</summary>
    internal static void Delete(Callback<bool> callback)
    {
        AnalyticsManager.LogEvent(EventAnalyticConfigs.RemoveData, ServerHelper.UserID);
        PanelHelper.StartWaiting(callback: () => ServerHelper.RemoveCurrentUserAndAddNewUser(isDeleted =>
        {
            if (!isDeleted)
            {
                PanelHelper.StopWaiting();
                PanelHelper.ShowNoticeMessage(TextID.Message_Delete_Failed);
            }
            callback(isDeleted);
        }));
    }
}
