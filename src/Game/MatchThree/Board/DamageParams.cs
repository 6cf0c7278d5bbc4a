namespace MatchThree;

/// <summary>The colours stand in another order than in <see cref="ItemType"/>.</summary>
public enum DamageType
{
    None,
    GenericDamage,
    MatchableItem,
    MatchableItemRed,
    MatchableItemBlue,
    MatchableItemGreen,
    MatchableItemPurple,
    MatchableItemYellow,
    Tnt,
    Propeller,
    Rocket,
    LightBall,
    TntCombine,
    RocketCombine,
    LightBallCombine,
}

public readonly record struct DamageParams(DamageType DamageType, int Damage = DamageParams.DefaultDamage)
{
    public const int DefaultDamage = 1;
}
