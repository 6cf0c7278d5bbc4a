using System;
using System.Collections.Generic;
using System.Numerics;

namespace Nimbril;

/// <content>Matches are applied one at a time: the next one is looked for when all that the last one set off is over.</content>
public sealed partial class Board
{
    private readonly MatchingHelper?[] _matchingHelpers = new MatchingHelper?[Entity.ColorCount];
    private readonly List<Car> _matchingCars = [];
    private readonly List<Cell> _matchingCells = [];
    private readonly List<Cell> _matchingAdjacentCells = [];
    private readonly WaitList _matchingWaitList = new();
    private EntityColor _matchingColor = EntityColor.None;
    private bool _isGarageEnabled;
    private int _match3SoundIndex;

    public MatchingHelper GetMatchingHelper(EntityColor color) => _matchingHelpers[(int)color] ??= new MatchingHelper(color);

    public void CheckMatchings()
    {
        _match3SoundIndex = 0;
        CheckMatching();
    }

    public void CheckMatching()
    {
        var specialCarType = SpecialCarType.None;
        var centerPos = Vector3.Zero;
        if (!GetNextMatching(_matchingCars, ref specialCarType, ref centerPos))
        {
            OnCheckMatchingFinished();
            return;
        }
        var count = _matchingCars.Count;
        MainGameEvent.Broadcast(MainGameEventID.Matching, _matchingCars);
        Helper.Vibrate(VibrateType.Pop);
        PlayMatchingSound(count);

        _matchingColor = _matchingCars[0].Color;
        _matchingCells.Clear();
        foreach (var car in _matchingCars)
        {
            _matchingCells.Add(car.Cell!);
            car.Merged = specialCarType != SpecialCarType.None && car.MoveEnabled;
        }
        _mainGame.AddMatchingScore(count, centerPos, _matchingColor);
        if (_isGarageEnabled && specialCarType == SpecialCarType.None)
            SpawnManas();

        MatchingHelper.GetMatchingAdjacentCells(_matchingCars, _matchingAdjacentCells);
        DamageMatchingCells();
        DamageAdjacentCells();
        if (specialCarType != SpecialCarType.None)
            WaitMatching(done => SpawnSpecialCar(_matchingCars, specialCarType, centerPos, done), "MergeSpecialCar");
        if (_goalRules is not null)
            WaitMatching(done => _goalRules.OnMatched(_matchingCells, done), "Goal");
        _matchingWaitList.Check(CheckMatching);
    }

    /// <summary>
    /// The colour of the first car in reading order that has a match anywhere; a match of another colour further up
    /// waits.
    /// </summary>
    public bool GetNextMatching(List<Car> cars, ref SpecialCarType specialCarType, ref Vector3 centerPos)
    {
        foreach (var helper in _matchingHelpers)
            helper?.GetNextMatchingFinished = false;
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
            {
                if (_cells[row, column]?.GetCar() is not { } car || !car.CanMatch())
                    continue;
                var helper = GetMatchingHelper(car.Color);
                if (helper.GetNextMatchingFinished)
                    continue;
                if (helper.GetNextMatching(cars, ref specialCarType, ref centerPos))
                    return true;
                helper.GetNextMatchingFinished = true;
            }
        }
        return false;
    }

    /// <summary>Matches of three climb a scale while the board settles.</summary>
    private void PlayMatchingSound(int count)
    {
        SoundManager.PlaySound(count switch
        {
            3 => SoundFactory.GetMatch3(_match3SoundIndex++),
            4 => SoundFactory.Match4,
            _ => SoundFactory.Match5,
        });
    }

    private void SpawnManas()
    {
        _matchingWaitList.Increase();
        var config = MainGameConfig.Instance!;
        ManaController.SpawnManas(config.MatchingSpawnManaDelayTime, _matchingCells, _mainGame.HasDoubleMana,
            () => _mainGame.DelayCall(config.MatchingCollectManaDelayTime, () => ManaController.CollectManas(_matchingWaitList.Decrease)));
    }

    private void DamageMatchingCells()
    {
        DamageInfo.DamageId++;
        var info = DamageInfo.SharedDamageColor(_matchingColor);
        var longest = -1f;
        foreach (var cell in _matchingCells)
            longest = Math.Max(longest, cell.OnDamaged(DamageType.Matching, info));
        WaitMatching(longest, "Matching");
    }

    private void DamageAdjacentCells()
    {
        DamageInfo.DamageId++;
        var longest = -1f;
        foreach (var cell in _matchingAdjacentCells)
        {
            var info = DamageInfo.SharedDamageColor(_matchingColor);
            info.AdjacentDamageCount = cell.AdjacentDamageCount;
            longest = Math.Max(longest, cell.OnDamaged(DamageType.MatchingAdjacent, info));
        }
        WaitMatching(longest, "MatchingAdjacent");
    }

    // The next match waits. The name only says for what.

    public void WaitMatching(float time, string name)
    {
        if (time <= 0)
            return;
        _matchingWaitList.Increase();
        _mainGame.DelayCall(Constants.FrameTime + time, _matchingWaitList.Decrease);
    }

    /// <summary>The function tells whether it will call back.</summary>
    public void WaitMatching(Func<Callback, bool> func, string name)
    {
        // It may be over before the function returns.
        _matchingWaitList.Increase();
        if (!func(_matchingWaitList.Decrease))
            _matchingWaitList.Decrease();
    }

    public void WaitMatching(Callback<Callback> callback, string name)
    {
        _matchingWaitList.Increase();
        callback(_matchingWaitList.Decrease);
    }
}
