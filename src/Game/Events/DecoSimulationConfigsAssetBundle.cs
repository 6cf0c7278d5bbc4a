namespace Nimbril;

/// <summary>The decoration game.</summary>
public sealed class DecoSimulationConfigsAssetBundle : EventConfigsAssetBundle<DecoSimulationConfigsAssetBundle>;
