using Pellwright.Server;

namespace Nimbril;

/// <content>Points of the live events for won levels. When several events run, one of them decides the amount.</content>
public sealed partial class Manager
{
    public const int MultipleReward = 1;

    /// <summary>A level that no player reaches.</summary>
    private const int Never = 100000;

    public static bool IsSeason => GamePrefs.DuringSeason || SpecialEventManager.DuringEvent;
    public static bool IsMiniEvent => GamePrefs.DuringParkingJam;
    public static bool IsTournament => GamePrefs.DuringTournament;
    public static bool IsRollAndWin => GamePrefs.DuringRollAndWin;
    public static bool IsRocketRise => GamePrefs.DuringRocketRise;
    public static bool IsDecoSimulation => GamePrefs.DuringDecoSimulation;

    /// <summary>The rocket rise alone earns nothing.</summary>
    public static bool DuringEvent => IsSeason || IsMiniEvent || IsTournament || IsRollAndWin || IsDecoSimulation;

    public static bool NeedFirstTry() => false;

    public static int LevelUnlockEvent
        => IsTournament ? RemoteConfig.TournamentUnlockLevel
            : IsMiniEvent ? RemoteConfig.ParkingJamUnlockLevel
            : IsSeason ? RemoteConfig.LevelUnlockSeason
            : IsRollAndWin ? RemoteConfig.LevelUnlockRollAndWin
            : IsDecoSimulation ? RemoteConfig.LevelUnlockDecoSimulation
            : Never;

    public static bool IsUnlocked => GamePrefs.MaxLevel >= LevelUnlockEvent;

    /// <summary>A season that is won already blocks the points of every event.</summary>
    public static bool CanCollectEventItem => IsUnlocked && (IsSeason ? GamePrefs.CanCollectSeasonPoint : DuringEvent);

    public static bool HasExtraBonus => (IsTournament || IsRollAndWin || IsDecoSimulation) && GamePrefs.PreviousWinstreak > 0;

    public static ItemType EventItemType
        => IsSeason || IsTournament || IsRollAndWin || IsDecoSimulation ? ItemType.EventItem : ItemType.ParkingJamTicket;

    public static bool HasWinstreak => StreakEvent is not null;

    public static int MaxWinStreak => StreakEvent?.MaxWinStreak ?? 0;
    public static int[]? WinStreakRewards => StreakEvent?.WinStreakRewards;
    public static int GetWinStreakReward(int streak) => StreakEvent?.GetWinStreakReward(streak) ?? 0;

    public static int NormalLevelPoints => HasPoints ? PointsEvent?.NormalLevelPoint ?? 0 : ParkingJamConfig.TicketRewardPerLevel;
    public static int HardLevelPoints => HasPoints ? PointsEvent?.HardLevelPoint ?? 0 : ParkingJamConfig.TicketRewardPerLevel;
    public static int ChallengeLevelPoints
        => HasPoints ? PointsEvent?.ChallengeLevelPoint ?? 0 : ParkingJamConfig.TicketRewardPerLevelChallenge;
    public static int BrainOutLevelPoints
        => HasPoints ? PointsEvent?.BrainOutLevelPoint ?? 0 : ParkingJamConfig.TicketRewardPerLevelBrainOut;
    public static int MasterLevelPoints => PointsEvent?.MasterLevelPoint ?? 0;
    public static int MiniGameLevelPoints => PointsEvent?.MiniGameReward ?? 0;

    public static int UnlockZonePoints => BonusEvent?.UnlockZoneRewards ?? 0;
    public static int WinStreakBonus => BonusEvent?.GetWinStreakReward(GamePrefs.WinStreak) ?? 0;

    public static int GetChallengeZoneReward(int zoneIndex, ChallengeType challengeType)
        => !IsTournament && !IsSeason && IsMiniEvent ? Configs.GetExtraMiniEventReward(zoneIndex)
            : BonusEvent?.GetChallengeZoneReward(zoneIndex) ?? 0;

    public static int GetHardLevelRewards(int level) => LevelConfig.IsHardLevel(level) ? HardLevelPoints : 0;

    private static bool HasPoints => IsSeason || IsTournament || IsRollAndWin || IsDecoSimulation;

    // Three orders of the events; each is none, too, while the event's values are not loaded.

    private static IEventConfigs? PointsEvent => IsSeason ? SeasonConfigsAssetBundle.Instance : StreakEvent;

    private static IEventConfigs? BonusEvent => !IsTournament && IsSeason ? SeasonConfigsAssetBundle.Instance : StreakEvent;

    private static IEventConfigs? StreakEvent
        => IsTournament ? EasterRaceConfigsAssetBundle.Instance
            : IsRollAndWin ? RollAndWinConfig.Instance
            : IsDecoSimulation ? DecoSimulationConfigsAssetBundle.Instance
            : null;

    /// <summary>What the level is worth that was just won; false when that is nothing.</summary>
    public static bool GetWinPoints(LevelType levelType, int level, out int points, out int multiple)
    {
        multiple = MultipleReward;
        points = !CanCollectEventItem ? 0 : levelType switch
        {
            // Only the newest level counts.
            LevelType.Saga when level == GamePrefs.MaxLevel => GetSagaPoints(level) + WinStreakBonus,
            LevelType.Rush when !GamePrefs.IsWonLevel(ChallengeType.Rush, level) => ChallengeLevelPoints,
            LevelType.Adventure => ChallengeLevelPoints,
            LevelType.BrainOut => BrainOutLevelPoints,
            LevelType.Master => MasterLevelPoints + WinStreakBonus,
            _ => 0,
        };
        return points > 0;
    }

    private static int GetSagaPoints(int level) => GetHardLevelRewards(level) is > 0 and var points ? points : NormalLevelPoints;

    /// <summary>Every running event gets all of the points.</summary>
    public static void AddWinPoints(LevelType levelType, int level, int winPoints)
    {
        if (winPoints < 1)
            return;
        if (IsSeason)
        {
            Report(ItemType.EventItem);
            GamePrefs.AddSeasonPoints(winPoints, false);
        }
        if (IsMiniEvent)
        {
            Report(ItemType.ParkingJamTicket);
            GamePrefs.ParkingJamTickets += winPoints;
        }
        if (IsTournament)
        {
            Report(ItemType.EventItem);
            GamePrefs.TournamentRankingPoints += winPoints;
            ServerHelper.UpdateTournamentRanking(GamePrefs.TournamentRankingPoints);
        }
        if (IsRollAndWin)
        {
            Report(ItemType.EventItem);
            GamePrefs.RollAndWinPoints += winPoints;
        }
        if (IsRocketRise)
        {
            Report(ItemType.EventItem);
            GamePrefs.RocketRisePoints += winPoints;
        }
        if (IsDecoSimulation)
        {
            Report(ItemType.EventItem);
            GamePrefs.DecoSimulationPoints += winPoints;
        }

        void Report(ItemType itemType)
            => AnalyticsManager.LogGetItem(itemType, winPoints, GetFromType.WinLevelRewards, (int)levelType, level);
    }
}
