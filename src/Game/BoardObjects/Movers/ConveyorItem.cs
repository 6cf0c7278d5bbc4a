using Engine;

namespace Nimbril;

/// <summary>One cell of a belt. Cars and jokers that drive onto it never drive again; other vehicles pass over it.</summary>
public sealed class ConveyorItem : RoadDevice
{
    private const float LockTime = 0.2f;

    private Direction _direction = Direction.None;

    public override EntityType Type => EntityType.Conveyor;

    /// <summary>The way the belt leaves its cell.</summary>
    public override Direction Direction => _direction;

    public void Construct(Direction direction) => _direction = direction;

    public override bool EnableToEnter(EntityType entityType, Direction direction) => entityType != EntityType.RoadRoller;

    public override bool EnableToAdd(EntityType entityType) => entityType != EntityType.Grass && base.EnableToAdd(entityType);

    public override bool IsBlock(Vehicle vehicle) => vehicle is Car or Joker;

    public override bool IsBlock(SpecialCarType specialCarType, Direction direction)
        => specialCarType is SpecialCarType.None or SpecialCarType.Joker;

    public override void OnVehicleEntered(Vehicle vehicle, Callback callback)
    {
        LockVehicle();
        DelayCall(LockTime, callback);
    }

    /// <summary>Locks the car or joker that stands here.</summary>
    internal void LockVehicle()
    {
        if (Held is not { } vehicle || !IsBlock(vehicle))
            return;
        vehicle.SetDirection(_direction);
        Lock(vehicle);
    }

    /// <summary>It never drives by itself again, and shows that.</summary>
    public static void Lock(Vehicle vehicle)
    {
        vehicle.IncreaseMoveDisabled();
        EntityFactory.Instance!.ConveyorLock.Copy(vehicle.transform).At(0, -Configs.BoardCellSize / 2);
    }
}
