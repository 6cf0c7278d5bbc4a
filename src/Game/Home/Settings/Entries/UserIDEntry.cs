using Engine;
using Pellwright.Server;

namespace Nimbril;

[SettingsEntry(210)]
internal sealed class UserIDEntry : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Foot;

    public override bool IsShown => !string.IsNullOrEmpty(ServerHelper.UserID);

    public override void Build(GameObject cell)
        => PanelHelper.SetText(cell.Text(TextID.Blank_Text, 24, PopupBuilding.Ink), TextID.Text_User_ID, ServerHelper.UserID!);
}
