namespace Nimbril;

/// <summary>The tournament.</summary>
public sealed class EasterRaceConfigsAssetBundle : EventConfigsAssetBundle<EasterRaceConfigsAssetBundle>;
