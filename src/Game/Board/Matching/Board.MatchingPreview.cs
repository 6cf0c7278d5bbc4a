using System.Collections.Generic;

namespace Nimbril;

/// <content>What would match, asked before anything moves.</content>
public sealed partial class Board
{
    public bool HasMatchableCar(int row, int column, EntityColor color)
        => GetCar(row, column) is { } car && car.Color == color && car.CanMatch();

    /// <summary>The cars in a line that could match, all of one colour; without a colour the first one tells it.</summary>
    public int GetMatchingCount(int row, int column, Direction direction, ref EntityColor color)
    {
        var count = 0;
        for (var cell = GetNeighbourCell(row, column, direction); cell?.GetCar() is { } car
            && car.CanMatch(); cell = GetNeighbourCell(cell, direction))
        {
            if (color == EntityColor.None)
                color = car.Color;
            else if (car.Color != color)
                break;
            count++;
        }
        return count;
    }

    /// <summary>Those that a car would match that stops at the place, unless it drives on off the board there.</summary>
    public bool GetMatchingCars(EntityColor color, Direction direction, int endRow, int endColumn, List<Car> cars, int minMatching = 0)
    {
        cars.Clear();
        if (color == EntityColor.None || (GetCell(endRow, endColumn)?.IsExit(direction) ?? false))
            return false;
        if (minMatching < 1)
            minMatching = MatchingHelper.MinMatching;
        AddLine(direction);
        AddLine(direction.GetLeft());
        return cars.Count > 0;

        void AddLine(Direction side)
        {
            var ahead = GetMatchingCount(endRow, endColumn, side, ref color);
            var behind = GetMatchingCount(endRow, endColumn, side.Reverse(), ref color);
            if (ahead + behind < minMatching - 1)
                return;
            AddCars(endRow, endColumn, side, ahead, cars);
            AddCars(endRow, endColumn, side.Reverse(), behind, cars);
        }
    }

    /// <summary>The nearest first.</summary>
    public void AddCars(int row, int column, Direction direction, int count, List<Car> cars)
    {
        for (; count > 0; count--)
        {
            direction.Move(ref row, ref column);
            cars.Add(GetCar(row, column)!);
        }
    }

    /// <summary>It stands where none of its colour can join it.</summary>
    public bool CheckWrongMatching(Car car)
    {
        if (car.Cell is not { } cell)
            return true;
        var (direction, color) = (car.Direction, car.Color);
        var ahead = GetNeighbourCell(cell, direction);
        if (ahead?.Color == color || GetNeighbourCell(cell, direction.GetLeft())?.Color == color
            || GetNeighbourCell(cell, direction.GetRight())?.Color == color)
            return false;
        if (ahead is null)
            return true;
        if (!ahead.HasCar)
            return false;
        for (var next = GetNeighbourCell(ahead, direction); next is { HasObject: true }; next = GetNeighbourCell(next, direction))
        {
            if (next.GetCar()?.Color == color)
                return false;
        }
        return true;
    }
}
