using System;
using System.Collections.Generic;
using System.Numerics;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Four or more cars of a match back away, meet in its centre and become a special car, the next to be played.</content>
public sealed partial class Board
{
    public const float MatchingCarMoveOutOffset = 0.2f;
    public const float MatchingCarMoveOutSpace = 0.5f;
    public const float MatchingCarMoveDuration = 0.5f;
    public const float SpawnSpecialCarMoveDuration = 0.5f;
    public const float SpawnSpecialCarEndScale = 3;

    private const float MoveOutTime = 0.4f * MatchingCarMoveDuration;
    private const float MoveInTime = MatchingCarMoveDuration - MoveOutTime;
    private const float CenterTolerance = 0.01f;
    private const int FlyingOrder = 1000;

    public void SpawnSpecialCar(List<Car> cars, SpecialCarType specialCarType, Vector3 centerPos, Callback callback)
    {
        if (_isGarageEnabled)
            _matchingWaitList.Increase();
        EffectHelper.Create(EffectFactory.Instance?.MergeCar, centerPos);
        for (var i = 0; i < cars.Count; i++)
        {
            var car = cars[i];
            var flying = car.gameObject;
            if (car.Merged)
            {
                car.SetSortingOrder(car.SortingOrder + FlyingOrder);
                if (_isGarageEnabled)
                    SpawnMana(_matchingCells[i].Position);
            }
            else
            {
                flying = car.CreateFake(car.Direction, FlyingOrder);
            }
            var start = car.transform.Position;
            var outPos = GetMoveOutPosition(start, centerPos);
            flying.PlayAction(Sequence.Create(
                Move.Create(flying, start, outPos, MoveOutTime, false),
                Move.Create(flying, outPos, centerPos, MoveInTime, false),
                CallFunc.Create(i == cars.Count - 1 ? () => ShowSpecialCar(specialCarType, centerPos, callback) : null)))
                .SetFinishType(FinishType.DestroyGameObject);
        }
    }

    private void SpawnMana(Vector3 position) => _mainGame.DelayCall(
        MainGameConfig.Instance!.MergingSpawnManaDelayTime, () => ManaController.SpawnManas(position, _mainGame.HasDoubleMana));

    /// <summary>Away from the centre, the farther ones by more.</summary>
    private Vector3 GetMoveOutPosition(Vector3 position, Vector3 center)
    {
        var (x, y) = (position.X - center.X, position.Y - center.Y);
        if (Math.Abs(x) > CenterTolerance)
            return position with { X = position.X + GetMoveOut(x) };
        return Math.Abs(y) > CenterTolerance ? position with { Y = position.Y + GetMoveOut(y) } : position;
    }

    private float GetMoveOut(float distance)
    {
        var cells = (int)((Math.Abs(distance) - CenterTolerance) / _cellSize);
        return Math.Sign(distance) * (MatchingCarMoveOutOffset + MatchingCarMoveOutSpace * cells) * CellScale;
    }

    private void ShowSpecialCar(SpecialCarType specialCarType, Vector3 centerPos, Callback callback)
    {
        SoundManager.PlaySound(SoundFactory.GetSpawnSpecialCar(specialCarType));
        var effect = EffectHelper.Create(EffectFactory.Instance?.SpawnSpecialCar, centerPos);
        if (effect is null)
        {
            OnSpecialCarSpawned(specialCarType, callback);
            return;
        }
        effect.SetSprite(SpriteFactory.Instance?.GetSpawnSpecialCar(specialCarType));
        var end = _mainGame.MoveController.CarPosition;
        MovingEnd.Add(effect, _mainGame.MoveController.Car.transform);
        effect.PlayAction(Sequence.Create(
            Delay.Create(0.05f),
            CallFunc.Create(() => EffectHelper.Create(EffectFactory.Instance?.HighlightSpecialCar, centerPos)),
            Scale.Create(effect, 1, SpawnSpecialCarEndScale, 0.4f, Easers.BackOut),
            Delay.Create(0.15f),
            Parallel.Create(
                QuadBezierMove.Create(effect, end, new Vector3(centerPos.X, end.Y, 0), SpawnSpecialCarMoveDuration, EaseType.Linear, false),
                Scale.Create(effect, SpawnSpecialCarEndScale, 1, SpawnSpecialCarMoveDuration, null)),
            CallFunc.Create(() => OnSpecialCarSpawned(specialCarType, callback)))).SetFinishType(FinishType.DestroyGameObject);
    }

    private void OnSpecialCarSpawned(SpecialCarType specialCarType, Callback callback)
    {
        _mainGame.OnSpecialCarMerged(specialCarType);
        if (!_isGarageEnabled)
        {
            callback();
            return;
        }
        ManaController.CollectManas(() =>
        {
            _matchingWaitList.Decrease();
            callback();
        });
    }

    /// <summary>Two at a place when mana counts double.</summary>
    public void GetDoubleManaPosition(Vector3 position, out Vector3 pos1, out Vector3 pos2)
    {
        var quarter = _cellSize / 4;
        pos1 = position + new Vector3(-quarter, quarter, 0);
        pos2 = position + new Vector3(quarter, -quarter, 0);
    }
}
