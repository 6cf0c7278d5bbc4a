using Engine;

namespace Nimbril;

public sealed partial class EntityFactory
{
    public GameObject TrafficCone => GetTemplate("TrafficCone");

    public GameObject DoubleTrafficCone => GetTemplate("DoubleTrafficCone");

    public GameObject ConcreteBarrier => GetTemplate("ConcreteBarrier");

    public GameObject RoadBlock => GetTemplate("RoadBlock");

    public GameObject Obstacle1x2 => GetTemplate("Obstacle1x2");

    public GameObject TrafficConeTray => GetTemplate("TrafficConeTray");

    public GameObject TrafficConeItem => GetTemplate("TrafficConeItem");

    public Sprite? GetTrafficConeSprite(int level, EntityColor color)
        => GetSprite(level switch { <= 1 => "objects/cone", 2 => "objects/cone-2", _ => "objects/cone-3" }, GetPaint(color));

    public Sprite? GetDoubleTrafficCone(EntityColor color) => GetSprite("objects/cone-small", GetPaint(color));

    public Sprite? GetConcreteBarrier(int level, bool isHorizontal)
        => GetLevelSprite(isHorizontal ? "objects/concrete-barrier" : "objects/concrete-barrier-down", level, 3);

    public Sprite? GetRoadBlock(int level) => GetLevelSprite("objects/road-block", level, 3);

    public Sprite? GetObstacle1x2(int level, bool isHorizontal)
        => GetLevelSprite(isHorizontal ? "objects/logs" : "objects/logs-down", level, 2);

    public GameObject Container => GetTemplate("Container");

    public Sprite? GetContainerSprite(EntityColor color) => GetSprite("objects/container", GetPaint(color) ?? "none");

    public GameObject GetContainer1x2(bool isHorizontal) => GetTemplate(isHorizontal ? "Container1x2" : "Container1x2/Upright");

    public GameObject ColorBomb => GetTemplate("ColorBomb");

    public Sprite? GetColorBomb(EntityColor color) => GetSprite("objects/colour-bomb", GetPaint(color) ?? "none");

    public GameObject SnowBomb => GetTemplate("SnowBomb");

    public GameObject GetTrafficLight1x3(bool isHorizontal) => GetTemplate(isHorizontal ? "TrafficLight1x3" : "TrafficLight1x3/Upright");

    /// <summary>Dark without a colour.</summary>
    public Sprite? GetTrafficLight1x3Light(EntityColor color) => GetSprite("objects/signal-lamp-" + (GetPaint(color) ?? "off"));
}
