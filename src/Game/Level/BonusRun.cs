using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;
using State = Nimbril.BonusScoreController.State;

namespace Nimbril;

/// <summary>The police cars fly to their deployers, wait there until all have come, and drive off one after the other.</summary>
internal sealed class BonusRun(List<Deployer> deployers, int moves)
{
    private const float EndDelay = 0.5f;
    private const float SpeedUp = 2;
    private const float MaxSpeed = 3;

    private readonly int _count = Math.Min(moves, deployers.Count);
    private readonly List<GameObject?> _parkedCars = [];
    private readonly WaitList _waitList = new();
    private ActionBehaviour? _spawnAction;
    private ActionBehaviour? _moveAction;
    private Callback? _doneCallback;
    private float _moveSpeedFactor = 1;
    private bool _isSkipMove;

    public State CurrentState { get; private set; }

    private static MainGame MainGame => MainGame.Instance;

    private static Board Board => Board.Instance;

    /// <summary>What the moves bring, and what the cars are sure to break; a move that finds no lane is worth as much.</summary>
    public int GetScore() => MainGameConfig.Instance!.ScorePerMove * moves
        + deployers.Take(_count).SelectMany(GetLane).Distinct().SelectMany(GetHits).CountBy(static entity => entity)
            .Sum(static hit => hit.Key.GetBonusScore(hit.Value));

    /// <summary>Whether a car also reaches what something large covers depends on who comes first, so it is left out.</summary>
    private static List<Entity> GetHits(Cell cell)
    {
        var hits = new List<Entity>();
        cell.BrowseEntitiesTopDown(entity =>
        {
            var whole = (entity as EntityItem)?.Group ?? entity;
            hits.Add(whole);
            return whole is ObstacleNxM { BlockDamage: true };
        });
        return hits;
    }

    private static List<Cell> GetLane(Deployer deployer)
        => Board.GetCells(deployer.Cell!.Row, deployer.Cell.Column, deployer.Direction);

    public void Start(Callback doneCallback)
    {
        if (_count == 0)
        {
            doneCallback();
            return;
        }
        _doneCallback = doneCallback;
        CurrentState = State.SpawnPoliceCars;
        MainGame.MoveController.OnStartSpawnPolicCar();
        MainGame.ShowPraise(TextManager.GetText(TextID.Text_Bonus_Run), Board.TopPoint.Position);
        var start = MainGame.MoveController.CarPosition;
        _spawnAction = MainGame.PlayAction(DelayCallFuncLoop.Create(
            MainGameConfig.Instance!.BonusScoreSpawnDelayTime, _count, index => Spawn(index, start)));
    }

    private void Spawn(int index, Vector3 start)
    {
        SoundManager.ReplaySound(SoundFactory.Deploy);
        var moveController = MainGame.MoveController;
        moveController.Moves = moves - 1 - index;
        var deployer = deployers[index];
        var car = moveController.CreateDeployCar(CarType.PoliceCar, start, deployer.Position, -1, () => OnArrived(index));
        car?.GameObject.SetSprite(EntityFactory.Instance!.PoliceCars, deployer.Direction);
        _parkedCars.Add(car?.GameObject);
    }

    /// <summary>It pulses until it drives. The last one to be sent is the sign for all.</summary>
    private void OnArrived(int index)
    {
        if (_parkedCars[index] is { } car)
        {
            var renderer = car.GetComponentInChildren<SpriteRenderer>()!;
            (renderer.SortingLayerId, renderer.SortingOrder) = (SortingLayers.DefaultID,
                SortingOrders.GetObject(deployers[index].Cell!.Row));
            var sparks = car.GetComponentInChildren<ParticleSystem>()!;
            (sparks.SortingLayerId, sparks.SortingOrder) = (renderer.SortingLayerId, renderer.SortingOrder - 1);
            car.PlayAction(Scale.CreatePingPong(car, 1, 1.1f, 0.4f));
        }
        if (index < _count - 1)
            return;
        MainGame.MoveController.OnSpawnPoliceCarFinished();
        CurrentState = State.MovePoliceCars;
        PoliceCar.ShowSiren();
        _moveAction = MainGame.PlayAction(DelayCallFuncLoop.Create(MainGameConfig.Instance!.BonusScoreMoveDelayTime, _count, Drive));
    }

    private void Drive(int index)
    {
        _parkedCars[index]?.Destroy();
        var (cell, direction) = (deployers[index].Cell!, deployers[index].Direction);
        var lane = GetLane(deployers[index]);
        var end = lane[^1].Position + direction.GetDeltaPosition(Board.CellSize);
        var time = MainGameConfig.Instance!.BonusScoreMoveSpeed.GetTime(Vector3.Distance(cell.Position, end)) / _moveSpeedFactor;

        _waitList.Increase();
        if (index == _count - 1)
            _waitList.Check(Finish);
        SoundManager.PlaySound(SoundFactory.SelectPoliceCar);
        var car = Board.CreatePoliceCar(cell.Row, cell.Column, direction, isInfo: false);
        car.RemoveFromCell();
        car.PlayMoveEffect();
        car.PlayAction(Sequence.Create(
            Parallel.CreateOne(
                Move.Create(car, cell.Position, end, time, Easers.SineIn),
                CallFuncLoop.Create(() => DamageCells(lane, car.transform.Position, direction))),
            CallFunc.Create(_waitList.Decrease))).SetFinishType(FinishType.DestroyGameObject);
    }

    /// <summary>Those that the car has passed leave the lane; the last one scores.</summary>
    private static void DamageCells(List<Cell> lane, Vector3 position, Direction direction)
    {
        while (lane.Count > 0 && Vector3.Dot(position - lane[0].Position, direction.GetDeltaPosition(1)) > 0)
        {
            var cell = lane[0];
            lane.RemoveAt(0);
            if (!cell.Damaged)
            {
                cell.Damaged = true;
                PoliceCar.ShowHit(cell);
                cell.OnDamaged(DamageType.PoliceCar, null);
            }
            if (lane.Count > 0)
                continue;
            EffectHelper.Create(EffectFactory.Instance?.BonusBurst, cell.Position);
            MainGame.AddScore(MainGameConfig.Instance!.ScorePerMove, cell.Position, null, isSmall: false, deltaSortingOrder: 0);
        }
    }

    /// <summary>The board has changed under the cars, so it settles as soon as it may.</summary>
    private void Finish()
    {
        CurrentState = State.Finished;
        MainGame.DelayCall(_isSkipMove ? 0 : EndDelay, () =>
        {
            MainGameEvent.AddListener(MainGameEventID.BoardUpdateFinished, OnBoardUpdateFinished);
            Board.Paused = false;
        });
    }

    private void OnBoardUpdateFinished()
    {
        MainGameEvent.RemoveListener(MainGameEventID.BoardUpdateFinished, OnBoardUpdateFinished);
        MainGame.DelayCall(_isSkipMove ? 0 : EndDelay, _doneCallback);
    }

    public void OnTapped()
    {
        if (CurrentState == State.SpawnPoliceCars)
        {
            _spawnAction.OrNull()?.IncreaseSpeed(SpeedUp, MaxSpeed);
        }
        else if (CurrentState == State.MovePoliceCars)
        {
            _moveAction.OrNull()?.IncreaseSpeed(SpeedUp, MaxSpeed);
            _isSkipMove = true;
            _moveSpeedFactor = Math.Min(_moveSpeedFactor * SpeedUp, MaxSpeed);
        }
    }
}
