using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <content>Tells the analytics that a level begins and how it went.</content>
public sealed partial class MainGame
{
    private float? _playStartTime;
    private bool _isReportDue;

    /// <summary>The moves of a tracked level; null in any other.</summary>
    private List<string>? _trackRecord;

    /// <summary>Filled while the level is played.</summary>
    public EndLevelData EndLevelData { get; } = new();

    private void ReportStart(int variant)
    {
        var data = EndLevelData;
        (data.LeveType, data.Level, data.Sublevel) = (LevelType, Level, Sublevel);
        (data.Variant, data.Version, data.StartMoves) = (variant, LevelData.Version, LevelData.MoveCount);
        (data.MaxLevel, data.MaxLevelLoseCount) = (GamePrefs.MaxLevel, GamePrefs.MaxLevelLoseCount);
        data.ExtraMoves = GameController.ExtraMoves;
        (data.HasNextCar, data.HasDoubleMana) = (HasNextCar, HasDoubleMana);
        _isReportDue = LevelType is >= LevelType.Saga and <= LevelType.Master;
        if (IsSagaLevel && Level == GamePrefs.MaxLevel && RemoteConfig.TrackLoseLevel(Level))
            _trackRecord = [];
        AnalyticsManager.LogPlayLevel(LevelType, Level, Sublevel, data.AddStartMoves);
        AnalyticsParams.OnPlayLevel(LevelType, Level);
    }

    private void CountBooster(BoosterType type)
    {
        switch (type)
        {
            case BoosterType.Joker: EndLevelData.UsedRainbowBuses++; break;
            case BoosterType.Clown: EndLevelData.UsedTowTrucks++; break;
            case BoosterType.PoliceCar: EndLevelData.UsedPoliceCars++; break;
            case BoosterType.ChangeCar: EndLevelData.UsedChangeCars++; break;
        }
    }

    private void CountGarageCar(CarType carType)
    {
        switch (carType)
        {
            case CarType.Joker: EndLevelData.GarageRainbowBuses++; break;
            case CarType.Clown: EndLevelData.GarageTowTrucks++; break;
            case CarType.PoliceCar: EndLevelData.GaragePoliceCars++; break;
        }
    }

    private void TrackDeploy(int row, int column) => _trackRecord?.Add($"{_moveCar.CarType},{row},{column}");

    /// <summary>The board has settled after a deploy.</summary>
    private void OnNewMove()
    {
        if (_trackRecord?.Count is (1 or 3 or 5) and var move)
            AnalyticsManager.LogEvent($"6_PlayLevel{Level}_{move}", move == 1 ? "" : LevelData.JoinCells(Board.Instance.GetCellJsons()));
    }

    /// <summary>The bonus run after a win is no part of the play time.</summary>
    private void StopPlayTime()
    {
        if (_playStartTime is { } start)
            EndLevelData.PlayTime = (int)MathF.Round(Clock.Time - start);
        _playStartTime = null;
    }

    /// <summary>Only the first end of a level counts.</summary>
    internal void ReportEnd(EndType endType)
    {
        if (!_isReportDue)
            return;
        _isReportDue = false;
        StopPlayTime();
        (EndLevelData.EndType, EndLevelData.UsedMoves, EndLevelData.Scores) = (endType, UsedMoves, Score);
        AnalyticsManager.LogEndLevel(EndLevelData);
        if (_trackRecord is not null)
            AnalyticsManager.LogEvent($"1_{endType}_{Level}", string.Join('|', _trackRecord));
    }

    /// <summary>A win is reported with its final score, unless the player doesn't wait for that.</summary>
    protected override void OnAppQuit()
    {
        if (IsEnded)
            ReportEnd(EndType.Win);
    }
}
