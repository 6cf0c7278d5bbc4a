using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>Finds the best deal of a theme. Many are played a few times, and the better ones more often.</summary>
internal sealed class Contest(Tables tables, Theme theme, int number)
{
    private const int Deals = 48;

    /// <summary>
    /// While the best one misses its aim, or is won too early, further deals are tried. After the first heats these only change a few
    /// of its cars.
    /// </summary>
    private const int Heats = 6, FreshHeats = 2;

    /// <summary>How often each candidate has been played after each round, and how many go on.</summary>
    private static readonly (int Games, int Plans, int Kept)[] _rounds = [(8, 0, 20), (24, 0, 6), (60, 6, 3), (150, 16, 1)];

    /// <summary>Each is the one of so many with the most cars that wait to be set free.</summary>
    private const int Drafts = 12;

    private readonly Dictionary<LevelData, LevelMaker> _makers = [];

    /// <summary>With its moves, and with easier deals for losers. Null when the cars can't be dealt.</summary>
    public LevelData? FindBest() => RunHeats(null, firstHeat: 0) is { } best ? Finish(best) : null;

    /// <summary>The same level with other cars, as long as that makes it better, or null when it doesn't.</summary>
    public LevelData? Improve(LevelData level)
    {
        _makers[level] = LevelMaker.Find(theme, level, number)
            ?? throw new FormatException($"{theme.Idea} The level is made of another board.");
        var start = new Candidate(level, number);
        Candidate.Play(tables, [start], _rounds[^1].Games);
        Candidate.Plan(tables, [start], _rounds[^1].Plans);
        return RunHeats(start, FreshHeats - 1) is { } best && best != start ? Finish(best) : null;
    }

    private Candidate? RunHeats(Candidate? best, int firstHeat)
    {
        for (var heat = firstHeat; heat < Heats && best?.IsTense != true; heat++)
        {
            Candidate?[] finalists = [best, RunHeat(heat < FreshHeats ? Deal(heat) : Change(best!.Level))];
            best = finalists.OfType<Candidate>().MaxBy(static one => one.Value);
            if (best is null || best.IsHopeless)
                break;
            Console.WriteLine($"  heat {heat + 1} of {Heats}: {best}");
        }
        return best;
    }

    private LevelData Finish(Candidate best)
    {
        // The games that chose it were lucky ones: more of them tell better how many moves it needs.
        Candidate.Play(tables, [best], 2 * _rounds[^1].Games);
        best.Level.HardLevel = LevelConfig.IsHardLevel(number);
        EasierDeals.Add(tables, best.Level, _makers[best.Level], number);
        return best.Level;
    }

    private Candidate? RunHeat(IEnumerable<LevelData?> levels)
    {
        Candidate[] candidates = [.. levels.OfType<LevelData>()
            .DistinctBy(static level => level.Serialize()).Select(level => new Candidate(level, number))];
        foreach (var (games, plans, kept) in _rounds)
        {
            Candidate.Play(tables, candidates, games);
            Candidate.Plan(tables, candidates, plans);
            candidates = [.. candidates.OrderByDescending(static candidate => candidate.Value).Take(kept)];
            if (candidates is [{ IsHopeless: true }, ..])
                break;
        }
        return candidates.FirstOrDefault();
    }

    private IEnumerable<LevelData?> Change(LevelData level)
    {
        var maker = _makers[level];
        return Enumerable.Range(0, Deals).Select(_ =>
        {
            var changed = maker.Change(level);
            if (changed is not null)
                _makers[changed] = maker;
            return changed;
        });
    }

    private IEnumerable<LevelData?> Deal(int heat)
        => Enumerable.Range((number * FreshHeats + heat) * Deals, Deals).Select(DealOne);

    private LevelData? DealOne(int seed)
    {
        var drafts = Enumerable.Range(seed * Drafts, Drafts).Select(draft => new LevelMaker(theme, new Random(draft), number))
            .Select(static maker => (Maker: maker, Level: maker.Make()!)).Where(static draft => draft.Level is not null).ToArray();
        if (drafts.Length == 0)
            return null;
        var (maker, level) = drafts.MaxBy(static draft => Setups.Count(draft.Level));
        _makers[level] = maker;
        return level;
    }
}
