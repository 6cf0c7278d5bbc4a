using System;

namespace Nimbril;

/// <content>The decoration game.</content>
public static partial class GamePrefs
{
    public static DecoSimulationSaveData DecoSimulationSaveData => UserData.DecoSimulationSaveData;

    public static bool DecoSimulationStarted { get => DecoSimulationSaveData.Started; set => DecoSimulationSaveData.Started = value; }
    public static bool DecoSimulationEnded { get => DecoSimulationSaveData.Ended; set => DecoSimulationSaveData.Ended = value; }
    public static bool DecoSimulationPlayedTutorial
    {
        get => DecoSimulationSaveData.PlayedTutorial;
        set => DecoSimulationSaveData.PlayedTutorial = value;
    }
    public static bool DecoSimulationPlayedTutorial2
    {
        get => DecoSimulationSaveData.PlayedTutorial2;
        set => DecoSimulationSaveData.PlayedTutorial2 = value;
    }
    public static bool BoughtDecoSimulationOffer1
    {
        get => DecoSimulationSaveData.BoughtOffer1;
        set => DecoSimulationSaveData.BoughtOffer1 = value;
    }
    public static bool BoughtDecoSimulationOffer2
    {
        get => DecoSimulationSaveData.BoughtOffer2;
        set => DecoSimulationSaveData.BoughtOffer2 = value;
    }
    public static DateTime? DecoSimulationEndTime { get => DecoSimulationSaveData.EndTime; set => DecoSimulationSaveData.EndTime = value; }

    public static int DecoSimulationPoints { get => DecoSimulationSaveData.Points; set => DecoSimulationSaveData.SetPoints(value); }
    public static int DecoSimulationTotalPoints => DecoSimulationSaveData.TotalPoints;
    public static int DecoSimulationRewardPoints
    {
        get => DecoSimulationSaveData.RewardPoints;
        set => DecoSimulationSaveData.RewardPoints = value;
    }

    public static void SetDecoSimulationPoints(int points, bool broadcast)
    {
        DecoSimulationPoints = points;
        Broadcast(EventID.EventItemChanged, points, broadcast);
    }

    public static int GetDecoObjectLevel(int index) => DecoSimulationSaveData.GetLevel(index);
    public static void SetDecoObjectLevel(int index, int level) => DecoSimulationSaveData.SetLevel(index, level);
    public static bool ClaimedDecoSimulationStageRewards(int stage) => DecoSimulationSaveData.ClaimedStageRewards(stage);
    public static void SetClaimedDecoSimulationStageRewards(int stage, bool isClaimed)
        => DecoSimulationSaveData.SetClaimedStageRewards(stage, isClaimed);

    public static bool DuringDecoSimulation => DecoSimulationSaveData.IsRunning;
    public static bool DecoSimulationOver => TimeHelper.IsNowOver(DecoSimulationEndTime);

    /// <summary>Joins a new edition; true until it is opened for the first time. The old one must be settled first.</summary>
    public static bool HasNewDecoSimulation
        => RemoteConfig.DecoSimulationEnabled && !HasUnsettledDecoSimulation
            && JoinOrWait(DecoSimulationSaveData, RemoteConfig.DecoSimulationId, RemoteConfig.DecoSimulationEndTime,
                RemoteConfig.DecoSimulationJoinDay);
}
