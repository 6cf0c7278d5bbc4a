using System;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>How often each player should win a level: the first ten forgive nearly everything, hard ones little.</summary>
/// <param name="MinMoves">It shouldn't be over before the player has understood it.</param>
public readonly record struct Aim(double MinCareless, double MinCasual, double MaxCasual, double MinCareful, int MinMoves)
{
    /// <summary>A hard level is followed by two easy ones.</summary>
    public static Aim Of(int level) => level switch
    {
        <= 3 => new Aim(0.95, 0.99, 1, 1, 2),
        _ when LevelConfig.IsHardLevel(level) => new Aim(0, 0.3, 0.5, 0.9, 10),
        <= 10 => new Aim(0.3, 0.96, 1, 1, 5),
        _ when LevelConfig.IsHardLevel(level - 1) || LevelConfig.IsHardLevel(level - 2) => new Aim(0.1, 0.8, 0.95, 0.95, 6),
        _ => new Aim(0.1, 0.6, 0.85, 0.9, 7),
    };

    /// <summary>How far the trial's players are off with so many moves; 0 is what we want.</summary>
    public double GetDistance(Trial trial, int moves)
        => Math.Max(0, MinCareless - Trial.GetWinRate(trial.Careless, moves)) / 2
            + Outside(Trial.GetWinRate(trial.Casual, moves), MinCasual, MaxCasual)
            + 2 * Math.Max(0, MinCareful - Trial.GetWinRate(trial.Careful, moves))
            + Math.Max(0, MinMoves - trial.NeededMoves) / 10;

    private static double Outside(double value, double min, double max) => Math.Max(0, Math.Max(min - value, value - max));

    /// <summary>What the careful player needs and a third more, or near that, if it fits better; easy levels may give many more.</summary>
    public int ChooseMoves(Trial trial)
    {
        var aim = this;
        var fair = (int)Math.Ceiling(trial.NeededMoves * 4 / 3);
        var least = fair * 4 / 5;
        var most = MaxCasual < 1 ? fair * 5 / 4 : 5 * fair / 2;
        return Enumerable.Range(least, most - least + 1).MinBy(moves => (aim.GetDistance(trial, moves), Math.Abs(moves - fair)));
    }
}
