namespace Nimbril;

[SettingsEntry(40)]
internal sealed class LanguageEntry : SettingsButtonEntry
{
    protected override TextID Label => TextID.Title_Language;

    protected override string Icon => "icons/icon-globe";

    protected override void OnClick() => PanelHelper.OpenPopup<ILanguage>();
}
