namespace Nimbril;

/// <summary>How far the player is in a tournament.</summary>
public enum TournamentState
{
    None = 0,
    New,
    Introduced,
    Joined,
    Ended,
    ClaimedOrCongratulated,
    Expired,
}

public static partial class ExtensionMethods
{
    public static bool DuringTournament(this TournamentState state) => state is TournamentState.Introduced or TournamentState.Joined;
}
