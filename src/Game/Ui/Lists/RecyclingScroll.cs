using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;

namespace Pellwright;

/// <summary>A row of a recycling list.</summary>
public interface ICell : IGameObject;

public interface IScrollToPosition
{
    /// <param name="position">1 is the top, 0 the bottom.</param>
    void OnScrollTo(float position, float duration, Callback? onComplete);
}

/// <summary>
/// An upright list that shows any number of items through a few cells: the cell that scrolls out at one end moves to the
/// other end and is filled with the item that comes into view there.
/// </summary>
public abstract class RecyclingScroll : ScrollRect, IScrollToPosition
{
    private static readonly Vector2 _top = new(0.5f, 1);

    private readonly List<RectTransform> _cellPools = [];
    private readonly List<ICell> _cachedCells = [];
    private RectTransform? _listContainer;
    private Routine? _initialization;
    private ActionBehaviour? _tween;
    private Callback? _onScrolled;
    private Callback? _whenBuilt;
    private bool _isBuildDue;
    private bool _recycling;
    private int _topMostCellIndex;
    private int _firstItem;
    private float _builtHeight;

    protected RecyclingScroll() => Changed += _ => OnValueChanged();

    /// <summary>The template of the cells; its height is the distance from one to the next.</summary>
    public virtual RectTransform? PrototypeCell { get; set; }

    /// <summary>One more cell is filled beyond each end, with the indices -1 and the count.</summary>
    public bool IsExtraView { get; set; }

    /// <summary>How far a cell may leave the window before it moves, as a share of the window's height.</summary>
    public float RecyclingThreshold { get; set; } = 0.2f;

    /// <summary>The cells in use. Those that a longer list has left behind are hidden and don't count.</summary>
    public int PoolCount { get; private set; }

    protected bool IsInitialized => _listContainer is not null;

    protected float ViewHeight => gameObject.Rect!.Size.Y;

    protected float CellHeight => PrototypeCell!.Size.Y;

    protected abstract int ItemCount { get; }

    /// <summary>The height that the cells shall cover together.</summary>
    protected abstract float PoolCoverage { get; }

    private RectTransform TopCell => _cellPools[_topMostCellIndex];

    private RectTransform BottomCell => _cellPools[PoolIndex(PoolCount - 1)];

    private int ItemsAbove => _firstItem + (IsExtraView ? 1 : 0);

    private int ItemsBelow => ItemCount + (IsExtraView ? 1 : 0) - _firstItem - PoolCount;

    protected abstract void InitCell(ICell cell, int index);

    protected abstract void SetCell(ICell cell, int index);

    protected abstract void OnInitialized();

    protected virtual void OnScrolled() { }

    /// <summary>Begins anew at the top. The cells are made a frame later, when the window has its size.</summary>
    public void Initialize()
    {
        _listContainer ??= Content!.gameObject.RectChild("List Container").Rect!;
        AnchorAtTop(_listContainer).AnchoredPosition = default;
        AnchorAtTop(Content!).AnchoredPosition = default;
        Velocity = default;
        _isBuildDue = true;
        StartBuilding();
    }

    /// <summary>Fills every cell again with the item that it shows.</summary>
    public void Reload()
    {
        for (var i = 0; i < PoolCount && !_isBuildDue; i++)
            SetCell(_cachedCells[PoolIndex(i)], _firstItem + i);
    }

    /// <summary>Jumps, and calls back when the cells show what is there.</summary>
    /// <param name="normalizedPosition">1 is the top, 0 the bottom.</param>
    public void SetPosition(float normalizedPosition, Callback? onPositionChanged = null)
    {
        if (_isBuildDue)
        {
            SetPositionWhenBuilt(normalizedPosition, onPositionChanged);
            return;
        }
        VerticalPosition = normalizedPosition;
        onPositionChanged?.Invoke();
    }

    /// <summary>Calls back on arrival, or as soon as the glide is cut short.</summary>
    public void OnScrollTo(float position, float duration, Callback? onComplete)
    {
        EndScroll();
        if (!gameObject.ActiveInHierarchy)
        {
            SetPosition(position);
            onComplete?.Invoke();
            return;
        }
        _onScrolled = onComplete;
        var way = FloatController.CreateLerp(VerticalPosition, position, duration, Easers.QuadOut);
        _tween = this.PlayAction(Sequence.Create(CallFuncFloat.Create(way, value => VerticalPosition = value), EndScroll));
    }

