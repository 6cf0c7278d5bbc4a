using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Joker CreateJoker(int row, int column, Direction direction, bool isInfo)
        => CreateVehicle<Joker>(EntityFactory.Instance!.Joker, row, column, direction, isInfo);

    public Clown CreateClown(int row, int column, Direction direction, bool isInfo)
        => CreateVehicle<Clown>(EntityFactory.Instance!.Clown, row, column, direction, isInfo);

    public PoliceCar CreatePoliceCar(int row, int column, Direction direction, bool isInfo)
        => CreateVehicle<PoliceCar>(EntityFactory.Instance!.PoliceCar, row, column, direction, isInfo);

    public SnowCar CreateSnowCar(int row, int column, Direction direction, bool isInfo)
        => CreateVehicle<SnowCar>(EntityFactory.Instance!.SnowCar, row, column, direction, isInfo);
}

public sealed partial class Board
{
    [Kind(EntityType.SnowCar)]
    internal Entity? ReadSnowCar(int row, int column) => CreateSnowCar(row, column, LevelData.GetDirection(_params), isInfo: false);
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.Joker)]
    [TokenCheck(EntityType.Clown)]
    [TokenCheck(EntityType.PoliceCar)]
    [TokenCheck(EntityType.SnowCar)]
    internal static string? CheckSpecialCar(int row, int column, int[] numbers) => CheckDirection(numbers);
}

public sealed partial class EntityFactory
{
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
}
