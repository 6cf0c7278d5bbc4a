using Engine;

namespace Nimbril;

/// <content>Points of the live events that were won since the home screen was last seen. They fly to their icons there.</content>
public sealed partial class MainMenu
{
    private static readonly PerGame<int> _winPoints = new();
    private static readonly PerGame<int> _rollAndWinPoints = new();
    private static readonly PerGame<int> _tournamentPoints = new();
    private static readonly PerGame<int> _seasonPoints = new();
    private static readonly PerGame<int> _parkingJamTickets = new();

    public static int WinPoints { get => _winPoints.Value; set => _winPoints.Value = value; }

    public static int RollAndWinPoints { get => _rollAndWinPoints.Value; set => _rollAndWinPoints.Value = value; }

    public static int TournamentPoints { get => _tournamentPoints.Value; set => _tournamentPoints.Value = value; }

    public static int SeasonPoints { get => _seasonPoints.Value; set => _seasonPoints.Value = value; }

    public static int ParkingJamTickets { get => _parkingJamTickets.Value; set => _parkingJamTickets.Value = value; }

    /// <summary>Every running event counts them.</summary>
    public static void AddWinPoints(int point)
    {
        if (Manager.IsRollAndWin)
            RollAndWinPoints += point;
        if (Manager.IsTournament)
            TournamentPoints += point;
        if (Manager.SeasonTakesPoints)
            SeasonPoints += point;
        if (Manager.IsMiniEvent)
            ParkingJamTickets += point;
    }
}
