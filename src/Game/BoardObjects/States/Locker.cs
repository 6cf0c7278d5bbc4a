using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Each match that its car takes part in costs the lock a level instead of the car.</summary>
public sealed partial class Locker : VehicleState
{
    public const float DamagedTime = 0.5f;

    private GameObject _locker = null!;
    private SpriteRenderer _spriteRenderer = null!;
    private int _level = 1;
    private ActionBehaviour? _damagedAction;

    public override EntityType Type => EntityType.Locker;

    public override int Score => Configs.LockerScore;

    public int Level => _level;

    public override int HitsLeft => _level;

    protected override void OnCreate()
    {
        _locker = gameObject.GetChild("Body")!;
        _spriteRenderer = _locker.GetComponent<SpriteRenderer>()!;
    }

    public void Construct(int level)
    {
        _level = level;
        UpdateSprite();
    }

    private void UpdateSprite() => _spriteRenderer.Sprite = EntityFactory.Instance!.GetLockerSprite(_level);

    public override float OnLayout(bool isSkip)
    {
        Show();
        if (isSkip)
            return -1;
        PlayAppearance(_locker, EaseType.BackOut, null);
        return AppearDuration;
    }

    public override void OnSpawned(Callback? callback)
    {
        SoundManager.PlaySound(SoundFactory.LockerAppear);
        PlayAppearance(_locker, EaseType.BackOut, callback);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => damageType == DamageType.Matching ? InfoOnDamaged(1, damageType)
            : damageType.IsSpecialCarOrRoadRoller() ? InfoOnDamaged(-1, damageType) : -1;

    /// <summary>Takes this many levels, all of them when below 0.</summary>
    public float InfoOnDamaged(int damage, DamageType damageType)
    {
        _level = damage < 0 ? 0 : _level - damage;
        if (_level < 1)
        {
            UpdateSprite();
            return OnDestroyed();
        }
        SoundManager.PlaySound(SoundFactory.ObstacleDamaged);
        _locker.Replay(ref _damagedAction, AnimationConfig.LockerDamaged);
        SelfDelayCall(DamagedTime / 2, UpdateSprite);
        return DamagedTime;
    }

    protected override ActionX CreateDisappearance() => CreateDestroyedAction(_locker);

    public void InfoReset(int level)
    {
        Construct(level);
        _locker.transform.LocalScale = Vector3.One;
    }
}

public static partial class Configs
{
    public const int LockerScore = 75;
}
