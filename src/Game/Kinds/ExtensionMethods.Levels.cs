namespace Nimbril;

public static partial class ExtensionMethods
{
    public static bool HasStar(this LevelType type) => type is LevelType.Saga or LevelType.Master;

    public static bool HasScore(this LevelType type) => type == LevelType.Saga;

    public static bool RestartEnabled(this LevelType type) => type != LevelType.Rush;

    public static EntryType GetEntryType(this LevelType type) => type switch
    {
        LevelType.Saga or LevelType.Master => EntryType.Life,
        LevelType.Adventure => EntryType.Ticket,
        LevelType.BrainOut => EntryType.BrainOutTicket,
        _ => EntryType.None,
    };

    /// <summary>The mini games on the main board; the parking jam has a scene of its own.</summary>
    public static bool IsMiniGame(this LevelType type) => type is LevelType.PlantsZombies or LevelType.Luxor or LevelType.Tetris;

    public static bool CheckWrongAction(this LevelType type) => type == LevelType.Saga;

    public static ChallengeType ToChallengeType(this LevelType type)
        => type == LevelType.Adventure ? ChallengeType.Adventure : ChallengeType.Rush;

    public static LevelType ToLevelType(this ChallengeType type) => type switch
    {
        ChallengeType.Rush => LevelType.Rush,
        ChallengeType.Adventure => LevelType.Adventure,
        _ => LevelType.None,
    };

    public static EntryType GetEntryType(this ChallengeType type) => type == ChallengeType.Adventure ? EntryType.Ticket : EntryType.None;

    public static int GetMaxLevel(this ChallengeType type) => type switch
    {
        ChallengeType.Rush => RushConfig.MaxLevel,
        ChallengeType.Adventure => AdventureConfig.MaxLevel,
        _ => 0,
    };

    public static int GetLevelsPerStage(this ChallengeType type) => type switch
    {
        ChallengeType.Rush => RushConfig.LevelsPerStage,
        ChallengeType.Adventure => AdventureConfig.LevelsPerStage,
        _ => 1,
    };

    /// <summary>Stages from 1; all from the third on share a mark.</summary>
    public static ChallengeFlags ToChallengeClaimedStageRewardsFlag(this int stage) => stage switch
    {
        1 => ChallengeFlags.ClaimedStage1Rewards,
        2 => ChallengeFlags.ClaimedStage2Rewards,
        _ => ChallengeFlags.ClaimedStage3Rewards,
    };

    public static ChallengeFlags ToChallengeWinLevelFlag(this int level) => (ChallengeFlags)(level + (int)ChallengeFlags.WinLevel1 - 1);
}
