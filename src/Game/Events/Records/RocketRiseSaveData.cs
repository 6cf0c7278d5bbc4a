namespace Nimbril;

/// <summary>The rocket rise.</summary>
public sealed class RocketRiseSaveData : KeptRecord;
