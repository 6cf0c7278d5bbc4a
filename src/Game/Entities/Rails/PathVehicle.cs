using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A goal vehicle that follows a road of the level, each time the matches are over, and counts at the road's end.</summary>
public abstract class PathVehicle : GoalVehicle
{
    private const float SoundStep = 0.5f;
    private const float EffectEndTime = 0.5f;

    private static readonly PerGame<Dictionary<EntityType, PathVehicleManager>> _managers = new(() => []);

    private Segment? _currentSegment;
    private GameObject? _moveEffect;

    public bool Freed { get; private set; }

    public override bool TryMoveEnabled => false;

    public override bool IsAnchored => true;

    public abstract TargetType TargetType { get; }

    protected abstract SpeedData SpeedData { get; }

    /// <summary>The pause in a bend.</summary>
    protected abstract float MoveDelayTime { get; }

    protected abstract EaseType MoveEaseType { get; }

    protected abstract AudioClip? StartMoveSound { get; }

    protected abstract GameObject? MoveEffectTemplate { get; }

    protected abstract GameObject RoadTemplate { get; }

    /// <summary>The vehicles of the kind that are on the board.</summary>
    protected static int GetCount(EntityType type) => _managers.Value.GetValueOrDefault(type)?.VehicleCount ?? 0;

    /// <summary>It stands in its cell already.</summary>
    public virtual void Construct(Path path, bool isInfo)
    {
        InfoOnly = isInfo;
        SetDirection(path.GetDirection(Row, Column));
        if (isInfo)
            return;
        _currentSegment = path.Segments;
        while (_currentSegment?.LeadsOnFrom(Cell!) == false)
            _currentSegment = _currentSegment.Next;
        if (!HasStatic(Type))
            AddManager(Type, new PathVehicleManager(RoadTemplate));
        _managers.Value[Type].Add(this, path);
    }

    private static void AddManager(EntityType type, PathVehicleManager manager)
    {
        _managers.Value[type] = manager;
        AddStatic(type, () => _managers.Value.Remove(type));
        _board.SetCheckTargets(manager.TryMoveAll);
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded, manager.OnBoardLoaded);
    }

    public override void OnPlay(bool isTutorial)
    {
        base.OnPlay(isTutorial);
        StartIdle();
    }

    /// <summary>Drives as far as its road is free. False when it can't start; the callback never comes then.</summary>
    public bool TryMove(float delay, Callback? callback)
    {
        if (!MoveEnabled || _currentSegment is not { } segment || Cell is not { } cell
            || _board.GetMoveEndCell(Type, cell, segment) is not { } endCell)
            return false;
        if (delay <= 0)
            OnStartMove();
        RemoveFromCell();
        AddToCell(endCell);
        var duration = SpeedData.GetTime(Board.GetDistance(cell, endCell));
        this.PlayAction(Sequence.Create(
            Sequence.Create(delay, () =>
            {
                SetDirection(segment.Direction);
                SoundTracker.PlaySound(StartMoveSound, SoundStep);
            }),
            Move.Create(this, cell.Position, endCell.Position, duration, Evaluator.Create(MoveEaseType)),
            () => OnArrived(ReferenceEquals(endCell, segment.EndCell), callback)));
        return true;
    }

    private void OnArrived(bool isSegmentEnd, Callback? callback)
    {
        if (isSegmentEnd)
        {
            _currentSegment = _currentSegment!.Next;
            if (_currentSegment is null)
            {
                OnFreed(callback);
                return;
            }
            if (TryMove(MoveDelayTime, callback))
                return;
            SetDirection(_currentSegment.Direction);
        }
        OnMoveFinished();
        callback?.Invoke();
    }

    protected virtual void OnFreed(Callback? callback)
    {
        OnMoveFinished();
        Freed = true;
        MainGameEvent.BroadcastTarget(TargetType);
        SpawnScore(0, isSmall: true);
        RemoveFromCell();
        FlyToCounter(callback);
    }

    public override void OnStartMove()
    {
        base.OnStartMove();
        if (InfoOnly)
            SoundManager.PlaySound(StartMoveSound);
        _moveEffect = _moveEffect.OrNull() ?? CreateMoveEffect(MoveEffectTemplate);
    }

    public override void OnMoveFinished()
    {
        ReplayIdle();
        StopMoveEffect(ref _moveEffect, EffectEndTime);
    }

    /// <summary>The vehicles of one kind, and their roads.</summary>
    private sealed class PathVehicleManager(GameObject roadTemplate)
    {
        private readonly List<PathVehicle> _vehicles = [];
        private readonly List<Path> _paths = [];

        public int VehicleCount => _vehicles.Count;

        public void Add(PathVehicle vehicle, Path path)
        {
            _vehicles.Add(vehicle);
            _paths.Add(path);
        }

        public void OnBoardLoaded() => roadTemplate.Create<RaceCarRoad>(_board.transform)!.Construct(_board, _paths);

        /// <summary>All at once; tells whether any of them moved.</summary>
        public void TryMoveAll(Callback<bool> callback)
        {
            var (tasks, isAny) = (TaskController.Shared, false);
            tasks.Do(_vehicles.Count, index =>
            {
                if (_vehicles[index].TryMove(0, tasks.OnTaskFinished))
                    isAny = true;
                else
                    tasks.OnTaskCanceled();
            }, () =>
            {
                _vehicles.RemoveAll(static vehicle => vehicle.Freed);
                callback(isAny);
            });
        }
    }
}
