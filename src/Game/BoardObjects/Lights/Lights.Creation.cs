/*
 * Joins the lights to the board and the entity factory. The Read methods, marked with their entity
 * type, pass a cell's place to the Create methods, which make the entity from its template and
 * then call Construct. Construct comes last because it checks the entity's Cell before it adds the
 * light to the list of its kind.
 */
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public StreetLight CreateStreetLight(int row, int column)
    {
        var light = CreateEntity<StreetLight>(EntityFactory.Instance!.StreetLight, row, column);
        light.Construct();
        return light;
    }

    public TrafficLight CreateTrafficLight(int row, int column)
    {
        var light = CreateEntity<TrafficLight>(EntityFactory.Instance!.TrafficLight, row, column);
        light.Construct();
        return light;
    }

    public ParkLight CreateParkLight(int row, int column, int order)
    {
        var light = CreateEntity<ParkLight>(EntityFactory.Instance!.ParkLight, row, column);
        light.Construct(order);
        return light;
    }
}

public sealed partial class Board
{
    [Kind(EntityType.StreetLight)]
    internal Entity? ReadStreetLight(int row, int column) => CreateStreetLight(row, column);

    [Kind(EntityType.TrafficLight)]
    internal Entity? ReadTrafficLight(int row, int column) => CreateTrafficLight(row, column);

    /// <summary>
    /// A light without an order in the level gets 0. Lights of equal order are visited in the order
    /// in which they were created.
    /// </summary>
    [Kind(EntityType.ParkLight)]
    internal Entity? ReadParkLight(int row, int column)
        => CreateParkLight(row, column, LevelData.GetInt(_params, _createEntityParams.ParamCount, defaultValue: 0));
}

public sealed partial class EntityFactory
{
    /// <summary>
    /// The name is the last part of the path in the Template attribute.
    /// </summary>
    public GameObject StreetLight => GetTemplate("StreetLight");

    public GameObject TrafficLight => GetTemplate("TrafficLight");

    public GameObject ParkLight => GetTemplate("ParkLight");

    public GameObject Bird => GetTemplate("Bird");
}
