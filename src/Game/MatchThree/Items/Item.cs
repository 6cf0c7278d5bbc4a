using Engine;

namespace MatchThree;

/// <summary>Whatever stands on a cell. Its cell changes at once; only its picture takes time to get there.</summary>
public abstract class Item : Component
{
    private const float BreakAnimTime = 0.3f;

    private IAnimationController _animationController = null!;
    private ISorted _sorted = null!;

    public ItemType Type { get; private set; }

    /// <summary>Null in the pool, in flight, and while it breaks.</summary>
    public Cell? Cell { get; internal set; }

    public CurveMoveController MoveController { get; private set; } = null!;

    /// <summary>From the start of a fall until it lands.</summary>
    public bool IsFalling { get; private set; }

    public virtual Direction Orientation { get; set; }
    public virtual bool IsMovable => false;
    public bool FinishedMoving => MoveController.Finished;

    /// <summary>A goal still needs it, and a hit can get it.</summary>
    public bool IsPriorityItem => this is not TrainPart && GameManager.Instance!.Targets.IsNeeded(Type);

    public int SortingLayerID { get => _sorted.SortingLayerId; set => _sorted.SortingLayerId = value; }
    public int SortingOrder { get => _sorted.SortingOrder; set => _sorted.SortingOrder = value; }

    protected static BoardManager Board => BoardManager.Instance;
    protected SpriteRenderer Picture { get; private set; } = null!;
    protected virtual int RestingOrder => 2;
    protected virtual EffectType BreakEffect => EffectType.None;

    internal void Construct(ItemType type, SpriteRenderer picture)
    {
        (Type, Picture, MoveController) = (type, picture, new CurveMoveController(transform));
        _sorted = GetComponent<SortingGroup>() ?? (ISorted)picture;
        _animationController = AnimationController.Create(gameObject);
        _animationController.AddListener(_ => SpawnEffect());
    }

    /// <summary>Forgets its last life.</summary>
    public virtual void ResetItem()
    {
        MoveController.Reset();
        (IsFalling, Orientation, Picture.IsMasked) = (false, Direction.None, true);
        (SortingLayerID, SortingOrder) = (SortingLayers.DefaultID, RestingOrder);
        PlayAnimation(AnimationName.Idle);
    }

    public virtual void Init(Cell cell)
    {
        cell.AddItem(this);
        transform.Position = cell.Position;
    }

    public void RemoveFromCell() => Cell?.RemoveItem(this);

    public void ReturnToPool() => ItemManager.RemoveItem(this);

    public void PlayAnimation(string name) => _animationController.PlayAnimation(name);

    public void MoveTo(Cell cell, MovementStyle style, float delay = 0)
    {
        cell.AddItem(this);
        MoveController.SetMoveStyle(style);
        MoveController.MoveTo(cell.Position, delay: delay);
    }

    public void Fall(Cell cell, MovementStyle style, float delay)
    {
        IsFalling = true;
        MoveTo(cell, style, delay);
    }

    public void Bounce()
    {
        IsFalling = false;
        PlayAnimation(AnimationName.Drop);
    }

    /// <summary>The two change places.</summary>
    public void Swap(Item other)
    {
        var (from, to) = (Cell!, other.Cell!);
        other.RemoveFromCell();
        Slide(from, to);
        other.Slide(to, from);
        EffectManager.CreateEffectChild(transform, EffectType.MotionBlur);
    }

    private void Slide(Cell from, Cell to)
    {
        PlayAnimation(from.Row == to.Row ? AnimationName.SlidingHor : AnimationName.SlidingVer);
        MoveController.SetTemporarySpeed(MovementConfig.SwapSpeed);
        MoveTo(to, MovementStyle.EaseIn);
    }

    public virtual void OnDamaged(DamageParams param) { }

    /// <summary>Leaves the board and counts for the goals.</summary>
    protected void Collect()
    {
        RemoveFromCell();
        (this is TopItem ? MainGameEventID.TopItemMatch : MainGameEventID.ItemMatch).BroadcastEvent(this);
    }

    /// <summary>Is collected, bursts, and goes back to its pool.</summary>
    protected void OnBreak()
    {
        Collect();
        MoveController.Reset();
        PlayAnimation(AnimationName.Break);
        this.Invoke(ReturnToPool, BreakAnimTime);
    }

    protected void SpawnEffect()
    {
        if (BreakEffect != EffectType.None)
            EffectManager.CreateEffect(transform.Position, BreakEffect);
    }
}
