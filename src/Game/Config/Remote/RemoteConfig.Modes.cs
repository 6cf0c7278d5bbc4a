using Engine;

namespace Nimbril;

/// <summary>Mini games and the other ways to play.</summary>
public static partial class RemoteConfig
{
    private static readonly BoolController _unblockCarEnabled = new("unblock_car_enabled", true);
    public static bool UnblockCarEnabled => _unblockCarEnabled.Value;

    private static readonly BoolController _matchThreeEnabled = new("match_three_enabled", true);
    public static bool MatchThreeEnabled => _matchThreeEnabled.Value;

    private static readonly IntController _miniGamePlayTime = new("mini_game_play_time", 0);
    public static int MiniGamePlayTime => _miniGamePlayTime.Value;

    private static readonly IntController _miniGameRestTime = new("mini_game_rest_time", 0);
    public static int MiniGameRestTime => _miniGameRestTime.Value;

    private static readonly IntController _rushCount = new("rush_count", 1);
    private static readonly IntController _adventureCount = new("adventure_count", 1);

    /// <summary>How often a challenge is played before the other one has its turn.</summary>
    public static int GetChallengeCount(ChallengeType challengeType) => challengeType switch
    {
        ChallengeType.Rush => _rushCount.Value,
        ChallengeType.Adventure => _adventureCount.Value,
        _ => 0,
    };

    private static readonly BoolController _activeBrainOut = new("brainOut_active", false);
    public static bool ActiveBrainOut => _activeBrainOut.Value;

    private static readonly IntController _brainOutUnlockLevel = new("brainOut_unlock_level", 800);
    public static int BrainOutUnlockLevel => _brainOutUnlockLevel.Value;

    private static readonly IntController _brainOutMaxLevel = new("brainOut_max_level", 0);
    public static int BrainOutMaxLevel => _brainOutMaxLevel.Value;

    // No key feeds these three, and the game leaves them as they are.
    private static readonly PerGame<int> _playMiniGameMaxLevel = new();
    private static readonly PerGame<int> _switchModeLevel = new();
    private static readonly PerGame<MiniGameType> _miniGameType = new(static () => MiniGameType.UnblockCar);

    /// <summary>The saga's levels up to this one are played as the <see cref="MiniGameType"/>.</summary>
    public static int PlayMiniGameMaxLevel { get => _playMiniGameMaxLevel.Value; internal set => _playMiniGameMaxLevel.Value = value; }

    /// <summary>After this level of the parking jam the player is offered the main game.</summary>
    public static int SwitchModeLevel { get => _switchModeLevel.Value; internal set => _switchModeLevel.Value = value; }

    public static MiniGameType MiniGameType { get => _miniGameType.Value; internal set => _miniGameType.Value = value; }

    public static bool IsPlayMiniGame(int level) => PlayMiniGameMaxLevel > 0 && level <= PlayMiniGameMaxLevel;
    public static bool HasUnlockFunction(int level) => PlayMiniGameMaxLevel < 1 || PlayMiniGameMaxLevel < level;
}
