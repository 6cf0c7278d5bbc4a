namespace Nimbril;

/// <summary>The decoration game.</summary>
[AssetBundleName(AssetBundleNames.DecoSimulationConfigs)]
public sealed class DecoSimulationConfigsAssetBundle : EventConfigsAssetBundle<DecoSimulationConfigsAssetBundle>;
