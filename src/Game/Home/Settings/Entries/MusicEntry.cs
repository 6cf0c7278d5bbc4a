namespace Nimbril;

[SettingsEntry(20)]
internal sealed class MusicEntry : SettingsSwitchEntry
{
    protected override string Name => "Music";

    protected override TextID Label => TextID.Text_Music;

    protected override bool IsOn
    {
        get => GamePrefs.MusicEnabled;
        set => SoundManager.MusicEnabled = GamePrefs.MusicEnabled = value;
    }
}
