using System.Collections.Generic;

namespace Nimbril;

/// <summary>A roll that is booked already, for the board to show.</summary>
/// <param name="Stage">In which it began.</param>
/// <param name="Lap">In which it began.</param>
/// <param name="Prize">On the cell where it ends.</param>
/// <param name="StageRewards">Null unless it has finished the stage.</param>
internal sealed record DiceMove(int Face, int Stage, int Lap, RollAndWinItem? Prize, List<ItemData>? StageRewards);

/// <summary>
/// The rules of roll and win. Each step books all that follows from it at once, so closing the game while the board shows it
/// loses nothing.
/// </summary>
internal static class RollAndWinEvent
{
    public const int StartDice = 3;

    public static bool HasBundles => RollAndWinAssetBundle.Active && RollAndWinConfig.Active;

    /// <summary>The player has joined, and its time isn't up.</summary>
    public static bool IsOpen => RollAndWinAssetBundle.IsRunning && !GamePrefs.RollAndWinOver;

    /// <summary>Whoever has opened the board, maybe on another device, needs none.</summary>
    public static bool HasInvitation
        => IsOpen && !GamePrefs.RollAndWinStarted && Invitation.IsDue<IPopupStartRollnWin>(GamePrefs.RollAndWinSaveData.Id);

    /// <summary>Nothing is sold before the invitation.</summary>
    public static bool HasOffer
        => IsOpen && !HasInvitation && !(GamePrefs.BoughtRollAndWinOffer1 && GamePrefs.BoughtRollAndWinOffer2);

    public static void LoadBundles(Callback<bool> callback) => EventBundles.Load<RollAndWinAssetBundle, RollAndWinConfig>(callback);

    /// <summary>Opens the board. A new edition invites first; after a no it waits behind its icon.</summary>
    public static void Open(Callback? onClose, Callback? onNo)
    {
        if (!HasInvitation)
        {
            PanelHelper.ShowPopupRollnWin(onClose);
            return;
        }
        Invitation.Note<IPopupStartRollnWin>(GamePrefs.RollAndWinSaveData.Id);
        IconRollnWinOffer.Refresh();
        Invitation.Show<IPopupStartRollnWin>(() => PanelHelper.ShowPopupRollnWin(onClose), () => onNo?.Invoke());
    }

    /// <summary>Turns the stored points into as many dice as they pay for, and returns how many that is.</summary>
    /// <param name="broadcast">False when the dice are to fly to their counter.</param>
    public static int ExchangePoints(bool broadcast)
    {
        var rate = RollAndWinConfig.DiceExchangeRate;
        if (rate < 1 || GamePrefs.RollAndWinPoints < rate)
            return 0;
        var count = GamePrefs.RollAndWinPoints / rate;
        GamePrefs.RollAndWinPoints -= count * rate;
        GamePrefs.AddRollAndWinDices(count, broadcast);
        Messenger.Broadcast(EventID.EventItemChanged, GamePrefs.RollAndWinPoints);
        return count;
    }

    /// <summary>Takes a die, moves the token and grants what it wins.</summary>
    public static DiceMove Roll()
    {
        var (stage, lap, from) = (GamePrefs.RollAndWinCurrentStage, GamePrefs.RollAndWinCurrentLap, GamePrefs.RollAndWinCurrentCell);
        var totalLap = RollAndWinConfig.GetLapCount(stage);
        GamePrefs.RollAndWinPlayedTutorial = true;
        GamePrefs.RollAndWinDices--;
        GamePrefs.RollCount++;

        var face = RollAndWinHelper.GetRandomDice(stage, lap, from);
        var cell = (from + face) % RollAndWinConfig.CellCount;
        var completesLap = cell < from;
        var (nextStage, nextLap) = !completesLap ? (stage, lap) : lap >= totalLap - 1 ? (stage + 1, 0) : (stage, lap + 1);
        AnalyticsManager.LogRollDice(face, nextStage, nextLap, cell);
        if (completesLap)
        {
            AnalyticsManager.LogCompleteLap(stage, lap, totalLap);
            GamePrefs.RollAndWinCurrentLap++;
        }
        GamePrefs.RollAndWinCurrentCell = cell;

        var prize = RollAndWinConfig.GetItems(stage).Find(item => item.CellId == cell);
        if (prize is not null)
        {
            AnalyticsManager.LogGetRollAndWinRewards(prize.ItemType, prize.Amount);
            PanelReward.ClaimReward(prize.ToItemData);
        }
        return new DiceMove(face, stage, lap, prize, TryFinishStage());
    }

    /// <summary>When the laps are done, begins the next stage and grants the rewards of the old one. Returns those, or null.</summary>
    public static List<ItemData>? TryFinishStage()
    {
        var stage = GamePrefs.RollAndWinCurrentStage;
        if (stage > RollAndWinConfig.MaxStage || GamePrefs.RollAndWinCurrentLap < RollAndWinConfig.GetLapCount(stage))
            return null;
        (GamePrefs.RollAndWinCurrentStage, GamePrefs.RollAndWinCurrentLap) = (stage + 1, 0);
        var rewards = RollAndWinConfig.GetRewards(stage);
        PanelReward.ClaimRewards(rewards);
        return rewards;
    }
}
