using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>Finds the best deal of a theme. Many are played a few times, and the better ones more often.</summary>
internal sealed class Contest(Tables tables, Theme theme, int number)
{
    private const int Deals = 24;

    /// <summary>While the best one misses its aim, further deals are tried.</summary>
    private const int Heats = 2;

    private const int Variants = 2;
    private const int VariantDeals = 60;

    /// <summary>How often each candidate has been played after each round, and how many go on.</summary>
    private static readonly (int Games, int Kept)[] _rounds = [(8, 8), (24, 3), (120, 1)];

    /// <summary>The same for the easier variants.</summary>
    private static readonly (int Games, int Kept)[] _variantRounds = [(8, 6), (40, Variants)];

    private readonly Dictionary<LevelData, LevelMaker> _makers = [];

    /// <summary>With its moves, and with easier variants when it is hard. None when the cars can't be dealt.</summary>
    public LevelData? FindBest()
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
            AddVariants(best.Level);
        return best.Level;
    }

    private Candidate? RunHeat(int heat)
    {
        Candidate[] candidates = [.. Enumerable.Range((number * Heats + heat) * Deals, Deals).Select(Deal).OfType<LevelData>()
            .DistinctBy(static level => level.Serialize()).Select(level => new Candidate(level, number))];
        foreach (var (games, kept) in _rounds)
        {
            Candidate.Play(tables, candidates, games);
            var isFinal = kept == 1;
            candidates = [.. candidates.OrderByDescending(candidate => (isFinal && candidate.MeetsAim, candidate.Value)).Take(kept)];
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

    /// <summary>Deals that the casual player wins sooner, the easiest one last; half of those tried have a colour less.</summary>
    private void AddVariants(LevelData level)
    {
        var colors = level.CarRates.Count(static rate => rate > 0);
        var variants = Enumerable.Range(0, VariantDeals).Select(deal => _makers[level].MakeVariant(colors - deal % 2)).OfType<VariantData>().ToArray();
        foreach (var (games, kept) in _variantRounds)
        {
            var moves = CountCasualMoves([.. variants.Select(variant => WithVariant(level, variant)).Prepend(level)], games);
            variants = [.. variants.Zip(moves.Skip(1)).Where(one => one.Second < moves[0]).OrderByDescending(static one => one.Second)
                .TakeLast(kept).Select(static one => one.First)];
        }
        level.VariantDatas.AddRange(variants);
    }

    /// <summary>How many moves the casual player needs, on average.</summary>
    private double[] CountCasualMoves(LevelData[] levels, int games)
        => [.. tables.Run(
            levels.Select(static level => Table.WithMoves(level, Play.LongestGame))
                .SelectMany(text => Enumerable.Range(1, games).Select(seed => (Text: text, Seed: seed))),
            (table, game) => table.Play(game.Text, new CasualPlayer(), number, game.Seed).Moves).Chunk(games).Select(static moves => moves.Average())];

    private static LevelData WithVariant(LevelData level, VariantData variant)
    {
        var copy = LevelData.Deserialize(level.Serialize());
        foreach (var car in variant.ItemDatas)
        {
            var others = copy.Cells[car.Row, car.Column]!.Split(LevelData.EntitySeparator)[1..];
            copy.Cells[car.Row, car.Column]
                = LevelData.JoinEntities([LevelData.Serialize(EntityType.Car, car.Color, car.Direction), .. others]);
        }
        return copy;
    }
}
