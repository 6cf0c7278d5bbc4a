using System;

namespace Nimbril;

/// <content>The rush and the adventure: timed runs of levels beside the saga.</content>
public static partial class GamePrefs
{
    public static ChallengeType CurrentChallengeType
    {
        get => (ChallengeType)UserData.ChallengeCurrentType;
        set => UserData.ChallengeCurrentType = (int)value;
    }
    public static int CurrentChallengePlayCount
    {
        get => UserData.ChallengeCurrentPlayCount;
        set => UserData.ChallengeCurrentPlayCount = value;
    }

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

    public static bool IsWonLevel(ChallengeType type, int level) => UserData.IsChallengeFlagOn(type, level.ToChallengeWinLevelFlag());
    public static void SetWinLevel(ChallengeType type, int level, bool isWin)
        => UserData.SetChallengeFlagOn(type, level.ToChallengeWinLevelFlag(), isWin);

    public static DateTime? GetChallengeEndTime(ChallengeType type) => UserData.GetChallengeEndTime(type);
    public static bool ChallengeEnded(ChallengeType type) => TimeHelper.IsNullOrLessThanCurrentTime(GetChallengeEndTime(type));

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
