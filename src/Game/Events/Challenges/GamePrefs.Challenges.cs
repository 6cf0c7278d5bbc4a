using System;
using Engine;

namespace Nimbril;

/// <content>The rush and the adventure: timed runs of levels beside the saga.</content>
public static partial class GamePrefs
{
    private static readonly PerGame<bool> _hasFreeRush = new();
    private static readonly PerGame<bool> _hasOldRush = new();

    /// <summary>A rush of an older version was under way with time to spare, and a new one is owed. Not stored.</summary>
    public static bool HasFreeRush { get => _hasFreeRush.Value; set => _hasFreeRush.Value = value; }

    /// <summary>A rush of an older version was won, and its reward is owed. Not stored.</summary>
    public static bool HasOldRush { get => _hasOldRush.Value; set => _hasOldRush.Value = value; }

    public static bool RushUnlocked
    {
        get => IsFunctionUnlocked2(UnlockFunctionType.Rush);
        set => SetFunctionUnlocked(UnlockFunctionType.Rush, value);
    }

    public static ChallengeType CurrentChallengeType
    {
        get => UserData.ChallengeCurrentType == (int)ChallengeType.Adventure ? ChallengeType.Adventure : ChallengeType.Rush;
        set => UserData.ChallengeCurrentType = (int)value;
    }
    public static int CurrentChallengePlayCount
    {
        get => Math.Max(0, UserData.ChallengeCurrentPlayCount);
        set => UserData.ChallengeCurrentPlayCount = value;
    }

    /// <summary>The clock was wrong when the last run began: the one before it has time left, and goes on.</summary>
    public static bool HasLeftChallenge => UserData.LeftChallengeEndTime.WithinWait(RushConfig.TotalSeconds) is { } end
        && TimeHelper.CurrentDateTime < end
        && (CurrentChallengeEnded || TimeHelper.CurrentDateTime >= end.AddSeconds(-RushConfig.TotalSeconds));

    /// <summary>Begins a new run of the type, with other versions of its levels. The count of wins goes on.</summary>
    public static void StartChallenge(ChallengeType type)
    {
        var old = GetChallengeSublevels(type);
        switch (type)
        {
            case ChallengeType.Rush:
                ClearRushVideoChangeCarCounts();
                StartChallenge(type, RushConfig.GetRandomSublevels(old, MaxLevel), RushConfig.TotalSeconds);
                break;
            case ChallengeType.Adventure:
                AdventureVideoChangeCarCount = 0;
                StartChallenge(type, AdventureConfig.GetRandomSublevels(old, MaxLevel), AdventureConfig.TotalSeconds);
                break;
        }
    }

    private static void StartChallenge(ChallengeType type, int[] sublevels, int seconds)
    {
        SetChallengeSublevels(type, sublevels);
        SetChallengeCurrentLevel(type, 1);
        SetChallengeNextLevel(type, 1);
        SetChallengeEndTime(type, TimeHelper.GetNextDateTime(seconds));
        ClearChallengeFlags(type);
    }

    public static int[]? GetChallengeSublevels(ChallengeType type) => UserData.GetChallengeSublevels(type);
    public static void SetChallengeSublevels(ChallengeType type, int[]? sublevels) => UserData.SetChallengeSublevels(type, sublevels);
    public static int GetChallengeSublevel(ChallengeType type, int level) => UserData.GetChallengeSublevel(type, level);

    public static int GetChallengeCurrentLevel(ChallengeType type) => UserData.GetChallengeCurrentLevel(type);
    public static void SetChallengeCurrentLevel(ChallengeType type, int level) => UserData.SetChallengeCurrentLevel(type, level);
    public static int CurrentChallengeLevel
    {
        get => GetChallengeCurrentLevel(CurrentChallengeType);
        set => SetChallengeCurrentLevel(CurrentChallengeType, value);
    }

    public static int GetChallengeNextLevel(ChallengeType type) => UserData.GetChallengeNextLevel(type);
    public static void SetChallengeNextLevel(ChallengeType type, int level) => UserData.SetChallengeNextLevel(type, level);
    public static int CurrentChallengeNextLevel
    {
        get => GetChallengeNextLevel(CurrentChallengeType);
        set => SetChallengeNextLevel(CurrentChallengeType, value);
    }

