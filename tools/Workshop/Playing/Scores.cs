using System;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>The scores of each player's wins with the level's own moves, lowest first.</summary>
public sealed record Scores(int[] Careless, int[] Casual, int[] Careful)
{
    private const int Step = 100;

    public static Scores Play(Table table, LevelData level, int number, int games)
    {
        var text = level.Serialize();
        return new Scores(Of(new CarelessPlayer(), games / 3), Of(new CasualPlayer(), games), Of(new CarefulPlayer(), games));

        int[] Of(Player player, int count)
            => [.. Enumerable.Range(1, count).Select(seed => table.Play(text, player, number, seed, isScored: true))
                .Where(static play => play.HasWon).Select(static play => play.Score).Order()];
    }

    public static double GetStars(int[] scores, LevelData level) => scores.Select(level.GetStars).DefaultIfEmpty().Average();

    /// <summary>
    /// The first star is for every win, so it lies far below the worst one seen. The second is the casual player's middle win,
    /// the third what the careful player reaches in its better third.
    /// </summary>
    public void SetStars(LevelData level)
    {
        if (Casual.Length == 0 || Careful.Length == 0)
            return;
        level.Score3 = Round(Careful[Careful.Length * 2 / 3]);
        level.Score2 = Math.Min(Round(Casual[Casual.Length / 2]), level.Score3 - Step);
        level.Score1 = Math.Min(Round(Careless.Concat(Casual).Concat(Careful).Min() / 2), level.Score2 - Step);
    }

    private static int Round(int score) => Math.Max(Step, score / Step * Step);
}
