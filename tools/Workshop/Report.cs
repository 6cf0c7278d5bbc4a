using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;

namespace Workshop;

internal static class Report
{
    public static string Write(string name, Verdict verdict)
    {
        var (candidate, scores, winners) = verdict;
        var (level, trial) = (candidate.Level, candidate.Trial);
        var text = new StringBuilder($"{name}: {level.TargetType} {level.TargetCount}, {level.MoveCount} moves")
            .Append(level.HardLevel ? ", hard, " : ", ")
            .Append($"stars {level.Score1} {level.Score2} {level.Score3}, value {candidate.Value:0.0}")
            .AppendLine(candidate.MeetsAim ? "" : ", misses its aim");
        var cells = level.Cells.Cast<string?>().Select(Words.Describe).ToArray();
        var width = cells.Max(static cell => cell.Length) + 1;
        foreach (var row in cells.Chunk(level.Cells.GetLength(1)))
            text.Append("  ").AppendLine(string.Concat(row.Select(cell => cell.PadRight(width))).TrimEnd());
        text.AppendLine($"  {candidate.Shape.FreeShare:P0} of the cells are free, {candidate.Shape.DeployerShare:P0} deployers");
        Add("careless", trial.Careless, scores.Careless);
        Add("casual", trial.Casual, scores.Casual);
        Add("careful", trial.Careful, scores.Careful);
        if (winners.Length > 0)
            text.AppendLine($"  One booster wins it: {string.Join(", ", winners)}");
        if (trial.Fault is not null)
            text.AppendLine(trial.Fault);
        return text.ToString();

        void Add(string player, IEnumerable<Play> plays, int[] scores)
        {
            var won = plays.Where(static play => play.HasWon).Select(static play => play.Moves).DefaultIfEmpty().ToArray();
            text.AppendLine($"  {player,-9}wins {Trial.GetWinRate(plays, level.MoveCount),5:P0} "
                + $"with {Scores.GetStars(scores, level):0.0} stars, {Trial.GetWinRate(plays, Trial.LongestGame),5:P0} with any moves; "
                + $"needs {won.Min()} to {won.Max()}, mostly {won.Average():0.0}; "
                + $"drives {plays.Average(static play => play.Distance):0.0}, choices {plays.Average(static play => play.Choices):0.0}, "
                + $"matches {plays.Average(static play => play.MatchRate):P0}, "
                + $"the first in move {plays.Average(static play => play.FirstMatch):0.0}, "
                + $"chains {plays.Average(static play => play.Chains):0.0}, merges {plays.Average(static play => play.Merges):0.0}");
        }
    }

    /// <summary>Many levels in one line.</summary>
    public static string Summarise(Verdict[] verdicts)
    {
        var all = Array.ConvertAll(verdicts, static verdict => verdict.Candidate);
        var goals = Array.ConvertAll(all, static one => one.Level.TargetType);
        var third = all.Where((_, i) => i > 1 && goals[i] == goals[i - 1] && goals[i] == goals[i - 2]);
        var careful = all.SelectMany(static one => one.Trial.Careful).ToArray();
        return $"{all[0].Number}-{all[^1].Number}: free {all.Average(static one => one.Shape.FreeShare):P0}, "
            + $"deployers {all.Average(static one => one.Shape.DeployerShare):P0}, "
            + $"{all.DistinctBy(static one => one.Shape.Outline).Count()} outlines, {goals.Distinct().Count()} goals; "
            + $"casual {Describe(static trial => trial.Casual, static scores => scores.Casual)}, "
            + $"careful {Describe(static trial => trial.Careful, static scores => scores.Careful)}; "
            + $"drives {careful.Average(static play => play.Distance):0.0}, "
            + $"a chain or merge in {careful.Average(static play => play.Chains + play.Merges > 0 ? 1.0 : 0):P0}"
            + List("miss their aim", all.Where(static one => !one.MeetsAim))
            + List("fall to one booster", verdicts.Where(static one => one.Winners.Length > 0).Select(static one => one.Candidate))
            + List("a goal's third time in a row", third);

        string Describe(Func<Trial, IEnumerable<Play>> plays, Func<Scores, int[]> scores)
            => $"{all.Average(one => Trial.GetWinRate(plays(one.Trial), one.Level.MoveCount)):P0} "
                + $"with {verdicts.Average(one => Scores.GetStars(scores(one.Scores), one.Candidate.Level)):0.0} stars";
    }

    private static string List(string what, IEnumerable<Candidate> levels)
        => string.Join(' ', levels.Select(static one => one.Number)) is { Length: > 0 } numbers ? $"; {what}: {numbers}" : "";
}
