using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>
/// A level as players of three strengths found it. They play on beyond its moves, so that one trial tells how it would be
/// with any number of them.
/// </summary>
public sealed class Trial
{
    public const int LongestGame = 50;

    private readonly Play[][] _plays;

    /// <param name="games">This many for each player; the careless one, whose games are long, plays fewer.</param>
    public Trial(Table table, LevelData level, int number, int games)
    {
        var text = Table.WithMoves(level, LongestGame);
        _plays = [Play(new CarelessPlayer(), (games + 2) / 3), Play(new CasualPlayer(), games), Play(new CarefulPlayer(), games)];

        Play[] Play(Player player, int count)
            => [.. Enumerable.Range(1, count).Select(seed => table.Play(text, player, number, seed))];
    }

    public IEnumerable<Play> Careless => _plays[0];

    public IEnumerable<Play> Casual => _plays[1];

    public IEnumerable<Play> Careful => _plays[2];

    public string? Fault => _plays.SelectMany(static some => some).FirstOrDefault(static play => play.Fault is not null)?.Fault;

    public static double GetWinRate(IEnumerable<Play> plays, int moves)
        => plays.Average(play => play.HasWon && play.Moves <= moves ? 1.0 : 0);

    /// <summary>What the careful player needs on average.</summary>
    public double NeededMoves => Careful.Average(static play => play.HasWon ? play.Moves : LongestGame);
}
