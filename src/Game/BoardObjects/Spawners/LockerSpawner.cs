namespace Nimbril;

/// <summary>Locks the car that stops on it.</summary>
public sealed class LockerSpawner : StateSpawner
{
    public override EntityType Type => EntityType.LockerSpawner;

    protected override EntityType StateType => EntityType.Locker;

    public override bool IsBlock(Vehicle vehicle) => vehicle.CanBeLocked(this);

    protected override VehicleState CreateState() => _board.CreateLocker(Row, Column, level: 1);
}
