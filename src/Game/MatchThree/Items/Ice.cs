namespace MatchThree;

/// <summary>Covers the item of its cell: that can't be moved, matched or hit.</summary>
public abstract class TopItem : BreakableObstacle
{
    protected override int RestingOrder => 3;

    protected override void EnterCell(Cell cell) => cell.AddTopItem(this);

    public override void RemoveFromCell() => Cell?.RemoveTopItem(this);
}

public sealed class Ice : TopItem
{
    protected override EffectType BreakEffect => EffectType.Ice;

    public override void OnDamaged(DamageParams param)
    {
        if (param.DamageType != DamageType.GenericDamage)
            DamageDone(param, "ice");
    }
}
