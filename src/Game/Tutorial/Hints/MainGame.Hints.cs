using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <content>Hints: for a player who waits, and for tutorials. The cars that would match stir meanwhile.</content>
public sealed partial class MainGame
{
    private readonly List<Car> _hintCars = [];
    private HintController? _hintController;
    private Cell? _hintCell;

    /// <summary>Those that stir for the running hint.</summary>
    public IReadOnlyList<Car> HintCars => _hintCars;

    private bool IsHinting => _hintController is { Playing: true };

    /// <summary>A hand shows where the waiting car matches. False when there is nothing to show until the next turn.</summary>
    /// <param name="startCell">Null for the best place.</param>
    public bool Hint(Cell? startCell, int repeatCount, bool isForceFlip)
    {
        if (CurrentCarType is CarType.None or CarType.Clown or CarType.PoliceCar)
            return false;
        StopHint();
        var (board, color) = (Board.Instance, MoveController.CarColor);
        Cell? endCell = null;
        // The hand stays with the best place until the turn is over.
        var cell = (startCell ?? _hintCell) is { } known ? board.GetHint(color, known, out endCell, _hintCars) : null;
        if (cell is null && startCell is null)
            cell = _hintCell = board.GetHint(color, isSmart: true, out endCell, _hintCars);
        if (cell is null)
            return false;
        PlayHint(MoveController.Car.transform, cell, endCell ?? cell, Direction.None, repeatCount, isForceFlip, false, false);
        return true;
    }

    /// <summary>From the best place if nothing matches from this cell.</summary>
    public void ForceHint(Cell cell, int repeatCount, bool isForceFlip)
    {
        if (!IsHinting && !Hint(cell, repeatCount, isForceFlip))
            Hint(null, repeatCount, isForceFlip);
    }

    /// <summary>Repeats until it is stopped.</summary>
    public void TutorialHint(Cell startCell, Cell endCell, Direction endDirection, bool isForceFlip, bool skipDeployCar, bool isDeploy)
    {
        CollectHintCars(startCell);
        PlayHint(MoveController.Car.transform, startCell, endCell, endDirection, -1, isForceFlip, skipDeployCar, isDeploy);
    }

    public void TutorialBoosterHint(BoosterButton boosterButton, Cell startCell, Cell endCell, bool isForceFlip)
    {
        CollectHintCars(startCell);
        PlayHint(boosterButton.transform, startCell, endCell, Direction.None, -1, isForceFlip, false, true);
    }

    public void StopHint()
    {
        _hintController?.Stop();
        foreach (var car in _hintCars)
            car.OrNull()?.StopHint();
        _hintCars.Clear();
    }

    private void CollectHintCars(Cell startCell)
    {
        StopHint();
        if (CurrentCarType == CarType.Joker)
            _deployController?.GetJokerMatchingCars(startCell, _hintCars);
        else if (CurrentCarType.IsColorCar())
            Board.Instance.GetHint(MoveController.CarColor, startCell, out _, _hintCars);
    }

    private void PlayHint(
        Transform from, Cell startCell, Cell endCell, Direction endDirection, int repeatCount, bool isFlip,
        bool skipDeployCar, bool isDeploy)
    {
        if (_hintController is null)
        {
            _hintController = Board.Instance.gameObject.Child(nameof(HintController)).AddComponent<HintController>();
            _hintController.Construct();
        }
        foreach (var car in _hintCars)
            car.Hint();
        _hintController.Show(CurrentCarType, from, startCell, endCell, endDirection, repeatCount, isShowHand: true, isFlip,
            skipDeployCar, isDeploy, StopHint);
    }
}
