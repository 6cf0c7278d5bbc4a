using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Workshop;

namespace Puzzles;

/// <summary>A theme of the workshop, with the moves of its puzzle and what the solution must contain.</summary>
internal sealed record Sketch(int Number, Theme Theme, int Moves, string[] Needs)
{
    private const string Rule = "\n---\n";
    private const string MovesSetting = "moves ";

    /// <summary>The file begins with the words that all sketches use; a rule stands before each sketch.</summary>
    public static IEnumerable<Sketch> ReadAll(string file)
    {
        var blocks = File.ReadAllText(file).ReplaceLineEndings("\n").Split(Rule).Select(static block => block.Split('\n')).ToArray();
        return blocks.Skip(1).Select((lines, index) =>
        {
            var setting = lines.Single(static line => line.StartsWith(MovesSetting, StringComparison.Ordinal));
            var words = setting[MovesSetting.Length..].Split(' ');
            var theme = Theme.Read([lines[0], .. blocks[0], .. lines[1..].Where(line => line != setting)]);
            return new Sketch(index + 1, theme, int.Parse(words[0]), words[1..]);
        });
    }

    /// <summary>Tapping one lane again and again is no solution.</summary>
    public bool IsMetBy(Line line) => line.Play.HasWon && line.Play.Moves == Moves && line.Deploys.Distinct().Count() > 1
        && Needs.All(need => Has(line, need));

    private static bool Has(Line line, string need) => need switch
    {
        "chain" => line.Play.Chains > 0,
        "merge" => line.UsedJoker,
        "patience" => line.DeclinedMatches > 0,
        _ => line.Deploys.Contains(need),
    };
}
