/*
 * Grows a vine from a root and hangs one pumpkin in each cell along it. Construct creates them,
 * and OnDamaged later shortens the vine and frees pumpkins from the far end, after which they take
 * hits by themselves. On a real tree _length and the number of items in _pumpkins stay equal. An
 * info tree starts without pumpkins and gets them through InfoReset.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A root with a vine of pumpkins. Each hit on the root sets the farthest one free; the root itself stays for good.</summary>
public sealed class PumpkinTree : Entity
{
    /// <summary>A flat vine runs along the stems.</summary>
    private const float VineHeight = 0.3f;

    /// <summary>Those that still hang, the nearest first.</summary>
    private readonly List<Pumpkin> _pumpkins = [];
    private SpriteRenderer _rootRenderer = null!;
    private Stalk _vine = null!;
    private Direction _direction;
    private int _length;

    public override EntityType Type => EntityType.PumpkinTree;

    public override bool WantsHit => _length > 0;

    public override Direction Direction => _direction;

    public override bool LayoutEnabled => false;

    public override bool IsAnchored => true;

    public int Length => _length;

    public Vector2 VineSize => _vine.Renderer.Size;

    public override int TutorialHighlightDeltaSortingOrder => _direction == Direction.Up ? 0 : DownwardOrder + 1;

    /// <summary>A vine that runs downwards is drawn over the rows that it crosses.</summary>
    private int DownwardOrder => _direction == Direction.Down ? _length * SortingOrders.ObjectStep : 0;

    protected override void OnCreate()
    {
        _rootRenderer = GetComponentInChildren<SpriteRenderer>()!;
        _vine = GetComponent<Stalk>()!;
    }

    public void Construct(Direction direction, int length, bool isInfo)
    {
        (_direction, _length, InfoOnly) = (direction, length, isInfo);
        _vine.Construct(length);
        // Only a flat vine is raised; one that runs up or down keeps its place from the template.
        if (direction.IsHorizontal())
            _vine.Renderer.gameObject.At(0, VineHeight);
        if (isInfo)
            return;
        var (row, column) = (Row, Column);
        for (var id = 1; id <= length; id++)
        {
            // The step comes before the creation, so pumpkin 1 sits next to the root and not on
            // it.
            direction.Move(ref row, ref column);
            var pumpkin = _board.CreateEntity<Pumpkin>(EntityFactory.Instance!.Pumpkin, row, column);
            pumpkin.Construct(this, id, direction, isInfo: false);
            // Added in order of id, so the last item is the farthest one; OnDamaged relies on
            // that.
            _pumpkins.Add(pumpkin);
        }
    }

    public override void SetSortingOrder(int sortingOrder)
    {
        // The root lies one above the vine and covers its start. A downward vine of length 3 adds
        // three object steps to both.
        sortingOrder += DownwardOrder + SortingOrders.ObjectAboveStep;
        (_rootRenderer.SortingOrder, _vine.Renderer.SortingOrder) = (sortingOrder + 2, sortingOrder + 1);
    }

    public override SortingAdapter CreateSortingAdapterForTutorialHighlight() => CreateSortingAdapterWithSortingGroup();

    public override bool CanHighlightJump() => false;

    /// <summary>
    /// A match beside the root frees one pumpkin and a special car frees all by passing -1. The
    /// last -1 is a result instead and means that the hit was refused.
    /// </summary>
    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => damageType == DamageType.MatchingAdjacent ? OnDamaged(1) : damageType.IsSpecialCar() ? OnDamaged(-1) : -1;

    /// <summary>Frees this many pumpkins from the far end; all of them when below 0.</summary>
    public float OnDamaged(int damage)
    {
        if (_length < 1)
            return -1;
        // Never more than still hang: damage 3 at length 2 gives 2, and so does -1.
        var count = damage < 0 ? _length : Math.Min(damage, _length);
        _length -= count;
        // The length has already gone down, so this frees until the list is as short: from 4 with
        // damage 1, only the fourth goes. All those freed here share one damage id, which keeps
        // this same hit from collecting them.
        while (_pumpkins.Count > _length)
        {
            _pumpkins[^1].OnFreed(DamageInfo.DamageId);
            _pumpkins.RemoveAt(_pumpkins.Count - 1);
        }
        // The callback reads _length when it runs and hides the vine once nothing hangs on it.
        return _vine.Shorten(_length, count, () => _vine.Renderer.enabled = _length > 0);
    }

    public float InfoOnDamaged(DamageType damageType) => OnDamaged(damageType, null);

    /// <summary>
    /// The pumpkins must come nearest first and be as many as the length, or later hits would free
    /// the wrong ones.
    /// </summary>
    public void InfoReset(int length, Vector2 vineSize, IEnumerable<Pumpkin> pumpkins)
    {
        _length = length;
        _vine.Restore(vineSize);
        _pumpkins.Clear();
        _pumpkins.AddRange(pumpkins);
        foreach (var pumpkin in _pumpkins)
            pumpkin.InfoReset();
    }
}
