/*
 * Links each brick to the Sculpture that covers its cell, which is collected only when its count
 * of bricks is down to zero. A hit accepted by OnDamaged goes to OnDestroyed, which marks and
 * reports the brick at once and leaves the rest to a played sequence. Construct has to come before
 * the first hit, as breaking calls the sculpture.
 */
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Covers one cell of a sculpture. Cars drive over it; a match on it breaks it, one beside it doesn't.</summary>
public sealed class SculptureBrick : Entity
{
    private const float MatchingDelay = 0.5f;
    private const float SpecialCarDelay = 0.05f;

    private Sculpture _sculpture = null!;
    private bool _isBroken;

    public override EntityType Type => EntityType.SculptureBrick;

    public override bool WantsHit => !_isBroken;

    public void Construct(Sculpture sculpture, bool isInfo)
    {
        (_sculpture, InfoOnly) = (sculpture, isInfo);
        gameObject.SetSprite(EntityFactory.Instance!.GetRandomSculptureBrick());
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        // The brick stays in its cell during the delay, so a second hit can still reach it;
        // without this test it would be counted twice.
        if (_isBroken)
            return -1;
        return damageType == DamageType.Matching ? OnDestroyed(MatchingDelay) : damageType.IsSpecialCar()
            ? OnDestroyed(SpecialCarDelay)
            : -1;
    }

    public float OnDestroyed(float delay)
    {
        _isBroken = true;
        _sculpture.OnBrickBroken();
        this.PlayAction(Sequence.Create(Delay.Create(delay), CallFunc.Create(RemoveFromCell), CreateDamagedAction()))
            .SetFinishType(FinishType.DestroyGameObject);
        return delay + DestroyedTime;
    }

    public ActionX CreateDamagedAction() => Sequence.Create(
        CallFunc.Create(() =>
        {
            SoundManager.PlaySound(SoundFactory.ObstacleDamaged);
            PlayEffect(EffectFactory.Instance!.SculptureBrick);
            Hide();
        }),
        Delay.Create(DestroyedTime));
}
