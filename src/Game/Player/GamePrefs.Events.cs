using Engine;

namespace Nimbril;

/// <content>Live events. None can be played yet, so none ever runs, and their points lead nowhere.</content>
public static partial class GamePrefs
{
    private static readonly PerGame<EventPoints> _eventPoints = new(() => new EventPoints());

    public static bool DuringSeason => false;
    public static bool CanCollectSeasonPoint => false;
    public static bool BoughtSeasonSilver => false;
    public static bool BoughtSeasonGold => false;
    public static int SeasonPoints { get => _eventPoints.Value.Season; set => _eventPoints.Value.Season = value; }
    public static void AddSeasonPoints(int value, bool broadcastEvent = AddBroadcastEvent) => SeasonPoints += value;

    public static bool DuringTournament => false;
    public static bool BoughtTournamentOffer => false;
    public static bool BoughtTournamentOffer2 => false;
    public static int TournamentRankingPoints { get => _eventPoints.Value.Tournament; set => _eventPoints.Value.Tournament = value; }

    public static bool DuringRollAndWin => false;
    public static bool BoughtRollAndWinOffer1 => false;
    public static bool BoughtRollAndWinOffer2 => false;
    public static int RollAndWinPoints { get => _eventPoints.Value.RollAndWin; set => _eventPoints.Value.RollAndWin = value; }

    public static bool DuringDecoSimulation => false;
    public static bool BoughtDecoSimulationOffer1 => false;
    public static bool BoughtDecoSimulationOffer2 => false;
    public static int DecoSimulationPoints { get => _eventPoints.Value.DecoSimulation; set => _eventPoints.Value.DecoSimulation = value; }

    public static bool DuringParkingJam => false;
    public static int ParkingJamTickets { get => _eventPoints.Value.ParkingJam; set => _eventPoints.Value.ParkingJam = value; }

    public static bool DuringRocketRise => false;
    public static int RocketRisePoints { get => _eventPoints.Value.RocketRise; set => _eventPoints.Value.RocketRise = value; }

    public static int BrainOutTickets { get => UserData.BrainOutTickets; set => UserData.BrainOutTickets = value; }

    private sealed class EventPoints
    {
        public int Season { get; set; }

        public int Tournament { get; set; }

        public int RollAndWin { get; set; }

        public int DecoSimulation { get; set; }

        public int ParkingJam { get; set; }

        public int RocketRise { get; set; }
    }
}
