using System;
using System.Collections.Generic;
using System.Linq;

namespace MatchThree.Workshop;

/// <summary>Likes long lines, power-ups, and matches at what the goals need. It doesn't look ahead, and it overlooks things.</summary>
internal sealed class SimplePlayer(int seed)
{
    private static readonly Direction[] _directions = [Direction.Up, Direction.Down, Direction.Left, Direction.Right];

    private readonly Random _random = new(seed);

    public Swipe Choose(GameManager game) => Rate(game).MaxBy(rated => rated.Value + _random.NextDouble() * 3).Swipe;

    private static IEnumerable<(Swipe Swipe, double Value)> Rate(GameManager game)
    {
        var board = game.Board;
        foreach (var cell in board.GetAllCell().Where(static cell => cell.PowerUp is not null))
        {
            yield return (new Swipe(cell.Row, cell.Column, Direction.None), 7);
            foreach (var direction in _directions.Where(way => cell.TopItem is null
                && board.OffSetCell(cell, way) is { PowerUp: not null, TopItem: null }))
                yield return (new Swipe(cell.Row, cell.Column, direction), 20);
        }
        var cells = board.GetSimpleCellData();
        foreach (var (origin, direction) in Detector3.FindMoves(cells))
        {
            var matched = GetLines(cells, origin).Union(GetLines(cells, cells.OffSetCell(origin, direction)!)).ToList();
            var value = matched.Sum(cell => Rate(game, board.Cells[cell.Row, cell.Column], cell.Type));
            yield return (new Swipe(origin.Row, origin.Column, direction), value + (matched.Count - 3) * 3 + origin.Row * 0.15);
        }
    }

    private static IEnumerable<SimpleCell> GetLines(SimpleCell[,] cells, SimpleCell cell)
        => _directions.Where(way => Detector3.CountAlike(cells, cell, way) + Detector3.CountAlike(cells, cell, way.Inverse()) >= 2)
            .SelectMany(way => Enumerable.Range(0, Detector3.CountAlike(cells, cell, way) + 1),
                (way, i) => cells.OffSetCell(cell, way, i)!);

    private static double Rate(GameManager game, Cell cell, ItemType color)
    {
        var rails = game.Board.RailCells;
        var head = rails.FindIndex(static rail => rail.Item is Train);
        var ahead = head < 0 ? 0 : rails.IndexOf(cell) - head;
        var hits = _directions.Select(way => game.Board.OffSetCell(cell, way)).Count(other => other is { TopItem: not null }
            or { Item: BarrierParent or BarrierChild or Box { Type: ItemType.WoodenBox } }
                || other?.Item is Box box && box.Type.GetBoxColor() == color);
        return hits * 2 + (game.Targets.IsNeeded(color) ? 1.2 : 0) + (ahead == 1 ? 8 : 0);
    }
}