    public static bool ChallengeStarted(ChallengeType type) => UserData.IsChallengeFlagOn(type, ChallengeFlags.Started);
    public static void SetChallengeStarted(ChallengeType type, bool isStarted)
        => UserData.SetChallengeFlagOn(type, ChallengeFlags.Started, isStarted);
    public static bool CurrentChallengeStarted
    {
        get => ChallengeStarted(CurrentChallengeType);
        set => SetChallengeStarted(CurrentChallengeType, value);
    }

    public static bool ClaimedChallengeReward(ChallengeType type, int stage)
        => UserData.IsChallengeFlagOn(type, stage.ToChallengeClaimedStageRewardsFlag());
    public static void SetClaimedChallengeReward(ChallengeType type, int stage, bool isClaimed)
        => UserData.SetChallengeFlagOn(type, stage.ToChallengeClaimedStageRewardsFlag(), isClaimed);

    /// <summary>A won level has left items of an event to collect, and the event still takes them.</summary>
    public static bool HasChallengeRewardLevel(ChallengeType type)
        => (!SpecialEventManager.EventEnded || CanCollectSeasonPoint) && UserData.IsChallengeFlagOn(type, ChallengeFlags.HasRewardLevel);
    public static void SetChallengeHasRewardLevel(ChallengeType type, bool hasReward)
        => UserData.SetChallengeFlagOn(type, ChallengeFlags.HasRewardLevel, hasReward);

    public static void ClearChallengeFlags(ChallengeType type) => UserData.ClearChallengeFlags(type);

    public static bool IsWonLevel(ChallengeType type, int level) => UserData.IsChallengeFlagOn(type, level.ToChallengeWinLevelFlag());
    public static void SetWinLevel(ChallengeType type, int level, bool isWin)
        => UserData.SetChallengeFlagOn(type, level.ToChallengeWinLevelFlag(), isWin);

    public static DateTime? GetChallengeEndTime(ChallengeType type) => UserData.GetChallengeEndTime(type)
        .WithinWait(type == ChallengeType.Adventure ? AdventureConfig.TotalSeconds : RushConfig.TotalSeconds);
    public static void SetChallengeEndTime(ChallengeType type, DateTime? endTime) => UserData.SetChallengeEndTime(type, endTime);
    public static bool ChallengeEnded(ChallengeType type) => TimeHelper.IsNullOrLessThanCurrentTime(GetChallengeEndTime(type));
    public static bool CurrentChallengeEnded => ChallengeEnded(CurrentChallengeType);
    public static DateTime? CurrentChallengeEndTime
    {
        get => GetChallengeEndTime(CurrentChallengeType);
        set => SetChallengeEndTime(CurrentChallengeType, value);
    }
    public static DateTime? RushEndTime
    {
        get => GetChallengeEndTime(ChallengeType.Rush);
        set => SetChallengeEndTime(ChallengeType.Rush, value);
    }

    /// <summary>How often the last level was won.</summary>
    public static int GetChallengeWinCount(ChallengeType type) => UserData.GetChallengeMaxLevelWinCount(type);
    public static void SetChallengeWinCount(ChallengeType type, int winCount) => UserData.SetChallengeMaxLevelWinCount(type, winCount);
    public static void IncreaseChallengeWinCount(ChallengeType type) => SetChallengeWinCount(type, GetChallengeWinCount(type) + 1);

    public static void ClearRushVideoChangeCarCounts() => UserData.ClearRushVideoChangeCarCounts();
    public static int GetRushVideoChangeCarCount(int level) => UserData.GetRushVideoChangeCarCount(level);
    public static void SetRushVideoChangeCarCount(int level, int count) => UserData.SetRushVideoChangeCarCount(level, count);
    public static int AdventureVideoChangeCarCount
    {
        get => UserData.AdventureVideoChangeCarCount;
        set => UserData.AdventureVideoChangeCarCount = value;
    }

    /// <summary>Whoever gets to the adventure for the first time finds tickets.</summary>
    public static bool AdventureUnlocked
    {
        get => IsFunctionUnlocked(UnlockFunctionType.Adventure);
        set
        {
            if (value == AdventureUnlocked)
                return;
            if (value && FreeTickets == 0)
                FreeTickets = Configs.MaxTickets;
            SetFunctionUnlocked(UnlockFunctionType.Adventure, value);
        }
    }
}
