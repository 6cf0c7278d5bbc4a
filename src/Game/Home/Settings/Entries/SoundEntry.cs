namespace Nimbril;

[SettingsEntry(10)]
internal sealed class SoundEntry : SettingsSwitchEntry
{
    protected override string Name => "Sound";

    protected override TextID Label => TextID.Text_Sound;

    protected override bool IsOn
    {
        get => GamePrefs.SoundEnabled;
        set => SoundManager.SoundEnabled = GamePrefs.SoundEnabled = value;
    }
}
