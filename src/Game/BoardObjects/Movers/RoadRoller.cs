using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// Rolls one cell for each deploy and flattens the car that stands there. It turns round where it can't go on, and follows
/// redirecters. It is no vehicle: nothing else moves it, and nothing harms it.
/// </summary>
public sealed class RoadRoller : Entity
{
    public const float BackOffset = 0.2f;
    public const float MoveDuration = 0.2f;

    private const float BackDuration = 0.2f;
    private const float TrailDelay = 0.02f;
    private const float SoundStep = 0.5f;
    private const int TaskPriority = 30;

    private static readonly PerGame<List<RoadRoller>> _roadRollers = new(() => []);

    private SpriteRenderer _spriteRenderer = null!;
    private GameObject _trail = null!;
    private Direction _direction = Direction.None;

    /// <summary>Where it is rolling to; null while it stands.</summary>
    private Cell? _nextCell;

    public override EntityType Type => EntityType.RoadRoller;

    public override Direction Direction => _direction;

    /// <summary>It has had its roll in this turn.</summary>
    public bool TriedMove { get; private set; }

    public override string Serialize() => LevelData.Serialize(Type, _direction);

    protected override void OnCreate()
    {
        _spriteRenderer = GetComponentInChildren<SpriteRenderer>()!;
        _trail = gameObject.GetChild("Trail", includeInactive: true)!;
    }

    public void Construct(Direction direction)
    {
        SetDirection(direction);
        if (Cell is null)
            return;
        _roadRollers.Value.Add(this);
        if (HasStatic(Type))
            return;
        AddStatic(Type, static () => _roadRollers.Value.Clear());
        _board.AddTaskOnFinished(TryMove, TaskPriority);
        MainGameEvent.AddListener(MainGameEventID.HideBoard,
            static () => _roadRollers.Value.ForEach(static roller => roller._trail.SetActive(false)));
    }

    public void SetDirection(Direction direction)
    {
        _direction = direction;
        _spriteRenderer.SetSprite(EntityFactory.Instance!.RoadRollers, direction);
        _trail.transform.LocalAngle = direction.GetRotation();
    }

    private static void TryMove(Callback<bool> callback)
    {
        foreach (var roller in _roadRollers.Value)
            roller.TriedMove = false;
        MovePhase(Direction.Down, isAnyMoved: false, callback);
    }

    /// <summary>All that face one way roll together: down, then left, up and right. One that turns round has had its turn.</summary>
    private static void MovePhase(Direction direction, bool isAnyMoved, Callback<bool> callback)
    {
        var rollers = _roadRollers.Value.FindAll(roller => !roller.TriedMove && roller._direction == direction);
        rollers.Sort(static (a, b) => a.Rank.CompareTo(b.Rank));
        var phase = new TaskController();
        phase.Do(rollers.Count, index => rollers[index].Move(isMoved =>
        {
            isAnyMoved |= isMoved;
            phase.OnTaskFinished();
        }), () =>
        {
            if (direction == Direction.Right)
                callback(isAnyMoved);
            else
                MovePhase(direction.GetRight(), isAnyMoved, callback);
        });
    }

    /// <summary>The one in front starts first, and frees its cell for the one behind.</summary>
    private (int Along, int Across) Rank => _direction switch
    {
        Direction.Down => (-Cell!.Row, Cell.Column),
        Direction.Up => (Cell!.Row, Cell.Column),
        Direction.Left => (Cell!.Column, Cell.Row),
        _ => (-Cell!.Column, Cell.Row),
    };

    private void Move(Callback<bool> callback)
    {
        TriedMove = true;
        if (Cell!.HasCover || Cell.GetFog() is not null)
        {
            callback(false);
            return;
        }
        if (!CanMoveTo(_board.GetNeighbourCell(Cell, _direction)))
            SetDirection(_direction.Reverse());
        if (_board.GetNeighbourCell(Cell, _direction) is { } next && CanMoveTo(next))
            MoveTo(next, callback);
        else
            callback(false);
    }

    /// <summary>A roller joins its cell only when it arrives, and one that has turned round may want the same.</summary>
    private bool CanMoveTo(Cell? cell)
        => cell is not null && cell.EnableToEnter(Type, _direction) && !_roadRollers.Value.Exists(other => other._nextCell == cell);

    private void MoveTo(Cell cell, Callback<bool> callback)
    {
        SoundTracker.PlaySound(SoundFactory.RoadRoller, SoundStep);
        _nextCell = cell;
        var back = Position - _direction.GetDeltaPosition(BackOffset * _board.CellScale);
        RemoveFromCell();
        SetSortingOrder(SortingOrders.GetObjectAbove(cell.Row) + 3);
        this.PlayAction(Sequence.Create(
            Actions.Move.Create(this, back, BackDuration),
            Delay.Create(TrailDelay),
            ShowHide.Show(_trail),
            Actions.Move.Create(this, back, cell.Position, MoveDuration),
            CallFunc.Create(() =>
            {
                OnMoveFinished(cell);
                callback(true);
            })));
    }

    private void OnMoveFinished(Cell cell)
    {
        _nextCell = null;
        _trail.SetActive(false);
        if (cell.GetCar() is { } car)
        {
            cell.BrowseObjectAboves(static above => { above.OnDamaged(DamageType.RoadRoller, null); });
            car.OnDamaged(DamageType.RoadRoller, null);
        }
        AddToCell(cell);
        if (cell.GetEntity(static entity => entity.IsRedirecter) is { } redirecter)
            SetDirection(redirecter.Direction);
    }
}
