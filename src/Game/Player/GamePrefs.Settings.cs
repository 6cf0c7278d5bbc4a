/*
 * Shows switches and one-time marks as plain booleans, though most of them are single flags in
 * UserData. The type of the flag picks the set: UserDataLocalFlags for sound, music, vibration and
 * the tutorial mark, UserDataFlags for the others kept as flags. A new switch needs a flag in one
 * of the two enums.
 */
namespace Nimbril;

/// <content>Settings of this device, and marks of what was done once.</content>
public static partial class GamePrefs
{
    public static bool SoundEnabled
    {
        get => UserData.IsOn(UserDataLocalFlags.SoundEnabled);
        set => UserData.SetOn(UserDataLocalFlags.SoundEnabled, value);
    }
    public static bool MusicEnabled
    {
        get => UserData.IsOn(UserDataLocalFlags.MusicEnabled);
        set => UserData.SetOn(UserDataLocalFlags.MusicEnabled, value);
    }
    public static bool VibrationEnabled
    {
        get => UserData.IsOn(UserDataLocalFlags.VibrationEnabled);
        set => UserData.SetOn(UserDataLocalFlags.VibrationEnabled, value);
    }

    public static bool PlayedTutorialMergeRainbowBus
    {
        get => UserData.IsOn(UserDataLocalFlags.PlayedTutorialMergeRainbowBus);
        set => UserData.SetOn(UserDataLocalFlags.PlayedTutorialMergeRainbowBus, value);
    }

    public static bool RatedUs { get => UserData.IsOn(UserDataFlags.RatedUs); set => UserData.SetOn(UserDataFlags.RatedUs, value); }
    /// <summary>
    /// Reading this grants nothing; it only tells whether the ClaimedLoseRewards flag is set.
    /// </summary>
    public static bool GetLoseReward
    {
        get => UserData.IsOn(UserDataFlags.ClaimedLoseRewards);
        set => UserData.SetOn(UserDataFlags.ClaimedLoseRewards, value);
    }
    public static bool NewZone { get => UserData.NewZone; set => UserData.NewZone = value; }
    public static bool ZoneReward { get => UserData.HasZoneReward; set => UserData.HasZoneReward = value; }

    /// <summary>
    /// The getter can be true while the flag is off, namely when both PremiumApp and PaidApp hold.
    /// Setting false then clears the flag but the property still reads true.
    /// </summary>
    public static bool AdsRemoved
    {
        get => (RemoteConfig.PremiumApp && Configs.PaidApp) || UserData.IsOn(UserDataFlags.AdsRemoved);
        set => UserData.SetOn(UserDataFlags.AdsRemoved, value);
    }
}
