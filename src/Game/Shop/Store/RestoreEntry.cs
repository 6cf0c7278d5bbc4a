namespace Nimbril;

/// <summary>Asks the store for what the player owns for good.</summary>
[SettingsEntry(85)]
internal sealed class RestoreEntry : SettingsButtonEntry
{
    protected override TextID Label => TextID.Text_Button_Restore;

    protected override string Icon => "icons/icon-restart";

    protected override void OnClick()
        => PanelHelper.StartWaiting(callback: static () => IAPController.Instance.RestorePurchase(OnRestored));

    private static void OnRestored(bool isSuccess)
    {
        IAPController.Instance.CheckSubscriptions();
        PanelHelper.StopWaiting();
        PanelHelper.ShowNoticeMessage(isSuccess ? TextID.Message_Restored : TextID.Message_Restore_Failed);
    }
}
