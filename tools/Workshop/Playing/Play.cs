using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>What happened in one game.</summary>
public sealed class Play
{
    /// <summary>Who hasn't won by then won't.</summary>
    public const int LongestGame = 50;

    /// <summary>Fewer cars than this, or a single colour, leave nothing to decide.</summary>
    private const int Crowd = 6;

    /// <summary>With so many a board that had become empty is alive again.</summary>
    private const int NewCrowd = 9;

    private readonly List<int> _matches = [];
    private readonly List<(int Row, int Column)> _deploys = [];
    private int _distance;
    private int _choices;

    public int Moves => _matches.Count;

    /// <summary>Where each car went in.</summary>
    public IReadOnlyList<(int Row, int Column)> Deploys => _deploys;

    public bool HasWon { get; private set; }

    public int Score { get; private set; }

    /// <summary>A turn never ended; what the game's log says about it.</summary>
    public string? Fault { get; private set; }

    /// <summary>The part of the moves that made a match.</summary>
    public double MatchRate => Moves == 0 ? 0 : _matches.Count(static count => count > 0) / (double)Moves;

    /// <summary>How many moves it took to the first match.</summary>
    public int FirstMatch => _matches.FindIndex(static count => count > 0) is >= 0 and var index ? index + 1 : Moves;

    /// <summary>Moves with more than one match.</summary>
    public int Chains => _matches.Count(static count => count > 1);

    /// <summary>Matches that made a special car.</summary>
    public int Merges { get; private set; }

    public bool IsLively => Chains + Merges > 0;

    /// <summary>Cells that a car drove, on average.</summary>
    public double Distance => Moves == 0 ? 0 : _distance / (double)Moves;

    /// <summary>Places to which a car could go and meet its colour, on average. With less than two there is nothing to decide.</summary>
    public double Choices => Moves == 0 ? 0 : _choices / (double)Moves;

    /// <summary>Moves at the end of the game for which no crowd was left on the board.</summary>
    public int DullEnd { get; private set; }

    internal void BeginMove(int row, int column, int distance, int choices, IReadOnlyCollection<Car> cars)
    {
        var isAlive = cars.Count >= (DullEnd > 0 ? NewCrowd : Crowd) && cars.DistinctBy(static car => car.Color).Count() > 1;
        DullEnd = isAlive ? 0 : DullEnd + 1;
        _deploys.Add((row, column));
        _matches.Add(0);
        _distance += distance;
        _choices += choices;
    }

    internal void AddMatch(int cars)
    {
        if (_matches.Count > 0)
            _matches[^1]++;
        if (cars > 3)
            Merges++;
    }

    internal void Freeze(string fault) => Fault = fault;

    internal void End(bool hasWon, int score) => (HasWon, Score) = (hasWon, score);
}
