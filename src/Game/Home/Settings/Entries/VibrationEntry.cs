namespace Nimbril;

[SettingsEntry(30)]
internal sealed class VibrationEntry : SettingsSwitchEntry
{
    public override bool IsShown => Helper.HasVibrator();

    protected override string Name => "Vibration";

    protected override TextID Label => TextID.Text_Vibration;

    protected override bool IsOn { get => GamePrefs.VibrationEnabled; set => GamePrefs.VibrationEnabled = value; }
}
