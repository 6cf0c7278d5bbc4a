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
            TextManager.GetText(TextID.Title_Delete_Data), TextManager.GetText(TextID.Message_Delete_Data), Delete, null,
            TextManager.GetText(TextID.Text_Button_Delete), TextManager.GetText(TextID.Text_Button_Keep), null);

    private static void Delete()
    {
        AnalyticsManager.LogEvent(EventAnalyticConfigs.RemoveData, ServerHelper.UserID);
        PanelHelper.StartWaiting(callback: static () => ServerHelper.RemoveCurrentUserAndAddNewUser(Loading.Reload));
    }
}
