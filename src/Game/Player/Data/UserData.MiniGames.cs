using System;

namespace Nimbril;

/// <content>Mini games and live events.</content>
public static partial class UserData
{
    private static MiniGamesValues MiniGames => _common.Value.MiniGames;

    public static int BrainOutTickets { get => MiniGames.BrainOutTickets.Value; set => MiniGames.BrainOutTickets.Set(value); }
    public static int BrainOutMaxLevel { get => MiniGames.BrainOutMaxLevel.Value; set => MiniGames.BrainOutMaxLevel.Value = value; }
    public static int BrainOutRewardedLevel
    {
        get => MiniGames.BrainOutRewardedLevel.Value;
        set => MiniGames.BrainOutRewardedLevel.Value = value;
    }
    public static int BrainOutVideoChangeCarCount
    {
        get => MiniGames.BrainOutVideoChangeCarCount.Value;
        set => MiniGames.BrainOutVideoChangeCarCount.Value = value;
    }
    public static int MiniGameCurrentType
    {
        get => MiniGames.MiniGameCurrentType.Value;
        set => MiniGames.MiniGameCurrentType.Value = value;
    }
    public static bool MiniGameCompleted { get => MiniGames.MiniGameCompleted.Value; set => MiniGames.MiniGameCompleted.Value = value; }
    public static int UnblockCarCurrentLevelIndex
    {
        get => MiniGames.UnblockCarCurrentLevelIndex.Value;
        set => MiniGames.UnblockCarCurrentLevelIndex.Value = value;
    }
    public static DateTime? UnblockCarEndTime
    {
        get => MiniGames.UnblockCarEndTime.Value;
        set => MiniGames.UnblockCarEndTime.Value = value;
    }
    public static int UnblockCarWinCount { get => MiniGames.UnblockCarWinCount.Value; set => MiniGames.UnblockCarWinCount.Value = value; }
    public static int MatchThreeCurrentLevelIndex
    {
        get => MiniGames.MatchThreeCurrentLevelIndex.Value;
        set => MiniGames.MatchThreeCurrentLevelIndex.Value = value;
    }
    public static DateTime? MatchThreeEndTime
    {
        get => MiniGames.MatchThreeEndTime.Value;
        set => MiniGames.MatchThreeEndTime.Value = value;
    }
    public static int MatchThreeWinCount { get => MiniGames.MatchThreeWinCount.Value; set => MiniGames.MatchThreeWinCount.Value = value; }
    public static ParkingJamSaveData ParkingJamSaveData => MiniGames.ParkingJamSaveData.SaveData;
    public static RollAndWinSaveData RollAndWinSaveData => MiniGames.RollAndWinSaveData.SaveData;
    public static RocketRiseSaveData RocketRiseSaveData => MiniGames.RocketRiseSaveData.SaveData;
    public static DecoSimulationSaveData DecoSimulationSaveData => MiniGames.DecoSimulationSaveData.SaveData;
    public static DateTime? EventEndTime { get => MiniGames.EventEndTime.Value; set => MiniGames.EventEndTime.Value = value; }
    public static int WinStreak { get => MiniGames.WinStreak.Value; set => MiniGames.WinStreak.Value = value; }

    public static int[]? UnblockCarLevels { get => MiniGames.UnblockCarLevels.Values; set => MiniGames.UnblockCarLevels.Values = value; }
    public static int UnblockCarCurrentLevel => MiniGames.UnblockCarLevels.GetValue(UnblockCarCurrentLevelIndex);

    public static int[]? MatchThreeLevels { get => MiniGames.MatchThreeLevels.Values; set => MiniGames.MatchThreeLevels.Values = value; }
    public static int MatchThreeCurrentLevel => MiniGames.MatchThreeLevels.GetValue(MatchThreeCurrentLevelIndex);

    internal sealed class MiniGamesValues(ValueList group)
    {
        public readonly SharedIntController BrainOutTickets = group.Shared(Keys2.BrainOutTicket);
        public readonly IntController2 BrainOutMaxLevel = group.Int(Keys2.BrainOutMaxLevel, 1, SyncFuncs2.GreaterThan);
        public readonly IntController2 BrainOutRewardedLevel = group.Int(Keys2.BrainOutRewardedLevel, SyncFuncs2.GreaterThan);
        public readonly IntController2 BrainOutVideoChangeCarCount = group.Int(Keys2.BrainOutVideoChangeCarCount);
        public readonly IntController2 MiniGameCurrentType = group.Int(Keys2.MiniGameCurrentType);
        public readonly BoolController2 MiniGameCompleted = group.Bool(Keys2.MiniGameCompleted);
        public readonly IntArrayController2 UnblockCarLevels = group.List(Keys2.UnblockCarLevels, 1);
        public readonly IntController2 UnblockCarCurrentLevelIndex = group.Int(Keys2.UnblockCarCurrentLevelIndex);
        public readonly DateTimeController2 UnblockCarEndTime = group.Date(Keys2.UnblockCarEndTime);
        public readonly IntController2 UnblockCarWinCount = group.Int(Keys2.UnblockCarWinCount, SyncFuncs2.GreaterThan);
        public readonly IntArrayController2 MatchThreeLevels = group.List(Keys2.MatchThreeLevels, 1);
        public readonly IntController2 MatchThreeCurrentLevelIndex = group.Int(Keys2.MatchThreeCurrentLevelIndex);
        public readonly DateTimeController2 MatchThreeEndTime = group.Date(Keys2.MatchThreeEndTime);
        public readonly IntController2 MatchThreeWinCount = group.Int(Keys2.MatchThreeWinCount, SyncFuncs2.GreaterThan);
        public readonly SaveDataController2<ParkingJamSaveData> ParkingJamSaveData = group.Record<ParkingJamSaveData>(Keys2.ParkingJam);
        public readonly SaveDataController2<RollAndWinSaveData> RollAndWinSaveData = group.Record<RollAndWinSaveData>(Keys2.RollAndWin);
        public readonly SaveDataController2<RocketRiseSaveData> RocketRiseSaveData = group.Record<RocketRiseSaveData>(Keys2.RocketRise);
        public readonly SaveDataController2<XmasTreeDecorSaveData> XmasTreeDecorSaveData
            = group.Record<XmasTreeDecorSaveData>(Keys2.XmasTreeDecor);
        public readonly SaveDataController2<DecoSimulationSaveData> DecoSimulationSaveData
            = group.Record<DecoSimulationSaveData>(Keys2.DecoSimulation);
        public readonly DateTimeController2 EventEndTime = group.Date(Keys2.EventEndTime);
        public readonly IntController2 WinStreak = group.Int(Keys2.WinStreak);
    }
}
