using System;

namespace Nimbril;

/// <content>The rocket rise.</content>
public static partial class GamePrefs
{
    public static RocketRiseSaveData RocketRiseSaveData => UserData.RocketRiseSaveData;

    public static bool RocketRiseReady { get => RocketRiseSaveData.Ready; set => RocketRiseSaveData.Ready = value; }
    public static bool RocketRiseStarted { get => RocketRiseSaveData.Started; set => RocketRiseSaveData.Started = value; }
    public static bool RocketRiseEnded { get => RocketRiseSaveData.Ended; set => RocketRiseSaveData.Ended = value; }
    public static int RocketRiseCurrentStage { get => RocketRiseSaveData.CurrentStage; set => RocketRiseSaveData.CurrentStage = value; }
    public static int RocketRisePoints { get => RocketRiseSaveData.CurrentPoints; set => RocketRiseSaveData.SetPoints(value); }
    public static int RocketRiseTotalPoints => RocketRiseSaveData.TotalPoints;
    public static DateTime? RocketRiseEndTime { get => RocketRiseSaveData.EndTime; set => RocketRiseSaveData.EndTime = value; }

    public static bool DuringRocketRise => RocketRiseSaveData.IsRunning;
    public static bool RocketRiseOver => TimeHelper.IsNowOver(RocketRiseEndTime);
    public static bool CanCollectRocketRisePoint => DuringRocketRise && !RocketRiseOver;
    public static bool WonRocketRise => false;

    /// <summary>Joins a new edition; true until it is opened for the first time.</summary>
    public static bool HasNewRocketRise
        => RemoteConfig.RocketRiseEnabled
            && JoinOrWait(RocketRiseSaveData, RemoteConfig.RocketRiseId, RemoteConfig.RocketRiseEndTime, RemoteConfig.RocketRiseJoinDay,
                keepsStreak: true);

    public static void ResetRocketRise() => RocketRiseSaveData.Reset();
}
