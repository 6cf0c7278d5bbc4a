namespace Nimbril;

/// <summary>Puts the vehicle that stops on it to sleep.</summary>
public sealed class SleeperSpawner : StateSpawner
{
    public override EntityType Type => EntityType.SleeperSpawner;

    protected override EntityType StateType => EntityType.Sleeper;

    public override bool EnableToHint(Direction direction) => false;

    public override bool IsDisableMatching() => true;

    public override bool IsBlock(Vehicle vehicle) => vehicle.CanBeSleeped(this);

    protected override VehicleState CreateState() => _board.CreateSleeper(Row, Column);
}
