namespace MatchThree;

/// <summary>A wooden box breaks at any hit. A painted one needs a match of its colour beside it, or a power-up.</summary>
public sealed class Box : BreakableObstacle
{
    protected override EffectType BreakEffect => Type switch
    {
        ItemType.BoxRed => EffectType.WoodenBoxRed,
        ItemType.BoxGreen => EffectType.WoodenBoxGreen,
        ItemType.BoxBlue => EffectType.WoodenBoxBlue,
        ItemType.BoxYellow => EffectType.WoodenBoxYellow,
        ItemType.BoxPurple => EffectType.WoodenBoxPurple,
        _ => EffectType.WoodenBox,
    };

    public override void OnDamaged(DamageParams param)
    {
        if (Type == ItemType.WoodenBox || param.DamageType >= DamageType.Tnt || param.DamageType == Type.GetBoxColor().ToDamageType())
            DamageDone(param, "box");
    }
}
