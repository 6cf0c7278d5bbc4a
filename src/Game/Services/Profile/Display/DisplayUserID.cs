using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <summary>Writes the player's id into the first text at or below its object.</summary>
public sealed class DisplayUserID : Component
{
    private string _displayUserID = "";

    public void CopyUserID()
    {
        if (_displayUserID.Length == 0)
            return;
        _displayUserID.CopyToClipboard();
        PanelHelper.ShowNoticeMessage(TextID.Message_User_ID_Copied);
    }

    protected override void OnStarted()
    {
        _displayUserID = ServerHelper.DisplayUserID;
        Messenger.AddListener(EventID.ChangeLanguage, Write);
        Write();
    }

    protected override void OnRemoved() => Messenger.RemoveListener(EventID.ChangeLanguage, Write);

    private void Write()
    {
        var text = _displayUserID.Length == 0 ? "" : TextManager.GetText(TextID.Text_User_ID, _displayUserID);
        GetComponentInChildren<UiText>(includeInactive: true)?.Text = text;
    }
}
