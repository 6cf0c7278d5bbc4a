/*
 * Shows a popup after a cloud sync when the result needs the player's attention, and carries on
 * through the caller's callback. ShowCloudNotice picks the texts and stores the popup,
 * IsCloudNoticeOpen reads it, and OnRead clears it once the player answers.
 */
using Engine;
using Nimbril;

public static partial class PanelHelper
{
    private static readonly PerGame<IPopupConfirm?> _cloudNotice = new();

    public static bool IsCloudNoticeOpen => _cloudNotice.Value.Exists();

    /// <summary>Tells what the cloud has brought. Its button is the only way on. Other results call back at once.</summary>
    public static void ShowCloudNotice(SyncResult result, Callback callback)
    {
        (TextID Title, TextID Message, TextID Button)? texts = result switch
        {
            SyncResult.DataChanged => (TextID.Cloud_Data_Changed_Title, TextID.Cloud_Data_Changed_Message, TextID.Cloud_Reload_Button),
            SyncResult.AccountChanged
                => (TextID.Cloud_Account_Changed_Title, TextID.Cloud_Account_Changed_Message, TextID.Cloud_Reload_Button),
            SyncResult.CloudSaveFound => (TextID.Cloud_Save_Found_Title, TextID.Cloud_Save_Found_Message, TextID.Text_Button_Ok),
            _ => null,
        };
        // The pattern does not match null, so results without texts end here.
        if (texts is not var (title, message, button))
        {
            callback();
            return;
        }
        _cloudNotice.Value = ShowPopupConfirm(title, message, button, OnRead, OnRead);
        _cloudNotice.Value?.DisableButtonClose(canClose: false);

        void OnRead()
        {
            // Cleared before the callback, because the callback may open another notice, which
            // clearing afterwards would forget.
            _cloudNotice.Value = null;
            callback();
        }
    }
}
