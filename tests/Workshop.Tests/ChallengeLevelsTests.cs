using System;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using Xunit;

namespace Workshop.Tests;

public sealed class ChallengeLevelsTests
{
    /// <summary>The rush opens at this level of the map.</summary>
    private const int PlayerLevel = 28;

    private static string Folder => Path.Combine(AppContext.BaseDirectory, "assets", "levels", "Classic");

    /// <summary>After a change to a level or to the rules, RECORD_WINS=1 lets the careful player record them anew.</summary>
    [Fact]
    public void Every_level_of_the_rush_and_the_adventure_is_won_by_its_recorded_moves()
    {
        using var tables = new Tables(Environment.ProcessorCount);
        string[] levels = [.. List("RewardRush", RushConfig.MaxLevel), .. List("Adventure", AdventureConfig.MaxLevel)];
        if (Environment.GetEnvironmentVariable("RECORD_WINS") is not null)
            File.WriteAllLines(GetWinsPath(), tables.Run(levels, Record));
        var wins = File.ReadLines(GetWinsPath()).Select(static line => line.Split(' ', 2))
            .ToDictionary(static words => words[0], static words => words[1]);

        var isWon = tables.Run(levels, (table, level) => RecordedWin.Parse(wins[level]).Holds(table, Read(level)));
        var lost = levels.Where((_, index) => !isWon[index]).ToArray();
        Assert.True(lost.Length == 0, $"Not won (RECORD_WINS=1 records anew): {string.Join(", ", lost)}");
    }

    private static string Record(Table table, string level) => $"{level} {RecordedWin.Find(table, Read(level), PlayerLevel)}";

    private static string[] List(string challenge, int count)
        => [.. Enumerable.Range(1, count).SelectMany(level => Enumerable.Range(1, 2).Select(sub => $"{challenge}/Level{level}/{sub}"))];

    private static string Read(string level) => string.Concat(File.ReadLines(Path.Combine(Folder, level + ".txt")));

    private static string GetWinsPath([CallerFilePath] string source = "")
        => Path.Combine(Path.GetDirectoryName(source)!, "ChallengeWins.txt");
}
