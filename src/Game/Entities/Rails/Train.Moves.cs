/*
 * Drives a train along its cells and takes it off the board once it reaches the last one. TryMove,
 * or Tram.TryMoveAll for trams, leads to Move, which works out the whole way and updates
 * _currentCellIndex and Freed before the animation starts. A train that stays ends in OnStopped; a
 * freed one goes through Leave and OnArrived. _isMoving holds from Move until either end, and the
 * callback comes last in both.
 */
using System;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Driving, and leaving the board; taps hurry that.</content>
public partial class Train : ITapListener
{
    private const float ArrivalPause = 0.5f;
    private const float TapSpeedFactor = 1.2f;
    private const float MaxSpeedFactor = 4;

    private bool _isMoving;
    /// <summary>
    /// Grows by a fifth with each tap: 1.2, 1.44, and so on; the seventh gives about 3.58 and the
    /// eighth is capped at 4.
    /// </summary>
    private float _speedFactor = 1;
    private Speed? _moveAction;
    private Speed? _moveOutAction;

    /// <summary>Tells whether the train of the level moved.</summary>
    public static void TryMove(Callback<bool> callback)
    {
        if (Current is not { } train || !train.CanMove())
        {
            callback(false);
            return;
        }
        train.Move(() =>
        {
            // Current is dropped before the callback, so whoever is called back no longer finds
            // the train that left.
            if (train.Freed)
                Current = null;
            callback(true);
        });
    }

    public bool CanMove() => CanEnter(_currentCellIndex + 1);

    /// <summary>
    /// An index past the last cell gives false, which also ends the count in Move.
    /// </summary>
    private bool CanEnter(int index) => index < _cells.Count && _cells[index].EnableToEnter(EntityType, Head.Direction);

    /// <summary>Calls back when it stands again, or has left the board.</summary>
    public void Move(Callback callback)
    {
        _isMoving = true;
        _idleAction?.Stop(forceEnd: true);
        _funnel?.PlayMoveSmoke();
        SoundManager.PlaySound(MoveSound, loop: true);
        var count = 0;
        // Counted while the carriages still hold their cells. From index 3, with cells 4 and 5
        // open and 6 closed, count becomes 2 and the index 5.
        while (CanEnter(_currentCellIndex + count + 1))
            count++;
        _currentCellIndex += count;
        Freed = _currentCellIndex == _cells.Count - 1;
        foreach (var carriage in _carriages)
            carriage.RemoveFromCell();
        Restack(Head);
        // A freed train gives up its cells without taking new ones.
        if (Freed)
        {
            Leave(count, callback);
            return;
        }
        // At once, as any vehicle does: a tram that starts at the same time must not end in the same cell.
        TakeCells();
        Head.PlayAction(Sequence.Create(CreateDrive(count), () => OnStopped(callback)));
    }

    /// <summary>
    /// The controller gives the distance from the start, but MoveBy wants a step, so done keeps the
    /// last value: 0.4 and then 1.0 move the carriages by 0.4 and 0.6. Each call has its own done,
    /// so two drives can follow one another.
    /// </summary>
    private CallFuncFloat CreateDrive(int cellCount)
    {
        var (way, done) = (cellCount * Board.Instance.CellSize, 0f);
        return CallFuncFloat.Create(FloatController.CreateLerp(0, way, way / MoveSpeed), value =>
        {
            foreach (var carriage in _carriages)
                carriage.MoveBy(value - done);
            done = value;
        });
    }

    private void OnStopped(Callback callback)
    {
        // Cleared first, so that a change of direction reported from here on doesn't restack
        // carriages that get their resting order below.
        _isMoving = false;
        foreach (var carriage in _carriages)
        {
            carriage.UpdateDirection();
            carriage.UpdateSortingOrder();
        }
        UpdateMasks();
        SoundManager.StopSound(MoveSound);
        SoundManager.PlaySound(SoundFactory.TrainStop);
        _idleAction?.Replay();
        _funnel?.PlayIdleSmoke();
        callback();
    }

    private void Leave(int cellCount, Callback callback)
    {
        UpdateMasks();
        _moveAction = Speed.Create(CreateDrive(cellCount), _speedFactor);
        // One cell more than there are carriages, so three drive on by four cells. Made before the
        // first drive starts, so that early taps hurry it too; the pause between keeps its length.
        _moveOutAction = Speed.Create(CreateDrive(_carriages.Count + 1), _speedFactor);
        MainGame.Instance.AddTapListener(this, TapPriority.Train);
        Head.PlayAction(Sequence.Create(_moveAction, CallFunc.Create(OnArrived), Delay.Create(ArrivalPause), _moveOutAction, () =>
        {
            _isMoving = false;
            MainGame.Instance.RemoveTapListener(this);
            foreach (var carriage in _carriages)
                carriage.gameObject.Destroy();
            callback();
        }));
    }

    /// <summary>A likeness of the head flies to the goal counter, as the train itself drives on.</summary>
    private void OnArrived()
    {
        SoundManager.StopSound(MoveSound);
        SoundManager.PlaySound(SoundFactory.TrainMoveOut);
        MainGameEvent.BroadcastTarget(TargetType);
        _funnel?.Release(MainGame.Instance.EffectParent);
        Head.SpawnScore(0, isSmall: true);
        Head.PlayEffect(EffectFactory.Instance?.EffectFirework);
        Entity.PlayCollect(CarriageTemplate.Create(Board.Instance.transform, Head.transform.Position)!, moveDown: false, null);
    }

    public bool OnTapped()
    {
        if (!Freed)
            return false;
        _speedFactor = Math.Min(_speedFactor * TapSpeedFactor, MaxSpeedFactor);
        _moveAction?.SetSpeed(_speedFactor);
        _moveOutAction?.SetSpeed(_speedFactor);
        return true;
    }

    public void OnCarriageDirectionChanged(Carriage carriage)
    {
        if (carriage.Index == 0)
            _funnel?.SetDirection(carriage.Direction);
        if (_isMoving)
            Restack(carriage);
    }

    /// <summary>From this one to the tail, each is drawn over the one ahead when it is nearer to the viewer, else under it.</summary>
    private void Restack(Carriage first)
    {
        // Starts at 1 at least, as the head has none ahead. It must run towards the tail, since
        // each order builds on the one just set: behind an order of 10, a carriage gets 11 when
        // nearer, else 9.
        for (var i = Math.Max(first.Index, 1); i < _carriages.Count; i++)
        {
            var (ahead, carriage) = (_carriages[i - 1], _carriages[i]);
            var isNearer = ahead.Direction == Direction.Up || (ahead.Direction.IsHorizontal() && carriage.Direction == Direction.Up);
            carriage.ForceSetSortingOrder(ahead.SortingOrder + (isNearer ? 1 : -1));
        }
    }
}
