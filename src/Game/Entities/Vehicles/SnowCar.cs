namespace Nimbril;

/// <summary>Stands on the board from the start, and clears the snow of each cell that it crosses.</summary>
public sealed class SnowCar : Vehicle
{
    private MoveDamageController _moveDamageController = null!;

    public override EntityType Type => EntityType.SnowCar;

    public override TripleSprite? Sprites => EntityFactory.Instance!.SnowCars;

    protected override void OnCreate()
    {
        base.OnCreate();
        _moveDamageController = new MoveDamageController(this,
            static cell => cell.GetEntity(EntityType.Snow)?.OnDamaged(DamageType.SnowCar, null));
    }

    public override bool TryMoveTo(float delay, Cell? nextCell, IMoveBlocker? moveBlocker, Callback? callback)
    {
        _moveDamageController.StartMove();
        return base.TryMoveTo(delay, nextCell, moveBlocker, callback);
    }

    public override void UpdateMove()
    {
        base.UpdateMove();
        _moveDamageController.UpdateMove();
    }

    public override void OnExit(Cell cell, Callback? callback)
    {
        SpawnScore(0, isSmall: true);
        base.OnExit(cell, callback);
    }
}
