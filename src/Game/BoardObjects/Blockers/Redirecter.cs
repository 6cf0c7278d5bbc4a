namespace Nimbril;

/// <summary>Turns what reaches it into its own direction.</summary>
public class Redirecter : RoadDevice
{
    internal const float TurnTime = 0.2f;

    protected Direction _direction = Direction.None;

    public override EntityType Type => EntityType.Redirecter;

    public override Direction Direction => _direction;

    public override bool IsRedirecter => true;

    public override bool EnableToHint(Direction direction) => false;

    public override string Serialize() => LevelData.Serialize(Type, _direction);

    public virtual void Construct(Direction direction)
    {
        _direction = direction;
        transform.Angle = direction.GetRotation();
    }

    public override bool IsBlock(Vehicle vehicle) => vehicle.CanBeRedirected() && IsFree && !_enteredVehicles.Contains(vehicle);

    public override bool IsBlock(SpecialCarType specialCarType, Direction direction) => IsFree && direction != _direction;

    public override bool IsForceStop(SpecialCarType specialCarType) => false;

    public override void OnVehicleEntered(Vehicle vehicle, Callback callback)
    {
        _enteredVehicles.Add(vehicle);
        SoundManager.PlaySound(SoundFactory.Redirecter);
        vehicle.SetDirection(_direction);
        DelayCall(TurnTime, callback);
    }

    public override BaseCell? GetNextStartCell(ref Direction nextDirection)
    {
        nextDirection = _direction;
        return Cell;
    }
}
