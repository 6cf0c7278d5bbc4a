using Engine;

namespace Nimbril;

[MenuPage(MainPanelID.Setting, 50)]
internal sealed class SettingsPage : MenuPage
{
    public override string Icon => "icons/icon-settings";

    public override TextID Title => TextID.Title_Settings;

    public override void Build(GameObject page)
    {
        var sheet = page.Sheet(Title);
        sheet.RectChild("List").Stretched(40, 84, 40, 44).Scroll(static list => list.AddComponent<SettingsList>().Build());
    }
}
