using Engine;

namespace Nimbril;

public sealed partial class EntityFactory
{
    private static readonly string[] _paints = ["red", "green", "blue", "yellow", "purple"];

    public GameObject Car => GetTemplate("Car");

    public GameObject FakeCar => GetTemplate("FakeCar");

    public GameObject Joker => GetTemplate("Joker");

    public GameObject Clown => GetTemplate("Clown");

    public GameObject PoliceCar => GetTemplate("PoliceCar");

    public TripleSprite Jokers => GetViews("vehicles/joker");

    public TripleSprite Clowns => GetViews("vehicles/clown");

    public TripleSprite PoliceCars => GetViews("vehicles/police");

    public TripleSprite SnowCars => GetViews("vehicles/snow-car");

    public DoubleSprite PoliceCarLampRights => new(GetSprite("vehicles/police-lamp-right-1"), GetSprite("vehicles/police-lamp-right-2"));

    public DoubleSprite PoliceCarLampDowns => new(GetSprite("vehicles/police-lamp-down-1"), GetSprite("vehicles/police-lamp-down-2"));

    public GameObject SnowCar => GetTemplate("SnowCar");

    /// <summary>A car without a colour is grey.</summary>
    public TripleSprite GetCars(EntityColor color) => GetViews("vehicles/car", color == EntityColor.None ? "none" : _paints[(int)color]);

    public TripleSprite? GetCars(CarType carType) => carType switch
    {
        <= CarType.PurpleCar => GetCars((EntityColor)carType),
        CarType.Joker => Jokers,
        CarType.Clown => Clowns,
        CarType.PoliceCar => PoliceCars,
        _ => null,
    };
}
