using System.Collections.Generic;
using System.Linq;

namespace Workshop;

/// <summary>What happened in one game.</summary>
public sealed class Play
{
    private readonly List<int> matches = [];

    public int Moves => matches.Count;

    public bool HasWon { get; private set; }

    public int Score { get; private set; }

    /// <summary>A turn never ended; what the game's log says about it.</summary>
    public string? Fault { get; private set; }

    /// <summary>The part of the moves that made a match.</summary>
    public double MatchRate => Moves == 0 ? 0 : matches.Count(static count => count > 0) / (double)Moves;

    /// <summary>How many moves it took to the first match.</summary>
    public int FirstMatch => matches.FindIndex(static count => count > 0) is >= 0 and var index ? index + 1 : Moves;

    /// <summary>Moves with more than one match.</summary>
    public int Chains => matches.Count(static count => count > 1);

    /// <summary>Matches that made a special car.</summary>
    public int Merges { get; private set; }

    internal void BeginMove() => matches.Add(0);

    internal void AddMatch(int cars)
    {
        if (matches.Count > 0)
            matches[^1]++;
        if (cars > 3)
            Merges++;
    }

    internal void Freeze(string fault) => Fault = fault;

    internal void End(bool hasWon, int score) => (HasWon, Score) = (hasWon, score);
}
