using System;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>How often each player should win a level, and how many moves the careful one should need.</summary>
/// <param name="MaxCareless">A level that is won by tapping anywhere asks nothing.</param>
public readonly record struct Aim(double MaxCareless, double MinCasual, double MaxCasual, double MinCareful, int MinMoves, int MaxMoves)
{
    private const double Third = 1 / 3.0;

    /// <summary>So many that nothing is lost by trying.</summary>
    private const int LessonMoves = 25;

    /// <summary>Where between its bounds the casual player's wins should lie: 1 at the most, 0 at the least.</summary>
    private double Ease { get; init; }

    /// <summary>Along the map the levels give ever fewer moves to spare.</summary>
    public static Aim Of(int level) => GetBounds(level) with { Ease = Math.Max(0, 1 - level / (double)LevelConfig.MaxLevel) };

    /// <summary>The first zone gets harder step by step; a hard level is followed by two easy ones.</summary>
    private static Aim GetBounds(int level) => level switch
    {
        <= 3 => new Aim(1, 1, 1, 1, 2, 5),
        _ when LevelConfig.IsHardLevel(level) => new Aim(Third, 0.3, 0.5, 0.8, 12, 25),
        <= 15 => new Aim(level < 6 ? 1 : Third, 0.98 - 0.18 * (level - 4) / 11, 1, 0.98, 5, 10),
        _ when LevelConfig.IsHardLevel(level - 1) || LevelConfig.IsHardLevel(level - 2) => new Aim(Third, 0.7, 0.85, 0.9, 8, 20),
        _ => new Aim(Third, 0.55, 0.85, 0.9, 8, 20),
    };

    /// <summary>How far the trial's players are off with this many moves; 0 is what we want.</summary>
    public double GetDistance(Trial trial, int moves)
        => Outside(Trial.GetWinRate(trial.Careless, moves), 0, MaxCareless) / 2
            + Outside(Trial.GetWinRate(trial.Casual, moves), MinCasual, MaxCasual)
            + 2 * Outside(Trial.GetWinRate(trial.Careful, moves), MinCareful, 1)
            + Outside(trial.NeededMoves, MinMoves, MaxMoves) / 10;

    private static double Outside(double value, double min, double max) => Math.Max(0, Math.Max(min - value, value - max));

    /// <summary>What the careful player needs and a third more, or near that, if it fits better; easy levels may give many more.</summary>
    public int ChooseMoves(Trial trial)
    {
        if (MinCasual == 1)
            return LessonMoves;
        var aim = this;
        var fair = (int)Math.Ceiling(trial.NeededMoves * 4 / 3);
        var least = fair * 4 / 5;
        var most = MaxCasual < 1 ? fair * 3 / 2 : 5 * fair / 2;
        var wanted = double.Lerp(MinCasual, MaxCasual, Ease);
        return Enumerable.Range(least, most - least + 1).MinBy(moves => (aim.GetDistance(trial, moves),
            aim.MaxCasual < 1 ? Math.Abs(Trial.GetWinRate(trial.Casual, moves) - wanted) : 0, Math.Abs(moves - fair)));
    }
}
