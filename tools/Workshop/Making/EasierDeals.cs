using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>Finds other deals of a level's cars, for players who keep losing it.</summary>
internal static class EasierDeals
{
    private const int Kept = 2;
    private const int Deals = 60;

    /// <summary>So many are dealt for each that is played: the one with the most cars that wait to be set free.</summary>
    private const int Drafts = 5;

    private const int MostChanges = 5;

    /// <summary>With fewer colours a board plays itself. That is right only for who keeps losing a hard level.</summary>
    private const int LeastColors = 3, LeastColorsOfHard = 2;

    /// <summary>Nobody should lose the levels before this one.</summary>
    private const int FirstLevel = 9;

    /// <summary>How often each is played in a round, and how many go on.</summary>
    private static readonly (int Games, int Kept)[] _rounds = [(4, 12), (12, 5), (40, Kept)];

    /// <summary>
    /// Those that the casual player wins soonest, the easiest one last. A third of the deals tried has a colour less, another third two.
    /// </summary>
    public static void Add(Tables tables, LevelData level, LevelMaker maker, int number)
    {
        level.VariantDatas.Clear();
        // Whoever loses twice gets the easiest one at once.
        level.VariantLoseCount = 1;
        if (number < FirstLevel)
            return;
        var colors = level.CarRates.Count(static rate => rate > 0);
        var least = level.HardLevel ? LeastColorsOfHard : LeastColors;
        var random = new Random(number);
        var variants = Enumerable.Range(0, Deals)
            .Select(deal => Enumerable.Range(0, Drafts)
                .Select(_ => maker.MakeVariant(Math.Max(least, colors - 3 * deal / Deals))).OfType<VariantData>()
                .MaxBy(variant => Setups.Count(Deal(level, variant)))).OfType<VariantData>()
            .Concat(Enumerable.Range(0, Deals).Select(deal => Change(level, random, 1 + deal % MostChanges))).ToArray();
        foreach (var (games, kept) in _rounds)
        {
            var moves = CountMoves(tables, [.. variants.Select(variant => Deal(level, variant)).Prepend(level)], number, games);
            // Four lucky games of the level itself would put them all out.
            var isLast = kept == Kept;
            variants = [.. variants.Zip(moves.Skip(1)).Where(one => !isLast || one.Second < moves[0])
                .OrderByDescending(static one => one.Second).TakeLast(kept).Select(static one => one.First)];
        }
        level.VariantDatas.AddRange(variants);
    }

    /// <summary>The level's own cars but for a few. So a board whose colours its theme has fixed gets easier deals, too.</summary>
    private static VariantData Change(LevelData level, Random random, int count)
    {
        var colors = Enum.GetValues<EntityColor>().Where(color => color >= 0 && level.CarRates[(int)color] > 0).ToArray();
        var cars = ReadCars(level).ToList();
        for (; count > 0 && cars.Count > 0; count--)
        {
            var index = random.Next(cars.Count);
            cars[index] = random.Next(3) > 0
                ? cars[index] with { Color = colors[random.Next(colors.Length)] }
                : cars[index] with { Direction = (Direction)random.Next(4) };
        }
        var variant = new VariantData();
        cars.ForEach(variant.Add);
        return variant;
    }

    private static IEnumerable<VariantItemData> ReadCars(LevelData level)
    {
        var numbers = new int[LevelData.MaxParams];
        for (var row = 0; row < level.Cells.GetLength(0); row++)
        {
            for (var column = 0; column < level.Cells.GetLength(1); column++)
            {
                if (!Words.GetKinds(level.Cells[row, column]).Contains(EntityType.Car))
                    continue;
                LevelData.SplitParams(level.Cells[row, column]!.Split(LevelData.EntitySeparator)[0], numbers);
                LevelData.GetColorDirection(numbers, out var color, out var direction);
                yield return new VariantItemData(row, column, color, direction);
            }
        }
    }

    /// <summary>What the casual player needs for each, on average.</summary>
    private static double[] CountMoves(Tables tables, IEnumerable<LevelData> levels, int number, int games)
    {
        var tries = levels.Select(static level => Table.WithMoves(level, Play.LongestGame))
            .SelectMany(text => Enumerable.Range(1, games).Select(seed => (Text: text, Seed: seed)));
        return [.. tables.Run(tries, (table, game) => table.Play(game.Text, new CasualPlayer(), number, game.Seed).Moves).Chunk(games)
            .Select(static moves => moves.Average())];
    }

    private static LevelData Deal(LevelData level, VariantData variant)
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
