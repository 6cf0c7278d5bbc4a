namespace Nimbril;

/// <summary>Lies under the vehicles and acts on those that stop on it.</summary>
public abstract class RoadDevice : Entity, IMoveBlocker
{
    public Entity Entity => this;

    /// <summary>Whoever parks on it puts it out of work.</summary>
    protected bool IsFree => Cell is { HasObject: false };

    public abstract bool IsBlock(Vehicle vehicle);

    public abstract bool IsBlock(SpecialCarType specialCarType, Direction direction);

    public virtual bool IsForceStop(SpecialCarType specialCarType) => true;

    public virtual bool IsDisableMatching() => false;

    public abstract void OnVehicleEntered(Vehicle vehicle, Callback callback);

    public virtual BaseCell? GetNextStartCell(ref Direction nextDirection) => null;
}
