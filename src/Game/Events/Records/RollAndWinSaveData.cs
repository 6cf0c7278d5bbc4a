namespace Nimbril;

/// <summary>Roll and win.</summary>
public sealed class RollAndWinSaveData : KeptRecord;
