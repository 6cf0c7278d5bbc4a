using System;
using System.Collections.Generic;
using Nimbril.Actions;

namespace Nimbril;

/// <content>The cars that wait for their move. Special cars go first.</content>
public sealed partial class MainGame
{
    /// <summary>How many one sees coming, and how many with the booster for it.</summary>
    public const int NextCarCount = 2;
    public const int BoosterNextCarCount = 4;

    private readonly List<MoveCarData> _nextMoveCars = [];
    private MoveCarData _moveCar = new();

    /// <summary>Chosen before the level: more of the queue shows.</summary>
    public bool HasNextCar { get; set; }

    /// <summary>More than the player may see while one had to step back.</summary>
    public IReadOnlyList<MoveCarData> NextMoveCars => _nextMoveCars;

    public int VisibleNextCars => HasNextCar || GameController.IsPuzzle ? BoosterNextCarCount : NextCarCount;

    /// <summary>A puzzle doesn't show cars for which no move is left.</summary>
    public int ShownNextCars => GameController.IsPuzzle ? Math.Clamp(MoveController.Moves - 1, 0, VisibleNextCars) : VisibleNextCars;

    public CarType CurrentCarType => _moveCar.CarType;

    public void SetMoveCar(MoveCarData moveCar) => _moveCar.Set(moveCar);

    /// <summary>The player may send the car in while it still rolls up; only a lesson waits until it stands.</summary>
    private void BringMoveCar(Callback callback)
    {
        if (_moveCar.CarType != CarType.None)
        {
            callback();
            return;
        }
        if (_garageController.TryTakeSpecialCar(out var specialCar))
        {
            _moveCar = new MoveCarData(specialCar, MoveCarSourceType.Garage);
            CountGarageCar(specialCar);
        }
        else
        {
            FillNextMoveCars();
            _moveCar = _nextMoveCars[0];
            _nextMoveCars.RemoveAt(0);
            MainGameEvent.Broadcast(MainGameEventID.PopMoveCar, _moveCar);
            FillNextMoveCars();
        }
        if (Tutorial is not null)
        {
            MoveController.SpawnCar(_moveCar, callback);
            return;
        }
        MoveController.SpawnCar(_moveCar, null);
        // The other listeners for the end of the turn are called first.
        PlayAction(Sequence.Create(Constants.FrameTime, callback));
    }

    private void FillNextMoveCars()
    {
        while (_nextMoveCars.Count < VisibleNextCars)
            _nextMoveCars.Add(new MoveCarData(GetRandomColor().ToCarType()));
        MainGameEvent.Broadcast(MainGameEventID.NextMoveCarsChanged);
    }

    /// <summary>A colour that still helps, if there is any.</summary>
    public EntityColor GetRandomColor()
    {
        var color = Board.Instance.GetRandomColor();
        if (color == EntityColor.None && _moveCar.CarType.IsColorCar())
            color = _moveCar.CarType.GetEntityColor();
        if (color == EntityColor.None && _nextMoveCars.Find(static car => car.CarType.IsColorCar()) is { } next)
            color = next.CarType.GetEntityColor();
        return color == EntityColor.None ? Board.Instance.LastRemovedColor : color;
    }

    /// <summary>Cars that nothing on the board can use any more are not brought.</summary>
    private void UpdateNextMoveCars()
    {
        var board = Board.Instance;
        var last = _moveCar.CarType.IsColorCar() ? _moveCar.CarType.GetEntityColor() : board.LastRemovedColor;
        var hasColor = board.HasColor();
        _nextMoveCars.RemoveAll(car => car.CarType.IsColorCar() && car.SourceType != MoveCarSourceType.Tutorial
            && (hasColor ? !board.HasColor(car.CarType.GetEntityColor()) : car.CarType.GetEntityColor() != last));
        FillNextMoveCars();
    }

    /// <summary>A match has made a special car: it is the next to go in.</summary>
    public void OnSpecialCarMerged(SpecialCarType specialCarType)
    {
        if (specialCarType == SpecialCarType.Joker)
            EndLevelData.MergedRainbowBuses++;
        ReplaceMoveCar(new MoveCarData(specialCarType.ToCarType(), MoveCarSourceType.Merged));
    }

    /// <summary>The car that stood there waits at the front of the queue.</summary>
    private void ReplaceMoveCar(MoveCarData moveCar)
    {
        if (_moveCar.CarType != CarType.None)
        {
            _nextMoveCars.Insert(0, _moveCar);
            MainGameEvent.Broadcast(MainGameEventID.PushMoveCar, _moveCar);
            FillNextMoveCars();
        }
        _moveCar = moveCar;
        MoveController.SetCar(moveCar);
    }

    public bool CanChangeMoveCar()
        => _moveCar.CarType.IsColorCar() && _moveCar.CarType.GetEntityColor() is var color
            && Board.Instance.HasColorExclude(color) && Board.Instance.SuppliesColorExclude(color);

    public void ChangeMoveCar()
    {
        if (!_moveCar.CarType.IsColorCar())
            return;
        var old = _moveCar.CarType.GetEntityColor();
        var color = Board.Instance.GetRandomColorExclude(old);
        if (color == old || color == EntityColor.None)
            return;
        Board.Instance.SetLastColor(color);
        _moveCar.CarType = color.ToCarType();
        MoveController.SetCar(_moveCar);
    }
}
