/*
 * Turns verdicts on levels into text at three lengths: a table row below Header, a full account of
 * one level, and a summary of many. The figures are read or averaged from the verdicts; nothing is
 * played and no state is kept. Write and Summarise both pass the careful player's games to
 * Describe. Where games or levels are averaged directly there must be at least one, since Average
 * throws on an empty sequence.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;

namespace Workshop;

internal static class Report
{
    /// <summary>
    /// The columns must agree with the format widths in WriteLine: the goal has 20 places, for one,
    /// and the careful player's wins end after 14.
    /// </summary>
    public const string Header = """
        level goal                 moves | careful: wins left close  dull  drives  lively | casual: wins  tries  most | careless | misses
        """;

    /// <summary>A level in one line, below the <see cref="Header"/>.</summary>
    public static string WriteLine(Verdict verdict)
        => $"{verdict.Number,5} {verdict.Level.TargetType,-20} {verdict.Level.MoveCount,5} |"
            + $"{verdict.Result.Wins,14:P0}{verdict.Result.Left,5:P0}{verdict.Result.Close,6:P0}{verdict.Result.DullEnd,6:0.0}"
            + $"{verdict.Drive,8:0.0}"
            + $"{verdict.Liveliness,8:P0} |"
            + $"{verdict.CasualWins,13:P0}{verdict.Tries,7:0.0}{verdict.Casual.Max(static tries => tries.Length),6} |"
            + $"{verdict.CarelessWins,9:P0} | "
            + string.Join(", ", verdict.Misses);

    public static string Write(string name, Verdict verdict)
    {
        var level = verdict.Level;
        var text = new StringBuilder($"{name}: {level.TargetType} {level.TargetCount}, {level.MoveCount} moves")
            .Append(level.HardLevel ? ", hard, " : ", ")
            .AppendLine($"stars {level.Score1} {level.Score2} {level.Score3}, {level.VariantDatas.Count} easier deals");
        // Cast walks the two-dimensional array row by row, so chunks as long as its second
        // dimension are the rows of the board again.
        var rows = level.Cells.Cast<string?>().Select(Words.Describe).Chunk(level.Cells.GetLength(1)).ToArray();
        // A column is as wide as its longest word and one space: words of 3 and 5 letters give 6.
        var widths = rows[0].Select((_, column) => rows.Max(row => row[column].Length) + 1).ToArray();
        foreach (var row in rows)
            text.Append("  ").AppendLine(string.Concat(row.Zip(widths, static (cell, width) => cell.PadRight(width))).TrimEnd());
        text.AppendLine($"  {verdict.Shape.FreeShare:P0} of the cells are free, {verdict.Shape.DeployerShare:P0} deployers");
        // A win counts here however many moves it took. Without any win the array holds a single
        // 0, so that Min, Max and Average below don't throw.
        var won = verdict.Careful.Where(static play => play.HasWon).Select(static play => play.Moves).DefaultIfEmpty().ToArray();
        text.AppendLine($"  careful   wins {verdict.Result.Wins:P0} with {verdict.Result.Left:P0} of the moves left, "
            + $"{verdict.Result.Close:P0} of them close, "
            + $"needs {won.Min()} to {won.Max()}, mostly {won.Average():0.0}, the last {verdict.Result.DullEnd:0.0} on an empty board; "
            + $"{Scores.GetStars(verdict.Careful, level):0.0} stars");
        text.AppendLine($"            {Describe(verdict.Careful)}");
        // Each entry of Casual is a series of tries. Only the first of each goes into the stars,
        // so later tries don't change them.
        var first = verdict.Casual.Select(static tries => tries[0]).ToArray();
        text.AppendLine($"  casual    wins {verdict.CasualWins:P0} at once, and with help after {verdict.Tries:0.0} tries, "
            + $"{verdict.Casual.Max(static tries => tries.Length)} at most; {Scores.GetStars(first, level):0.0} stars");
        text.AppendLine($"  careless  wins {verdict.CarelessWins:P0}");
        if (verdict.Winners.Length > 0)
            text.AppendLine($"  One booster wins it: {string.Join(", ", verdict.Winners)}");
        if (verdict.Fault is not null)
            text.AppendLine(verdict.Fault);
        return text.AppendLine(verdict.Misses.Count == 0 ? "  meets its aim" : $"  MISSES: {string.Join(", ", verdict.Misses)}").ToString();
    }

    /// <summary>
    /// Won and lost games count alike. A share is the average of ones and zeros: 3 lively games of
    /// 4 give 75 percent.
    /// </summary>
    private static string Describe(IReadOnlyCollection<Play> games)
        => $"drives {games.Average(static play => play.Distance):0.0}, choices {games.Average(static play => play.Choices):0.0}, "
            + $"matches in {games.Average(static play => play.MatchRate):P0} of the moves, "
            + $"the first in move {games.Average(static play => play.FirstMatch):0.0}, "
            + $"chains {games.Average(static play => play.Chains):0.0}, merges {games.Average(static play => play.Merges):0.0}, "
            + $"one of them in {games.Average(static play => play.IsLively ? 1.0 : 0):P0} of the games";

    /// <summary>Many levels in a few lines.</summary>
    public static string Summarise(Verdict[] levels)
    {
        var goals = Array.ConvertAll(levels, static one => one.Level.TargetType);
        // A level is listed when it and the two before it in the array share a goal, so a run of
        // four lists its third and its fourth. Testing i first keeps the index from falling below
        // zero.
        var third = levels.Where((_, i) => i > 1 && goals[i] == goals[i - 1] && goals[i] == goals[i - 2]);
        // All games in one pool: Describe weighs each game alike, while the averages taken
        // directly from the levels weigh each level alike.
        var careful = levels.SelectMany(static one => one.Careful).ToArray();
        // The range comes from the first and the last element, so the levels should be in order.
        // The careless player's wins are listed only from level 6 on, and 3.0 makes the third a
        // fraction where whole numbers would give 0.
        return $"{levels[0].Number}-{levels[^1].Number}: careful wins {levels.Average(static one => one.Result.Wins):P0} "
            + $"with {levels.Average(static one => one.Result.Left):P0} left, "
            + $"{levels.Average(static one => one.Result.Close):P0} of them close, a dull end of "
            + $"{levels.Average(static one => one.Result.DullEnd):0.0} moves, "
            + $"casual {levels.Average(static one => one.CasualWins):P0} at once "
            + $"and all after {levels.Average(static one => one.Tries):0.0} tries\n"
            + $"  {Describe(careful)}\n"
            + $"  free {levels.Average(static one => one.Shape.FreeShare):P0}, "
            + $"deployers {levels.Average(static one => one.Shape.DeployerShare):P0}, "
            + $"{levels.DistinctBy(static one => one.Shape.Outline).Count()} outlines, {goals.Distinct().Count()} goals"
            + List("a goal's third time in a row", third)
            + List("fall to one booster", levels.Where(static one => one.Winners.Length > 0))
            + List("the careless player wins a third", levels.Where(static one => one.Number > 5 && one.CarelessWins > 1 / 3.0))
            + List("miss their aim", levels.Where(static one => one.Misses.Count > 0));
    }

    /// <summary>
    /// Without a level there is no heading either; otherwise it is a new line such as "miss their
    /// aim: 9 10".
    /// </summary>
    private static string List(string what, IEnumerable<Verdict> levels)
        => string.Join(' ', levels.Select(static one => one.Number)) is { Length: > 0 } numbers ? $"\n  {what}: {numbers}" : "";
}
