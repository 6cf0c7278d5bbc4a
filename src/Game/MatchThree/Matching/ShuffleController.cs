using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>Deals the free pieces anew when no move is left, so that there is one and no line stands by itself.</summary>
public sealed class ShuffleController(BoardManager board)
{
    private const int Tries = 20;

    /// <summary>Three places, by rows and columns from a fourth. With one colour on them, a swap of the fourth makes a line.</summary>
    private static readonly (int Rows, int Columns)[][] _moves =
    [
        [(-1, 0), (0, 1), (0, -1)], [(1, 0), (0, 1), (0, -1)], [(0, -2), (0, -1), (0, 1)],
        [(-1, 0), (1, 0), (0, -1)], [(0, 1), (1, 0), (-1, 0)], [(2, 0), (1, 0), (-1, 0)],
    ];

    private Routine? _shuffle;

    /// <summary>On the board's copy, which must be fresh.</summary>
    internal bool MovePossible()
        => board.GetAllCell().Exists(static cell => cell.PowerUp is not null)
            || Detector3.FindMove(board.SimpleCells, out _);

    public void Shuffle()
    {
        if (_shuffle is { IsDone: false })
            return;
        for (var i = 0; i < Tries; i++)
        {
            if (Plan() is { } plan)
            {
                _shuffle = board.StartRoutine(Deal(plan));
                return;
            }
        }
        // Too few pieces are free for any line. A power-up can always be tapped.
        board.SpawnDebugItem(ItemType.Propeller);
    }

    /// <summary>The board as it is to be; null when this try came to a dead end.</summary>
    private SimpleCell[,]? Plan()
    {
        var cells = board.GetSimpleCellData();
        var free = cells.ToList().FindAll(static cell => cell.CanMatch);
        var stock = free.CountBy(static cell => cell.Type).ToDictionary();
        var color = stock.LastOrDefault(static pile => pile.Value >= 3).Key;
        if (color == ItemType.None || FindSuggestion(cells, free) is not { } pattern)
            return null;

        free.ForEach(static cell => cell.RemoveItem());
        pattern.ForEach(cell => cell.CreateItem(color));
        stock[color] -= pattern.Count;
        foreach (var cell in free.Except(pattern))
        {
            var colors = stock.Keys.ToList().Shuffle().Where(kind => stock[kind] > 0).OrderByDescending(kind => stock[kind]);
            var chosen = colors.FirstOrDefault(kind =>
            {
                cell.CreateItem(kind);
                return !Detector3.IsInLine(cells, cell);
            });
            if (chosen == ItemType.None)
                return null;
            stock[chosen]--;
        }
        return cells;
    }

    private static List<SimpleCell>? FindSuggestion(SimpleCell[,] cells, List<SimpleCell> free)
        => free.ToList().Shuffle()
            .SelectMany(_ => _moves, (cell, move) => move.Select(at => cells.GetCellAt(cell.Row + at.Rows, cell.Column + at.Columns)))
            .Select(static places => places.OfType<SimpleCell>().Where(static cell => cell.CanMatch).ToList())
            .FirstOrDefault(static places => places.Count == 3);

    private IEnumerator<Pause> Deal(SimpleCell[,] plan)
    {
        using var hold = board.Hold(HoldType.Input | HoldType.AllFalls);
        Log.Info("Match-3 shuffles");
        SoundManager.PlaySound(Config.FindSound("shuffle"));
        var cells = board.GetAllCell().FindAll(static cell => cell.HasFreePiece);
        var pieces = cells.ConvertAll(static cell => cell.Item!).Shuffle();
        pieces.ForEach(static piece => piece.RemoveFromCell());
        foreach (var cell in cells)
        {
            var piece = pieces.Find(piece => piece.Cell is null && piece.Type == plan[cell.Row, cell.Column].Type)!;
            piece.MoveTo(cell, MovementStyle.ExtremeEaseInOut);
        }
        yield return Pause.Until(() => pieces.TrueForAll(static piece => piece.FinishedMoving));
    }
}
