using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>A level that has been played.</summary>
internal sealed class Candidate
{
    private const int ScoreStep = 50;

    private readonly Aim aim;

    public Candidate(Table table, LevelData level, Aim aim, int number, int games)
    {
        (Level, this.aim) = (level, aim);
        Trial = new Trial(table, level, number, games);
        Value = Trial.Fault is null ? GetInterest() - 10 * aim.GetDistance(Trial, aim.ChooseMoves(Trial)) : double.MinValue;
    }

    public LevelData Level { get; }

    public Trial Trial { get; }

    /// <summary>More is better: fair first, then lively.</summary>
    public double Value { get; }

    /// <summary>A match every second move, and now and then a chain or a merge.</summary>
    private double GetInterest()
        => 4 * System.Math.Min(0.6, Trial.Careful.Average(static play => play.MatchRate))
            + System.Math.Min(1, Trial.Careful.Average(static play => play.Chains))
            + System.Math.Min(1, Trial.Careful.Average(static play => play.Merges));

    /// <summary>Moves by the careful player; stars for two thirds, a third and a tenth of the casual player's wins.</summary>
    public void Tune()
    {
        Level.MoveCount = aim.ChooseMoves(Trial);
        var scores = Trial.Casual.Where(play => play.HasWon && play.Moves <= Level.MoveCount).Select(static play => play.Score).Order().ToArray();
        if (scores.Length == 0)
            return;
        Level.Score1 = Round(scores[scores.Length / 3]);
        Level.Score2 = System.Math.Max(Round(scores[scores.Length * 2 / 3]), Level.Score1 + ScoreStep);
        Level.Score3 = System.Math.Max(Round(scores[scores.Length * 9 / 10]), Level.Score2 + ScoreStep);
    }

    private static int Round(int score) => score / ScoreStep * ScoreStep;
}
