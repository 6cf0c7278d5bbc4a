using Nimbril;

namespace MatchThree;

/// <summary>Neither falls nor swaps; the pieces go round it.</summary>
public abstract class Obstacle : Item
{
    protected override EffectType BreakEffect => EffectType.WoodenBox;

    /// <summary>Splinters, for a hit that doesn't break it.</summary>
    protected void SpawnDamagedEffect() => EffectManager.CreateEffect(transform.Position, EffectType.WoodenBox);
}

/// <summary>Breaks after its hits.</summary>
public abstract class BreakableObstacle : Obstacle
{
    private const int Hits = 1;

    private int _level;

    public override void ResetItem()
    {
        base.ResetItem();
        _level = Hits;
    }

    protected void DamageDone(DamageParams param, string sound)
    {
        _level -= param.Damage;
        if (_level > 0)
            return;
        SoundManager.PlaySound(Config.FindSound(sound));
        OnBreak();
    }
}
