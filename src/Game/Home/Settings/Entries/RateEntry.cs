namespace Nimbril;

[SettingsEntry(110)]
internal sealed class RateEntry : SettingsButtonEntry
{
    protected override TextID Label => TextID.Text_Button_Rate;

    protected override string Icon => "icons/icon-star-full";

    protected override void OnClick() => PanelHelper.OpenPopup<IRating>();
}
