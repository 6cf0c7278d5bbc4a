using System.Collections.Generic;
using System.Linq;
using Workshop;

namespace Puzzles;

/// <summary>What came of playing every line of a puzzle. The search stops as soon as the puzzle has failed.</summary>
internal sealed class Proof(Puzzle puzzle)
{
    private const int MostSolutions = 2;

    public Puzzle Puzzle { get; } = puzzle;

    public int Lines { get; private set; }

    public List<Line> Wins { get; } = [];

    public string? Fault { get; private set; }

    public bool Holds => Fault is null && Wins.Count > 0;

    /// <summary>More is better: a single solution, which uses several lanes, passes a tempting match and makes a chain.</summary>
    public double Value
        => -3 * Wins.Count + Wins.Min(static win => 2 * int.Min(win.DeclinedMatches, 1) + win.Play.Chains)
            + 2 * Wins.Min(static win => win.Deploys.Distinct().Count()) + Puzzle.Queue.Distinct().Count() / 2.0;

    public static Proof Search(Table table, Puzzle puzzle)
    {
        var (proof, text) = (new Proof(puzzle), puzzle.Level.Serialize());
        for (int[]? beginning = []; beginning is not null && proof.Fault is null;)
        {
            var line = new Explorer(puzzle.Queue, beginning);
            line.Run(table, text, seed: 1);
            proof.Add(line);
            beginning = line.GetNext();
        }
        return proof;
    }

    private void Add(Line line)
    {
        Lines++;
        if (line.Play.HasWon)
            Wins.Add(line);
        if (line.Play.Fault is { } fault)
            Fault = fault;
        else if (line.Play.HasWon && line.Play.Moves < Puzzle.Level.MoveCount)
            Fault = $"{line} is shorter.";
        else if (Wins.Count > MostSolutions)
            Fault = "It has too many solutions.";
    }

    public override string ToString()
        => Fault ?? $"{Wins.Count} of {Lines} lines win: " + string.Join("; ", Wins.Select(static win
            => $"{win} (chains {win.Play.Chains}, jokers {win.Play.Merges}, matches passed {win.DeclinedMatches})"));
}
