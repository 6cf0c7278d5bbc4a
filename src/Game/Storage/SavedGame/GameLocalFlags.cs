/*
 * Packs the device's marks into one int, apart from GameFlags, whose bits differ even under the
 * same name: RatedUs is 4 here and 16777216 there, so neither number can be cast to the other
 * type.
 */
using System;

namespace Nimbril;

/// <summary>Marks of the older saved game that belong to the device.</summary>
[Flags]
public enum GameLocalFlags
{
    SoundEnabled = 1,
    MusicEnabled = 2,
    RatedUs = 4,
    NewZone = 8,
    GetLoseReward = 16,
    FirstTimeShowFreeCoin = 32,
    FirstTimeGetAvatar = 64,
    ShowPopupEndRush = 128,
    NewFreeVideoCoin = 256,
    RewardRushClaimed = 512,
    RewardRushStarted = 1024,
    MiniGameWon = 2048,
    RewardEventRedeemed1 = 4096,
    RewardEventRedeemed2 = 8192,
    RewardEventRedeemed3 = 16384,
    RefreshedRedeem = 32768,
    ZoneReward = 65536,
    VibrationEnabled = 131072,
    PlayedTutorialMergeRainbowBus = 262144,
    /// <summary>
    /// 131072 + 2 + 1: vibration, music and sound are on.
    /// </summary>
    Default = 131075,
}
