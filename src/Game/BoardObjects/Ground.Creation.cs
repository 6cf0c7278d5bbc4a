using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Snow CreateSnow(int row, int column, bool isInfo)
    {
        var snow = CreateEntity<Snow>(EntityFactory.Instance!.Snow, row, column, hasOffset: true);
        snow.Construct(isInfo);
        return snow;
    }

    public Grass CreateGrass(int row, int column, bool isInfo)
        => CreateEntity<Grass>(EntityFactory.Instance!.Grass, row, column, grass => grass.Construct(isInfo), hasOffset: true);

    public BrokenRoad CreateBrokenRoad(int row, int column, bool isInfo)
    {
        var road = CreateEntity<BrokenRoad>(EntityFactory.Instance!.BrokenRoad, row, column);
        road.Construct(isInfo);
        return road;
    }
}

public sealed partial class Board
{
    [Kind(EntityType.Snow, Goal = TargetType.ClearSnow, Rules = typeof(SnowGoal))]
    internal Entity? ReadSnow(int row, int column) => CreateSnow(row, column, isInfo: false);

    [Kind(EntityType.Grass, Goal = TargetType.PlantGrass, Rules = typeof(GrassGoal))]
    internal Entity? ReadGrass(int row, int column) => CreateGrass(row, column, isInfo: false);

    [Kind(EntityType.BrokenRoad, Goal = TargetType.FixBrokenRoad, Character = "builder")]
    internal Entity? ReadBrokenRoad(int row, int column) => CreateBrokenRoad(row, column, isInfo: false);
}

public sealed partial class EntityFactory
{
    public GameObject Snow => GetTemplate("Snow");

    public GameObject Grass => GetTemplate("Grass");

    public GameObject BrokenRoad => GetTemplate("BrokenRoad");

    public Sprite? BrokenRoadLevel2 => GetSprite("board/broken-road-2");

    public Sprite? BrokenRoadLevel1 => GetSprite("board/broken-road-1");
}
