using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>A level that is tried again and again, to find the best deal and the right number of moves.</summary>
internal sealed class Candidate(LevelData level, int number)
{
    /// <summary>With fewer moves a level is over before it has begun, with more it drags.</summary>
    private const int LeastPleasantMoves = 10, MostPleasantMoves = 24;

    private readonly Aim _aim = Aim.Of(number);
    private readonly List<Play> _games = [];
    private readonly List<Play> _casualGames = [];
    private readonly List<Play> _plans = [];

    public LevelData Level { get; } = level;

    /// <summary>More is better: fair first, then lively.</summary>
    public double Value { get; private set; }

    public bool MeetsAim { get; private set; }

    /// <summary>It also keeps a player in doubt who thinks ahead; no further deal is needed.</summary>
    public bool IsTense => MeetsAim && Result.OfGoodPlayers(_plans, Level.MoveCount).Close >= Aim.CloseWins;

    /// <summary>No other deal will mend this: the theme has to change.</summary>
    public bool IsHopeless
        => _games.Exists(static play => play.Fault is not null) || _games.Average(static play => play.HasWon ? 1.0 : 0) < 0.6;

    /// <summary>Each is played so often in all by the careful player, and gets the moves that suit it best.</summary>
    public static void Play(Tables tables, IReadOnlyCollection<Candidate> candidates, int games)
    {
        Play(tables, candidates, games, static one => one._games, static (table, text, number, seed)
            => table.Play(text, new CarefulPlayer(), number, seed));
        Play(tables, candidates, games / 2, static one => one._casualGames, static (table, text, number, seed)
            => table.Play(text, new CasualPlayer(), number, seed));
    }

    /// <summary>The same for somebody who thinks ahead, which takes fifty times as long.</summary>
    public static void Plan(Tables tables, IReadOnlyCollection<Candidate> candidates, int games)
        => Play(tables, candidates, games, static one => one._plans, PlanningPlayer.Play);

    private static void Play(Tables tables, IReadOnlyCollection<Candidate> candidates, int games,
        Func<Candidate, List<Play>> getPlays, Func<Table, string, int, int, Play> play)
    {
        var tries = candidates.SelectMany(one => Enumerable.Range(getPlays(one).Count + 1, games - getPlays(one).Count)
            .Select(seed => (Candidate: one, Text: Table.WithMoves(one.Level, Workshop.Play.LongestGame), Seed: seed))).ToArray();
        var plays = tables.Run(tries, (table, game) => play(table, game.Text, game.Candidate.Number, game.Seed));
        foreach (var (game, played) in tries.Zip(plays))
            getPlays(game.Candidate).Add(played);
        foreach (var candidate in candidates)
            candidate.Rate();
    }

    private int Number => number;

    private void Rate()
    {
        Level.MoveCount = _aim.ChooseMoves(_games);
        var distance = _aim.GetDistance(_games, Level.MoveCount);
        MeetsAim = !_aim.FindMisses(new Result(_games, Level.MoveCount)).Any();
        var missingWins = Math.Max(0, _aim.CasualWins - new Result(_casualGames, Level.MoveCount).Wins);
        Value = IsHopeless ? double.MinValue : GetInterest() - 10 * distance - 20 * missingWins - (MeetsAim ? 0 : 2);
    }

    public override string ToString()
    {
        var (careful, casual, ahead) = (new Result(_games, Level.MoveCount), new Result(_casualGames, Level.MoveCount),
            Result.OfGoodPlayers(_plans, Level.MoveCount));
        return $"{Level.MoveCount} moves; careful wins {careful.Wins:P0}, casual {casual.Wins:P0}, who thinks ahead {ahead.Wins:P0}"
            + $" with {ahead.Left:P0} left, {ahead.Close:P0} of them close";
    }

    /// <summary>Who thinks ahead tells better how long a level stays in doubt.</summary>
    private double GetTension()
    {
        var result = _plans.Count > 0 ? Result.OfGoodPlayers(_plans, Level.MoveCount) : new Result(_games, Level.MoveCount);
        return 10 * result.Close - 18 * result.Left;
    }

    /// <summary>
    /// Cars that drive, lanes worth choosing between, a match every second move, chains and merges, an end that comes soon and is
    /// alive, and games of even length, whose wins are in doubt for long.
    /// </summary>
    private double GetInterest()
        => GetTension()
            + 2 * Math.Min(3, _games.Average(static play => play.Distance))
            + Math.Min(3, _games.Average(static play => play.Choices)) / 2
            + 4 * Math.Min(0.5, _games.Average(static play => play.MatchRate))
            - _games.Average(static play => play.FirstMatch) / 2
            + 8 * Math.Min(0.8, _games.Average(static play => play.IsLively ? 1.0 : 0))
            + Math.Min(1, _games.Average(static play => play.Chains))
            - _games.Average(static play => play.DullEnd) / 2
            - 2.0 * Math.Max(0, LeastPleasantMoves - Level.MoveCount)
            - Math.Max(0, Level.MoveCount - MostPleasantMoves) / 5.0;
}
