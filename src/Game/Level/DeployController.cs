using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// Turns a finger on a deployer into a deploy. While it rests there the lane shows, then where the car would end, and
/// the cars that would match get ready. It counts where the finger is lifted, not where it came down.
/// </summary>
public sealed class DeployController : Component
{
    private readonly List<Car> _readyCars = [];
    private MainGame _mainGame = null!;
    private Board _board = null!;
    private DeployHighlight _highlight = null!;
    private Cell? _pressedCell;
    private float _holdTime = -1;
    private EntityColor _jokerColor = EntityColor.None;

    public void Construct()
    {
        _mainGame = MainGame.Instance;
        _board = Board.Instance;
        _highlight = TutorialFactory.Instance!.DeployHighlightPrefab.Copy(_board.transform).GetComponent<DeployHighlight>()!;
        _highlight.Construct(_board.UnscaledCellSize);
    }

    private SpecialCarType CurrentSpecialCar => _mainGame.CurrentCarType.ToSpecialCarType();

    public bool OnTouchPressed(int row, int column)
    {
        _pressedCell = null;
        if (_board.GetCell(row, column) is not { } cell || cell.GetDeployDirection() == Direction.None)
            return false;
        ShowLane(cell);
        (_holdTime, _pressedCell) = (0, cell);
        return true;
    }

    public bool OnTouchMoved(int row, int column)
    {
        if (_pressedCell is null)
            return false;
        if (_board.GetCell(row, column) is { } cell && cell.GetDeployDirection() != Direction.None)
        {
            ShowLane(cell);
            OnHold(cell);
        }
        else
        {
            Stop(isReleased: false);
        }
        return true;
    }

    public bool OnTouchReleased(int row, int column)
    {
        if (_pressedCell is null)
            return false;
        _pressedCell = null;
        Stop(isReleased: true);
        if (_board.GetCell(row, column) is not { } cell || cell.GetDeployDirection() is not (not Direction.None and var direction))
            return false;
        _mainGame.Deploy(row, column, direction, isTutorialBooster: false);
        return true;
    }

    protected override void OnFrame()
    {
        if (_pressedCell is null || _holdTime < 0)
            return;
        _holdTime += Clock.DeltaTime;
        if (_holdTime >= MainGame.DeployHighlightThreshold)
            OnHold(_pressedCell);
    }

    private void ShowLane(Cell cell)
    {
        var direction = cell.GetDeployDirection();
        var color = _mainGame.CurrentCarType.IsColorCar() ? _mainGame.CurrentCarType.GetEntityColor() : EntityColor.None;
        if (CurrentSpecialCar == SpecialCarType.Joker)
        {
            _board.GetEndCell(cell, direction, SpecialCarType.Joker, out var nextEndCell, out var nextDirection);
            color = _jokerColor = GetJokerColor(nextEndCell, nextDirection);
        }
        _highlight.OnTouchPressed(cell, _board.GetLastCell(cell, direction), direction,
            EffectFactory.Instance!.GetDeployBackgroundColor(color));
    }

    private void OnHold(Cell cell)
    {
        var direction = cell.GetDeployDirection();
        var endCell = _board.GetEndCell(cell, direction, CurrentSpecialCar, out var nextEndCell, out var nextDirection);
        _highlight.OnTouchHold(cell, endCell, direction);
        DoReadyCars(nextEndCell, nextDirection);
        _holdTime = -1;
    }

    private void Stop(bool isReleased)
    {
        _holdTime = -1;
        if (isReleased)
            _highlight.OnTouchReleased();
        else
            _highlight.OnTouchCanceled();
        StopReadyCars();
    }

    private void StopReadyCars()
    {
        foreach (var car in _readyCars)
            car.OrNull()?.StopAll();
        _readyCars.Clear();
    }

    private void DoReadyCars(Cell endCell, Direction direction)
    {
        StopReadyCars();
        var special = CurrentSpecialCar;
        var blocker = endCell.GetComponent<IMoveBlocker>();
        if (special is SpecialCarType.Clown or SpecialCarType.PoliceCar || (blocker?.IsDisableMatching() ?? false))
            return;
        var color = special == SpecialCarType.Joker ? _jokerColor
            : blocker is { Entity.Type: EntityType.ColorChanger } ? blocker.Entity.Color
            : _mainGame.CurrentCarType.GetEntityColor();
        if (!_board.GetMatchingCars(color, direction, endCell.Row, endCell.Column, _readyCars))
            return;
        foreach (var car in _readyCars)
            car.Ready();
    }

    /// <summary>The cars that a joker from this deployer would match, in the colour that it takes.</summary>
    public void GetJokerMatchingCars(Cell startCell, List<Car> cars)
    {
        _board.GetEndCell(startCell, startCell.GetDeployDirection(), SpecialCarType.Joker, out var endCell, out var direction);
        if (!_board.GetMatchingCars(GetJokerColor(endCell, direction), direction, endCell.Row, endCell.Column, cars))
            cars.Clear();
    }

    /// <summary>What a joker would turn into where its lane ends; None when it drives on or away.</summary>
    public EntityColor GetJokerColor(Cell? endCell, Direction direction)
    {
        if (endCell is null)
            return EntityColor.None;
        // Beside a pizza shop it stops or drives off as anywhere else.
        if (endCell.GetComponent<IMoveBlocker>() is not { } blocker || blocker is PizzaCarRedirecter)
            return endCell.IsExit(direction) ? EntityColor.None : Joker.GetChangeColor(endCell, direction);
        if (blocker.Entity.Color != EntityColor.None)
            return blocker.Entity.Color;
        if (blocker.IsForceStop(SpecialCarType.Joker))
            return Joker.GetChangeColor(endCell, direction);
        if (!blocker.Entity.IsRedirecter && blocker is not ITeleporter)
            return EntityColor.None;
        var next = blocker.Entity.IsRedirecter ? blocker.Entity.Direction : direction;
        return !endCell.IsExit(next) && ReferenceEquals(_board.GetEndCell(endCell, next, SpecialCarType.Joker), endCell)
            ? Joker.GetChangeColor(endCell, next)
            : EntityColor.None;
    }
}
