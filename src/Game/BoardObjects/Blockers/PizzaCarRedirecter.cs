namespace Nimbril;

/// <summary>Beside a pizza shop, unseen: turns the pizza cars that drive towards it the way that the shop faces.</summary>
public sealed class PizzaCarRedirecter : RoadDevice
{
    private Direction _direction = Direction.None;
    private Direction _targetDirection = Direction.None;

    public override EntityType Type => EntityType.PizzaCarRedirecter;

    public override Direction Direction => _direction;

    public override bool EnableToHint(Direction direction) => false;

    public override string Serialize() => LevelData.Serialize(Type, _direction);

    /// <param name="targetDirection">Leads from here to the shop.</param>
    public void Construct(Direction direction, Direction targetDirection) => (_direction, _targetDirection) = (direction, targetDirection);

    public override bool IsBlock(Vehicle vehicle)
        => vehicle.Type == EntityType.PizzaCar && vehicle.Direction == _targetDirection && IsFree && !_enteredVehicles.Contains(vehicle);

    public override bool IsBlock(SpecialCarType specialCarType, Direction direction) => false;

    public override void OnVehicleEntered(Vehicle vehicle, Callback callback)
    {
        _enteredVehicles.Add(vehicle);
        vehicle.SetDirection(_direction);
        DelayCall(Redirecter.TurnTime, callback);
    }
}
