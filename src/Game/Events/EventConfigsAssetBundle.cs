using Engine;

namespace Nimbril;

/// <summary>What a live event gives for won levels. There is one instance for each kind of event, once it is loaded.</summary>
public abstract class EventConfigsAssetBundle
{
    private readonly int[] _winStreakRewards = [5, 10, 20];
    private readonly int[] _challengeZoneRewards = [5, 10, 15];

    public int NormalLevelPoint { get; init; } = 5;

    public int HardLevelPoint { get; init; } = 10;

    public int ChallengeLevelPoint { get; init; } = 5;

    public int BrainOutLevelPoint { get; init; } = 5;

    public int MasterLevelPoint { get; init; } = 5;

    public int UnlockZoneRewards { get; init; } = 10;

    public int MiniGameReward { get; init; } = 5;

    public int MaxWinStreak { get; init; } = 3;

    public int[] WinStreakRewards => _winStreakRewards;

    /// <summary>For wins in a row; more than are listed count as the last.</summary>
    public int GetWinStreakReward(int streak) => streak < 1 ? 0 : _winStreakRewards.ForceGet(streak - 1);

    public int GetChallengeZoneReward(int zone) => _challengeZoneRewards.ForceGet(zone);
}

/// <inheritdoc/>
public abstract class EventConfigsAssetBundle<T> : EventConfigsAssetBundle where T : EventConfigsAssetBundle<T>
{
    private static readonly PerGame<T?> _instance = new();

    /// <summary>None until it is loaded.</summary>
    public static T? Instance
    {
        get => _instance.Value;
        set => _instance.Value = value;
    }
}
