using System;

namespace Nimbril;

/// <content>The rush and the adventure: each has the same values of its own.</content>
public static partial class UserData
{
    private static ChallengesValues Challenges => _common.Value.Challenges;

    public static int ChallengeCurrentType
    {
        get => Challenges.ChallengeCurrentType.Value;
        set => Challenges.ChallengeCurrentType.Value = value;
    }
    public static int ChallengeCurrentPlayCount
    {
        get => Challenges.ChallengeCurrentPlayCount.Value;
        set => Challenges.ChallengeCurrentPlayCount.Value = value;
    }
    public static int AdventureVideoChangeCarCount
    {
        get => Challenges.AdventureVideoChangeCarCount.Value;
        set => Challenges.AdventureVideoChangeCarCount.Value = value;
    }

    /// <summary>Items that the player has earned and not yet got.</summary>
    public static string OwedChallengeRewards
    {
        get => Challenges.OwedRewards.Value;
        set => Challenges.OwedRewards.Value = value;
    }

    public static int[]? GetChallengeSublevels(ChallengeType type) => Get(type)?.Sublevels.Values;
    public static void SetChallengeSublevels(ChallengeType type, int[]? sublevels) => Get(type)?.Sublevels.Values = sublevels;

    public static int GetChallengeSublevel(ChallengeType type, int level) => Get(type)?.Sublevels.GetValue(level - 1) ?? 1;

    public static int GetChallengeCurrentLevel(ChallengeType type) => Get(type)?.CurrentLevel.Value ?? 1;
    public static void SetChallengeCurrentLevel(ChallengeType type, int level) => Get(type)?.CurrentLevel.Value = level;

    public static int GetChallengeNextLevel(ChallengeType type) => Get(type)?.NextLevel.Value ?? 1;
    public static void SetChallengeNextLevel(ChallengeType type, int level) => Get(type)?.NextLevel.Value = level;

    public static bool IsChallengeFlagOn(ChallengeType type, ChallengeFlags flag) => Get(type)?.Flags.IsBitOn((int)flag) ?? false;
    public static void SetChallengeFlagOn(ChallengeType type, ChallengeFlags flag, bool on) => Get(type)?.Flags.SetBitOn((int)flag, on);
    public static void ClearChallengeFlags(ChallengeType type) => Get(type)?.Flags.Clear();

    public static DateTime? GetChallengeEndTime(ChallengeType type) => Get(type)?.EndTime.Value;
    public static void SetChallengeEndTime(ChallengeType type, DateTime? endTime) => Get(type)?.EndTime.Value = endTime;

    public static int GetChallengeMaxLevelWinCount(ChallengeType type) => Get(type)?.MaxLevelWinCount.Value ?? 0;
    public static void SetChallengeMaxLevelWinCount(ChallengeType type, int count) => Get(type)?.MaxLevelWinCount.Value = count;

    public static int GetRushVideoChangeCarCount(int level) => Challenges.RushVideoChangeCarCounts.GetValue(level - 1);
    public static void SetRushVideoChangeCarCount(int level, int count) => Challenges.RushVideoChangeCarCounts.SetValue(level - 1, count);
    public static void ClearRushVideoChangeCarCounts() => Challenges.RushVideoChangeCarCounts.Values = new int[RushConfig.MaxLevel];

    /// <summary>Of the run before the current one.</summary>
    public static DateTime? LeftChallengeEndTime => Challenges.Left.EndTime.Value;

    /// <summary>Puts the run of the type aside.</summary>
    /// <param name="takesBack">The run that lay there is the current one again.</param>
    public static void LeaveChallenge(ChallengeType type, bool takesBack)
    {
        var (left, leftType) = (Challenges.Left.Values, Challenges.LeftType.Value);
        (Challenges.Left.Values, Challenges.LeftType.Value) = (Get(type)!.Values, (int)type);
        if (takesBack)
            (Get((ChallengeType)leftType)!.Values, ChallengeCurrentType) = (left, leftType);
    }

    /// <summary>Null for another type: it reads as a challenge that never began, and keeps nothing.</summary>
    private static ChallengeValues? Get(ChallengeType type) => type switch
    {
        ChallengeType.Rush => Challenges.Rush,
        ChallengeType.Adventure => Challenges.Adventure,
        _ => null,
    };

    internal sealed class ChallengesValues(ValueList group)
    {
        public readonly IntController2 ChallengeCurrentType = group.Int(Keys2.ChallengeCurrentType);
        public readonly IntController2 ChallengeCurrentPlayCount = group.Int(Keys2.ChallengeCurrentPlayCount);
        public readonly ChallengeValues Rush = new(group, Keys2.RushSublevels, Keys2.RushCurrentLevel, Keys2.RushNextLevel,
            Keys2.RushFlags, Keys2.RushEndTime, Keys2.RushMaxLevelWinCount);
        public readonly IntArrayController2 RushVideoChangeCarCounts = group.List(Keys2.RushVideoChangeCarCounts);
        public readonly ChallengeValues Adventure
            = new(group, Keys2.AdventureSublevels, Keys2.AdventureCurrentLevel, Keys2.AdventureNextLevel,
            Keys2.AdventureFlags, Keys2.AdventureEndTime, Keys2.AdventureMaxLevelWinCount);
        public readonly IntController2 AdventureVideoChangeCarCount = group.Int(Keys2.AdventureVideoChangeCarCount);
        public readonly IntController2 LeftType = group.Int(Keys2.LeftChallengeType);
        public readonly ChallengeRun Left = new(group, Keys2.LeftChallengeSublevels, Keys2.LeftChallengeCurrentLevel,
            Keys2.LeftChallengeNextLevel, Keys2.LeftChallengeFlags, Keys2.LeftChallengeEndTime);
        public readonly StringController2 OwedRewards = group.Text(Keys2.OwedChallengeRewards);
    }

    internal sealed class ChallengeValues(
        ValueList group, string sublevels, string currentLevel, string nextLevel, string flags, string endTime, string maxLevelWinCount)
        : ChallengeRun(group, sublevels, currentLevel, nextLevel, flags, endTime)
    {
        public readonly IntController2 MaxLevelWinCount = group.Int(maxLevelWinCount, SyncFuncs2.GreaterThan);
    }

    internal class ChallengeRun(ValueList group, string sublevels, string currentLevel, string nextLevel, string flags, string endTime)
    {
        public readonly IntArrayController2 Sublevels = group.List(sublevels, 1);
        public readonly IntController2 CurrentLevel = group.Int(currentLevel, 1);
        public readonly IntController2 NextLevel = group.Int(nextLevel, 1);
        public readonly FlagsController Flags = group.Flags(flags, SyncFuncs2.Latest);
        public readonly DateTimeController2 EndTime = group.Date(endTime);

        public (int[]? Sublevels, int CurrentLevel, int NextLevel, int Flags, DateTime? EndTime) Values
        {
            get => (Sublevels.Values, CurrentLevel.Value, NextLevel.Value, Flags.Value, EndTime.Value);
            set => (Sublevels.Values, CurrentLevel.Value, NextLevel.Value, Flags.Value, EndTime.Value) = value;
        }
    }
}
