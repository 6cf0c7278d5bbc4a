using System;
using System.Collections.Generic;
using System.Linq;
using Tuning = Nimbril.DecoSimulationConfigsAssetBundle;

namespace Nimbril;

/// <content>The rules of the decoration game, which need its tuning.</content>
public static partial class GamePrefs
{
    /// <summary>Every stage is claimed. Not while the stages are unknown.</summary>
    public static bool WonDecoSimulation => Tuning.Active && DecoSimulationSaveData.ClaimedAllStagesRewards(Tuning.StageRewards);

    public static bool CanCollectDecoSimulationPoint => DuringDecoSimulation && !WonDecoSimulation && !DecoSimulationOver;

    /// <summary>Nothing is left to build. Not while the objects are unknown.</summary>
    public static bool FinishedDecoSimulation => Tuning.Active && Enumerable.Range(0, Tuning.DecoObjectCount).All(IsMaxLevelDecoSimulation);

    /// <summary>A reward waits, or may wait for all that is known without the tuning.</summary>
    private static bool HasUnsettledDecoSimulation
        => DuringDecoSimulation && DecoSimulationRewardPoints > 0 && (!Tuning.Active || HasDecoSimulationReward());

    public static bool IsMaxLevelDecoSimulation(int index) => GetDecoObjectLevel(index) >= Tuning.GetLevelMax(index);

    public static int GetUpgradeDecoSimulationCost(int index) => Tuning.GetUpgradeData(index, GetDecoObjectLevel(index)).Cost;

    /// <summary>True when the object is finished.</summary>
    public static bool GetUpgradeDecoSimulationCost(int index, out int cost)
    {
        cost = GetUpgradeDecoSimulationCost(index);
        return IsMaxLevelDecoSimulation(index);
    }

    public static void GetUpgradeDecoSimulationCost(int index, out int level, out int maxLevel, out int cost)
        => Tuning.GetUpgradeData(index, level = GetDecoObjectLevel(index), out maxLevel, out cost);

    /// <summary>Buys the object's next level. False, with nothing changed, when it has none or the points are too few.</summary>
    public static bool UpgradeDecoSimulation(int index, out int level, out int cost)
    {
        level = GetDecoObjectLevel(index);
        if (GetUpgradeDecoSimulationCost(index, out cost) || DecoSimulationPoints < cost)
            return false;
        SetDecoSimulationPoints(DecoSimulationPoints - cost, broadcast: false);
        DecoSimulationRewardPoints = Math.Min(DecoSimulationRewardPoints + cost, Tuning.MaxRewardPoints);
        SetDecoObjectLevel(index, ++level);
        AnalyticsManager.LogBuildDecoEvent(Tuning.GetName(index)!, level, DecoSimulationTotalPoints, DecoSimulationPoints,
            DecoSimulationSaveData.Stage, NewEventType.DecoXmas);
        return true;
    }

    public static bool HasDecoSimulationReward() => HasDecoSimulationReward(out _);

    /// <param name="index">The first stage that is reached and not claimed.</param>
    public static bool HasDecoSimulationReward(out int index)
    {
        var stages = Tuning.RewardPoints ?? [];
        for (index = 0; index < stages.Length; index++)
        {
            if (DecoSimulationRewardPoints >= stages[index] && !ClaimedDecoSimulationStageRewards(index))
                return true;
        }
        index = 0;
        return false;
    }

    /// <summary>Its points are for this event alone, and come on top of those that the player has won already.</summary>
    public static void ClaimeDecoSimulationTutorialRewards(Callback? callback)
    {
        var items = Tuning.FirstReward?.listItem ?? [];
        foreach (var item in items)
        {
            if (item.itemType == ItemType.EventItem)
                DecoSimulationPoints += item.number;
            else
                PanelReward.ClaimReward(item);
        }
        PanelHelper.ShowReward2(items, callback);
    }

    /// <param name="callback">Called when the reward has been shown, with whether the event is won.</param>
    public static void ClaimeDecoSimulationStageRewards(int index, Callback<bool>? callback)
    {
        List<ItemData> items = Tuning.GetRewardData(index)?.listItem ?? [];
        SetClaimedDecoSimulationStageRewards(index, isClaimed: true);
        AnalyticsManager.LogClaimRewardNewEvent(index, NewEventType.DecoXmas);
        PanelHelper.ShowReward(items, () => callback?.Invoke(WonDecoSimulation));
    }
}
