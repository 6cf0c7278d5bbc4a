using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>
/// Whole games, a file for each: the level, the seed and the moves with the cars that came for them, and all that came of
/// each. When the rules have changed on purpose, a run with the environment variable RECORD set writes the files anew.
/// </summary>
public sealed class RecordedGamesTests : BoardTest
{
    public static TheoryData<string> Games
        => [.. Directory.GetFiles(GetFolder(), "*.txt").Select(static file => System.IO.Path.GetFileNameWithoutExtension(file)).Order()];

    private static string GetFolder([CallerFilePath] string test = "")
        => System.IO.Path.Combine(System.IO.Path.GetDirectoryName(test)!, "Games");

    [Theory]
    [MemberData(nameof(Games))]
    public void It_goes_the_same_on_a_machine_that_stutters(string name)
    {
        Stutter = new Random(1);
        A_game_goes_as_it_was_recorded(name);
    }

    [Theory]
    [MemberData(nameof(Games))]
    public void A_game_goes_as_it_was_recorded(string name)
    {
        var file = System.IO.Path.Combine(GetFolder(), name + ".txt");
        var recorded = File.ReadAllText(file);
        var parts = recorded.Split("\n\n");
        var played = Play(parts[0], [.. parts[1].Split('\n').Where(static line => line.StartsWith('('))]);
        if (Environment.GetEnvironmentVariable("RECORD") is not null)
            File.WriteAllText(file, played);
        else
            Assert.Equal(recorded, played);
    }

    /// <param name="setting">A line like "CollectBox 4, seed 7, colours 1_1_0_0_1", and the board.</param>
    private string Play(string setting, string[] moves)
    {
        var lines = setting.Split('\n', 2);
        var settings = lines[0].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var level = CreateLevel(lines[1], Enum.Parse<TargetType>(settings[0]), int.Parse(settings[1]));
        LevelData.SplitParams(settings[5], level.CarRates);
        Chance.Seed(ulong.Parse(settings[3]));
        Load(level);
        MainGameEvent.AddTargetListener(target => Note($"{target}"));

        var played = new List<string>();
        foreach (var move in moves)
        {
            var words = move.Split([' ', ',', '(', ')'], StringSplitOptions.RemoveEmptyEntries);
            var isBooster = words is [_, _, "booster", _];
            if (isBooster)
                MainGame.SetMoveCar(new MoveCarData(Enum.Parse<Nimbril.CarType>(words[3])));
            played.Add($"({words[0]}, {words[1]}) {(isBooster ? "booster " : "")}{MainGame.CurrentCarType}");
            Deploy(int.Parse(words[0]), int.Parse(words[1]));
            played.AddRange(Events.Select(static text => "  " + text));
        }
        return $"{setting}\n\n{string.Join('\n', played)}\n\n{Text}{MainGame.Score} points\n";
    }
}
