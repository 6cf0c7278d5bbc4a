using System;

namespace Nimbril;

/// <content>Roll and win.</content>
public static partial class GamePrefs
{
    public static RollAndWinSaveData RollAndWinSaveData => UserData.RollAndWinSaveData;

    public static bool RollAndWinStarted { get => RollAndWinSaveData.Started; set => RollAndWinSaveData.Started = value; }
    public static bool RollAndWinEnded { get => RollAndWinSaveData.Ended; set => RollAndWinSaveData.Ended = value; }
    public static bool RollAndWinPlayedTutorial
    {
        get => RollAndWinSaveData.PlayedTutorial;
        set => RollAndWinSaveData.PlayedTutorial = value;
    }
    public static bool BoughtRollAndWinOffer1 { get => RollAndWinSaveData.BoughtOffer1; set => RollAndWinSaveData.BoughtOffer1 = value; }
    public static bool BoughtRollAndWinOffer2 { get => RollAndWinSaveData.BoughtOffer2; set => RollAndWinSaveData.BoughtOffer2 = value; }

    public static int RollAndWinPoints { get => RollAndWinSaveData.Points; set => RollAndWinSaveData.SetPoints(value); }
    public static int RollAndWinTotalPoints => RollAndWinSaveData.TotalPoints;
    public static int RollAndWinCurrentStage { get => RollAndWinSaveData.CurrentStage; set => RollAndWinSaveData.CurrentStage = value; }
    public static int RollAndWinCurrentLap { get => RollAndWinSaveData.CurrentLap; set => RollAndWinSaveData.CurrentLap = value; }
    public static int RollAndWinCurrentCell { get => RollAndWinSaveData.CurrentCell; set => RollAndWinSaveData.CurrentCell = value; }
    public static int RollCount { get => RollAndWinSaveData.RollCount; set => RollAndWinSaveData.RollCount = value; }
    public static DateTime? RollAndWinEndTime { get => RollAndWinSaveData.EndTime; set => RollAndWinSaveData.EndTime = value; }

    public static int RollAndWinDices { get => RollAndWinSaveData.Dices; set => SetRollAndWinDices(value, true); }
    public static void AddRollAndWinDices(int value, bool broadcast) => SetRollAndWinDices(RollAndWinDices + value, broadcast);

    public static void SetRollAndWinDices(int value, bool broadcast)
    {
        if (value == RollAndWinDices)
            return;
        RollAndWinSaveData.Dices = value;
        Broadcast(EventID.RollAndWinDiceChanged, value, broadcast);
    }

    public static bool DuringRollAndWin => RollAndWinSaveData.IsRunning;
    public static bool RollAndWinOver => TimeHelper.IsNowOver(RollAndWinEndTime);
    public static bool WonRollAndWin => RollAndWinConfig.IsComplete(RollAndWinCurrentStage, RollAndWinCurrentLap);

    /// <summary>Joins a new edition; true until it is opened for the first time.</summary>
    public static bool HasNewRollAndWin
        => RemoteConfig.RollAndWinEnabled
            && JoinOrWait(RollAndWinSaveData, RemoteConfig.RollAndWinId, RemoteConfig.RollAndWinEndTime, RemoteConfig.RollAndWinJoinDay);
}
