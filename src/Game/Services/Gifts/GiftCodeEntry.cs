namespace Nimbril;

[SettingsEntry(70)]
internal sealed class GiftCodeEntry : SettingsButtonEntry
{
    protected override TextID Label => TextID.Text_Gift_Code;

    protected override string Icon => "icons/icon-gift";

    protected override ColorType Color => ColorType.Yellow;

    protected override void OnClick() => PanelHelper.OpenPopup<IGiftCode>();
}
