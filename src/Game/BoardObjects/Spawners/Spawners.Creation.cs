using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public LockerSpawner CreateLockerSpawner(int row, int column)
        => CreateEntity<LockerSpawner>(EntityFactory.Instance!.LockerSpawner, row, column);

    public Locker2Spawner CreateLocker2Spawner(int row, int column)
        => CreateEntity<Locker2Spawner>(EntityFactory.Instance!.Locker2Spawner, row, column);

    public SleeperSpawner CreateSleeperSpawner(int row, int column)
        => CreateEntity<SleeperSpawner>(EntityFactory.Instance!.SleeperSpawner, row, column);

    public IceSpawner CreateIceSpawner(int row, int column) => CreateEntity<IceSpawner>(EntityFactory.Instance!.IceSpawner, row, column);
}

public sealed partial class Board
{
    [Kind(EntityType.LockerSpawner)]
    internal Entity? ReadLockerSpawner(int row, int column) => CreateLockerSpawner(row, column);

    [Kind(EntityType.Locker2Spawner)]
    internal Entity? ReadLocker2Spawner(int row, int column) => CreateLocker2Spawner(row, column);

    [Kind(EntityType.SleeperSpawner)]
    internal Entity? ReadSleeperSpawner(int row, int column) => CreateSleeperSpawner(row, column);

    [Kind(EntityType.IceSpawner)]
    internal Entity? ReadIceSpawner(int row, int column) => CreateIceSpawner(row, column);
}

public sealed partial class EntityFactory
{
    public GameObject LockerSpawner => GetTemplate("LockerSpawner");

    public GameObject Locker2Spawner => GetTemplate("Locker2Spawner");

    public GameObject SleeperSpawner => GetTemplate("SleeperSpawner");

    public GameObject IceSpawner => GetTemplate("IceSpawner");
}
