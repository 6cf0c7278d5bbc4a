using Engine;
using Pellwright.Server;

namespace Nimbril;

[SettingsEntry(210)]
internal sealed class UserIDEntry : SettingsEntry
{
    public override SettingsSection Section => SettingsSection.Foot;

    public override bool IsShown => !string.IsNullOrEmpty(ServerHelper.UserID);

    public override void Build(GameObject cell)
        => cell.Text("", 26, PopupBuilding.Ink).With<TouchArea>().Pressable(cell.AddComponent<DisplayUserID>().CopyUserID);
}
