using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <content>Points of the live events for won levels. When several events run, one of them decides the amount.</content>
public sealed partial class Manager
{
    public const int MultipleReward = 1;

    /// <summary>A level that no player reaches.</summary>
    private const int Never = 100000;

    /// <summary>What a tuning gives when its file changes nothing.</summary>
    private static readonly PerGame<IEventConfigs> _builtInValues = new(static () => new SeasonConfigsAssetBundle());

    public static bool IsSeason => GamePrefs.DuringSeason || SpecialEventManager.DuringEvent;
    public static bool IsMiniEvent => ParkingJamEvent.IsOpen && !GamePrefs.IsWonParkingJam;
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

    /// <summary>Until it is won or over. While its stages are not known it takes what the other events give.</summary>
    public static bool SeasonTakesPoints => IsSeason && !GamePrefs.SeasonOver && !(SeasonConfigsAssetBundle.Active && GamePrefs.WonSeason);

    /// <summary>While there is something to spend them on, which may be longer than its stages last.</summary>
    public static bool DecoTakesPoints => IsDecoSimulation && !GamePrefs.FinishedDecoSimulation;

    /// <summary>A season comes first: once it is won, levels earn nothing for any event until it is settled.</summary>
    public static bool CanCollectEventItem => IsUnlocked && (IsSeason ? SeasonTakesPoints : HasPoints || IsMiniEvent);

    public static string? TournamentName => EasterRaceConfigsAssetBundle.GetTextTitle();

    public static bool HasExtraBonus => (IsTournament || IsRollAndWin || DecoTakesPoints) && GamePrefs.PreviousWinstreak > 0;

    public static ItemType EventItemType => HasPoints ? ItemType.EventItem : ItemType.ParkingJamTicket;

    public static bool HasWinstreak => (IsTournament && TournamentEvent.HasBundles) || (IsRollAndWin && RollAndWinEvent.HasBundles)
        || (DecoTakesPoints && DecoEvent.HasBundles);

    public static int MaxWinStreak => StreakEvent?.MaxWinStreak ?? 0;
    public static int[]? WinStreakRewards => StreakEvent?.WinStreakRewards;
    public static int GetWinStreakReward(int streak) => StreakEvent?.GetWinStreakReward(streak) ?? 0;

    public static int NormalLevelPoints => PointsEvent?.NormalLevelPoint ?? ParkingJamConfig.TicketRewardPerLevel;
    public static int HardLevelPoints => PointsEvent?.HardLevelPoint ?? ParkingJamConfig.TicketRewardPerLevel;
    public static int ChallengeLevelPoints => PointsEvent?.ChallengeLevelPoint ?? ParkingJamConfig.TicketRewardPerLevelChallenge;
    public static int BrainOutLevelPoints => PointsEvent?.BrainOutLevelPoint ?? ParkingJamConfig.TicketRewardPerLevelBrainOut;
    public static int MasterLevelPoints => PointsEvent?.MasterLevelPoint ?? 0;
    public static int MiniGameLevelPoints => PointsEvent?.MiniGameReward ?? 0;

    public static int UnlockZonePoints => BonusEvent?.UnlockZoneRewards ?? 0;
    public static int WinStreakBonus => (TournamentValues ?? SeasonValues ?? StreakEvent)?.GetWinStreakReward(GamePrefs.WinStreak) ?? 0;

    public static int GetChallengeZoneReward(int zoneIndex, ChallengeType challengeType)
        => !IsTournament && !SeasonTakesPoints && IsMiniEvent ? Configs.GetExtraMiniEventReward(zoneIndex)
            : BonusEvent?.GetChallengeZoneReward(zoneIndex) ?? 0;

    public static int GetHardLevelRewards(int level) => LevelConfig.IsHardLevel(level) ? HardLevelPoints : 0;

    private static bool HasPoints => SeasonTakesPoints || IsTournament || IsRollAndWin || DecoTakesPoints;

    // Three orders of the events. One whose values are not loaded leaves the decision to the next. If none is loaded the
    // built-in values count, so that a broken bundle costs no points.

    private static IEventConfigs? PointsEvent => SeasonValues ?? StreakEvent ?? ValuesOf(HasPoints, _builtInValues.Value);

    private static IEventConfigs? BonusEvent => TournamentValues ?? PointsEvent;

    private static IEventConfigs? StreakEvent
        => TournamentValues ?? ValuesOf(IsRollAndWin, RollAndWinConfig.Instance)
            ?? ValuesOf(DecoTakesPoints, DecoSimulationConfigsAssetBundle.Instance);

    private static IEventConfigs? SeasonValues => ValuesOf(SeasonTakesPoints, SeasonConfigsAssetBundle.Instance);

    private static IEventConfigs? TournamentValues => ValuesOf(IsTournament, EasterRaceConfigsAssetBundle.Instance);

    private static IEventConfigs? ValuesOf(bool isRunning, IEventConfigs? values) => isRunning ? values : null;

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
        if (SeasonTakesPoints)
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
        if (DecoTakesPoints)
        {
            Report(ItemType.EventItem);
            GamePrefs.DecoSimulationPoints += winPoints;
        }

        void Report(ItemType itemType)
            => AnalyticsManager.LogGetItem(itemType, winPoints, GetFromType.WinLevelRewards, (int)levelType, level);
    }
}
