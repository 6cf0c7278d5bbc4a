using System;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Stands in the way on one cell until matches beside it have worn it down, or a special car breaks it at once.</summary>
public abstract class Obstacle : Entity
{
    /// <summary>The least that the board waits for a hit.</summary>
    public const float MinDamagedTime = 0.2f;

    protected int _level = 1;

    /// <summary>Only matches of this colour harm it; without one, all do.</summary>
    protected EntityColor _color = EntityColor.None;

    public int Level => _level;

    public override int HitsLeft => _level;

    public override EntityColor Color => _color;

    public override bool HasBonusScore() => true;

    /// <summary>Keeps what can't harm it from what stands below.</summary>
    public virtual bool BlockDamage => false;

    public virtual AudioClip? DamagedSound => SoundFactory.ObstacleDamaged;

    public virtual AudioClip? DestroyedSound => SoundFactory.ObstacleDestroyed;

    public void Init(int level, EntityColor color)
    {
        (_color, _level) = (color, level);
        UpdateSprite();
    }

    public virtual void UpdateSprite() { }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (_level < 1)
            return -1;
        if (damageType == DamageType.MatchingAdjacent)
        {
            if (Color.IsNoneOrEquals(damageInfo?.Color ?? EntityColor.None))
                return OnDamaged(1, damageType);
            return BlockDamage ? 0 : -1;
        }
        return damageType.IsSpecialCar() ? OnDamaged(-1, damageType) : -1;
    }

    /// <summary>Takes this many levels, all of them when below 0.</summary>
    protected float OnDamaged(int damage, DamageType damageType)
    {
        var oldLevel = _level;
        _level = damage < 0 ? 0 : _level - damage;
        if (damage >= 0 && oldLevel > 1)
            UpdateSprite();
        return _level < 1 ? OnDestroyed(damageType) : OnDamaged(damageType);
    }

    /// <summary>A hit that it survives.</summary>
    protected virtual float OnDamaged(DamageType damageType)
    {
        SoundManager.PlaySound(DamagedSound);
        PlayDamagedEffect();
        return Math.Max(PlayDamagedAnimation(), MinDamagedTime);
    }

    protected virtual void PlayDamagedEffect() { }

    protected virtual float PlayDamagedAnimation() => 0;

    protected virtual float OnDestroyed(DamageType damageType)
    {
        SoundManager.PlaySound(DestroyedSound);
        PlayDestroyedEffect(damageType);
        if (InfoOnly)
        {
            InfoSpawnScore(isSmall: true);
            return InfoOnDestroyedCallback(damageType);
        }
        _board.RemoveColor(_color);
        SpawnScore(0, isSmall: true);
        RemoveFromCell();
        return OnDestroyedCallback(damageType);
    }

    protected virtual void PlayDestroyedEffect(DamageType damageType) { }

    /// <summary>It has left its cell; now it goes.</summary>
    protected virtual float OnDestroyedCallback(DamageType damageType)
    {
        this.PlayAction(CreateDestroyedAction()).SetFinishType(FinishType.DestroyGameObject);
        return DestroyedTime;
    }

    /// <summary>Only out of sight, as the demonstration begins anew.</summary>
    protected virtual float InfoOnDestroyedCallback(DamageType damageType)
    {
        this.PlayAction(CreateDestroyedAction());
        return DestroyedTime;
    }

    public float InfoOnDamaged(int damage, DamageType damageType) => OnDamaged(damage, damageType);

    public virtual void InfoReset(int level)
    {
        _level = level;
        UpdateSprite();
        transform.LocalScale = System.Numerics.Vector3.One;
    }
}
