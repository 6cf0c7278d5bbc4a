using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Workshop;

namespace Puzzles;

/// <summary>Deals a sketch again and again, looks for cars that win it, and keeps the best puzzle whose proof holds.</summary>
internal sealed class PuzzleMaker(Table table, Sketch sketch)
{
    /// <summary>It stops after this many games when it has a puzzle, and after the longer count in any case.</summary>
    private const int Games = 1500, MostGames = 5000;
    private const int TriesPerDeal = 8;

    private readonly HashSet<string> _searched = [];
    private int _games;
    private int _deals;
    private int _wins;

    public Proof? Make()
    {
        Proof? best = null;
        for (var seed = 1; seed < MostGames && _games < (best is null ? MostGames : Games); seed++)
        {
            if (new LevelMaker(sketch.Theme, new Random(sketch.Number * MostGames + seed)).Make() is not { } level)
                continue;
            _deals++;
            if (FindQueue(level, seed) is not { } puzzle || !_searched.Add(puzzle.Level.Serialize()))
                continue;
            var proof = Proof.Search(table, puzzle);
            _games += proof.Lines;
            if (proof.Holds && proof.Wins.TrueForAll(win => sketch.IsMetBy(win) && NeedsEveryMove(win, level))
                && !(best?.Value >= proof.Value))
                best = proof;
        }
        if (best is not null)
            SetStars(best.Puzzle.Level, best.Wins.Min(static win => win.Play.Score));
        return best;
    }

    private Puzzle? FindQueue(LevelData level, int seed)
    {
        EntityColor[] colors = [.. Enum.GetValues<EntityColor>().Where(color => level.CarRates.ElementAtOrDefault((int)color) > 0)];
        (level.MoveCount, level.KeepColors) = (sketch.Moves, LevelData.JoinColors([.. colors]));
        var text = level.Serialize();
        for (var i = 0; i < TriesPerDeal; i++)
        {
            var author = new Author(colors);
            author.Run(table, text, seed * TriesPerDeal + i);
            _games++;
            _wins += author.Play.HasWon ? 1 : 0;
            // A joker takes the move of the queue's last car, which only comes when the player makes none.
            if (sketch.IsMetBy(author) && NeedsEveryMove(author, level))
                return Puzzle.Create(text, [.. author.Colors.Concat(colors).Take(sketch.Moves)]);
        }
        return null;
    }

    /// <summary>No car is only there to be thrown away.</summary>
    private bool NeedsEveryMove(Line win, LevelData level)
    {
        var text = Table.WithMoves(level, sketch.Moves - 1);
        return Enumerable.Range(0, sketch.Moves - 1).All(move =>
        {
            var shortcut = new Shortcut(win, move);
            shortcut.Run(table, text, seed: 1);
            _games++;
            return !shortcut.Play.HasWon;
        });
    }

    /// <summary>Solving it earns all three.</summary>
    private static void SetStars(LevelData level, int score)
        => (level.Score1, level.Score2, level.Score3) = (score / 3, score * 2 / 3, score);

    public override string ToString() => $"({_deals} deals, {_games} games, {_wins} won by the author, {_searched.Count} searched)";
}
