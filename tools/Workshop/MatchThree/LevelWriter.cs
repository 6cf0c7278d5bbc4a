using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;
using Engine.Desktop;
using Nimbril;
using Path = System.IO.Path;

namespace MatchThree.Workshop;

/// <summary>Makes the level files from Sketches.txt. Each gets the moves with which the simple player wins often enough.</summary>
internal static class LevelWriter
{
    private const string Folder = "tools/Workshop/MatchThree";
    private const int Games = 100;
    private const int FewestMoves = 15;
    private const int MostMoves = 45;

    private static readonly TypeCatalog _types = new(typeof(Manager).Assembly, typeof(DesktopHost).Assembly);

    public static int Open(int level, string[] options)
        => new DesktopHost("Jolly Junction Workshop", DesktopOptions.Parse(options))
            .Run(_types, Scenes.MatchThree, () => GameManager.Level = level);

    public static int MakeAll()
    {
        var sketches = File.ReadAllText(Path.Combine(Folder, "Sketches.txt")).ReplaceLineEndings("\n").Split("\n\n");
        File.WriteAllLines(Path.Combine(Folder, "Wins.txt"), sketches.AsParallel().AsOrdered().Select(Make).ToList());
        return 0;
    }

    /// <summary>Returns the record of a win: level, seed and moves.</summary>
    private static string Make(string sketch)
    {
        var parts = sketch.Split('\n', 2);
        var head = parts[0].Split('|', StringSplitOptions.TrimEntries);
        var level = LevelSketch.Read(parts[1], head[2], 2 * MostMoves, Enum.Parse<Difficulity>(head[1]));
        level.Level = int.Parse(head[0]);

        var host = new HeadlessHost(FolderAssets.BesideProgram());
        using var game = new Game(host, _types);
        if (level.FindFault() is { } fault)
            throw new InvalidDataException($"Sketch {level.Level} has {fault}.");
        game.Scenes.Load(Scenes.MatchThree);
        host.Run(game, 0.1);

        var needed = Enumerable.Range(1, Games).Select(seed => Play(host, game, level, seed)?.Count ?? int.MaxValue).Order().ToList();
        var share = level.Difficulity switch { Difficulity.easy => 0.9, Difficulity.hard or Difficulity.pay2win => 0.6, _ => 0.75 };
        level.TargetMove.Move = Math.Clamp(needed[(int)(Games * share)], FewestMoves, MostMoves);
        if (!new DataManager("assets/MatchThree").SaveLevel(level.Level, level.ToFileText()))
            throw new IOException($"Level {level.Level} can't be written.");

        var wins = Enumerable.Range(Games + 1, Games).Select(seed => (Seed: seed, Moves: Play(host, game, level, seed)))
            .Where(static play => play.Moves is not null).ToList();
        Console.WriteLine($"{level.Level,2}: {level.TargetMove.Move} moves, {wins.Count} of {Games} won; needs {needed[Games / 2]}");
        var (bestSeed, moves) = wins.MinBy(static play => play.Moves!.Count);
        return $"{level.Level} {bestSeed} {string.Join(' ', moves ?? [])}";
    }

    /// <summary>The moves of a win; null for a loss.</summary>
    private static List<Swipe>? Play(HeadlessHost host, Game game, LevelData level, int seed)
    {
        var (manager, player, moves) = (GameManager.Instance!, new SimplePlayer(seed), new List<Swipe>());
        Chance.Seed((ulong)seed);
        manager.LoadLevel(level);
        for (var frame = 0; !manager.Targets.Finished; frame++)
        {
            if (manager.Ended)
                return null;
            if (frame > 50_000)
                throw new InvalidOperationException($"Level {level.Level} never ends with seed {seed}.");
            if (manager.Board.IsSettled)
            {
                moves.Add(player.Choose(manager));
                moves[^1].Make(manager.Board);
            }
            host.Step(game, Clock.LongestFrame);
        }
        return moves;
    }
}
