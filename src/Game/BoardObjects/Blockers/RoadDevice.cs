using System.Collections.Generic;

namespace Nimbril;

/// <summary>Lies under the vehicles and acts on those that stop on it.</summary>
public abstract class RoadDevice : Entity, IMoveBlocker
{
    /// <summary>Those that it has sent on in this turn: it lets them pass when they come again, or they could circle for ever.</summary>
    protected readonly List<Vehicle> _enteredVehicles = [];

    public Entity Entity => this;

    /// <summary>Whoever parks on it puts it out of work.</summary>
    protected bool IsFree => Cell is { HasObject: false };

    /// <summary>
    /// Whom it holds. That may not be the vehicle that entered: a joker has turned into a car, and others were hit or have left.
    /// Don't ask the vehicle for its cell: one that leaves the board keeps its last.
    /// </summary>
    protected Vehicle? Held => Cell?.GetVehicle();

    protected override void OnStarted() => MainGameEvent.AddListener(MainGameEventID.TurnFinished, _enteredVehicles.Clear);

    public abstract bool IsBlock(Vehicle vehicle);

    public abstract bool IsBlock(SpecialCarType specialCarType, Direction direction);

    public virtual bool IsForceStop(SpecialCarType specialCarType) => true;

    public virtual bool IsDisableMatching() => false;

    public abstract void OnVehicleEntered(Vehicle vehicle, Callback callback);

    public virtual BaseCell? GetNextStartCell(ref Direction nextDirection) => null;
}
