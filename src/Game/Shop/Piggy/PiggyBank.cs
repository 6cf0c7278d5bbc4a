using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>How coins get into the piggy bank, and out of it.</summary>
public static class PiggyBank
{
    private static readonly PerGame<int?> _coinsBeforeWin = new();

    /// <summary>What it held before a win that has yet to be shown.</summary>
    internal static int? CoinsBeforeWin { get => _coinsBeforeWin.Value; set => _coinsBeforeWin.Value = value; }

    /// <summary>0 below half full, 1 from there on, 2 when full.</summary>
    public static int GetStage(int coins) => coins >= Configs.FullPiggyPack ? 2 : coins >= Configs.HalfFullPiggyPack ? 1 : 0;

    public static void OnNewLevelWon()
    {
        if (!GamePrefs.CanCollectSafeCoin)
            return;
        CoinsBeforeWin = GamePrefs.PiggyCoins;
        GamePrefs.PiggyCoins += Configs.AddPiggyCoin;
    }

    /// <summary>
    /// It was paid for. The payment may be an earlier run's, whose last coins were never saved: it gives half a bank at least.
    /// </summary>
    public static void PayOut(Callback? onClose)
    {
        PanelHelper.ShowReward(ItemType.Coin, int.Max(GamePrefs.PiggyCoins, Configs.HalfFullPiggyPack), onClose);
        (GamePrefs.PiggyCoins, GamePrefs.IsNoticeFullPiggy) = (0, false);
        GamePrefs.NextOpenPiggyTime = TimeHelper.Now.AddSeconds(RemoteConfig.NextSafeWaitTime);
        PanelReward.SaveWithOlderGame();
        Messenger.Broadcast(EventID.BuyPiggyPack);
    }

    /// <summary>
    /// Books the reward, and returns it to be shown. The notice is used up only here, so that a celebration that is cut short comes again.
    /// </summary>
    public static List<ItemData> ClaimMilestone()
    {
        var isFull = GamePrefs.PiggyCoins >= Configs.FullPiggyPack;
        if (isFull)
            GamePrefs.ClaimedFullPiggy = 1;
        else
            GamePrefs.ClaimedHalfPiggy = 1;
        GamePrefs.IsNoticeFullPiggy = false;
        Messenger.Broadcast(EventID.ClaimedPiggyRewards, isFull.ToInt(), true);
        var gift = ReferenceStorage.GetPiggyRewardsData(isFull.ToInt());
        PanelHelper.ClaimRewards(gift);
        PanelReward.SaveWithOlderGame();
        return gift;
    }
}

/// <summary>Shows once how the bank fills; from then on its icon tells.</summary>
[LevelStep(LevelMoment.WinClosed, 100)]
internal sealed class CollectPiggyStep : LevelStep
{
    public override bool IsDue => PiggyBank.CoinsBeforeWin is not null && Invitation.IsDue<ICollectSafeCoin>(1) && Interruption.HasRoom;

    public override void Run(Callback done)
    {
        var coins = PiggyBank.CoinsBeforeWin!.Value;
        PiggyBank.CoinsBeforeWin = null;
        Interruption.Note();
        Invitation.Note<ICollectSafeCoin>(1);
        PanelHelper.ShowCollectPiggyCoin(coins, Configs.AddPiggyCoin, done);
    }
}

/// <summary>
/// The bank has got half full or full. Its present waits for new features alone: the one for half a bank is gone once that is full.
/// </summary>
[MenuStep(370, MenuStepKind.Must)]
internal sealed class PiggyNoticeStep : MenuStep
{
    public override bool IsDue => GamePrefs.IsNoticeFullPiggy && !MainMenu.HasUnlockFunction;

    public override void Run(Callback done) => PanelHelper.ShowPiggyPack(done);
}
