namespace Nimbril;

[AssetBundleName(AssetBundleNames.RollAndWinConfigs)]
public sealed class RollAndWinConfig : EventConfigsAssetBundle<RollAndWinConfig>
{
    public const int MaxStage = 4;
    public const int CellCount = 24;

    private readonly int[] _lapCounts = [1, 2, 2, 3];
    private readonly int _diceExchangeRate = 10;

    protected override BundleSource Source
        => new(RemoteConfig.RollAndWinConfigsPath, RemoteConfig.RollAndWinConfigsVersion, RollAndWinAssetBundle.IsRunning);

    /// <summary>Event points for a die.</summary>
    public static int DiceExchangeRate => Instance?._diceExchangeRate ?? 0;

    public static int GetLapCount(int stage) => (Instance?._lapCounts).ForceGet(stage - 1);

    public static bool IsComplete(int stage, int lap) => stage > MaxStage || (stage == MaxStage && lap >= GetLapCount(stage));
}
