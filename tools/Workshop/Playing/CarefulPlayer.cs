using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>
/// Weighs every deployer: what the car would match, set free and do for the goal, and what the next car could make of it.
/// </summary>
public sealed class CarefulPlayer : Player
{
    private readonly List<Car> _cars = [];
    private Board _board = null!;
    private GoalMap _goal = null!;
    private EntityColor _nextColor;

    public override Cell Choose(Board board, MainGame mainGame)
    {
        (_board, _goal) = (board, new GoalMap(board, mainGame.LevelData));
        var color = GetColor(mainGame.CurrentCarType);
        _nextColor = GetColor(mainGame.NextMoveCars[0].CarType);
        var best = new List<Cell>();
        var bestValue = double.MinValue;
        var cells = GetFreeCells(board);
        foreach (var cell in cells)
        {
            var value = mainGame.CurrentCarType.IsColorCar()
                ? GetValue(cell, color, cells.Count)
                : GetSpecialValue(cell, mainGame.CurrentCarType.ToSpecialCarType());
            if (value < bestValue)
                continue;
            if (value > bestValue)
                best.Clear();
            bestValue = value;
            best.Add(cell);
        }
        return Pick(best);
    }

    /// <summary>What the best lane is worth on average, when nobody knows the colour of the next car.</summary>
    public double GetPromise(Board board, MainGame mainGame)
    {
        (_board, _goal) = (board, new GoalMap(board, mainGame.LevelData));
        _nextColor = EntityColor.None;
        var cells = GetFreeCells(board);
        var colors = board.Cars.Select(static car => car.Color).Distinct().ToArray();
        return colors.Select(color => cells.Count == 0 ? -50 : cells.Max(cell => GetValue(cell, color, cells.Count)))
            .DefaultIfEmpty().Average();
    }

    private static EntityColor GetColor(Nimbril.CarType carType) => carType.IsColorCar() ? carType.GetEntityColor() : EntityColor.None;

    private double GetValue(Cell cell, EntityColor color, int freeCells)
    {
        var end = GetEnd(_board, cell, out var direction);
        if (end.IsExit(direction))
            return 0;
        color = GetColorAt(_board, cell, end, color);
        return _board.GetMatchingCars(color, direction, end.Row, end.Column, _cars)
            ? GetMatchValue(end, color)
            : GetPlaceValue(cell, end, direction, color, freeCells);
    }

    private double GetMatchValue(Cell end, EntityColor color)
    {
        var value = 10 + 2 * _cars.Count + GetGoalValue(end, color);
        foreach (var car in _cars)
            value += GetGoalValue(car.Cell!, color) + (_goal.IsWay(car.Cell!) ? 8 : 0);
        return value + 6 * _goal.CountSown(_cars.Select(static car => car.Cell!).Append(end));
    }

    /// <summary>What a match on the cell does for the goal.</summary>
    private double GetGoalValue(Cell cell, EntityColor color)
    {
        var value = _goal.WantsMatchOn(cell) ? 6.0 : 0;
        for (var side = Direction.Left; side <= Direction.Down; side++)
        {
            if (_board.GetNeighbourCell(cell, side) is not { Object: { } thing and not (Car or Block) } next)
                continue;
            if (thing.Color.IsNoneOrEquals(color))
                value += _goal.WantsHitOn(next) ? 8 : 2;
        }
        return value;
    }

    /// <summary>Without a match: in line with others of the colour, and not in the way.</summary>
    private double GetPlaceValue(Cell cell, Cell end, Direction direction, EntityColor color, int freeCells)
    {
        var value = 0.0;
        if (_board.GetMatchingCars(color, direction, end.Row, end.Column, _cars, 2))
            value += (color == _nextColor ? 7 : 4) + (_cars.Exists(car => _goal.IsWay(car.Cell!)) ? 3 : 0);
        else
            value -= (_goal.IsWay(end) ? 4 : 0) + GetBuriedValue(end, direction, color);
        value += GetGoalValue(end, color) / 4;
        if (end == cell)
            value -= freeCells < 4 ? 20 : 3;
        return value;
    }

    /// <summary>A car that stops behind another colour takes the place where that could have matched.</summary>
    private double GetBuriedValue(Cell end, Direction direction, EntityColor color)
    {
        if (_board.GetNeighbourCell(end, direction)?.Object is not Car ahead || ahead.Color == color)
            return 0;
        return _board.GetMatchingCars(ahead.Color, direction, end.Row, end.Column, _cars) ? 5 : 2;
    }

    /// <summary>A joker counts what it would match; others count what stands in their lane.</summary>
    private double GetSpecialValue(Cell cell, SpecialCarType type)
    {
        var direction = cell.GetDeployDirection();
        if (type == SpecialCarType.Joker)
        {
            _board.GetEndCell(cell, direction, type, out var end, out var endDirection);
            if (end.IsExit(endDirection))
                return 0;
            var color = Joker.GetChangeColor(end, endDirection);
            return _board.GetMatchingCars(color, endDirection, end.Row, end.Column, _cars) ? GetMatchValue(end, color) : 1;
        }
        var value = 0.0;
        _board.BrowseMoveCells(cell, direction, (row, column) =>
        {
            var next = _board.GetCell(row, column)!;
            var isWanted = _goal.WantsHitOn(next) || _goal.WantsMatchOn(next) || (next.HasCar && _goal.IsWay(next));
            value += isWanted ? 8 : next.HasObject ? 1 : 0;
            return true;
        });
        return value;
    }
}
