/*
 * Holds what every board item shares: its place on a cell, its movement, its animations and its
 * way off the board. Construct runs once when the template is built, and ResetItem each time
 * ItemManager hands the item out; Init or MoveTo then puts it on a cell. The cell changes first
 * and MoveController brings the picture after it, so the board's logic never waits for a slide. A
 * breaking item leaves its cell, plays its clip and returns to the pool after a delay.
 */
using System;
using Engine;

namespace MatchThree;

/// <summary>Whatever stands on a cell. Its cell changes at once; only its picture takes time to get there.</summary>
public abstract partial class Item : Component
{
    private const float BreakAnimTime = 1;

    /// <summary>
    /// The sorting group where the item has one, otherwise the picture itself, so that the order is
    /// set in one place for both.
    /// </summary>
    private ISorted _sorted = null!;

    public ItemType Type { get; private set; }

    /// <summary>Null in the pool, in flight, and while it breaks.</summary>
    public Cell? Cell { get; internal set; }

    public CurveMoveController MoveController { get; private set; } = null!;

    /// <summary>From the start of a fall until it lands.</summary>
    public bool IsFalling { get; private set; }

    public Direction Orientation { get; private set; }
    public virtual bool IsMovable => false;
    public bool FinishedMoving => MoveController.Finished;

    /// <summary>A goal still needs it, and a hit can get it.</summary>
    public bool IsPriorityItem => this is not TrainPart && GameManager.Instance!.Targets.IsNeeded(Type);

    public int SortingLayerID { get => _sorted.SortingLayerId; set => _sorted.SortingLayerId = value; }
    public int SortingOrder { get => _sorted.SortingOrder; set => _sorted.SortingOrder = value; }

    protected static BoardManager Board => BoardManager.Instance;
    protected IAnimationController Animations { get; private set; } = null!;
    protected SpriteRenderer Picture { get; private set; } = null!;
    protected virtual int RestingOrder => 2;
    /// <summary>
    /// None means that no effect is spawned.
    /// </summary>
    protected virtual EffectType BreakEffect => EffectType.None;

    internal void Construct(ItemType type, SpriteRenderer picture)
    {
        (Type, Picture, MoveController) = (type, picture, new CurveMoveController(transform));
        // The group must be on the object before this runs, or the picture alone would be sorted.
        _sorted = GetComponent<SortingGroup>() ?? (ISorted)picture;
        Animations = AnimationController.Create(gameObject);
        // An event from the animations spawns the effect, so the clip sets the moment of the burst
        // and OnBreak needs no call for it.
        Animations.AddListener(_ => SpawnEffect());
    }

    /// <summary>Forgets its last life.</summary>
    public virtual void ResetItem()
    {
        ResetMoveController();
        SetOrientation(Direction.None);
        (IsFalling, Picture.IsMasked) = (false, true);
        (SortingLayerID, SortingOrder) = (SortingLayers.DefaultID, RestingOrder);
        // Undoes HideCosmeticObj, which would otherwise leave a reused item invisible.
        Picture.enabled = true;
        ToDefaultPose();
    }

    public virtual void Init(Cell cell)
    {
        EnterCell(cell);
        transform.Position = cell.Position;
    }

    /// <summary>
    /// Overridden by items that take another place in the cell, such as the top item.
    /// </summary>
    protected virtual void EnterCell(Cell cell) => cell.AddItem(this);

    public virtual void RemoveFromCell() => Cell?.RemoveItem(this);

    /// <summary>
    /// ResetItem passes None, so an override has to cope with that as well.
    /// </summary>
    public virtual void SetOrientation(Direction direction) => Orientation = direction;

    public void ResetMoveController() => MoveController.Reset();

    /// <summary>Until it is handed out again.</summary>
    protected void HideCosmeticObj() => Picture.enabled = false;

    public void ReturnToPool() => ItemManager.RemoveItem(this);

    public virtual void PlayAnimation(string name, Action? callback = null) => Animations.PlayAnimation(name, callback);

    public void ToDefaultPose() => PlayAnimation(AnimationName.Idle);

    public void PlaySquash() => PlayAnimation(AnimationName.Drop);

    /// <summary>
    /// The cell is taken even when a delay holds the picture back.
    /// </summary>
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

    /// <summary>
    /// Ends what Fall began; apart from a reset, nothing else clears IsFalling.
    /// </summary>
    public void Bounce()
    {
        IsFalling = false;
        PlaySquash();
    }

    /// <summary>Changes places with what stands there, if anything does.</summary>
    public void Swap(Cell target)
    {
        // Both are read first, because the moves below change them. The item must stand on a cell.
        var (from, other) = (Cell!, target.Item);
        // Empties the target before this item enters it. The other then has no cell of its own to
        // start from, which is why Slide is told both ends.
        other?.RemoveFromCell();
        Slide(from, target);
        if (other is null)
        {
            MoveController.InsertCallback(PlaySquash);
            return;
        }
        other.Slide(target, from);
        EffectManager.CreateEffectChild(transform, EffectType.MotionBlur);
    }

    private void Slide(Cell from, Cell to)
    {
        PlaySlide(from.GetDirTo(to));
        MoveController.SetTemporarySpeed(MovementConfig.SwapSpeed);
        MoveTo(to, MovementStyle.EaseIn);
    }

    protected virtual void PlaySlide(Direction direction)
        => PlayAnimation(direction.IsVertical() ? AnimationName.SlidingVer : AnimationName.SlidingHor);

    public virtual void OnDamaged(DamageParams param) { }

    /// <summary>Leaves the board and counts for the goals.</summary>
    protected void Collect()
    {
        // Leaves first, so that listeners to the event find the cell already given up.
        RemoveFromCell();
        (Type.IsTopItem() ? MainGameEventID.TopItemMatch : MainGameEventID.ItemMatch).BroadcastEvent(this);
    }

    /// <summary>Is collected, bursts, and goes back to its pool.</summary>
    protected void OnBreak()
    {
        Collect();
        ResetMoveController();
        PlayAnimation(AnimationName.Break);
        // Returning it sooner by another way stops this routine, so it can't strike the item's
        // next life.
        this.Invoke(ReturnToPool, BreakAnimTime);
    }

    protected void SpawnEffect()
    {
        if (BreakEffect != EffectType.None)
            EffectManager.CreateEffect(transform.Position, BreakEffect);
    }
}
