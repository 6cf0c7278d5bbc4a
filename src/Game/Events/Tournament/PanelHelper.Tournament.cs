using System.Collections.Generic;
using Nimbril;
using Pellwright.Server;

public static partial class PanelHelper
{
    /// <summary>Opens the player's table. When that can't be had, a notice says so and it counts as closed at once.</summary>
    public static void ShowTournamentRanking(Callback? onClose, Callback? onOpenCompleted) => GetTournamentRankings(rows =>
    {
        if (rows is { Count: > 0 })
        {
            GetInstanceOr<ITournamentRanking>(onClose)?.OnShow(rows, onClose, onOpenCompleted);
            return;
        }
        ShowNoticeMessage(TextID.Message_Request_Timeout);
        onClose?.Invoke();
    });

    internal static void GetTournamentRankings(Callback<List<TournamentRankingResult>?> callback)
        => TournamentEvent.AskServer(ServerHelper.GetTournamentRankings, callback);
}
