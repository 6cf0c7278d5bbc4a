namespace Nimbril;

/// <summary>The Christmas tree.</summary>
public sealed class XmasTreeDecorSaveData : KeptRecord;
