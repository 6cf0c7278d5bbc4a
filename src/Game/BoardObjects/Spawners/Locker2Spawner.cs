using Nimbril.Actions;

namespace Nimbril;

/// <summary>Has one clamp only: it goes with its first vehicle. Special cars clear it away.</summary>
public sealed class Locker2Spawner : StateSpawner
{
    public override EntityType Type => EntityType.Locker2Spawner;

    protected override EntityType StateType => EntityType.Locker2;

    public override bool IsBlock(Vehicle vehicle) => vehicle.CanBeLocked(this);

    public override bool IsBlock(SpecialCarType specialCarType, Direction direction) => specialCarType != SpecialCarType.PoliceCar;

    protected override VehicleState CreateState() => _board.CreateLocker2(Row, Column);

    protected override void OnUsed()
    {
        RemoveFromCell();
        gameObject.Destroy();
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (!damageType.IsSpecialCar())
            return -1;
        SoundManager.PlaySound(SoundFactory.ObstacleDestroyed);
        SpawnScore(0, isSmall: true);
        RemoveFromCell();
        this.PlayAction(CreateDestroyedAction()).SetFinishType(FinishType.DestroyGameObject);
        return DestroyedTime;
    }
}
