using System;

namespace Nimbril;

/// <content>Coins that pile up in a piggy bank until the player buys them.</content>
public static partial class GamePrefs
{
    public static int PiggyCoins { get => GameData.PiggyCoins; set => SetPiggyCoins(value); }
    public static DateTime? NextOpenPiggyTime
    {
        get => GameData.NextOpenPiggyTime.WithinWait(RemoteConfig.NextSafeWaitTime, isGameTime: true);
        set => GameData.NextOpenPiggyTime = value;
    }
    public static int ClaimedHalfPiggy { get => GameData.IsClaimedHalfPiggy; set => GameData.IsClaimedHalfPiggy = value; }
    public static int ClaimedFullPiggy { get => GameData.IsClaimedFullPiggy; set => GameData.IsClaimedFullPiggy = value; }

    /// <summary>The bank got half full or full, and the player does not know yet.</summary>
    public static bool IsNoticeFullPiggy { get => IsFlagOn(GameFlags.NoticeFullPiggy); set => SetFlagOn(GameFlags.NoticeFullPiggy, value); }

    /// <summary>By the game's clock, like the countdown that the player sees.</summary>
    public static bool HasWaitTimeBuyPiggy => !TimeHelper.IsNowOver(NextOpenPiggyTime);

    public static bool CanCollectSafeCoin
        => RemoteConfig.ActiveSafe && IsFunctionUnlocked2(UnlockFunctionType.PiggyPack) && PiggyCoins < Configs.FullPiggyPack;

    public static void SetPiggyCoins(int piggyCoins)
    {
        var old = PiggyCoins;
        GameData.PiggyCoins = Math.Clamp(piggyCoins, 0, Configs.FullPiggyPack);
        if (Passes(Configs.HalfFullPiggyPack) || Passes(Configs.FullPiggyPack))
            IsNoticeFullPiggy = true;

        bool Passes(int coins) => old < coins && PiggyCoins >= coins;
    }

    public static void ResetClaimRewardsPiggy() => ClaimedFullPiggy = ClaimedHalfPiggy = 0;
}
