using System;

namespace Nimbril;

/// <summary>What a live event gives for won levels.</summary>
public interface IEventConfigs
{
    int NormalLevelPoint { get; }

    int HardLevelPoint { get; }

    int ChallengeLevelPoint { get; }

    int BrainOutLevelPoint { get; }

    int MasterLevelPoint { get; }

    int UnlockZoneRewards { get; }

    int MiniGameReward { get; }

    int MaxWinStreak { get; }

    int[] WinStreakRewards { get; }

    /// <summary>For wins in a row; more than are listed count as the last.</summary>
    int GetWinStreakReward(int streak);

    int GetChallengeZoneReward(int zone);
}

/// <summary>The values that the tuning bundles of all live events have.</summary>
public abstract class EventConfigsAssetBundle<T> : LiveAssetBundle<T>, IEventConfigs where T : EventConfigsAssetBundle<T>, new()
{
    private readonly int _normalLevelSagaReward = 5;
    private readonly int _hardLevelSagaReward = 10;
    private readonly int _levelChallengeReward = 5;
    private readonly int _levelBrainOutReward = 5;
    private readonly int _levelMasterReward = 5;
    private readonly int _unlockZoneRewards = 10;
    private readonly int _miniGameReward = 5;
    private readonly int _maxWinStreak = 3;
    private readonly int[] _winStreakRewards = [5, 10, 20];
    private readonly int[] _challengeZoneRewards = [5, 10, 15];

    public int NormalLevelPoint => _normalLevelSagaReward;

    public int HardLevelPoint => _hardLevelSagaReward;

    public int ChallengeLevelPoint => _levelChallengeReward;

    public int BrainOutLevelPoint => _levelBrainOutReward;

    public int MasterLevelPoint => _levelMasterReward;

    public int UnlockZoneRewards => _unlockZoneRewards;

    public int MiniGameReward => _miniGameReward;

    public int MaxWinStreak => Math.Max(0, _maxWinStreak);

    public int[] WinStreakRewards => _winStreakRewards;

    public int GetWinStreakReward(int streak) => streak < 1 ? 0 : _winStreakRewards.ForceGet(streak - 1);

    public int GetChallengeZoneReward(int zone) => _challengeZoneRewards.ForceGet(zone);
}
