using Pellwright.Server;

namespace Nimbril;

/// <summary>What the server goes by when it picks a table.</summary>
/// <param name="TotalIAP">All that the player has spent, in whole units of money.</param>
public sealed record TournamentJoinInfo(string? TournamentID, string? UserID, int MaxLevel, int RankingPoints, int TotalIAP)
{
    public int Platform { get; } = PellwrightServer.PlatformNumber;
}
