namespace Nimbril;

/// <content>Points for what happens on the board.</content>
public static partial class Configs
{
    public const int Combo1Score = 300;
    public const int Combo2Score = 600;
    public const int Combo3Score = 900;

    // Cars that leave in one move, from which a combo begins.
    public const int ComboCar1 = 6;
    public const int ComboCar2 = 9;
    public const int ComboCar3 = 12;

    public const int CarScore = 50;
    public const int JokerScore = 50;
    public const int Target1HitScore = 50;
    public const int BoxScore = 50;
    public const int AmbulanceScore = 150;
    public const int HelicopterScore = 300;
    public const int TrainScore = 500;
    public const int TrafficConeScore = 100;
    public const int SnowScore = 100;
    public const int LockerScore = 75;
    public const int WreckScore = 300;
    public const int SleeperScore = 100;
    public const int GrassScore = 100;
    public const int BarrierScore = 200;
    public const int ContainerScore = 100;
    public const int StreetLightScore = 100;
    public const int TrafficLightScore = 100;
    public const int TramScore = 500;
    public const int GasPumpScore = 100;
    public const int CarryTruckScore = 150;
    public const int FireTruckScore = 150;
    public const int RadarTruckScore = 150;
    public const int FountainScore = 200;
    public const int ConstructionScore = 150;
    public const int SpaceshipScore = 350;
    public const int FoldingBarrierScore = 300;
    public const int BenchScore = 200;
    public const int SnowmanScore = 300;
    public const int PlaneScore = 250;
    public const int ConcreteBarrierScore = 300;
    public const int RaceCarScore = 250;
    public const int FlowerpotScore = 100;
    public const int RoadBlockScore = 300;
    public const int LiftTruckBoxScore = 200;
    public const int AircraftScore = 350;
    public const int Locker2Score = 75;
    public const int TireTrayScore = 200;
    public const int BatteryCarScore = 200;
    public const int IceScore = 150;
    public const int UFOScore = 150;
    public const int SculptureScore = 350;
    public const int BallTrayScore = 250;
    public const int Obstacle1x2Score = 200;
    public const int Fountain1x2Score = 200;
    public const int ScooterScore = 400;
    public const int LockingBarrierScore = 300;
    public const int PickupTruckScore = 200;
    public const int ColoredSnowmanScore = 300;
    public const int MailScore = 100;
    public const int MiniCooperScore = 300;
    public const int FireHydrantScore = 300;
    public const int RadarTruck2Score = 150;
    public const int SchoolBusScore = 150;
    public const int PizzaCarScore = 150;
    public const int Container1x2Score = 200;
    public const int BalloonScore = 300;
    public const int TrafficLight1x3Score = 300;
    public const int CommodityTruckScore = 200;
    public const int BrokenRoadScore = 150;
    public const int TrafficConeItemScore = 50;
    public const int ParkLightScore = 100;
    public const int CarStatueScore = 350;
    public const int BusScore = 300;
    public const int GarbageTruckScore = 150;
    public const int AirlanderScore = 350;
    public const int PumpkinScore = 100;
    public const int TrophyBoxScore = 100;

    /// <param name="matching">The number of cars that match.</param>
    public static int GetMatchingScore(int matching) => matching switch
    {
        <= 3 => 150,
        4 => 240,
        5 => 350,
        6 => 480,
        _ => 630,
    };

    /// <summary>The combo that this many cars make, from 0; -1 for none.</summary>
    public static int GetComboCar(int car) => car switch
    {
        >= ComboCar3 => 2,
        >= ComboCar2 => 1,
        >= ComboCar1 => 0,
        _ => -1,
    };
}
