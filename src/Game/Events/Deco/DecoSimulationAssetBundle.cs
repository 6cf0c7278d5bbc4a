namespace Nimbril;

/// <summary>The art of the decoration game.</summary>
[AssetBundleName(AssetBundleNames.DecoSimulation)]
public sealed class DecoSimulationAssetBundle : EventArtAssetBundle<DecoSimulationAssetBundle>
{
    internal static bool IsRunning => RemoteConfig.DecoSimulationEnabled && GamePrefs.DuringDecoSimulation;

    protected override BundleSource Source
        => new(RemoteConfig.DecoSimulationAssetPath, RemoteConfig.DecoSimulationBundleVersion, IsRunning);
}
