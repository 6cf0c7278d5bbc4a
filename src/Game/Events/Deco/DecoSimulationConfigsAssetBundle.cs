namespace Nimbril;

/// <summary>The decoration game.</summary>
[AssetBundleName(AssetBundleNames.DecoSimulationConfigs)]
public sealed class DecoSimulationConfigsAssetBundle : EventConfigsAssetBundle<DecoSimulationConfigsAssetBundle>
{
    protected override BundleSource Source
        => new(RemoteConfig.DecoSimulationConfigsPath, RemoteConfig.DecoSimulationConfigsVersion, DecoSimulationAssetBundle.IsRunning);
}
