using System;

namespace Nimbril;

/// <content>The parking jam.</content>
public static partial class GamePrefs
{
    public static ParkingJamSaveData ParkingJamSaveData => UserData.ParkingJamSaveData;

    public static int ParkingJamId => ParkingJamSaveData.Id;
    public static bool ParkingJamStarted { get => ParkingJamSaveData.Started; set => ParkingJamSaveData.Started = value; }
    public static bool ParkingJamEnded { get => ParkingJamSaveData.Ended; set => ParkingJamSaveData.Ended = value; }
    public static int ParkingJamCurrentLevel { get => ParkingJamSaveData.CurrentLevel; set => ParkingJamSaveData.CurrentLevel = value; }
    public static int ParkingJamNextLevel { get => ParkingJamSaveData.NextLevel; set => ParkingJamSaveData.NextLevel = value; }
    public static DateTime? ParkingJamEndTime { get => ParkingJamSaveData.EndTime; set => ParkingJamSaveData.EndTime = value; }

    public static int ParkingJamTickets { get => ParkingJamSaveData.Tickets; set => ParkingJamSaveData.Tickets = value; }
    public static bool HasParkingJamTicket => ParkingJamTickets >= ParkingJamConfig.TicketPerPlay;

    public static int ParkingJamIceBooster { get => ParkingJamSaveData.Ices; set => SetParkingJamIceBooster(value, true); }
    public static void AddParkingJamIceBooster(int value, bool broadcast)
        => SetParkingJamIceBooster(ParkingJamIceBooster + value, broadcast);

    public static void SetParkingJamIceBooster(int value, bool broadcast)
    {
        if (value == ParkingJamIceBooster)
            return;
        ParkingJamSaveData.Ices = value;
        Broadcast(EventID.ParkingJamIceBoosterChange, value, broadcast);
    }

    /// <param name="stage">From 0.</param>
    public static bool ClaimedParkingJamStageRewards(int stage) => ParkingJamSaveData.ClaimedStageRewards(stage + 1);
    public static void SetClaimedParkingJamStageRewards(int stage, bool isClaimed)
        => ParkingJamSaveData.SetClaimedStageRewards(stage + 1, isClaimed);

    public static bool IsNewUserParkingJam => ParkingJamSaveData.IsFirstEdition && ParkingJamIceBooster == 0;

    public static bool ParkingJamUnlocked
        => RemoteConfig.ParkingJamId >= 1 && RemoteConfig.ParkingJamId == ParkingJamId
            && (IsFunctionUnlocked(UnlockFunctionType.ParkingJam) || MaxLevel >= RemoteConfig.ParkingJamUnlockLevel);

    public static bool IsWonParkingJam => ParkingJamCurrentLevel > ParkingJamConfig.TotalLevel;
    public static bool DuringParkingJam => !IsWonParkingJam && ParkingJamUnlocked && ParkingJamStarted && !ParkingJamEnded;
    public static bool ParkingJamOver => ParkingJamStarted && TimeHelper.IsNowOver(ParkingJamEndTime);
    public static bool HasParkingJamEndReward => ParkingJamOver && !ParkingJamEnded;

    public static bool CheckNewParkingJam()
    {
        if (RemoteConfig.ParkingJamId <= ParkingJamId)
            return false;
        ParkingJamSaveData.Construct(RemoteConfig.ParkingJamId, RemoteConfig.ParkingJamEndTime);
        return true;
    }
}
