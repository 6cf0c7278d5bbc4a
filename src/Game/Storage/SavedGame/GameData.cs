using System;
using Nimbril.MiniGames;

namespace Nimbril.SavedGame;

/// <summary>The older saved game, as far as the game still reads it.</summary>
public sealed class GameData
{
    /// <summary>The version of the data that this build writes.</summary>
    public const int CurrentVersion = 26;

    public int MaxLevel { get; set; } = 1;

    public string NewUserID { get; set; } = "";

    public int Flags { get; set; }

    public int LocalFlags { get; set; } = (int)GameLocalFlags.Default;

    public int FirstInstallDataVersion { get; set; } = CurrentVersion;

    public TypeIAP CoinBundleIAP { get; set; } = TypeIAP.bundle_coin_399;

    public int PiggyCoins { get; set; }

    public DateTime? NextOpenPiggyTime { get; set; }

    public int ClaimedHalfPiggy { get; set; }

    public int ClaimedFullPiggy { get; set; }

    public int ChestStars { get; set; }

    public int CountStarChest { get; set; }

    public DateTime? StarChestStartTime { get; set; }

    public DateTime? FreeChestReadyTime { get; set; }

    public DateTime? FreeCoinsVideoEndTime { get; set; }

    public int StartRewardStars { get; set; }

    public int ClaimedStartRewards { get; set; }

    public string FreeGiftCode { get; set; } = "";

    public DateTime? NextVideoTradeItemTime { get; set; }

    public int IndexEventReward { get; set; }

    public int BoughtAvatar { get; set; }

    public int BoughtAvatarBorder { get; set; }

    public MiniGamesSaveData MiniGamesSaveData { get; } = new();

    public ChallengeSaveData RushSaveData { get; } = new();

    public ChallengeSaveData AdventureSaveData { get; } = new();

    public void UnlockAllAvatar() => BoughtAvatar = (1 << 25) - 1;

    public void UnlockAllAvatarBorder() => BoughtAvatarBorder = (1 << 9) - 1;
}
