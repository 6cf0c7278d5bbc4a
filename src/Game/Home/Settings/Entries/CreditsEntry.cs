namespace Nimbril;

[SettingsEntry(120)]
internal sealed class CreditsEntry : SettingsButtonEntry
{
    protected override TextID Label => TextID.Title_Credits;

    protected override string Icon => "icons/icon-info";

    protected override void OnClick() => PanelHelper.OpenPopup<ICredit>();
}
