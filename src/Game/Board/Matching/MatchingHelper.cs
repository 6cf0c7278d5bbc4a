using System;
using System.Collections.Generic;
using System.Numerics;

namespace Nimbril;

/// <summary>
/// The cars of one colour, and the matches among them: straight runs of at least three, together with every such run
/// that crosses or touches them in a shared car. A run of two joins nothing.
/// </summary>
public sealed class MatchingHelper(EntityColor color)
{
    public const int MinMatching = Configs.MinMatching;

    private readonly List<Car> _cars = [];
    private readonly List<Car> _leftCars = [];
    private readonly List<Car> _rightCars = [];
    private readonly List<Car> _upCars = [];
    private readonly List<Car> _downCars = [];
    private readonly Queue<Car> _matchingCars = new();

    public EntityColor Color => color;

    internal IReadOnlyList<Car> Cars => _cars;

    /// <summary>Nothing was found in the search under way.</summary>
    public bool GetNextMatchingFinished { get; set; }

    public void Add(Car car) => Insert(_cars, car);

    public void Remove(Car car) => _cars.Remove(car);

    /// <summary>By the id of the cell; equals after each other.</summary>
    private static void Insert(List<Car> cars, Car car)
    {
        var id = car.Cell?.Id ?? -1;
        var index = 0;
        while (index < cars.Count && (cars[index].Cell?.Id ?? -1) <= id)
            index++;
        cars.Insert(index, car);
    }

    public bool GetNextMatching(List<Car> cars, ref SpecialCarType specialCarType, ref Vector3 centerPos)
    {
        cars.Clear();
        if (_cars.Count < MinMatching || LinkCars() < MinMatching)
            return false;

        _matchingCars.Clear();
        foreach (var car in _cars)
        {
            if (!car.Matchable)
                continue;
            PushMatchingCars(car);
            if (_matchingCars.Count == 0)
                continue;
            Insert(cars, car);
            break;
        }
        while (_matchingCars.TryDequeue(out var car))
        {
            Insert(cars, car);
            PushMatchingCars(car);
        }
        if (cars.Count < MinMatching)
            return false;

        centerPos = GetCenter(cars);
        if (cars.Count > MinMatching)
            specialCarType = SpecialCarType.Joker;
        return true;
    }

    /// <summary>Links all that can match, and tells how many these are.</summary>
    private int LinkCars()
    {
        var count = 0;
        foreach (var car in _cars)
        {
            car.Matchable = car.CanMatch();
            car.RemoveLinks();
            if (car.Matchable)
                count++;
        }
        if (count < MinMatching)
            return count;
        for (var i = 0; i < _cars.Count; i++)
        {
            for (var j = i + 1; j < _cars.Count && _cars[i].Matchable; j++)
            {
                if (_cars[j].Matchable)
                    _cars[i].TryLink(_cars[j]);
            }
        }
        foreach (var car in _cars)
        {
            if (car.Matchable)
                car.MatchingLinkType = car.LinkType;
        }
        return count;
    }

    /// <summary>Queues the runs through the car, then cuts them, so that each is visited once.</summary>
    private void PushMatchingCars(Car car)
    {
        car.GetLeftLinkData(_leftCars);
        car.GetRightLinkData(_rightCars);
        Push(_leftCars, _rightCars);
        Car.UnlinkLeft(_leftCars);
        Car.UnlinkRight(_rightCars);

        car.GetUpLinkData(_upCars);
        car.GetDownLinkData(_downCars);
        Push(_upCars, _downCars);
        Car.UnlinkUp(_upCars);
        Car.UnlinkDown(_downCars);
    }

    private void Push(List<Car> before, List<Car> behind)
    {
        if (before.Count + behind.Count + 1 < MinMatching)
            return;
        PushNew(before);
        PushNew(behind);
    }

    private void PushNew(List<Car> cars)
    {
        foreach (var car in cars)
        {
            if (!_matchingCars.Contains(car))
                _matchingCars.Enqueue(car);
        }
    }

    /// <summary>The middle of a straight match, else the car in which most runs meet.</summary>
    private static Vector3 GetCenter(List<Car> cars)
    {
        GetAABB(cars, out var row1, out var column1, out var row2, out var column2);
        if (row1 == row2 || column1 == column2)
        {
            var board = Board.Instance;
            return (board.GetCellPosition(row1, column1) + board.GetCellPosition(row2, column2)) / 2;
        }
        var center = cars[0];
        foreach (var car in cars)
        {
            if (car.MatchingLinkType > center.MatchingLinkType)
                center = car;
        }
        return center.Cell!.Position;
    }

    /// <summary>All -1 for an empty list.</summary>
    public static void GetAABB(List<Car> cars, out int row1, out int column1, out int row2, out int column2)
    {
        (row1, column1, row2, column2) = (-1, -1, -1, -1);
        for (var i = 0; i < cars.Count; i++)
        {
            var cell = cars[i].Cell!;
            (row1, row2) = (i == 0 ? cell.Row : Math.Min(row1, cell.Row), Math.Max(row2, cell.Row));
            (column1, column2) = (i == 0 ? cell.Column : Math.Min(column1, cell.Column), Math.Max(column2, cell.Column));
        }
    }

    /// <summary>The cells next to a match, each with the number of matched cars that touch it.</summary>
    public static void GetMatchingAdjacentCells(List<Car> cars, List<Cell> cells)
    {
        cells.Clear();
        var board = Board.Instance;
        foreach (var car in cars)
        {
            for (var direction = Direction.Left; direction <= Direction.Down; direction++)
            {
                if (board.GetNeighbourCell(car.Cell!, direction) is not { } cell)
                    continue;
                if (cells.Contains(cell))
                {
                    cell.AdjacentDamageCount++;
                }
                else if (cell.GetCar() is not { } other || !cars.Contains(other))
                {
                    cell.AdjacentDamageCount = 1;
                    cells.Add(cell);
                }
            }
        }
    }

    public void Clear()
    {
        foreach (var car in _cars)
            car.RemoveLinks();
        _cars.Clear();
    }
}
