using Pellwright.Server;
using static Pellwright.Server.PellwrightServer;

namespace Nimbril;

/// <summary>The table at which the player was seated.</summary>
public sealed record TournamentJoinResult(string TableID, int MinPoints, int MaxPoints, int UserCount)
{
    public static TournamentJoinResult Create(string? json)
    {
        var node = json.ToJsonNode();
        return new TournamentJoinResult(node.GetString(ParamKeys.TableID),
            node.GetInt(ParamKeys.MinPoints), node.GetInt(ParamKeys.MaxPoints), node.GetInt(ParamKeys.UserCount));
    }
}
