namespace Nimbril;

/// <summary>Ends the journey of whatever comes in its direction, for good. Without a direction it is out of work.</summary>
public sealed class MoveBlocker : RoadDevice
{
    private Direction _direction = Direction.None;

    public override EntityType Type => EntityType.MoveBlocker;

    public override Direction Direction => _direction;

    public void Construct(Direction direction) => _direction = direction;

    public override bool IsBlock(Vehicle vehicle) => vehicle.Type != EntityType.PoliceCar && Stops(vehicle.Direction);

    public override bool IsBlock(SpecialCarType specialCarType, Direction direction)
        => specialCarType != SpecialCarType.PoliceCar && Stops(direction);

    private bool Stops(Direction direction) => _direction != Direction.None && direction == _direction;

    public override void OnVehicleEntered(Vehicle vehicle, Callback callback)
    {
        Held?.IncreaseMoveDisabled();
        callback();
    }
}
