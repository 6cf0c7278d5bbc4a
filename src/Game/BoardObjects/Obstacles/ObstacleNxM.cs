using System;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// An obstacle over several cells. However many of them lie beside a match, it loses one level; a special car takes one
/// for each cell that it hits.
/// </summary>
public abstract class ObstacleNxM : EntityGroup
{
    public const float DamagedTime = 0.5f;

    protected SpriteRenderer _renderer = null!;
    protected int _level = 1;
    protected EntityColor _color = EntityColor.None;

    /// <summary>The last match that reached it.</summary>
    private int _damageId = -1;
    private ActionBehaviour? _damagedAction;

    public override int HitsLeft => _level;

    public override EntityColor Color => _color;

    public override bool CanHighlightJump() => false;

    public override bool HasBonusScore() => true;

    public override int GetBonusScore(int hits) => hits < _level ? 0 : Score;

    /// <summary>Keeps what can't harm it from what stands below.</summary>
    public virtual bool BlockDamage => false;

    public virtual AudioClip? DamagedSound => SoundFactory.ObstacleDamaged;

    public virtual AudioClip? DestroyedSound => SoundFactory.ObstacleDestroyed;

    protected override void OnCreate() => _renderer = GetComponentInChildren<SpriteRenderer>()!;

    public void Init(int rowCount, int columnCount, int level, EntityColor color)
    {
        Init(rowCount, columnCount);
        _level = level;
        SetColor(color);
        UpdateSprite();
    }

    public override void SetColor(EntityColor color)
    {
        base.SetColor(color);
        _color = color;
    }

    public virtual void UpdateSprite() { }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (_level < 1)
            return -1;
        if (damageType.IsSpecialCar())
            return OnDamaged(damageType, 1);
        if (damageType != DamageType.MatchingAdjacent)
            return -1;
        if (_damageId != DamageInfo.DamageId)
        {
            _damageId = DamageInfo.DamageId;
            if (Color.IsNoneOrEquals(damageInfo?.Color ?? EntityColor.None))
                return OnDamaged(damageType, 1);
        }
        return BlockDamage ? 0 : -1;
    }

    /// <summary>Takes this many levels, all of them when below 0.</summary>
    protected virtual float OnDamaged(DamageType damageType, int damage)
    {
        PlayDamagedEffect();
        _level = damage < 0 ? 0 : _level - damage;
        return _level > 0 ? OnDamaged() : OnDestroyed(damageType);
    }

    protected virtual void PlayDamagedEffect() { }

    /// <summary>A hit that it survives.</summary>
    protected virtual float OnDamaged()
    {
        SoundManager.PlaySound(DamagedSound);
        UpdateSprite();
        return Math.Max(PlayDamagedAnimation(), Obstacle.MinDamagedTime);
    }

    protected virtual float PlayDamagedAnimation()
    {
        _renderer.Replay(ref _damagedAction, AnimationConfig.TrafficConeDamaged);
        return DamagedTime;
    }

    protected virtual float OnDestroyed(DamageType damageType)
    {
        SoundManager.PlaySound(DestroyedSound);
        _board.RemoveColor(_color);
        RemoveFromCells();
        SpawnScore(0, isSmall: true);
        return OnDestroyedCallback(damageType);
    }

    /// <summary>It has left its cells; now it goes.</summary>
    protected virtual float OnDestroyedCallback(DamageType damageType)
    {
        gameObject.Destroy();
        return DestroyedTime;
    }
}
