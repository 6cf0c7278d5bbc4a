using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// One of two pads. Who drives onto it comes out of the other one and drives on the same way; while that one is taken, it
/// waits here until the end of a turn.
/// </summary>
public sealed partial class Teleporter : RoadDevice, ITeleporter
{
    private const int TaskPriority = 10;

    private static readonly PerGame<List<Teleporter>> _teleporters = new(() => []);

    private Teleporter? _other;

    /// <summary>Waits for the other pad.</summary>
    private Vehicle? _blockedVehicle;

    public override EntityType Type => EntityType.Teleporter;

    public Teleporter? Other => _other;

    public override bool EnableToEnter(EntityType entityType, Direction direction) => entityType != EntityType.RoadRoller;

    public override bool EnableToHint(Direction direction) => false;

    public override bool EnableToAdd(EntityType entityType) => entityType != EntityType.Smog && base.EnableToAdd(entityType);

    public void Construct(Teleporter? other)
    {
        if (other is not null)
            Pair(other);
        PlaceFrontEffect();
        if (Cell is null)
            return;
        _teleporters.Value.Add(this);
        if (HasStatic(Type))
            return;
        AddStatic(Type, Clear);
        _board.AddTaskOnFinished(TryTeleportVehicles, TaskPriority);
    }

    private static void Clear()
    {
        _teleporters.Value.Clear();
        _pairCount.Value = 0;
    }

    public bool HasObject() => !IsFree;

    public BaseCell? TeleportCell => _other is { IsFree: true } ? _other.Cell : null;

    public override bool IsBlock(Vehicle vehicle)
        => IsFree && _other is not null && !_enteredVehicles.Contains(vehicle)
            && (vehicle.Type != EntityType.PoliceCar || TeleportCell is not null);

    public override bool IsBlock(SpecialCarType specialCarType, Direction direction)
        => IsFree && _other is not null && (specialCarType != SpecialCarType.PoliceCar || TeleportCell is not null);

    public override bool IsForceStop(SpecialCarType specialCarType)
        => specialCarType is SpecialCarType.Joker or SpecialCarType.Clown && TeleportCell is null;

    public override BaseCell? GetNextStartCell(ref Direction nextDirection) => TeleportCell;

    public override void OnVehicleEntered(Vehicle vehicle, Callback callback)
    {
        if (TeleportCell is null)
        {
            Hold(vehicle);
            callback();
            return;
        }
        _blockedVehicle = null;
        _enteredVehicles.Add(vehicle);
        vehicle.TeleportIn(null);
        DelayCall(Vehicle.TeleportDuration, () => _other!.Teleport(vehicle, callback));
    }

    public void OnJokerChanged(Car car) => Hold(car);

    /// <summary>A joker turns into a car first.</summary>
    private void Hold(Vehicle vehicle)
    {
        if (vehicle is Joker)
            return;
        _blockedVehicle = vehicle;
        vehicle.IncreaseMoveDisabled();
    }

    /// <summary>Lets the vehicle out here, if it still stands on the other pad. The callback comes when it has driven on.</summary>
    public void Teleport(Vehicle vehicle, Callback callback)
    {
        if (_other is null || !ReferenceEquals(_other.Held, vehicle))
        {
            callback();
            return;
        }
        if (!IsFree)
        {
            // Another one has come in the meantime.
            vehicle.TeleportOut(_other.Cell!, vehicle.Direction, null);
            _other.Hold(vehicle);
            callback();
            return;
        }
        vehicle.TeleportOut(Cell!, vehicle.Direction, null);
        DelayCall(Vehicle.TeleportDuration, () =>
        {
            if (!vehicle.Exists() || !vehicle.TryMove(vehicle.Direction, 0, callback))
                callback();
        });
    }

    /// <summary>Tells whether any vehicle that waited has gone.</summary>
    private static void TryTeleportVehicles(Callback<bool> callback)
    {
        var teleporters = _teleporters.Value;
        var isAny = false;
        TaskController.Shared.Do(teleporters.Count, index =>
        {
            if (teleporters[index].Release() is { } vehicle)
            {
                isAny = true;
                teleporters[index]._other!.Teleport(vehicle, TaskController.Shared.OnTaskFinished);
            }
            else
            {
                TaskController.Shared.OnTaskFinished();
            }
        }, () => callback(isAny));
    }

    /// <summary>Who may go now; it may have been matched or towed away while it waited. The ice on a car would stay behind.</summary>
    private Vehicle? Release()
    {
        var vehicle = _blockedVehicle.OrNull();
        if (vehicle is null or Car { Freezed: true } || TeleportCell is null)
            return null;
        _blockedVehicle = null;
        vehicle.DecreaseMoveDisabled();
        return ReferenceEquals(Held, vehicle) ? vehicle : null;
    }
}