    protected override void OnEnabled() => StartBuilding();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EndScroll();
    }

    /// <summary>A list that has grown with the game's window needs more cells.</summary>
    protected override void OnLateFrame()
    {
        if (IsInitialized && !_isBuildDue && ViewHeight != _builtHeight)
        {
            CreateCellPool();
            SetPosition(VerticalPosition);
        }
        base.OnLateFrame();
    }

    private void SetPositionWhenBuilt(float position, Callback? callback) => _whenBuilt += () => SetPosition(position, callback);

    private void EndScroll()
    {
        var onScrolled = _onScrolled;
        _tween.OrNull()?.Destroy();
        (_tween, _onScrolled) = (null, null);
        onScrolled?.Invoke();
    }

    private void StartBuilding()
    {
        _initialization?.Stop();
        if (_isBuildDue && gameObject.ActiveInHierarchy)
            _initialization = StartRoutine(BuildInNextFrame());
    }

    private IEnumerator<Pause> BuildInNextFrame()
    {
        yield return Pause.NextFrame;
        CreateCellPool();
        Content!.Size = Content.Size with { Y = CellHeight * ItemCount };
        var whenBuilt = _whenBuilt;
        (_isBuildDue, _whenBuilt, _initialization) = (false, null, null);
        OnInitialized();
        whenBuilt?.Invoke();
    }

    private void CreateCellPool()
    {
        var template = AnchorAtTop(PrototypeCell!).gameObject;
        if (!Helper.IsPrefab(template))
            template.SetActive(false);
        // Tall cells need more than the usual share, or a gap would open before the top one may move.
        var coverage = Math.Max(PoolCoverage + (IsExtraView ? CellHeight : 0), ViewHeight * (1 + RecyclingThreshold) + CellHeight);
        (PoolCount, _topMostCellIndex, _firstItem, _builtHeight) = (0, 0, 0, ViewHeight);
        for (float covered = 0, y = 0; covered < coverage && PoolCount < ItemCount; PoolCount++)
        {
            if (PoolCount == _cellPools.Count)
            {
                var copy = template.Copy(_listContainer);
                _cellPools.Add(copy.Rect!);
                _cachedCells.Add(copy.GetComponent<ICell>() ?? copy.AddComponent<ItemScroll>());
            }
            var cell = _cellPools[PoolCount];
            cell.gameObject.SetActive(true);
            cell.AnchoredPosition = new Vector2(0, y);
            y -= cell.Size.Y;
            InitCell(_cachedCells[PoolCount], PoolCount);
            covered += cell.Size.Y;
        }
        for (var i = PoolCount; i < _cellPools.Count; i++)
            _cellPools[i].gameObject.SetActive(false);
    }

    /// <summary>Measures in the content, not in the world: a popup that is opening may have no size there.</summary>
    private void OnValueChanged()
    {
        if (_recycling || _isBuildDue || PoolCount == 0)
            return;
        _recycling = true;
        var margin = RecyclingThreshold * ViewHeight;
        var upper = margin - Content!.AnchoredPosition.Y;
        var lower = upper - ViewHeight - 2 * margin;
        if (LowerEdge(BottomCell) > lower)
            RecycleTopToBottom(upper);
        else if (TopCell.AnchoredPosition.Y < upper)
            RecycleBottomToTop(lower);
        _recycling = false;
        OnScrolled();
    }

    private void RecycleTopToBottom(float upper)
    {
        Skip(CountSkippable(LowerEdge(TopCell) - upper, ItemsBelow));
        while (LowerEdge(TopCell) > upper && ItemsBelow > 0)
        {
            var moved = _topMostCellIndex;
            MoveCell(moved, LowerEdge(BottomCell));
            _topMostCellIndex = PoolIndex(1);
            SetCell(_cachedCells[moved], _firstItem++ + PoolCount);
        }
    }

    private void RecycleBottomToTop(float lower)
    {
        Skip(-CountSkippable(lower - BottomCell.AnchoredPosition.Y, ItemsAbove));
        while (BottomCell.AnchoredPosition.Y < lower && ItemsAbove > 0)
        {
            var moved = PoolIndex(PoolCount - 1);
            MoveCell(moved, TopCell.AnchoredPosition.Y + TopCell.Size.Y);
            _topMostCellIndex = moved;
            SetCell(_cachedCells[moved], --_firstItem);
        }
    }

    /// <summary>The items that a jump passes unseen. One round of the pool is left to go, which fills every cell.</summary>
    private int CountSkippable(float distance, int itemsLeft) => Math.Max(0, Math.Min((int)(distance / CellHeight), itemsLeft) - PoolCount);

    private void Skip(int items)
    {
        _firstItem += items;
        for (var i = 0; i < PoolCount && items != 0; i++)
            MoveCell(i, _cellPools[i].AnchoredPosition.Y - items * CellHeight);
    }

    private void MoveCell(int poolIndex, float y)
        => _cellPools[poolIndex].AnchoredPosition = _cellPools[poolIndex].AnchoredPosition with { Y = y };

    private int PoolIndex(int fromTop) => (_topMostCellIndex + fromTop) % PoolCount;

    private static float LowerEdge(RectTransform cell) => cell.AnchoredPosition.Y - cell.Size.Y;

    private static RectTransform AnchorAtTop(RectTransform rect)
    {
        rect.Pivot = _top;
        return rect.Place(_top, rect.Size, rect.AnchoredPosition);
    }
}
