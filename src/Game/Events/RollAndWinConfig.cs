namespace Nimbril;

/// <summary>Roll and win.</summary>
public sealed class RollAndWinConfig : EventConfigsAssetBundle<RollAndWinConfig>;
