namespace Nimbril;

/// <summary>The decoration game.</summary>
public sealed class DecoSimulationSaveData : KeptRecord;
