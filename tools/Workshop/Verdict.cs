using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>A level as it is, with its own moves, as players of three strengths find it.</summary>
internal sealed class Verdict
{
    /// <summary>Tuning uses the seeds from 1 on; here others must decide, or the level would be judged by what it was made for.</summary>
    private const int FirstSeed = 100_001;

    /// <summary>Lively games and the cells that a car drives. Whoever has as much may lose what is beyond.</summary>
    private const double EnoughLife = 0.55, EnoughDrive = 2.5;

    /// <summary>What has less may lose this much, which is hardly more than chance.</summary>
    private const double MostLost = 0.15, ShorterDrive = 0.4;

    private const int CarefulGames = 150, CasualPlayers = 40, CarelessGames = 20;

    /// <summary>Whoever loses more often gives up.</summary>
    private const int MostTries = 12;

    private Verdict(int number, LevelData level, Play[] careful, Play[][] casual, Play[] careless, Nimbril.CarType[] winners)
    {
        (Number, Level, Shape) = (number, level, Shape.Of(level));
        (Careful, Casual, Careless, Winners) = (careful, casual, careless, winners);
        Result = new Result(careful, level.MoveCount);
        Fault = careful.Concat(careless).Concat(casual.SelectMany(static tries => tries))
            .FirstOrDefault(static play => play.Fault is not null)?.Fault;
        Misses = [.. Aim.Of(number).FindMisses(Result)];
        if (Fault is not null)
            Misses.Add("a turn never ends");
    }

    public int Number { get; }

    public LevelData Level { get; }

    public Shape Shape { get; }

    public Play[] Careful { get; }

    /// <summary>The tries of each casual player until he wins, with the help that losers get.</summary>
    public Play[][] Casual { get; }

    public Play[] Careless { get; }

    /// <summary>The boosters of which one is enough to win.</summary>
    public Nimbril.CarType[] Winners { get; }

    /// <summary>Of the careful player, who is the measure.</summary>
    public Result Result { get; }

    /// <summary>How far it is from its aim.</summary>
    public double Distance => Aim.Of(Number).GetDistance(Careful, Level.MoveCount);

    public string? Fault { get; }

    /// <summary>What it misses of its aim, in words.</summary>
    public List<string> Misses { get; }

    public double CasualWins => Casual.Average(static tries => tries[0].HasWon ? 1.0 : 0);

    /// <summary>The share of the games with a chain or a merge.</summary>
    public double Liveliness => Careful.Average(static play => play.IsLively ? 1.0 : 0);

    public double CarelessWins => Careless.Average(static play => play.HasWon ? 1.0 : 0);

    /// <summary>That a car drives, in cells.</summary>
    public double Drive => Careful.Average(static play => play.Distance);

    public double Tries => Casual.Average(static tries => tries.Length);

    /// <summary>It has no new fault, and is neither much harder for the casual player nor duller.</summary>
    public bool IsAsGoodAs(Verdict other)
        => Misses.Count <= other.Misses.Count && Winners.Length <= other.Winners.Length
            && CasualWins >= Math.Min(Aim.Of(Number).CasualWins, other.CasualWins - MostLost)
            && Liveliness >= Math.Min(EnoughLife, other.Liveliness - MostLost)
            && Drive >= Math.Min(EnoughDrive, other.Drive - ShorterDrive);

    /// <param name="firstSeed">Of the games that are played.</param>
    public static Verdict[] Judge(Tables tables, IReadOnlyCollection<(int Number, LevelData Level)> levels, int firstSeed = FirstSeed)
    {
        var texts = levels.Select(static one => (one.Number, Text: one.Level.Serialize())).ToArray();
        var careful = Play(CarefulGames, static (table, level, seed)
            => table.Play(level.Text, new CarefulPlayer(), level.Number, seed, isScored: true));
        var casual = Play(CasualPlayers, static (table, level, seed) => Persist(table, level.Text, level.Number, seed));
        var careless = Play(CarelessGames, static (table, level, seed) => table.Play(level.Text, new CarelessPlayer(), level.Number, seed));
        var winners = tables.Run(texts, static (table, level)
            => BoosterPlayer.FindWinners(table, LevelData.Deserialize(level.Text), level.Number));
        return [.. levels.Select((one, i) => new Verdict(one.Number, one.Level, careful[i], casual[i], careless[i], winners[i]))];

        TResult[][] Play<TResult>(int games, System.Func<Table, (int Number, string Text), int, TResult> play)
        {
            var tries = texts.SelectMany(level => Enumerable.Range(firstSeed, games).Select(seed => (level, seed)));
            return [.. tables.Run(tries, (table, game) => play(table, game.level, game.seed)).Chunk(games)];
        }
    }

    private static Play[] Persist(Table table, string text, int number, int seed)
    {
        var tries = new List<Play>();
        while (tries.Count < MostTries && !tries.Exists(static play => play.HasWon))
        {
            var isFirst = tries.Count == 0;
            tries.Add(table.Play(text, new CasualPlayer(), number, seed + 1000 * tries.Count, isScored: isFirst, losses: tries.Count));
        }
        return [.. tries];
    }
}
