/*
 * Compares what the cells of a board hold with what the entities and the board's own lists say,
 * and describes each contradiction as a line of text. FindFaults collects the cells once and
 * passes them through three groups of checks: each cell with its entities, the lists and colour
 * counts, and moves or matches that are still open. An empty result means that no check found
 * anything. The board has to be at rest, since a car on its way would be reported.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;

namespace Game.Tests.Board;

/// <summary>Finds where a board that has settled contradicts itself.</summary>
internal static class BoardCheck
{
    private static readonly EntityColor[] _colors
        = [EntityColor.Red, EntityColor.Green, EntityColor.Blue, EntityColor.Yellow, EntityColor.Purple];

    public static IEnumerable<string> FindFaults(Nimbril.Board board)
    {
        var cells = new List<Cell>();
        board.BrowseCells(cell =>
        {
            cells.Add(cell);
            return true;
        });
        // The spreads run the lazy checks to their end here, so all of them see the board as it is
        // during this call.
        return [.. cells.SelectMany(FindFaults), .. FindFaultsInLists(board, cells), .. FindUnfinished(board)];
    }

    private static IEnumerable<string> FindFaults(Cell cell)
    {
        var faults = new List<string>();
        // The checks form a chain, so an entity gets at most one fault, and its cell and place are
        // read only if it still exists.
        cell.BrowseEntities(entity =>
        {
            if (!entity.Exists())
                faults.Add($"{cell} holds a {entity.Type} that is gone");
            else if (!ReferenceEquals(entity.Cell, cell))
                faults.Add($"the {entity.Type} in {cell} thinks that it is in {entity.Cell}");
            else if (entity is Vehicle or Carriage or LiftTruckBox && Vector3.Distance(entity.transform.Position, cell.Position) > 0.01f)
                faults.Add($"the {entity.Type} in {cell} stands at {entity.transform.Position}, not {cell.Position}");
        });
        return faults;
    }

    private static IEnumerable<string> FindFaultsInLists(Nimbril.Board board, List<Cell> cells)
    {
        var cars = cells.Select(static cell => cell.GetCar()).OfType<Car>().ToHashSet();
        // Comparing sets alone would overlook a car that is listed twice, so the counts are
        // compared as well.
        if (!cars.SetEquals(board.Cars) || cars.Count != board.Cars.Count)
            yield return $"the list has {board.Cars.Count} cars and the cells {cars.Count}";
        foreach (var deployer in board.Deployers)
        {
            // A deployer without a cell gives null here and is reported too.
            if (!ReferenceEquals(deployer.Cell?.GetDeployer(), deployer))
                yield return $"the deployer at ({deployer.Row}, {deployer.Column}) is in no cell";
        }
        foreach (var color in _colors)
        {
            if (!cars.Where(car => car.Color == color).ToHashSet().SetEquals(board.GetMatchingHelper(color).Cars))
                yield return $"the {color} cars that can match are not those on the board";
            var (least, most) = (0, 0);
            foreach (var cell in cells)
                Count(cell, color, ref least, ref most);
            // The count needs only to lie within the range. Two red cars and one entity of another
            // kind allow 2 to 6 for red.
            if (board.GetColorCount(color) is var count && (count < least || count > most))
                yield return $"{least} to {most} things are {color}, not {count}";
        }
    }

    /// <summary>Some kinds count colours that they don't show, or show one that isn't counted.</summary>
    private static void Count(Cell cell, EntityColor color, ref int least, ref int most)
    {
        const int mostInOne = 4;
        // The lambda can't capture ref parameters, so it counts in locals that are added to the
        // totals afterwards.
        var (shown, hidden) = (0, 0);
        cell.BrowseEntities(entity =>
        {
            // Cars and these two kinds count for the colour they show and for no other. Anything
            // else may hide up to four of any colour, which raises only the upper limit.
            if (entity is not (Car or Target1Hit or TrafficCone))
                hidden += mostInOne;
            else if (entity.Color == color)
                shown++;
        });
        least += shown;
        most += shown + hidden;
    }

    /// <summary>A settled board has nothing left that could match or drive.</summary>
    private static IEnumerable<string> FindUnfinished(Nimbril.Board board)
    {
        var (matching, type, center) = (new List<Car>(), SpecialCarType.None, Vector3.Zero);
        if (board.GetNextMatching(matching, ref type, ref center))
            yield return $"cars still match: {string.Join(' ', matching.Select(static car => car.Cell))}";
        foreach (var car in board.Cars)
        {
            // A car that can't move, has no cell or is held by a blocker in its cell may rightly
            // stand still.
            if (!car.MoveEnabled || car.Cell is not { } cell || cell.GetComponent<IMoveBlocker>() is not null)
                continue;
            // An exit is tested first, as a car there can leave without regard to a neighbour.
            if (cell.IsExit(car.Direction) || !car.IsBlockedByCell(board.GetNeighbourCell(cell, car.Direction)))
                yield return $"the car in {cell} could drive on {car.Direction}";
        }
    }
}
