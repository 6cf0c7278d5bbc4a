using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    private static readonly Color[] _entityColors =
    [
        Color.White, new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), new(1, 235 / 255f, 4 / 255f), new(1, 0, 1),
    ];

    public static int ToId(this EntityColor color) => (int)color + 1;

    public static EntityColor IdToEntityColor(this int id) => (EntityColor)(id - 1);

    public static bool IsNoneOrEquals(this EntityColor color, EntityColor other) => color == EntityColor.None || color == other;

    public static CarType ToCarType(this EntityColor color) => (CarType)color;

    public static EntityColor ToEntityColor(this int value) => (EntityColor)value;

    public static bool IsColorCar(this CarType carType) => carType is >= CarType.RedCar and <= CarType.PurpleCar;

    public static bool IsSpecialCar(this CarType carType) => carType > CarType.PurpleCar;

    public static EntityColor GetEntityColor(this CarType carType)
        => carType < CarType.Joker ? (EntityColor)carType : EntityColor.None;

    public static SpecialCarType ToSpecialCarType(this CarType carType)
        => carType < CarType.Joker ? SpecialCarType.None : (SpecialCarType)(carType - CarType.Joker);

    public static string GetName(this SpecialCarType type) => type switch
    {
        SpecialCarType.Joker => "RainbowBus",
        SpecialCarType.Clown => "TowTruck",
        SpecialCarType.PoliceCar => "PoliceCar",
        _ => "None",
    };

    public static EntityType ToEntityType(this SpecialCarType type) => type switch
    {
        SpecialCarType.Joker => EntityType.Joker,
        SpecialCarType.Clown => EntityType.Clown,
        SpecialCarType.PoliceCar => EntityType.PoliceCar,
        _ => EntityType.None,
    };

    public static CarType ToCarType(this SpecialCarType type)
        => type == SpecialCarType.None ? CarType.None : (CarType)((int)type + (int)CarType.Joker);

    public static CarType ToCarType(this BoosterType type) => type switch
    {
        BoosterType.Joker => CarType.Joker,
        BoosterType.Clown => CarType.Clown,
        BoosterType.PoliceCar => CarType.PoliceCar,
        _ => CarType.None,
    };

    public static bool IsSpecialCar(this DamageType type) => type is DamageType.TowTruck or DamageType.PoliceCar;

    public static bool IsMatchingAdjacentOrSpecialCar(this DamageType type)
        => type == DamageType.MatchingAdjacent || type.IsSpecialCar();

    public static bool IsSpecialCarOrRoadRoller(this DamageType type) => type == DamageType.RoadRoller || type.IsSpecialCar();
}
