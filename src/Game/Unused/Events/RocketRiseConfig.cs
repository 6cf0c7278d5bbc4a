using System.Collections.Generic;

namespace Nimbril;

/// <summary>The tuning of the rocket rise, an event that has no screens yet. Stages count from 1.</summary>
public sealed class RocketRiseConfig : BaseAssetBundle<RocketRiseConfig>
{
    public const int MaxStage = 10;

    private readonly StageConfig?[] _stages = new StageConfig?[MaxStage];

    public sealed record StageConfig(int Points, List<ItemData> Rewards);

    public static int GetPoints(int stage) => Instance?.GetConfig(stage)?.Points ?? 0;

    public static List<ItemData> GetRewards(int stage) => Instance?.GetConfig(stage)?.Rewards ?? [];

    /// <param name="timeout">In seconds; 0 for none, less for the usual one.</param>
    public static void Load(LoadAssetBundleCallback? callback, float timeout = -1)
        => LoadCoroutine(RemoteConfig.RocketRiseConfigsPath, RemoteConfig.RocketRiseConfigsBundleVersion,
            timeout < 0 ? DefaultTimeout : timeout, callback);

    private StageConfig? GetConfig(int stage) => _stages.ForceGet(stage - 1);
}
