using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Xunit;

namespace Workshop.Tests;

/// <summary>The levels as players find them.</summary>
public sealed class ShippedLevelsTests
{
    private const int Games = 5;

    private static readonly int[] _levels = [.. Enumerable.Range(1, Directory.GetFiles(Folder).Length)];

    private static string Folder => Path.Combine(AppContext.BaseDirectory, "assets", "levels", "Classic", "Levels");

    /// <summary>No level depends on luck alone.</summary>
    [Fact]
    public void A_careful_player_wins_at_least_four_of_five_games()
    {
        var faults = Play<CarefulPlayer>().Select(static (plays, index) => (Level: index + 1, Won: plays.Count(static play => play.HasWon)))
            .Where(static result => result.Won < Games - 1).Select(static result => $"Level {result.Level}: {result.Won} won.");
        Assert.Equal([], faults);
    }

    [Fact]
    public void No_turn_freezes_whoever_plays()
    {
        var plays = Play<CarelessPlayer>().Concat(Play<CasualPlayer>()).SelectMany(static plays => plays);
        Assert.Equal([], plays.Select(static play => play.Fault).OfType<string>());
    }

    private static IEnumerable<Play[]> Play<TPlayer>() where TPlayer : Player, new()
        => Tables.Run(_levels, (table, level) =>
        {
            var text = string.Concat(File.ReadLines(Path.Combine(Folder, $"{level}.txt")));
            return Enumerable.Range(1, Games).Select(seed => table.Play(text, new TPlayer(), level, seed)).ToArray();
        });
}
