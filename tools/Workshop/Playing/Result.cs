using System.Collections.Generic;
using System.Linq;

namespace Workshop;

/// <summary>What many games of one player say about a level with this many moves.</summary>
/// <param name="Wins">The share of the games.</param>
/// <param name="Left">The share of the moves that the wins left over.</param>
/// <param name="DullEnd">Of the wins, in moves.</param>
/// <param name="Close">The share of the wins that came with the last fifth of the moves.</param>
public readonly record struct Result(double Wins, double Left, double DullEnd, double Close)
{
    private const double CloseShare = 0.2;

    public Result(IReadOnlyCollection<Play> games, int moves) : this(Wins: 0, Left: 1, DullEnd: 0, Close: 0)
    {
        var wins = games.Where(play => play.HasWon && play.Moves <= moves).ToArray();
        if (wins.Length == 0)
            return;
        Wins = wins.Length / (double)games.Count;
        Left = wins.Average(play => 1 - play.Moves / (double)moves);
        Close = wins.Average(play => play.Moves > (1 - CloseShare) * moves ? 1.0 : 0);
        DullEnd = wins.Average(static play => play.DullEnd);
    }

    /// <summary>Of the games of <see cref="PlanningPlayer"/>: good players find what he finds in the better half of them.</summary>
    public static Result OfGoodPlayers(IReadOnlyCollection<Play> games, int moves)
    {
        var better = games.OrderBy(static play => play.HasWon ? play.Moves : int.MaxValue).Take((games.Count + 1) / 2).ToArray();
        return new Result(better, moves) with { Wins = new Result(games, moves).Wins };
    }
}
