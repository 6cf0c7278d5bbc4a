/*
 * Creates cars, reads and checks them in level data, and finds their pictures. ReadCar takes
 * colour and direction from the data and calls CreateCar. The base board just builds the car,
 * while Board also enters it in its counts through OnCarAdded.
 */
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public virtual Car CreateCar(int row, int column, EntityColor color, Direction direction, bool isInfo)
        => CreateEntity<Car>(EntityFactory.Instance!.Car, row, column, car => car.Construct(color, direction, isInfo));
}

public sealed partial class Board
{
    public override Car CreateCar(int row, int column, EntityColor color, Direction direction, bool isInfo)
    {
        var car = base.CreateCar(row, column, color, direction, isInfo);
        OnCarAdded(car);
        // Cars made while the board holds level data are not announced.
        if (_levelData is null)
            MainGameEvent.Broadcast(MainGameEventID.CarAdded, car);
        return car;
    }

    /// <summary>Counts the car and its colour.</summary>
    public void OnCarAdded(Car car)
    {
        // A car without a colour goes into _cars but into no colour count or matching helper.
        if (car.Color != EntityColor.None)
        {
            AddColor(car.Color);
            GetMatchingHelper(car.Color).Add(car);
        }
        _cars.Add(car);
    }

    [Kind(EntityType.Car)]
    internal Entity? ReadCar(int row, int column)
    {
        LevelData.GetColorDirection(_params, out var color, out var direction);
        return CreateCar(row, column, Swap(color), direction, isInfo: false);
    }
}

public sealed partial class LevelData
{
    /// <summary>
    /// Looks at the direction alone; null means no complaint.
    /// </summary>
    [TokenCheck(EntityType.Car)]
    internal static string? CheckCar(int row, int column, int[] numbers) => CheckDirection(numbers);
}

public sealed partial class EntityFactory
{
    public GameObject Car => GetTemplate("Car");

    public GameObject FakeCar => GetTemplate("FakeCar");

    /// <summary>A car without a colour is grey.</summary>
    public TripleSprite GetCars(EntityColor color) => GetViews("vehicles/car", color == EntityColor.None ? "none" : _paints[(int)color]);

    /// <summary>
    /// Up to PurpleCar the number is cast straight to EntityColor, so both enums must keep the same
    /// numbers there. Types without pictures here give null.
    /// </summary>
    public TripleSprite? GetCars(CarType carType) => carType switch
    {
        <= CarType.PurpleCar => GetCars((EntityColor)carType),
        CarType.Joker => Jokers,
        CarType.Clown => Clowns,
        CarType.PoliceCar => PoliceCars,
        _ => null,
    };
}
