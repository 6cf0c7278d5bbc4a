using Nimbril;

namespace Pellwright.Server;

/// <content>Rankings. Nothing is sent for a player whom the server does not know.</content>
public static partial class ServerHelper
{
    /// <summary>The tournament that the server runs now.</summary>
    public static TournamentType CurrentTournamentType => TournamentType.Non;

    public static void UpdateSagaRanking(int maxLevel, int totalStars)
    {
        if (!string.IsNullOrEmpty(UserID))
            Server.UpdateSagaRanking(UserID, maxLevel, totalStars);
    }

    public static void UpdateTournamentRanking(int points)
    {
        if (!string.IsNullOrEmpty(UserID))
            Server.UpdateTournamentRanking(UserID, points);
    }
}
