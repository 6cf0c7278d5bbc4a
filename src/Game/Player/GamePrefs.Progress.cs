using System;
using Pellwright.Server;

namespace Nimbril;

/// <content>How far the player has come in the saga.</content>
public static partial class GamePrefs
{
    /// <summary>The highest level open to the player; the ones below are won.</summary>
    public static int MaxLevel { get => UserData.MaxLevel; set => UserData.MaxLevel = value; }

    /// <summary>The level from which the map and the next play start.</summary>
    public static int CurrentLevel { get => UserData.CurrentLevel; set => UserData.CurrentLevel = value; }

    public static int CountWinLevel { get => UserData.CountWinLevel; set => UserData.CountWinLevel = value; }
    public static int MiniGameMaxLevel { get => UserData.MiniGameMaxLevel; set => UserData.MiniGameMaxLevel = value; }

    public static int TotalStars => UserData.TotalStars;

    public static bool ShowRankingGroup => MaxLevel > 4;

    public static bool SagaUnlocked => MaxLevel >= LevelUnlockFunctionScriptableObject.Instance?.LevelUnlockSaga;

    public static bool IsLevelMax(int level, LevelType levelType) => levelType == LevelType.Master || level >= MaxLevel;

    /// <summary>0 to 3; -1 for a level without a result.</summary>
    public static int GetStar(int level) => UserData.GetStar(level);
    public static void SetStar(int level, int star) => UserData.SetStar(level, star);

    public static int GetScores(int level) => UserData.GetScores(level);
    public static void SetScores(int level, int scores) => UserData.SetScores(level, scores);

    public static void UpdateScores(int level, int scores)
    {
        if (scores > GetScores(level))
            SetScores(level, scores);
    }

    public static bool IsUpdateRanking(int maxLevel)
        => maxLevel >= Math.Min(LevelUnlockFunctionScriptableObject.LevelUnlockRanking - 1, RemoteConfig.LevelUpdateRanking);

    /// <summary>Keeps the better result; the stars won also go into the star chest.</summary>
    public static void UpdateStar(int level, int star)
    {
        var old = GetStar(level);
        if (old >= star)
            return;
        SetStar(level, star);
        if (IsUpdateRanking(MaxLevel))
            ServerHelper.UpdateSagaRanking(MaxLevel, TotalStars);
        if (MaxLevel >= LevelUnlockFunctionScriptableObject.Instance?.LevelStarChest && CanEarnStarChest)
            AddChestStars(star - Math.Max(0, old));
    }

    /// <summary>What the chest holds above its limit already, it keeps; otherwise it only fills up to it.</summary>
    private static void AddChestStars(int stars)
    {
        var sum = ChestStars + stars;
        ChestStars = ChestStars > MaxStarEaning ? sum : Math.Min(sum, MaxStarEaning);
    }

    /// <summary>
    /// Opens levels up to this one, for a reward or a command of the server. Levels that are skipped count as won with
    /// three stars. It never goes down, nor further than the level behind the last one.
    /// </summary>
    public static void SetMaxLevel(int maxLevel, bool skipUnlockFunction = false)
        => SkipTo(Math.Min(maxLevel, Configs.MAX_LEVEL + 1), skipUnlockFunction);

    /// <summary>The player has won this level: opens the next one and leaves the stars and the score as they were earned.</summary>
    public static void PassLevel(int level)
    {
        if (RaiseMaxLevel(level + 1) && IsUpdateRanking(MaxLevel))
            ServerHelper.UpdateSagaRanking(MaxLevel, TotalStars);
    }

    /// <summary>
    /// For trying the game out: as if the level before this one had just been won, so what that win opens is still to be
    /// announced. It also goes beyond the last level.
    /// </summary>
    public static void JumpToLevel(int level)
    {
        if (RemoteConfig.ActiveBrainOut && level - 1 > LevelUnlockFunctionScriptableObject.LevelUnlockBrainOut)
            UnlockBrainOut();
        SkipTo(level - 1, skipUnlockFunction: false);
        // Asking joins the season, which then has no start left to announce.
        if (RemoteConfig.SeasonEnabled && HasNewSeason)
            Invitation.Note<IPopupStartSeason>(SeasonSaveData.Id);
        // Today's offer counts as seen, like the announcements.
        if (level > LevelUnlockFunctionScriptableObject.Instance?.LevelSpecialOffer)
            CheckNewDay();
        SkipTo(level, skipUnlockFunction: true);
        if (level > RemoteConfig.TournamentUnlockLevel)
            PassOverTournament();
    }

    private static bool RaiseMaxLevel(int maxLevel)
    {
        if (MaxLevel >= maxLevel)
            return false;
        (MaxLevel, CurrentLevel) = (maxLevel, maxLevel);
        (MaxLevelLoseCount, MaxLevelLoseCount2, VideoChangeCarCount) = (0, 0, 0);
        return true;
    }

    private static void SkipTo(int maxLevel, bool skipUnlockFunction)
    {
        var old = MaxLevel;
        if (!RaiseMaxLevel(maxLevel))
            return;
        for (var level = old; level < maxLevel; level++)
        {
            if (GetStar(level) >= 1)
                continue;
            SetStar(level, 3);
            SetScores(level, LevelHelper.GetScore3(level));
        }
        ServerHelper.UpdateSagaRanking(maxLevel, TotalStars);
        if (!skipUnlockFunction)
            UnlockFunctions(maxLevel);
    }

    private static void UnlockFunctions(int maxLevel)
    {
        if (LevelUnlockFunctionScriptableObject.Instance is not { } table)
            return;
        if (maxLevel >= table.LevelJoker)
            JokerUnlocked = true;
        if (maxLevel >= table.LevelClown)
            ClownUnlocked = true;
        if (maxLevel >= table.LevelPoliceCar)
            PoliceCarUnlocked = true;
        if (maxLevel >= table.LevelUnlockLuckyWheel)
            SetFunctionUnlocked(UnlockFunctionType.LuckyWheel);
        foreach (var type in Enum.GetValues<UnlockFunctionType>())
        {
            // Daily gifts begin on the second day, whatever the level.
            if (table.GetUnlockFunctionData(type).Level is > 0 and var level && level < maxLevel
                && (type != UnlockFunctionType.DailyReward || Feature.Find(type) is { IsOn: true }))
                SetFunctionUnlocked(type);
        }
    }
}
