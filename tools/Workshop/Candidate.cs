using System;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>A level that has been played.</summary>
internal sealed class Candidate
{
    private const int ScoreStep = 100;
    private const int ScoredGames = 60;

    private readonly Aim _aim;
    private readonly int _number;

    public Candidate(Table table, LevelData level, Aim aim, int number, int games)
    {
        (Level, _aim, _number) = (level, aim, number);
        Trial = new Trial(table, level, number, games);
        Value = Trial.Fault is null ? GetInterest() - 10 * aim.GetDistance(Trial, aim.ChooseMoves(Trial)) : double.MinValue;
    }

    public LevelData Level { get; }

    public Trial Trial { get; }

    /// <summary>More is better: fair first, then lively.</summary>
    public double Value { get; }

    /// <summary>A match every second move, the first one soon, and now and then a chain or a merge.</summary>
    private double GetInterest()
        => 4 * Math.Min(0.6, Trial.Careful.Average(static play => play.MatchRate))
            - Trial.Careful.Average(static play => play.FirstMatch)
            + Math.Min(1, Trial.Careful.Average(static play => play.Chains))
            + Math.Min(1, Trial.Careful.Average(static play => play.Merges));

    /// <summary>Moves by the careful player; stars for two thirds, a third and a tenth of the casual player's wins.</summary>
    public void Tune(Table table)
    {
        Level.MoveCount = _aim.ChooseMoves(Trial);
        var text = Level.Serialize();
        var scores = Enumerable.Range(1, ScoredGames).Select(seed => table.Play(text, new CasualPlayer(), _number, seed, isScored: true))
            .Where(static play => play.HasWon).Select(static play => play.Score).Order().ToArray();
        if (scores.Length == 0)
            return;
        // From the third down, so that it can be reached also where all play equally well.
        Level.Score3 = Round(scores[scores.Length * 9 / 10]);
        Level.Score2 = Math.Min(Round(scores[scores.Length * 2 / 3]), Level.Score3 - ScoreStep);
        Level.Score1 = Math.Min(Round(scores[scores.Length / 3]), Level.Score2 - ScoreStep);
    }

    private static int Round(int score) => score / ScoreStep * ScoreStep;
}
