namespace Nimbril;

public static partial class ExtensionMethods
{
    public static int ToId(this EntityType type) => (int)type + 1;

    public static EntityType IdToEntityType(this int id) => (EntityType)(id - 1);

    /// <summary>The goal that the objects of a kind count for.</summary>
    public static TargetType GetTargetType(this EntityType type) => EntityHelper.GetTargetType(type);

    /// <summary>The kind that stands for a goal; the goal without objects is to clear the cars.</summary>
    public static EntityType GetEntityType(this TargetType type)
        => type == TargetType.None ? EntityType.Car : EntityHelper.GetEntityType(type);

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
    public static bool IsTarget1Hit(this TargetType type) => EntityHelper.GetKind(type) is { IsTarget1Hit: true };

    /// <summary>The only colour in which the objects of the goal come.</summary>
    public static EntityColor GetEntityColor(this TargetType type) => EntityHelper.GetKind(type)?.Color ?? EntityColor.None;
}
