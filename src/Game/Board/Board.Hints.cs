using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Which deployer would make a match. The smart way prefers a match that frees vehicles or stands by a goal.</content>
public sealed partial class Board
{
    private const int ForcedMinMatching = 2;

    /// <summary>In cells of distance to the goal. A bad place blocks the deployer or loses the car.</summary>
    private const int MatchValue = 12, PairValue = 6, BadPlaceCost = 5;

    private readonly List<Car> _hintCars = [];
    private int[]? _hintCellIndices;

    /// <summary>By cell id: what will still stand there after the match.</summary>
    private bool[]? _boolCells;

    /// <summary>Without a match of three, one of two is shown.</summary>
    public bool ForceHint { get; set; }

    public Cell? GetHint(EntityColor color, bool isSmart, out Cell? endCell, List<Car> cars)
    {
        _hintCellIndices ??= [.. Enumerable.Range(0, _deployers.Count)];
        ShuffleHints(_hintCellIndices);
        var found = GetHint(color, isSmart, out endCell, cars, MatchingHelper.MinMatching);
        return found is null && ForceHint ? GetHint(color, isSmart, out endCell, cars, ForcedMinMatching) : found;
    }

    /// <summary>Hints come when the player waits, so they must not touch the dice of the rules.</summary>
    private static void ShuffleHints(int[] indices)
    {
        for (var i = indices.Length - 1; i > 0; i--)
        {
            var other = Chance.Effects.Range(0, i + 1);
            (indices[i], indices[other]) = (indices[other], indices[i]);
        }
    }

    private Cell? GetHint(EntityColor color, bool isSmart, out Cell? endCell, List<Car> cars, int minMatching)
    {
        Cell? best = null;
        var bestWeight = 0;
        _hintCars.Clear();
        endCell = null;
        foreach (var index in _hintCellIndices!)
        {
            if (_deployers[index].Cell is not { HasObject: false } startCell)
                continue;
            var direction = _deployers[index].Direction;
            var end = GetEndCell(startCell, direction, SpecialCarType.None);
            if (!IsValidHintEndCell(end, direction) || !GetMatchingCars(color, direction, end.Row, end.Column, cars, minMatching))
                continue;
            if (!isSmart)
            {
                endCell = end;
                return startCell;
            }
            var weight = GetWeight(end, cars);
            if (weight <= bestWeight)
                continue;
            (best, bestWeight, endCell) = (startCell, weight, end);
            _hintCars.Clear();
            _hintCars.AddRange(cars);
        }
        cars.Clear();
        cars.AddRange(_hintCars);
        return best;
    }

    /// <summary>The cell itself when a car sent in there would match.</summary>
    public Cell? GetHint(EntityColor color, Cell startCell, out Cell? endCell, List<Car> cars)
    {
        endCell = null;
        var direction = startCell.GetDeployDirection();
        if (direction == Direction.None)
            return null;
        endCell = GetEndCell(startCell, direction, SpecialCarType.None);
        return IsValidHintEndCell(endCell, direction) && GetMatchingCars(color, direction, endCell.Row, endCell.Column, cars)
            ? startCell
            : null;
    }

    /// <summary>
    /// Where to put a car that no hint has a match for: beside others of its colour, and near the goal. Hints leave out lanes with bends.
    /// </summary>
    public Cell? GetPlace(EntityColor color)
    {
        Cell? best = null;
        var bestValue = int.MinValue;
        foreach (var deployer in _deployers)
        {
            if (deployer.Cell is not { HasObject: false } startCell)
                continue;
            GetEndCell(startCell, deployer.Direction, SpecialCarType.None, out var end, out var direction);
            var value = -GetGoalDistance(end);
            if (end == startCell || !IsValidHintEndCell(end, direction))
                value -= BadPlaceCost;
            else if (GetMatchingCars(color, direction, end.Row, end.Column, _hintCars))
                value += MatchValue;
            else if (GetMatchingCars(color, direction, end.Row, end.Column, _hintCars, ForcedMinMatching))
                value += PairValue;
            if (value > bestValue)
                (best, bestValue) = (startCell, value);
        }
        return best;
    }

    /// <summary>How far the next thing is that counts for the goal; 0 when there is none.</summary>
    private int GetGoalDistance(Cell cell)
    {
        var distance = int.MaxValue;
        foreach (var other in _cells)
        {
            if (other is { Object.WantsHit: true } or { Ground.WantsHit: true } or { GroundAbove.WantsHit: true })
                distance = Math.Min(distance, cell.GetDistance(other));
        }
        return distance == int.MaxValue ? 0 : distance;
    }

    private static bool IsValidHintEndCell(Cell endCell, Direction direction)
        => !endCell.IsExit(direction) && endCell.EnableToHint(direction);

    private int GetWeight(Cell endCell, List<Car> matchingCars)
    {
        ResetBoolCells();
        foreach (var car in matchingCars)
            _boolCells![car.Cell!.Id] = false;
        var weight = matchingCars.Count + GetNeighbourWeight(endCell);
        foreach (var car in matchingCars)
            weight += GetNeighbourWeight(car.Cell!);
        return weight;
    }

    private void ResetBoolCells() => Array.Fill(_boolCells ??= new bool[_rows * _columns], true);

    /// <summary>Null for a cell that the match empties.</summary>
    private Cell? GetCellWithBool(Cell? cell) => cell is not null && _boolCells![cell.Id] ? cell : null;

    /// <summary>A cell between two that both want it gives nothing.</summary>
    private int GetNeighbourWeight(Cell cell)
        => GetSingle(GetNeighbourWeight(cell, Direction.Left), GetNeighbourWeight(cell, Direction.Right))
            + GetSingle(GetNeighbourWeight(cell, Direction.Up), GetNeighbourWeight(cell, Direction.Down));

    private static int GetSingle(int first, int second) => first > 0 && second > 0 ? 0 : first + second;

    /// <summary>What the neighbour on that side gains when the cell is free.</summary>
    private int GetNeighbourWeight(Cell cell, Direction side)
    {
        if (GetCellWithBool(GetNeighbourCell(cell, side))?.Object is not { } entity)
            return 0;
        if (entity is not Vehicle vehicle)
            return entity.WantsHit ? 3 : 0;
        return vehicle.MoveEnabled && vehicle.Direction == side.Reverse() ? vehicle.Target ? 10 : 1 : 0;
    }

    /// <summary>A hint as it was given: where the car goes in, where it stops, and the cars that it matches there.</summary>
    public sealed class HintData(Cell startCell, Cell endCell, IEnumerable<Car> cars)
    {
        private readonly List<Car> _cars = [.. cars];

        public Direction Direction => GetDirection(startCell, endCell);

        /// <summary>Whether these cars stand in the same cells as its own.</summary>
        public bool IsCars(List<Car> others)
            => others.Count == _cars.Count && _cars.TrueForAll(car => others.Exists(other => other.Cell == car.Cell));
    }
}
