using Engine;

namespace Nimbril;

public sealed partial class EntityFactory
{
    public GameObject Locker => GetTemplate("Locker");

    public Sprite? GetLockerSprite(int level) => GetLevelSprite("objects/locker", level, 3);

    public GameObject Locker2 => GetTemplate("Locker2");

    public GameObject Sleeper => GetTemplate("Sleeper");

    public GameObject Ice => GetTemplate("Ice");

    public GameObject LockerSpawner => GetTemplate("LockerSpawner");

    public GameObject Locker2Spawner => GetTemplate("Locker2Spawner");

    public GameObject SleeperSpawner => GetTemplate("SleeperSpawner");

    public GameObject IceSpawner => GetTemplate("IceSpawner");
}
