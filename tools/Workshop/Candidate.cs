using System;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>A level that has been played.</summary>
internal sealed class Candidate
{
    private const int ScoredGames = 60;

    /// <summary>A level that needs more moves than this begins to drag.</summary>
    private const int PleasantMoves = 24;

    private readonly Aim _aim;

    public Candidate(Table table, LevelData level, int number, int games)
    {
        (Level, Number, _aim, Shape) = (level, number, Aim.Of(number), Shape.Of(level));
        Trial = new Trial(table, level, number, games);
        Value = Trial.Fault is null ? GetInterest() - 10 * _aim.GetDistance(Trial, _aim.ChooseMoves(Trial)) : double.MinValue;
    }

    public LevelData Level { get; }

    public int Number { get; }

    public Shape Shape { get; }

    public Trial Trial { get; }

    /// <summary>More is better: fair first, then lively.</summary>
    public double Value { get; }

    public bool MeetsAim => Trial.Fault is null && _aim.GetDistance(Trial, Level.MoveCount) == 0;

    /// <summary>No other deal will mend this: the theme has to change.</summary>
    public bool IsHopeless => Trial.Fault is not null || Trial.GetWinRate(Trial.Careful, Trial.LongestGame) < 0.6;

    /// <summary>Cars that drive, lanes worth choosing between, a match every second move, chains and merges, and an end in sight.</summary>
    private double GetInterest()
        => Math.Min(3, Trial.Careful.Average(static play => play.Distance)) * 2 / 3
            + Math.Min(3, Trial.Careful.Average(static play => play.Choices)) / 2
            + 4 * Math.Min(0.5, Trial.Careful.Average(static play => play.MatchRate))
            - Trial.Careful.Average(static play => play.FirstMatch) / 2
            + 2 * Math.Min(1, Trial.Careful.Average(static play => play.Chains))
            + Math.Min(1, Trial.Careful.Average(static play => play.Merges))
            - Math.Max(0, _aim.ChooseMoves(Trial) - PleasantMoves) / 5.0;

    public void TuneMoves() => Level.MoveCount = _aim.ChooseMoves(Trial);

    /// <summary>Plays on with the level's own moves. With <paramref name="setsStars"/> its stars follow from that.</summary>
    public Verdict Judge(Table table, bool setsStars)
    {
        var scores = Scores.Play(table, Level, Number, ScoredGames);
        if (setsStars)
            scores.SetStars(Level);
        return new Verdict(this, scores, BoosterPlayer.FindWinners(table, Level, Number));
    }
}

/// <param name="Winners">The boosters of which one is enough to win.</param>
internal sealed record Verdict(Candidate Candidate, Scores Scores, Nimbril.CarType[] Winners);
