using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// The tow truck: where its drive ends it damages the cells around, hooks up the cars ahead and at its sides, and drives
/// back off the board with them.
/// </summary>
public sealed class Clown : Vehicle
{
    private const float EffectEndTime = 1;
    private const float MinTowDelay = 0.1f;
    private const float MaxTowDelay = 0.2f;
    private const int TowOrder = SortingOrders.MaxObjectAbove + 1;

    private GameObject? _moveEffect;
    private float _damageDelayTime;

    public override EntityType Type => EntityType.Clown;

    public override TripleSprite? Sprites => EntityFactory.Instance!.Clowns;

    public override float DeployTime => MainGameConfig.Instance!.SpecialCarDeployTime;

    public override float ExitTime => Math.Max(base.ExitTime, _damageDelayTime);

    public override bool CanBeLocked(Locker2Spawner spawner) => true;

    public override void UpdateSprite()
    {
        if (_spriteRenderer is not null && _sprites is not null)
            SetSprite(_spriteRenderer, _sprites, _direction);
    }

    /// <summary>It drives backwards: one sees it from the other side than other cars.</summary>
    public static void SetSprite(SpriteRenderer renderer, TripleSprite sprites, Direction direction)
        => renderer.SetSprite(sprites, direction.Reverse());

    protected override void OnStarted()
    {
        if (InfoOnly)
            SetMaskEnabled(true);
        else
            PlayEffect(EffectFactory.Instance?.PutSpecialCar, CellPosition);
    }

    public override void OnStartMove()
    {
        SoundManager.PlaySingleSound(SoundFactory.ClownMove);
        PlayMoveEffect();
    }

    public override void OnMoveFinished()
    {
        SoundManager.StopSound(SoundFactory.ClownMove);
        StopMoveEffect();
    }

    /// <summary>Stuck, it tows where it stands.</summary>
    public override bool TryMoveTo(float delay, Cell? nextCell, IMoveBlocker? moveBlocker, Callback? callback)
    {
        if (base.TryMoveTo(delay, nextCell, moveBlocker, callback))
            return true;
        if (nextCell is not null)
            return false;
        OnMoveFinished(moveBlocker, callback);
        return true;
    }

    public override void OnMoveFinished(IMoveBlocker? moveBlocker, Callback? callback)
    {
        OnMoveFinished();
        if (moveBlocker is not null && !moveBlocker.IsForceStop(SpecialCarType.Clown))
        {
            callback?.Invoke();
            return;
        }
        InfoOnDamage();
        var cell = Cell!;
        RemoveFromCell();
        DamageInfo.DamageId++;
        var time = cell.OnDamaged(DamageType.TowTruck, DamageInfo.SharedDamageOwner(this));
        SelfDelayCall(Math.Clamp(time, MinTowDelay, MaxTowDelay), () => Tow(cell, callback));
    }

    /// <summary>The sound and the sparks of its work.</summary>
    public void InfoOnDamage()
    {
        SoundManager.PlaySound(SoundFactory.ClownStop);
        PlayEffect(EffectFactory.Instance?.ClownActive);
    }

    private void Tow(Cell cell, Callback? callback)
    {
        var towed = new List<Car>();
        _board.GetAdjacentCells(cell, out var left, out var up, out var right, out var down);
        var (ahead, leftHand, rightHand, behind) = _direction switch
        {
            Direction.Left => (left, down, up, right),
            Direction.Up => (up, left, right, down),
            Direction.Right => (right, up, down, left),
            _ => (down, right, left, up),
        };
        var hasCarAhead = TakeCar(ahead, towed);
        TakeCar(leftHand, towed);
        TakeCar(rightHand, towed);
        Damage(behind);

        // It backs off, so it keeps its picture.
        _direction = _direction.Reverse();
        var size = _board.CellSize;
        var end = _board.GetLastCell(cell, _direction).Position + _direction.GetDeltaPosition((towed.Count + 1) * size);
        PullAll(towed, hasCarAhead);
        SetSortingOrder(TowOrder);
        SetMaskEnabled(true);
        var startTime = TimeHelper.CurrentTime;
        MoveTo(0, end, MoveType.In, fixEnd: false, () =>
        {
            SoundManager.StopSound(SoundFactory.ClownMove);
            _damageDelayTime -= TimeHelper.CurrentTime - startTime;
            DelayCall(ExitTime, callback);
            gameObject.Destroy();
        });
        MainGame.Instance.DelayCall(MinTowDelay, () => _moveEffect.OrNull()?.SetMaskEnabled(true));
    }

    /// <summary>True when there was one to tow. The cell is damaged all the same.</summary>
    private bool TakeCar(Cell? next, List<Car> towed)
    {
        var car = next?.GetCar() is { Hiding: false } found ? found : null;
        if (car is not null)
        {
            car.RemoveFromCell();
            car.EndDrive();
            towed.Add(car);
            MainGameEvent.Broadcast(MainGameEventID.CarRemoved, car, CarRemovedType.DestroyedBySpecialCar);
            MainGame.Instance.AddScore(car.Score, next!.Position, car.ScoreColor, isSmall: false, deltaSortingOrder: 0);
        }
        Damage(next);
        return car is not null;
    }

    private void Damage(Cell? cell)
    {
        if (cell is not null)
            _damageDelayTime = Math.Max(_damageDelayTime, cell.OnDamaged(DamageType.TowTruck, DamageInfo.SharedDamageOwner(this)));
    }

    /// <summary>The car from ahead hangs at once, the others one after the other as the truck passes.</summary>
    private void PullAll(List<Car> towed, bool hasCarAhead)
    {
        var size = _board.CellSize;
        var first = 0;
        if (hasCarAhead)
            Pull(towed[first++], size);
        for (var i = first; i < towed.Count; i++)
        {
            var (car, place) = (towed[i], i + 1);
            SelfDelayCall((i - first + 1) * size / Speed, () => Pull(car, place * size));
        }
    }

    public void Pull(Car car, float delta)
    {
        car.SetDirection(_direction);
        car.SetSortingOrder(TowOrder);
        car.SetMaskEnabled(true);
        car.transform.SetParent(transform);
        car.transform.LocalPosition = -_direction.GetDeltaPosition(delta / Math.Max(transform.Scale.X, 0.01f));
    }

    public override void TeleportTo(Cell cell, Direction direction)
    {
        StopMoveEffect();
        base.TeleportTo(cell, direction);
    }

    public override void OnExit(Cell cell, Callback? callback)
    {
        SoundManager.StopSound(SoundFactory.ClownMove);
        SetMaskEnabled(true);
        base.OnExit(cell, callback);
    }

    public void PlayMoveEffect()
    {
        if (_moveEffect.Exists())
            return;
        _moveEffect = CreateMoveEffect(EffectFactory.Instance?.ClownMove);
        if (InfoOnly)
            _moveEffect?.SetMaskEnabled(true);
    }

    public void StopMoveEffect() => StopMoveEffect(ref _moveEffect, EffectEndTime);
}
