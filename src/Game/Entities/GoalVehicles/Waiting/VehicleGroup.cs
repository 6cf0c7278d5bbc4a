using System.Numerics;

namespace Nimbril;

/// <summary>A vehicle that needs its <see cref="VehiclePart"/>s, which stand around it, before it can leave.</summary>
public abstract class VehicleGroup : GoalVehicle
{
    public virtual float CollectTime => 0.33f;

    /// <summary>How long it shows that the part has come.</summary>
    public virtual float GetChangeDuration(VehiclePart part) => 0.2f;

    public abstract Vector3 GetPartPosition(VehiclePart part);

    public virtual void OnPartCollected(VehiclePart part) { }

    public virtual void InfoResetLevel() { }

    public override float InfoOnDamaged() => CollectTime;
}
