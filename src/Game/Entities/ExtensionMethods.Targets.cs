namespace Nimbril;

public static partial class ExtensionMethods
{
    /// <summary>Which goal the objects of a kind count for. Kinds with a registration of their own don't stand here.</summary>
    private static readonly (EntityType Entity, TargetType Target)[] _targets =
    [
        (EntityType.Snow, TargetType.ClearSnow),
        (EntityType.Grass, TargetType.PlantGrass),
        (EntityType.Helipad, TargetType.HelpHelicopter),
        (EntityType.SpaceshipPad, TargetType.HelpSpaceship),
        (EntityType.Runway, TargetType.HelpPlane),
        (EntityType.Runway2, TargetType.HelpAircraft),
        (EntityType.Sculpture, TargetType.CollectSculpture),
        (EntityType.BrokenRoad, TargetType.FixBrokenRoad),
        (EntityType.AirlanderPad, TargetType.HelpAirlander),
        (EntityType.Ambulance, TargetType.HelpAmbulance),
        (EntityType.Train, TargetType.HelpTrain),
        (EntityType.Wreck, TargetType.RepairWreck),
        (EntityType.Garbage, TargetType.CollectGarbage),
        (EntityType.Tram, TargetType.HelpTram),
        (EntityType.GasPump, TargetType.CollectGasPump),
        (EntityType.CarryTruck, TargetType.CollectCarryTruck),
        (EntityType.PhoneBox, TargetType.CollectPhoneBox),
        (EntityType.FireTruck, TargetType.HelpFireTruck),
        (EntityType.RadarTruck, TargetType.HelpRadarTruck),
        (EntityType.Fountain, TargetType.CollectFountain),
        (EntityType.Construction, TargetType.CollectConstruction),
        (EntityType.Bench, TargetType.CollectBench),
        (EntityType.Tree, TargetType.CollectTree),
        (EntityType.Snowman, TargetType.CollectSnowman),
        (EntityType.RaceCar, TargetType.HelpRaceCar),
        (EntityType.AtomicBarrel, TargetType.CollectAtomicBarrel),
        (EntityType.Flowerpot, TargetType.CollectFlowerpot),
        (EntityType.Mailbox, TargetType.CollectMailbox),
        (EntityType.WateringCan, TargetType.CollectWateringCan),
        (EntityType.LiftTruckBox, TargetType.CollectLiftTruckBox),
        (EntityType.TireTray, TargetType.CollectTire),
        (EntityType.GasBarrel, TargetType.CollectGasBarrel),
        (EntityType.Box, TargetType.CollectBox),
        (EntityType.BatteryCar, TargetType.HelpBatteryCar),
        (EntityType.UFO, TargetType.HelpUFO),
        (EntityType.BallTray, TargetType.CollectBall),
        (EntityType.TrashCan, TargetType.CollectTrashCan),
        (EntityType.Fountain1x2, TargetType.CollectFountain1x2),
        (EntityType.Scooter, TargetType.RepairScooter),
        (EntityType.PickupTruck, TargetType.HelpPickupTruck),
        (EntityType.ColoredSnowman, TargetType.CollectColoredSnowman),
        (EntityType.Mailbox2, TargetType.CollectMail),
        (EntityType.MiniCooper, TargetType.RepairMiniCooper),
        (EntityType.FireHydrant, TargetType.FixFireHydrant),
        (EntityType.RadarTruck2, TargetType.HelpRadarTruck2),
        (EntityType.SchoolBus, TargetType.HelpSchoolBus),
        (EntityType.PizzaCar, TargetType.HelpPizzaCar),
        (EntityType.Balloon, TargetType.BlowBalloon),
        (EntityType.CommodityTruck, TargetType.HelpCommodityTruck),
        (EntityType.CarStatue, TargetType.BuildCarStatue),
        (EntityType.Bus, TargetType.HelpBus),
        (EntityType.GarbageTruck, TargetType.HelpGarbageTruck),
        (EntityType.PumpkinTree, TargetType.CollectPumpkin),
        (EntityType.Pumpkin, TargetType.CollectPumpkin),
        (EntityType.TrophyBox, TargetType.CollectTrophyBox),
    ];

    public static int ToId(this EntityType type) => (int)type + 1;

    public static EntityType IdToEntityType(this int id) => (EntityType)(id - 1);

    public static TargetType GetTargetType(this EntityType type)
    {
        var registered = EntityHelper.GetTargetType(type);
        return registered != TargetType.None ? registered : _GetTargetType(type);
    }

    private static TargetType _GetTargetType(EntityType type)
    {
        foreach (var (entity, target) in _targets)
        {
            if (entity == type)
                return target;
        }
        return TargetType.None;
    }

    /// <summary>The kind that stands for a goal; the goal without objects is to clear the cars.</summary>
    public static EntityType GetEntityType(this TargetType type)
    {
        var registered = EntityHelper.GetEntityType(type);
        return registered != EntityType.None ? registered : _GetEntityType(type);
    }

    private static EntityType _GetEntityType(TargetType type)
    {
        if (type == TargetType.None)
            return EntityType.Car;
        // From the end, as both the pumpkins' trees and, after them, the pumpkins count for one goal.
        for (var i = _targets.Length - 1; i >= 0; i--)
        {
            if (_targets[i].Target == type)
                return _targets[i].Entity;
        }
        return EntityType.None;
    }

    public static EntityLayer GetEntityLayer(this EntityType type) => type switch
    {
        EntityType.Snow or EntityType.Grass or EntityType.SculptureBrick => EntityLayer.GroundAbove,
        < EntityType.Deployer => EntityLayer.Ground,
        < EntityType.EmptyObject => EntityLayer.ObjectBelow,
        EntityType.Locker => EntityLayer.ObjectAbove,
        EntityType.Sleeper or EntityType.Ice => EntityLayer.ObjectAbove2,
        EntityType.Fog => EntityLayer.ObjectAbove4,
        >= EntityType.Sleeper and < EntityType.RoadBlock => EntityLayer.ObjectAbove3,
        _ => EntityLayer.Object,
    };

    /// <summary>Goals whose objects go at the first hit.</summary>
    public static bool IsTarget1Hit(this TargetType type)
        => type is TargetType.CollectGarbage or TargetType.CollectPhoneBox or TargetType.CollectTree or TargetType.CollectAtomicBarrel
            or TargetType.CollectMailbox or TargetType.CollectWateringCan or TargetType.CollectGasBarrel or TargetType.CollectBox;

    public static EntityColor GetEntityColor(this TargetType type) => type switch
    {
        TargetType.CollectPhoneBox => EntityColor.Red,
        TargetType.CollectTree => EntityColor.Green,
        TargetType.CollectMailbox => EntityColor.Blue,
        TargetType.CollectAtomicBarrel => EntityColor.Yellow,
        TargetType.CollectWateringCan => EntityColor.Purple,
        _ => EntityColor.None,
    };
}
