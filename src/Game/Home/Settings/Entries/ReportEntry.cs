namespace Nimbril;

[SettingsEntry(100)]
internal sealed class ReportEntry : SettingsButtonEntry
{
    protected override TextID Label => TextID.Title_Report;

    protected override string Icon => "icons/icon-edit";

    protected override void OnClick() => PanelHelper.OpenPopup<IBugReport>();
}
