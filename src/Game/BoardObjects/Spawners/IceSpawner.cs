namespace Nimbril;

/// <summary>Freezes the car that stops on it.</summary>
public sealed class IceSpawner : StateSpawner
{
    public override EntityType Type => EntityType.IceSpawner;

    protected override EntityType StateType => EntityType.Ice;

    public override bool EnableToHint(Direction direction) => false;

    public override bool IsDisableMatching() => true;

    public override bool IsBlock(Vehicle vehicle) => vehicle.CanBeFreezed(this);

    protected override VehicleState CreateState() => _board.CreateIce(Row, Column);
}
