using Engine;

namespace Nimbril;

/// <summary>
/// Everything that drives on the board. It stands on one cell, faces one direction and drives straight ahead as far as
/// it can, in one motion; then it stops, is handed to what blocks it, or leaves over the edge.
/// </summary>
public abstract partial class Vehicle : Entity
{
    /// <summary>Seconds of a damage animation.</summary>
    public const float DamagedDuration = 0.66f;

    protected SpriteRenderer? _spriteRenderer;
    protected TripleSprite? _sprites;
    protected Direction _direction = Direction.None;
    private int _moveDisabledCount;

    public override Direction Direction => _direction;

    public override int Score => MainGameConfig.Instance!.VehicleScore;

    public override string Serialize() => LevelData.Serialize(Type, _direction);

    protected override void OnCreate()
    {
        base.OnCreate();
        _spriteRenderer = VehicleRenderer;
        _deployTime = DeployTime;
    }

    /// <summary>What stands here when the play begins was not deployed.</summary>
    public override void OnPlay(bool isTutorial) => _isMoved = true;

    // What others may do to it.

    public virtual void IncreaseMatchDisabled() { }

    public virtual void DecreaseMatchDisabled() { }

    public virtual bool MoveEnabled => _moveDisabledCount < 1;

    /// <summary>False for what moves by itself and not in the staged moves.</summary>
    public virtual bool TryMoveEnabled => true;

    public virtual bool CanMatch() => false;

    public virtual bool CanBeDamaged() => false;

    public virtual bool CanBeRedirected() => true;

    public virtual bool CanBeLocked(LockerSpawner spawner) => false;

    public virtual bool CanBeLocked(Locker2Spawner spawner) => false;

    public virtual bool CanBeSleeped(SleeperSpawner spawner) => false;

    public virtual bool CanBeFreezed(IceSpawner spawner) => false;

    /// <summary>Adds one who holds it in place; it drives again when all have let go.</summary>
    public void IncreaseMoveDisabled() => _moveDisabledCount++;

    public void DecreaseMoveDisabled() => _moveDisabledCount--;

    // How it looks.

    public virtual TripleSprite? Sprites => null;

    public virtual SpriteRenderer? VehicleRenderer => GetComponentInChildren<SpriteRenderer>();

    public void SetDirection(Direction direction)
    {
        if (_direction == direction)
            return;
        _direction = direction;
        OnDirectionChanged();
    }

    public virtual void OnDirectionChanged()
    {
        _sprites ??= Sprites;
        UpdateSprite();
    }

    public virtual void UpdateSprite()
    {
        if (_sprites is not null)
            _spriteRenderer?.SetSprite(_sprites, _direction);
    }

    public void SetSprites(TripleSprite? sprites)
    {
        _sprites = sprites;
        UpdateSprite();
    }

    // The demonstrations replay it on their board.

    public virtual void InfoOnStart() { }

    public virtual void InfoOnStartMove() => OnStartMove();

    public virtual void InfoOnMoveFinished() => OnMoveFinished();

    public virtual float InfoOnDamaged() => -1;

    public virtual void InfoOnCollect() { }

    public virtual void InfoReset() { }
}
