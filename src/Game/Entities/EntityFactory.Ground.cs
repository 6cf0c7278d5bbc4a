using Engine;

namespace Nimbril;

public sealed partial class EntityFactory
{
    public GameObject Snow => GetTemplate("Snow");

    public GameObject Grass => GetTemplate("Grass");

    public GameObject BrokenRoad => GetTemplate("BrokenRoad");

    public Sprite? BrokenRoadLevel2 => GetSprite("board/broken-road-2");

    public Sprite? BrokenRoadLevel1 => GetSprite("board/broken-road-1");
}
