using Engine;

namespace Nimbril;

[MenuPage(MainPanelID.Setting, 50)]
internal sealed class SettingsPage : MenuPage
{
    public override string Icon => "icons/icon-gear";

    public override TextID Title => TextID.Title_Settings;

    public override void Build(GameObject page)
    {
        var sheet = page.Sheet(Title);
        sheet.RectChild("List").Stretched(24, 84, 24, 44).Scroll(list => list.AddComponent<SettingsList>().Build(sheet.Rect!));
    }
}
