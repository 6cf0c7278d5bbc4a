using System.Collections.Generic;
using System.Linq;
using System.Text;

namespace Workshop;

internal static class Report
{
    public static string Write(string name, Candidate candidate)
    {
        var (level, trial) = (candidate.Level, candidate.Trial);
        var text = new StringBuilder($"{name}: {level.TargetType} {level.TargetCount}, {level.MoveCount} moves")
            .Append(level.HardLevel ? ", hard, " : ", ")
            .AppendLine($"stars {level.Score1} {level.Score2} {level.Score3}, value {candidate.Value:0.0}");
        var cells = level.Cells.Cast<string?>().Select(Words.Describe).ToArray();
        var width = cells.Max(static cell => cell.Length) + 1;
        foreach (var row in cells.Chunk(level.Cells.GetLength(1)))
            text.Append("  ").AppendLine(string.Concat(row.Select(cell => cell.PadRight(width))).TrimEnd());
        Add("careless", trial.Careless);
        Add("casual", trial.Casual);
        Add("careful", trial.Careful);
        if (trial.Fault is not null)
            text.AppendLine(trial.Fault);
        return text.ToString();

        void Add(string player, IEnumerable<Play> plays)
        {
            var won = plays.Where(static play => play.HasWon).Select(static play => play.Moves).DefaultIfEmpty().ToArray();
            text.AppendLine($"  {player,-9}wins {Trial.GetWinRate(plays, level.MoveCount),5:P0}, "
                + $"{Trial.GetWinRate(plays, Trial.LongestGame),5:P0} with any moves; "
                + $"needs {won.Min()} to {won.Max()}, mostly {won.Average():0.0}; "
                + $"matches {plays.Average(static play => play.MatchRate):P0}, "
                + $"the first in move {plays.Average(static play => play.FirstMatch):0.0}, "
                + $"chains {plays.Average(static play => play.Chains):0.0}, merges {plays.Average(static play => play.Merges):0.0}");
        }
    }
}
