namespace Nimbril;

/// <summary>The tournament.</summary>
public sealed class TournamentSaveData : KeptRecord;
