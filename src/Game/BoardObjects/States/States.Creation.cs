using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public virtual Locker CreateLocker(int row, int column, int level)
    {
        var locker = CreateEntity<Locker>(EntityFactory.Instance!.Locker, row, column, hasOffset: true);
        locker.Construct(level);
        return locker;
    }

    public virtual Locker2 CreateLocker2(int row, int column)
        => CreateEntity<Locker2>(EntityFactory.Instance!.Locker2, row, column, hasOffset: true);

    public virtual Sleeper CreateSleeper(int row, int column) => CreateEntity<Sleeper>(EntityFactory.Instance!.Sleeper, row, column);

    public virtual Ice CreateIce(int row, int column) => CreateEntity<Ice>(EntityFactory.Instance!.Ice, row, column);
}

/// <content>A level may name them without a vehicle before them in the cell: then there is nothing to hold.</content>
public sealed partial class Board
{
    public override Locker CreateLocker(int row, int column, int level) => Activate(base.CreateLocker(row, column, level));

    public override Locker2 CreateLocker2(int row, int column) => Activate(base.CreateLocker2(row, column));

    public override Sleeper CreateSleeper(int row, int column) => Activate(base.CreateSleeper(row, column));

    /// <summary>The car doesn't fall onto the board: it is frozen already.</summary>
    public override Ice CreateIce(int row, int column)
    {
        GetCar(row, column)?.SetLayoutEnabled(false);
        return Activate(base.CreateIce(row, column));
    }

    private static T Activate<T>(T state) where T : VehicleState
    {
        state.Activate();
        return state;
    }

    private bool HasVehicle(int row, int column) => GetCell(row, column)?.GetVehicle() is not null;

    [Kind(EntityType.Locker)]
    internal Entity? ReadLocker(int row, int column)
        => HasVehicle(row, column)
            ? CreateLocker(row, column, LevelData.GetLevel(_params, _createEntityParams.ParamCount, defaultLevel: 1))
            : null;

    [Kind(EntityType.Locker2)]
    internal Entity? ReadLocker2(int row, int column) => HasVehicle(row, column) ? CreateLocker2(row, column) : null;

    [Kind(EntityType.Sleeper)]
    internal Entity? ReadSleeper(int row, int column) => HasVehicle(row, column) ? CreateSleeper(row, column) : null;

    [Kind(EntityType.Ice)]
    internal Entity? ReadIce(int row, int column) => GetCar(row, column) is not null ? CreateIce(row, column) : null;
}

public sealed partial class EntityFactory
{
    public GameObject Locker => GetTemplate("Locker");

    public Sprite? GetLockerSprite(int level) => GetLevelSprite("objects/locker", level, 3);

    public GameObject Locker2 => GetTemplate("Locker2");

    public GameObject Sleeper => GetTemplate("Sleeper");

    public GameObject Ice => GetTemplate("Ice");
}
