using System.Text.Json;
using Pellwright.Server;
using static Pellwright.Server.PellwrightServer;

namespace Nimbril;

/// <summary>A row of a tournament's table.</summary>
public sealed record TournamentRankingResult(string UserID, int Rank, int RankingPoints)
{
    /// <summary>The rows of the server do not name it.</summary>
    public string TableID { get; set; } = "";

    public bool IsCurrentUser { get; set; }

    /// <inheritdoc cref="ServerHelper.IsFakeUser"/>
    public bool IsFake => ServerHelper.IsFakeUser(UserID);

    public static TournamentRankingResult Create(JsonElement row)
        => new(row.GetString(ParamKeys.ID), row.GetInt(ParamKeys.Rank), row.GetInt(ParamKeys.RankingPoints));
}
