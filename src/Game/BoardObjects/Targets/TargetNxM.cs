using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A goal object over several cells. One damage costs it one level, however many of its cells are hit.</summary>
public abstract class TargetNxM : EntityGroup
{
    /// <summary>From the hit until it looks different, and how long it shakes then.</summary>
    public const float DamageDelayTime = 0.25f;
    public const float AnimationTime = 0.5f;

    protected SpriteRenderer _spriteRenderer = null!;
    protected int _level = 1;
    private int _maxLevel = 1;
    private int _damageId = -1;
    private ActionBehaviour? _damagedAction;

    public override bool Target => true;

    public override int HitsLeft => _maxLevel + 1 - _level;

    public override bool LayoutEnabled => false;

    public abstract TargetType TargetType { get; }

    public float DamageDuration => DamageDelayTime + AnimationTime;

    /// <summary>Plays around it at every hit.</summary>
    protected virtual GameObject? DamageEffect => null;

    protected override void OnCreate() => _spriteRenderer = GetComponentInChildren<SpriteRenderer>()!;

    public void Construct(int rowCount, int columnCount, int hitCount)
    {
        Init(rowCount, columnCount);
        (_maxLevel, _level) = (hitCount, 1);
        UpdateSprite();
    }

    protected abstract void UpdateSprite();

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (_level > _maxLevel || !damageType.IsMatchingAdjacentOrSpecialCar() || _damageId == DamageInfo.DamageId)
            return -1;
        _damageId = DamageInfo.DamageId;
        _level++;
        return _level > _maxLevel ? OnCollected() : OnDamaged();
    }

    protected virtual float OnDamaged()
    {
        SoundManager.PlaySound(SoundFactory.TargetDamaged);
        DamageEffect.Create(transform);
        SelfDelayCall(DamageDelayTime, () =>
        {
            UpdateSprite();
            _spriteRenderer.Replay(ref _damagedAction, AnimationConfig.FountainDamaged);
        });
        return DamageDuration;
    }

    protected virtual float OnCollected()
    {
        MainGameEvent.BroadcastTarget(TargetType);
        SpawnScore(0, isSmall: true);
        RemoveFromCells();
        return PlayCollect(gameObject, moveDown: false, null);
    }

    public virtual float InfoOnDamaged()
    {
        _level++;
        return OnDamaged();
    }

    public virtual void InfoResetLevel()
    {
        _level = 1;
        UpdateSprite();
    }
}
