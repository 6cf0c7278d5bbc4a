namespace Nimbril;

/// <summary>The tournament.</summary>
[AssetBundleName(AssetBundleNames.MedalRaceConfigs)]
public sealed class EasterRaceConfigsAssetBundle : EventConfigsAssetBundle<EasterRaceConfigsAssetBundle>;
