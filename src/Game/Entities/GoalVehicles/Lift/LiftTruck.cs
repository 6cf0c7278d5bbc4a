using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// Picks up the ready box that it faces from the next cell, and carries it in front of itself off the board. The goal
/// counts the box, not the truck.
/// </summary>
public sealed class LiftTruck : Vehicle
{
    public const float LinkBoxDuration = 0.1f;

    public static readonly Vector2 TruckLeftOffset = new(-0.18f, 0), TruckRightOffset = new(0.18f, 0);
    public static readonly Vector2 TruckUpOffset = new(0, 0.12f), TruckDownOffset = new(0, -0.12f);
    public static readonly Vector2 LedLeftOffset = new(0.188f, 0.288f), LedRightOffset = new(-0.18f, 0.288f);
    public static readonly Vector2 LedUpOffset = new(-0.011f, 0.211f), LedDownOffset = new(0, 0.38f);

    private static readonly DirectionOffsets _truckOffsets = new(TruckLeftOffset, TruckUpOffset, TruckRightOffset, TruckDownOffset);
    private static readonly DirectionOffsets _ledOffsets = new(LedLeftOffset, LedUpOffset, LedRightOffset, LedDownOffset);
    private static readonly PerGame<List<LiftTruck>> _liftTrucks = new(() => []);

    private SpriteRenderer _truckRenderer = null!;
    private SpriteRenderer _forkRenderer = null!;
    private SpriteRenderer _ledRenderer = null!;
    private LiftTruckBox? _box;

    public override EntityType Type => EntityType.LiftTruck;

    public override bool IsAnchored => _box is not null;

    public override TripleSprite? Sprites => EntityFactory.Instance!.LiftTrucks;

    public override float ExitDistance => 2 * _board.CellSize;

    protected override void OnCreate()
    {
        base.OnCreate();
        _truckRenderer = _spriteRenderer!;
        _forkRenderer = gameObject.GetChildBFS("Fork", includeInactive: true)!.GetComponent<SpriteRenderer>()!;
        _ledRenderer = gameObject.GetChildBFS("Led", includeInactive: true)!.GetComponent<SpriteRenderer>()!;
    }

    public void Construct(Direction direction, bool isInfo)
    {
        InfoOnly = isInfo;
        SetDirection(direction);
        if (isInfo)
            return;
        _liftTrucks.Value.Add(this);
        if (HasStatic(Type))
            return;
        AddStatic(Type, Clear);
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded, OnBoardLoaded);
    }

    private static void Clear() => _liftTrucks.Value.Clear();

    /// <summary>The first box in each lane turns its pallet to the fork that will come.</summary>
    private static void OnBoardLoaded()
    {
        foreach (var truck in _liftTrucks.Value)
        {
            _board.BrowseMoveCells(_board.GetCell(truck.Row, truck.Column)!, truck._direction, (row, column) =>
            {
                var box = _board.GetCell(row, column)!.Object as LiftTruckBox;
                box?.SetDirection(truck._direction);
                return box is null;
            });
        }
        Clear();
    }

    /// <summary>The fork slides under the box, which stands a row further up when the truck is seen from behind.</summary>
    public override void SetSortingOrder(int sortingOrder)
    {
        _truckRenderer.SortingOrder = sortingOrder - 1;
        _forkRenderer.SortingOrder = sortingOrder - 2 - (_direction == Direction.Up ? SortingOrders.ObjectStep : 0);
        _ledRenderer.SortingOrder = sortingOrder;
    }

    public override void AddSortingOrder(int deltaSortingOrder) => SetSortingOrder(_ledRenderer.SortingOrder + deltaSortingOrder);

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        _forkRenderer.SetShow(_direction == Direction.Up);
        _ledRenderer.transform.LocalPosition = _ledOffsets[_direction];
        SetSortingOrder(_ledRenderer.SortingOrder);
        if (_box is null || InfoOnly)
            return;
        _truckRenderer.transform.LocalPosition = _truckOffsets[_direction];
        _box.SetDirection(_direction);
        _box.RemoveFromCell();
        AddBoxToCell();
        PutBoxOnFork();
    }

    // Picking up.

    /// <summary>False when it is loaded already, or no box waits for it in the next cell; the callback never comes then.</summary>
    public bool TryLinkBox(Callback? callback)
    {
        if (_box is not null || GetCellAhead(Cell)?.Object is not LiftTruckBox { Ready: true, Linked: false } box)
            return false;
        LinkBox(box, callback);
        return true;
    }

    public void LinkBox(LiftTruckBox box, Callback? callback)
    {
        (_box, box.Linked) = (box, true);
        _ledRenderer.SetShow(true);
        this.PlayAction(Sequence.Create(
            Move.Create(_truckRenderer, _truckOffsets[_direction], 0.9f * LinkBoxDuration, local: true),
            Delay.Create(0.1f * LinkBoxDuration),
            () => box.OnLink(callback)));
    }

    public void InfoLinkBox(LiftTruckBox box) => LinkBox(box, null);

    public override void InfoReset()
    {
        PutBoxDown();
        _box = null;
        _truckRenderer.ResetLocalPosition();
        _ledRenderer.SetShow(false);
    }

    // Carrying: the box takes the cell ahead.

    private Cell? GetCellAhead(Cell? cell) => cell is null ? null : _board.GetNeighbourCell(cell, _direction);

    public override bool IsBlockedByCell(Cell? cell)
        => _box is null
            ? base.IsBlockedByCell(cell)
            : (!ReferenceEquals(cell, _box.Cell) && base.IsBlockedByCell(cell)) || base.IsBlockedByCell(GetCellAhead(cell));

    public override void RemoveFromCell()
    {
        base.RemoveFromCell();
        _box?.RemoveFromCell();
    }

    public override void AddToCell(Cell cell)
    {
        base.AddToCell(cell);
        AddBoxToCell();
    }

    /// <summary>Stopped on the edge, or turned towards something, the truck holds the box over no cell at all.</summary>
    private void AddBoxToCell()
    {
        if (_box is not null && GetCellAhead(Cell) is { HasObject: false } ahead)
            _box.AddToCell(ahead);
    }

    private void PutBoxOnFork() => _box?.transform.Position = transform.Position + _direction.GetDeltaPosition(_board.CellSize);

    private void PutBoxDown()
    {
        _box?.transform.SetParent(transform.Parent);
        _box?.ResetScale();
    }

    public override void TeleportTo(Cell cell, Direction direction)
    {
        PutBoxDown();
        base.TeleportTo(cell, direction);
        PutBoxOnFork();
    }

    public override void OnStartMove()
    {
        // It may still be growing out of a teleporter, and the box must not keep a size of its own from that.
        _box?.transform.SetParent(transform);
        _box?.transform.LocalPosition = _direction.GetDeltaPosition(UnscaledCellSize);
        _box?.ResetScale();
    }

    public override void OnMoveFinished() => PutBoxDown();

    public override void OnMoveFinished(IMoveBlocker? moveBlocker, Callback? callback)
    {
        PutBoxDown();
        if (!TryLinkBox(callback))
            callback?.Invoke();
    }

    /// <summary>The box is on the last cell when it takes off.</summary>
    public override Vector3 GetExitPosition(Cell exitCell) => exitCell.Position - _direction.GetDeltaPosition(_board.CellSize);

    public override void OnExit(Cell cell, Callback? callback)
    {
        PutBoxDown();
        _box?.OnLiftTruckExited(callback);
        base.OnExit(cell, _box is null ? callback : null);
        _box = null;
    }
}
