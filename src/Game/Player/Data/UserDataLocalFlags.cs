namespace Nimbril;

/// <summary>Bit numbers of what belongs to this device.</summary>
public enum UserDataLocalFlags
{
    SoundEnabled = 0,
    MusicEnabled,
    FirstTimeGetFacebookAvatar,
    VibrationEnabled,
    PlayedTutorialMergeRainbowBus,
}
