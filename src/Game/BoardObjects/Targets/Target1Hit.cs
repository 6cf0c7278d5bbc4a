using Engine;

namespace Nimbril;

/// <summary>Something that the goal counts and that one match next to it sets free, of its colour if it has one.</summary>
public sealed class Target1Hit : Entity
{
    private EntityType _entityType = EntityType.None;
    private EntityColor _color = EntityColor.None;
    private TargetType _targetType = TargetType.None;
    private int _score;
    private bool _isTaken;

    public override EntityType Type => _entityType;

    public override bool Target => true;

    public override EntityColor Color => _color;

    public override int Score => _score > 0 ? _score : Configs.Target1HitScore;

    public static AudioClip? CollectSound => SoundFactory.CollectTarget;

    public void Construct(EntityType entityType, TargetType targetType, int score = 0)
        => Construct(entityType, EntityColor.None, targetType, score);

    public void Construct(EntityType entityType, EntityColor color, TargetType targetType, int score = 0)
        => (_entityType, _color, _targetType, _score) = (entityType, color, targetType, score);

    /// <summary>It stays on its cell until its flight begins: a second match must not count it again.</summary>
    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (_isTaken || !IsHitBy(damageType, damageInfo))
            return -1;
        _isTaken = true;
        return PlayCollect(gameObject, GetCollectDelayTime(), OnCollected, moveDown: false, null);
    }

    private void OnCollected()
    {
        _board.RemoveColor(_color);
        SoundManager.PlaySound(CollectSound);
        MainGameEvent.BroadcastTarget(_targetType);
        SpawnScore(0, isSmall: true);
        RemoveFromCell();
    }
}
