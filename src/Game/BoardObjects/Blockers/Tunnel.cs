namespace Nimbril;

/// <summary>
/// One end of a tunnel. It is entered through its mouth only, while the other end can let the vehicle out; that drives
/// on away from the other mouth.
/// </summary>
public sealed partial class Tunnel : RoadDevice
{
    private const float PassTime = 0.2f;

    private Direction _direction = Direction.None;
    private Tunnel? _other;

    /// <summary>On its way to the other end.</summary>
    private Vehicle? _passingVehicle;

    private bool _isAskedForExit;

    public override EntityType Type => EntityType.Tunnel;

    public override bool IsAnchored => true;

    /// <summary>Who drives this way enters.</summary>
    public override Direction Direction => _direction;

    public Direction ExitDirection => _direction.Reverse();

    public Tunnel? Other => _other;

    public override bool EnableToHint(Direction direction) => false;

    public override bool EnableToAdd(EntityType entityType) => entityType != EntityType.Smog && base.EnableToAdd(entityType);

    public override bool EnableToEnter(EntityType entityType, Direction direction)
        => entityType != EntityType.RoadRoller && direction == _direction && _other is not null && _other.EnableToExit(entityType);

    public bool EnableToExit(EntityType entityType)
    {
        // The next mouth is asked too: in a ring of tunnels the question comes back.
        if (_isAskedForExit)
            return false;
        _isAskedForExit = true;
        var isEnabled = HasExit(entityType);
        _isAskedForExit = false;
        return isEnabled;
    }

    /// <summary>Not while a vehicle drives towards this end and would enter it.</summary>
    private bool HasExit(EntityType entityType)
    {
        var next = _board.GetNeighbourCell(Row, Column, ExitDirection);
        if (!IsFree || next is null || !next.EnableToEnter(entityType, ExitDirection))
            return false;
        if (_other!._direction != _direction)
            return true;
        for (; next is not null; next = _board.GetNeighbourCell(next, ExitDirection))
        {
            if (next.GetVehicle() is { } vehicle)
                return !vehicle.MoveEnabled || vehicle.Direction != _direction;
            if (!next.EnableToEnter(entityType, ExitDirection))
                break;
        }
        return true;
    }

    public override bool IsBlock(Vehicle vehicle)
        => !_enteredVehicles.Contains(vehicle) && (vehicle.Type != EntityType.PoliceCar || EntersHere(vehicle.Direction));

    public override bool IsBlock(SpecialCarType specialCarType, Direction direction)
        => specialCarType != SpecialCarType.PoliceCar || EntersHere(direction);

    private bool EntersHere(Direction direction) => direction == _direction && _other is not null;

    public override bool IsForceStop(SpecialCarType specialCarType) => false;

    public override BaseCell? GetNextStartCell(ref Direction nextDirection)
    {
        if (_other is null)
            return null;
        nextDirection = _other.ExitDirection;
        return _other.Cell;
    }

    public override void OnVehicleEntered(Vehicle vehicle, Callback callback)
    {
        _passingVehicle = vehicle;
        _enteredVehicles.Add(vehicle);
        vehicle.Hide();
        DelayCall(PassTime, () =>
        {
            _passingVehicle = null;
            // It may have been hit or towed away in the meantime. A police car shares its cell with what is there.
            var isHeld = ReferenceEquals(Held, vehicle);
            if (vehicle is PoliceCar || (isHeld && _other!.CanLetOut()))
                _other!.TeleportVehicle(vehicle, callback);
            else if (isHeld)
                TeleportVehicle(vehicle, callback);
            else
                callback();
        });
    }

    /// <summary>Somebody may have stopped here in the meantime: then the vehicle comes back out where it went in.</summary>
    private bool CanLetOut() => IsFree || ReferenceEquals(Cell?.Object, _passingVehicle);

    /// <summary>The vehicle drives out of this end.</summary>
    public void TeleportVehicle(Vehicle vehicle, Callback callback)
    {
        vehicle.Show();
        vehicle.TeleportTo(Cell!, ExitDirection);
        if (!vehicle.TryMove(ExitDirection, 0, callback))
            callback();
    }
}
