using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>The scores of wins, and the stars for them.</summary>
internal static class Scores
{
    private const int Games = 60;
    private const int Step = 100;

    /// <summary>
    /// The first star is for every win, so it lies far below the worst one seen. The second is the casual player's middle win,
    /// the third what the careful player reaches in its better third.
    /// </summary>
    public static void SetStars(Tables tables, LevelData level, int number)
    {
        var text = level.Serialize();
        var (careless, casual, careful) = (Play<CarelessPlayer>(Games / 3), Play<CasualPlayer>(Games), Play<CarefulPlayer>(Games));
        if (casual.Length == 0 || careful.Length == 0)
            return;
        level.Score3 = Round(careful[careful.Length * 2 / 3]);
        level.Score2 = Math.Min(Round(casual[casual.Length / 2]), level.Score3 - Step);
        level.Score1 = Math.Min(Round(careless.Concat(casual).Concat(careful).Min() / 2), level.Score2 - Step);

        int[] Play<TPlayer>(int games) where TPlayer : Player, new()
            => [.. tables.Run(Enumerable.Range(1, games), (table, seed) => table.Play(text, new TPlayer(), number, seed, isScored: true))
                .Where(static play => play.HasWon).Select(static play => play.Score).Order()];
    }

    /// <summary>Of the games that were won, on average.</summary>
    public static double GetStars(IEnumerable<Play> games, LevelData level)
        => games.Where(static play => play.HasWon).Select(play => level.GetStars(play.Score)).DefaultIfEmpty().Average();

    private static int Round(int score) => Math.Max(Step, score / Step * Step);
}
