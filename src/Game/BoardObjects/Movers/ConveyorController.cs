/*
 * Lays out conveyor belts and moves what lies on them. Construct puts a ConveyorItem on each cell
 * of the path and adds the belt to a list kept for each game; the first belt also registers the
 * tasks for all. TransferAll then starts Transfer on every belt and waits for them. In a step,
 * PickUp fills the load, the entities change cells at once, ShowStep moves the pictures, and
 * EndStep turns the cars and reports back.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A belt around a rectangle. Once for each deploy, when the board has settled, it carries all on it one cell further.</summary>
public sealed class ConveyorController
{
    public const int MinSize = 2;

    private const int TaskPriority = 20;
    private const float SoundStep = 0.5f;

    private static readonly PerGame<List<ConveyorController>> _controllers = new(() => []);

    /// <summary>In the order of the belt, from the top left cell.</summary>
    private readonly List<ConveyorItem> _items = [];

    /// <summary>What the running step carries, from where, and to which item.</summary>
    private readonly List<(Entity Entity, Vector3 Start, ConveyorItem End)> _load = [];
    private readonly List<Entity> _tmpEntities = [];
    private ConveyorRenderer _renderer = null!;
    private ActionBehaviour? _stepAction;
    private Callback<bool>? _stepCallback;
    private int _row;
    private int _column;

    public GameObject Conveyor => _renderer.gameObject;

    public static int Count => _controllers.Value.Count;

    public bool IsAt(int row, int column) => _row == row && _column == column;

    public static GameObject? GetConveyor(int row, int column) => _controllers.Value.Find(belt => belt.IsAt(row, column))?.Conveyor;

    public void Construct(Board board, int row, int column, int width, int height, bool isClockwise)
    {
        (_row, _column) = (row, column);
        CreateConveyor(board, width, height);
        board.BrowseCells(row, column, width, height, isClockwise, cell =>
        {
            var item = Conveyor.Child("Item").AddComponent<ConveyorItem>();
            item.Set(cell.Row, cell.Column);
            board.Add(cell.Row, cell.Column, item);
            _items.Add(item);
        });
        // Needs a second pass, since each direction points to the next item's cell and the last
        // item points back to the first. A clockwise belt of 2 by 2 gets right, down, left, up.
        for (var i = 0; i < _items.Count; i++)
            _items[i].Construct(_items[i].Cell!.GetDirectionTo(GetNext(i).Cell!));
        // Comes after the directions are set, because the renderer places its arrows by them.
        _renderer.Construct(width, height, board.UnscaledCellSize, _items);

        _controllers.Value.Add(this);
        if (Entity.HasStatic(EntityType.Conveyor))
            return;
        Entity.AddStatic(EntityType.Conveyor, static () => _controllers.Value.Clear());
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded, LockAll);
        board.AddTaskOnFinished(TransferAll, TaskPriority);
    }

    private void CreateConveyor(Board board, int width, int height)
    {
        _renderer = EntityFactory.Instance!.Conveyor.Copy(board.transform).GetComponent<ConveyorRenderer>()!;
        // The middle between two opposite corner cells: a belt 3 wide from column 2 is centred on
        // column 3.
        _renderer.transform.LocalPosition
            = (board.GetLocalPosition(_row, _column) + board.GetLocalPosition(_row + height - 1, _column + width - 1)) / 2;
        _renderer.GetComponent<SortingGroup>()!.SortingOrder = SortingOrders.GetObjectBelow(_row);
    }

    private ConveyorItem GetNext(int index) => _items[(index + 1) % _items.Count];

    /// <summary>
    /// Vehicles that the level puts on a belt never enter it by driving, so they are locked here.
    /// </summary>
    private static void LockAll() => _controllers.Value.ForEach(static belt => belt._items.ForEach(static item => item.LockVehicle()));

    /// <summary>Tells whether any belt has carried something.</summary>
    private static void TransferAll(Callback<bool> callback)
    {
        var belts = _controllers.Value;
        var isAny = false;
        // Each belt has to call back exactly once, as each call counts as one finished task. One
        // belt that moved something is enough to make the result true.
        TaskController.Shared.Do(belts.Count, index => belts[index].Transfer(isMoved =>
        {
            isAny |= isMoved;
            TaskController.Shared.OnTaskFinished();
        }), () => callback(isAny));
    }

    /// <summary>Things change their cells at once, and their pictures follow.</summary>
    private void Transfer(Callback<bool> callback)
    {
        if (!PickUp())
        {
            callback(false);
            return;
        }
        SoundTracker.PlaySound(SoundFactory.Conveyor, SoundStep);
        // Everything leaves its cell before anything is added, or on a full belt each entity would
        // be put into a cell that is still taken.
        foreach (var (entity, _, _) in _load)
            entity.RemoveFromCell();
        foreach (var (entity, _, end) in _load)
        {
            entity.Set(end.Row, end.Column);
            entity.AddToCell(end.Cell!);
        }
        // An empty belt still runs its arrows but reports false below without waiting for them.
        // The null keeps EndStep from reporting a second time.
        _stepCallback = _load.Count > 0 ? callback : null;
        // Built once and replayed for each step. This works because ShowStep and EndStep read the
        // load and the callback from the fields at the time they run.
        _stepAction ??= Conveyor.AddAction(Sequence.Create(
            CallFuncFloat.Create(FloatController.CreateLerp(0, 1, MainGameConfig.Instance!.ConveyorMoveDuration), ShowStep), EndStep))
            .SetFinishType(FinishType.None);
        _stepAction.Replay();
        if (_load.Count == 0)
            callback(false);
    }

    /// <summary>False while something that can't be moved alone jams the belt, such as half of a long truck.</summary>
    private bool PickUp()
    {
        _load.Clear();
        for (var i = 0; i < _items.Count; i++)
        {
            // What lies on top travels along: two entities in one cell give two entries with the
            // same start and end.
            _items[i].Cell!.GetObjectAndObjectAboves(_tmpEntities);
            foreach (var entity in _tmpEntities)
                _load.Add((entity, _items[i].Position, GetNext(i)));
        }
        // One anchored entity anywhere stops the whole belt for this turn, as the others can't
        // move past it in the ring.
        if (!_load.Exists(static carried => carried.Entity.IsAnchored))
            return true;
        _load.Clear();
        return false;
    }

    private void ShowStep(float progress)
    {
        _renderer.ShowStep(progress);
        foreach (var (entity, start, end) in _load)
            entity.transform.Position = Vector3.Lerp(start, end.Position, progress);
    }

    private void EndStep()
    {
        foreach (var (entity, _, end) in _load)
        {
            // Cars and jokers take the direction of the cell they have reached, so one carried to
            // the top right corner of a clockwise belt now points down. Other vehicles keep
            // theirs.
            if (entity is Vehicle vehicle && end.IsBlock(vehicle))
                vehicle.SetDirection(end.Direction);
        }
        // Emptied before the callback, so that a step started from there wouldn't lose its load.
        _load.Clear();
        _stepCallback?.Invoke(true);
    }
}
