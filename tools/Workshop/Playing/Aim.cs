using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>What a level should be like for the careful player, who tries it once.</summary>
/// <param name="MaxLeft">The share of the moves that is left when he wins.</param>
/// <param name="MaxDullEnd">Moves that he plays on an empty board; see <see cref="Play.DullEnd"/>.</param>
public sealed record Aim(double MinWins, double MaxWins, double MaxLeft, double MaxDullEnd)
{
    /// <summary>At least this share of the wins should come with the last fifth of the moves, so that they stay in doubt.</summary>
    public const double CloseWins = 0.5;

    /// <summary>So many that nothing is lost by trying.</summary>
    private const int LessonMoves = 25;

    /// <summary>Two samples of the same level differ by about so much.</summary>
    private const double WinsTolerance = 0.04, LeftTolerance = 0.04, DullEndTolerance = 0.3;

    // Wins at the first try from … to …, moves left, dull end.
    private static readonly Aim _lesson = new(1.00, 1.00, 1, 99);
    private static readonly Aim _afterHard = new(0.90, 1.00, 0.33, 3);

    /// <summary>Whoever thinks ahead needs fewer moves than the careful player, and would never be in doubt if that one won more.</summary>
    private static readonly Aim _ordinary = new(0.70, 0.88, 0.25, 3);

    /// <summary>Beginners may try things out: the careful player has two thirds of the moves left.</summary>
    private static readonly Aim _early = new(0.92, 1.00, 0.65, 4);

    /// <summary>Whoever wins only every second time has a fifth of the moves left when he does: less is possible for few levels.</summary>
    private static readonly Aim _hard = new(0.50, 0.65, 0.20, 3);

    /// <summary>How often the casual player should win at the first try, at least.</summary>
    public double CasualWins => this == _hard ? 0.2 : 0.4;

    public static Aim Of(int level) => level switch
    {
        <= 3 => _lesson,
        <= 15 => _early with { MinWins = double.Lerp(0.98, 0.92, (level - 4) / 11.0) },
        _ when LevelConfig.IsHardLevel(level) => _hard,
        _ when LevelConfig.IsHardLevel(level - 1) || LevelConfig.IsHardLevel(level - 2) => _afterHard,
        _ => _ordinary,
    };

    /// <summary>How far the games of the careful player are off with this many moves; 0 is what we want.</summary>
    public double GetDistance(IReadOnlyCollection<Play> games, int moves)
    {
        var result = new Result(games, moves);
        return GetUnfairness(result) + Outside(result.DullEnd, 0, MaxDullEnd) / 10;
    }

    /// <summary>The part that the number of moves can mend. It keeps off the edges, as other games will differ a little.</summary>
    private double GetUnfairness(Result result)
    {
        const double Edge = 0.02;
        return 4 * Outside(result.Wins, MinWins + Edge, MaxWins < 1 ? MaxWins - Edge : 1) + Outside(result.Left, 0, MaxLeft);
    }

    private static double Outside(double value, double min, double max) => Math.Max(0, Math.Max(min - value, value - max));

    /// <summary>
    /// Beginners get what they may. From then on it is as few as are fair: whoever plays well should be in doubt for as long as possible.
    /// </summary>
    public int ChooseMoves(IReadOnlyCollection<Play> games)
        => this == _lesson ? LessonMoves : Enumerable.Range(1, Play.LongestGame)
            .Select(moves => (Moves: moves, Result: new Result(games, moves)))
            .MinBy(one => (Math.Round(GetUnfairness(one.Result), 2),
                MaxLeft == _early.MaxLeft ? Math.Abs(one.Result.Left - MaxLeft) : one.Moves)).Moves;

    /// <summary>What a level misses, in words. Small differences are chance.</summary>
    public IEnumerable<string> FindMisses(Result result)
    {
        if (Outside(result.Wins, MinWins, MaxWins) > WinsTolerance)
            yield return $"careful wins {result.Wins:P0} ({MinWins:P0} to {MaxWins:P0})";
        if (result.Left > MaxLeft + LeftTolerance)
            yield return $"moves left {result.Left:P0} (at most {MaxLeft:P0})";
        if (result.DullEnd > MaxDullEnd + DullEndTolerance)
            yield return $"dull end {result.DullEnd:0.0} moves (at most {MaxDullEnd})";
    }
}
