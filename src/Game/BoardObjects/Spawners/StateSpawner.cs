namespace Nimbril;

/// <summary>A place that puts a state on the vehicles that drive onto it; those that don't take it drive over it.</summary>
public abstract class StateSpawner : RoadDevice
{
    protected abstract EntityType StateType { get; }

    protected abstract VehicleState CreateState();

    /// <summary>The special cars that do something else drive on.</summary>
    public override bool IsBlock(SpecialCarType specialCarType, Direction direction)
        => specialCarType is not (SpecialCarType.Clown or SpecialCarType.PoliceCar);

    public override void OnVehicleEntered(Vehicle vehicle, Callback callback)
    {
        if (Held is null || !Cell!.EnableToAdd(StateType))
        {
            callback();
            return;
        }
        CreateState().OnSpawned(callback);
        OnUsed();
    }

    protected virtual void OnUsed() { }
}
