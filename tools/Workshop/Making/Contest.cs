using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>Finds the best deal of a theme. Many are played a few times, and the better ones more often.</summary>
internal sealed class Contest(Table table, Theme theme, int number)
{
    private const int Deals = 24;

    /// <summary>While the best one misses its aim, further deals are tried.</summary>
    private const int Heats = 2;

    private const int Variants = 2;
    private const int VariantDeals = 40;
    private const int VariantGames = 40;

    /// <summary>How often each candidate of a round is played, and how many go on.</summary>
    private static readonly (int Games, int Kept)[] _rounds = [(6, 7), (24, 3), (80, 1)];

    private readonly Dictionary<LevelData, LevelMaker> _makers = [];

    /// <summary>With its moves and stars, and with easier variants when it is hard. None when the cars can't be dealt.</summary>
    public Verdict? FindBest()
    {
        Candidate? best = null;
        for (var heat = 0; heat < Heats && best?.MeetsAim != true; heat++)
        {
            if (RunHeat(heat) is { } winner && (best is null || winner.MeetsAim || winner.Value > best.Value))
                best = winner;
            if (best is null || best.IsHopeless)
                break;
        }
        if (best is null)
            return null;
        best.Level.HardLevel = LevelConfig.IsHardLevel(number);
        if (best.Level.HardLevel)
            AddVariants(best);
        return best.Judge(table, setsStars: true);
    }

    private Candidate? RunHeat(int heat)
    {
        var levels = Enumerable.Range((number * Heats + heat) * Deals, Deals).Select(Deal).OfType<LevelData>()
            .DistinctBy(static level => level.Serialize()).ToArray();
        Candidate[] candidates = [];
        foreach (var (games, kept) in _rounds)
        {
            var played = Array.ConvertAll(levels, level => new Candidate(table, level, number, games));
            Array.ForEach(played, static candidate => candidate.TuneMoves());
            var isFinal = kept == 1;
            candidates = [.. played.OrderByDescending(candidate => (isFinal && candidate.MeetsAim, candidate.Value)).Take(kept)];
            levels = Array.ConvertAll(candidates, static candidate => candidate.Level);
            if (candidates is [{ IsHopeless: true }, ..])
                break;
        }
        return candidates.FirstOrDefault();
    }

    private LevelData? Deal(int seed)
    {
        var maker = new LevelMaker(theme, new Random(seed), number);
        if (maker.Make() is not { } level)
            return null;
        _makers[level] = maker;
        return level;
    }

    /// <summary>Deals that the casual player wins more often, the easiest one last; half of those tried have a colour less.</summary>
    private void AddVariants(Candidate best)
    {
        var level = best.Level;
        var ownRate = Trial.GetWinRate(best.Trial.Casual, level.MoveCount);
        var colors = level.CarRates.Count(static rate => rate > 0);
        var easier = Enumerable.Range(0, 2 * VariantDeals).Select(deal => _makers[level].MakeVariant(colors - deal / VariantDeals))
            .OfType<VariantData>().Select(variant => (Variant: variant, Rate: GetCasualRate(level, variant)))
            .Where(one => one.Rate > ownRate).OrderBy(static one => one.Rate);
        level.VariantDatas.AddRange([.. easier.TakeLast(Variants).Select(static one => one.Variant)]);
    }

    private double GetCasualRate(LevelData level, VariantData variant)
    {
        var copy = LevelData.Deserialize(level.Serialize());
        foreach (var car in variant.ItemDatas)
        {
            var others = copy.Cells[car.Row, car.Column]!.Split(LevelData.EntitySeparator)[1..];
            copy.Cells[car.Row, car.Column]
                = LevelData.JoinEntities([LevelData.Serialize(EntityType.Car, car.Color, car.Direction), .. others]);
        }
        var text = copy.Serialize();
        return Enumerable.Range(1, VariantGames).Average(seed => table.Play(text, new CasualPlayer(), number, seed).HasWon ? 1.0 : 0);
    }
}
