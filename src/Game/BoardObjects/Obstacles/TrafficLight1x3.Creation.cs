using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public virtual TrafficLight1x3 CreateTrafficLight1x3(int row, int column, bool isHorizontal)
    {
        var light = CreateEntity<TrafficLight1x3>(EntityFactory.Instance!.GetTrafficLight1x3(isHorizontal), row, column);
        light.Construct(isHorizontal);
        return light;
    }
}

public sealed partial class Board
{
    public override TrafficLight1x3 CreateTrafficLight1x3(int row, int column, bool isHorizontal)
    {
        AddColor(EntityColor.Red);
        AddColor(EntityColor.Yellow);
        AddColor(EntityColor.Green);
        return base.CreateTrafficLight1x3(row, column, isHorizontal);
    }

    [Kind(EntityType.TrafficLight1x3)]
    internal Entity? ReadTrafficLight1x3(int row, int column) => CreateTrafficLight1x3(row, column, IsHorizontal());
}

public sealed partial class EntityFactory
{
    public GameObject GetTrafficLight1x3(bool isHorizontal) => GetTemplate(isHorizontal ? "TrafficLight1x3" : "TrafficLight1x3/Upright");

    public Sprite? GetTrafficLight1x3Case(int level, bool isHorizontal)
        => GetLevelSprite(isHorizontal ? "objects/signal" : "objects/signal-down", level, 3);

    public TripleSprite TrafficLight1x3Lights
        => new(GetSprite("objects/signal-lamp-red"), GetSprite("objects/signal-lamp-yellow"), GetSprite("objects/signal-lamp-green"));

    public Sprite? TrafficLight1x3LightOff => GetSprite("objects/signal-lamp-off");
}
