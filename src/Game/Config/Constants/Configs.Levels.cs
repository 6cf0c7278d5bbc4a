using System.Collections.Immutable;

namespace Nimbril;

/// <content>The board, the map and the levels at which things begin.</content>
public static partial class Configs
{
    public const int BoardMaxColumn = 9;
    public const int BoardMaxRow = 9;

    /// <summary>In world units, at scale 1.</summary>
    public const float BoardCellSize = 1.1f;

    /// <summary>For a level that names none.</summary>
    public const int GarageMana = 15;

    public const int MinMatching = 3;

    public const int AMOUNTLEVEL_PERMAP = 15;
    public const int CHEST_STAR_REQUIRES = 20;
    public const int NoMoreMoves2MinLevel = 10;
    public const int CountLoseHardLevelToSendReward = 2;
    public const int LevelSuperOfferInSession = 60;
    public const int NumberItemStartReward = 8;
    public const int NumberItemDailyReward = 7;

    private const int _loopRewardBrainOut = 30;

    public static ImmutableArray<int> LIST_ID_LEVEL_ITEMMAP { get; }
        = [3, 6, 10, 17, 22, 28, 32, 37, 41, 51, 55, 58, 63, 70, 81, 86, 93, 100, 108, 115, 122, 126, 131];

    private static readonly ImmutableArray<int> _extraChallengeMiniEventRewards = [5, 10, 15];

    /// <summary>The last level of the saga.</summary>
    public static int MAX_LEVEL => LevelConfig.MaxLevel;

    /// <summary>Levels 1 to 15 are zone 0.</summary>
    public static int GetZoneIndex(int level) => (level - 1) / AMOUNTLEVEL_PERMAP;

    public static int GetExtraMiniEventReward(int indexZone) => Manager.IsMiniEvent ? _extraChallengeMiniEventRewards[indexZone] : 0;
}
