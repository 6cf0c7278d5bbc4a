namespace Nimbril;

/// <summary>The parking jam.</summary>
public sealed class ParkingJamSaveData : KeptRecord;
