/*
 * Counts hits upwards from level 1 and is collected by the hit that takes it past the highest
 * level. OnDamaged filters the board's hits, InfoOnDamaged carries out any hit, and the
 * TargetMultipleHitAnimation found in OnCreate shows it and supplies the times returned. Construct
 * must come before play, as type, goal and score are empty until then.
 */
namespace Nimbril;

/// <summary>The older form of <see cref="TargetMultipleHit2"/>: the board's operations that make it give it its numbers.</summary>
public sealed class TargetMultipleHit : Entity
{
    private EntityType _entityType = EntityType.None;
    private EntityColor _color = EntityColor.None;
    private int _maxLevel = 2;
    private TargetType _targetType = TargetType.None;
    private int _score;

    /// <summary>Above the highest once it is collected.</summary>
    private int _level = 1;
    private TargetMultipleHitAnimation _animation = null!;

    public override EntityType Type => _entityType;

    public override EntityColor Color => _color;

    public override bool Target => true;

    /// <summary>
    /// With a highest level of 3 this gives 3 at the start, 1 after two hits and 0 once collected.
    /// </summary>
    public override int HitsLeft => _maxLevel + 1 - _level;

    public override int Score => _score;

    public float HitTime => _animation.HitTime;

    public float CollectTime => _animation.CollectTime;

    protected override void OnCreate() => _animation = GetComponentInChildren<TargetMultipleHitAnimation>()!;

    public void Construct(EntityType entityType, int maxLevel, TargetType targetType, int score)
        => Construct(entityType, EntityColor.None, maxLevel, targetType, score);

    public void Construct(EntityType entityType, EntityColor color, int maxLevel, TargetType targetType, int score)
        => (_entityType, _color, _maxLevel, _targetType, _score) = (entityType, color, maxLevel, targetType, score);

    public override float PlayHighlight() => _animation.PlayHighlight();

    /// <summary>
    /// A collected target keeps its cell until its flight ends in OnCollected, so the level test
    /// stops a late hit from collecting it again.
    /// </summary>
    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => _level <= _maxLevel && IsHitBy(damageType, damageInfo) ? InfoOnDamaged() : -1;

    /// <summary>Any kind of hit.</summary>
    public float InfoOnDamaged()
    {
        _level++;
        if (_level <= _maxLevel)
            return _animation.OnHit(_level, _entityType == EntityType.GasPump && _level == 2 ? SoundFactory.GasPump : null);
        var time = _animation.OnCollect(GetCollectDelayTime());
        // A demonstration skips the flight and with it OnCollected, so nothing is counted and the
        // object remains for InfoResetLevel.
        return InfoOnly ? time : PlayCollect(gameObject, time, OnCollected, moveDown: false, null);
    }

    private void OnCollected()
    {
        _board.RemoveColor(_color);
        MainGameEvent.BroadcastTarget(_targetType);
        SpawnScore(0, isSmall: true);
        RemoveFromCell();
    }

    public void InfoResetLevel()
    {
        _level = 1;
        _animation.ResetLevel();
    }
}
