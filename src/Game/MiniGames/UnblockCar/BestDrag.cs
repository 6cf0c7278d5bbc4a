using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Nimbril.MiniGames.UnblockCar;

/// <summary>One end of the next drag of a shortest solution, so that a script can play whichever level comes.</summary>
internal sealed class BestDrag : Component, IScriptTarget
{
    public bool IsEnd { get; set; }

    public Vector3? Place
    {
        get
        {
            if (UnblockCarBoardController.Instance is not { Interactable: true } board || FindDrag(board) is not var (car, cells))
                return null;
            return car.transform.Position + (IsEnd ? cells * board.CellSize : 0) * (car.IsHorizontal ? Vector3.UnitX : -Vector3.UnitY);
        }
    }

    /// <summary>Breadth first. A position is a text with each car's place on its axis; a set of cells has eleven bits a row.</summary>
    private static (Car Car, int Cells)? FindDrag(UnblockCarBoardController board)
    {
        var cars = board.Cars.ToList();
        var ambulance = cars.IndexOf(board.Ambulance);
        var start = string.Concat(cars.Select(static car => (char)(car.IsHorizontal ? car.Column : car.Row)));
        HashSet<string> seen = [start];
        Queue<(string Places, (Car, int)? First)> open = new([(start, null)]);
        while (open.TryDequeue(out var position))
        {
            var taken = cars.Select((car, i) => GetCells(car, position.Places[i])).Aggregate(static (all, cells) => all | cells);
            for (var i = 0; i < cars.Count; i++)
            {
                var (car, from) = (cars[i], (int)position.Places[i]);
                var last = (car.IsHorizontal ? board.ColumnCount : board.RowCount) - car.Length;
                var others = taken & ~GetCells(car, from);
                foreach (var step in (int[])[-1, 1])
                {
                    for (var to = from + step; to >= 0 && to <= last && (GetCells(car, to) & others) == 0; to += step)
                    {
                        var first = position.First ?? (car, to - from);
                        if (i == ambulance && to == last)
                            return first;
                        var places = position.Places[..i] + (char)to + position.Places[(i + 1)..];
                        if (seen.Add(places))
                            open.Enqueue((places, first));
                    }
                }
            }
        }
        return null;
    }

    private static UInt128 GetCells(Car car, int place)
    {
        var cells = UInt128.Zero;
        for (var i = place; i < place + car.Length; i++)
            cells |= UInt128.One << (car.IsHorizontal ? 11 * car.Row + i : 11 * i + car.Column);
        return cells;
    }
}
