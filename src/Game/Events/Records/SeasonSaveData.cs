namespace Nimbril;

/// <summary>The season pass.</summary>
public sealed class SeasonSaveData : KeptRecord;
