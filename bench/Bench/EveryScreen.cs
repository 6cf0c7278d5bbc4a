using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

/// <summary>
/// What the screens cost in the real window, as bench/Tour prints it. Only a new process shows what a first opening costs,
/// so this is no benchmark for BenchmarkDotNet.
/// </summary>
internal static class EveryScreen
{
    private static readonly Limits _card = new("A graphics card", Opening: 16.7, Scene: 16.7, Memory: 4);

    /// <summary>
    /// Then OpenGL's calls take most of a first opening, and textures lie in the program's own memory. A popup may come two frames late,
    /// a scene more: the picture of the last one covers it.
    /// </summary>
    private static readonly Limits _processor = new("The processor", Opening: 50, Scene: 150, Memory: 5);

    /// <summary>A run has one first opening of each screen, and the machine may hold up any frame: the median of the runs counts.</summary>
    private const int Runs = 3;

    /// <param name="size">Of the window, as the game's option takes it.</param>
    public static IEnumerable<Reading> Measure(string size)
    {
        string[] options = ["--size", size];
        Published.EmptyWindow.Build();
        Published.Tour.Build();
        var emptyWindow = Published.EmptyWindow.Run(options);
        double emptyMemory = long.Parse(emptyWindow[^1]);
        var limits = emptyWindow[^2].StartsWith("llvmpipe", StringComparison.Ordinal) ? _processor : _card;
        Console.WriteLine($"{limits.Drawer} draws: {emptyWindow[^2]}");
        var data = Directory.CreateTempSubdirectory("jolly-junction");
        Walk(data, rounds: 0, ["--level", "250", .. options]);
        var stops = Walk(data, rounds: 2, options);
        var openings = Enumerable.Range(1, Runs - 1).SelectMany(_ => Walk(data, rounds: 1, options)).Concat(stops)
            .Where(static stop => stop.Round == 1).GroupBy(static stop => stop.Name)
            .Select(static runs => runs.OrderBy(static stop => stop.WorstFrame).ElementAt(Runs / 2)).ToArray();
        data.Delete(recursive: true);

        foreach (var kind in openings.GroupBy(static stop => stop.Name.Split('/')[0]))
        {
            var limit = kind.Key == "Scenes" ? limits.Scene : limits.Opening;
            // The slowest, and all others that miss the limit.
            foreach (var stop in kind.OrderByDescending(static stop => stop.WorstFrame)
                .Where((stop, rank) => rank == 0 || stop.WorstFrame > limit))
                yield return new($"First opening, {stop.Name}", stop.WorstFrame, limit, $"ms (one of {kind.Count()})");
        }
        var fullest = stops.MaxBy(static stop => stop.DrawCalls)!;
        yield return new($"Fullest screen, {fullest.Name}", fullest.DrawCalls, 100, "draw calls");
        yield return new("Memory, all screens seen", GetMostMemory(1) / emptyMemory, limits.Memory, "times the empty window's");
        yield return new("Memory, all seen again", GetMostMemory(2) / GetMostMemory(1), 1.1, "times as much");

        double GetMostMemory(int round) => stops.Where(stop => stop.Round == round).Max(static stop => stop.Memory);
    }

    /// <summary>
    /// On a day with events. No rounds only fills the cache of art, and leaves the saved game of a player who has been everywhere.
    /// </summary>
    private static Stop[] Walk(DirectoryInfo data, int rounds, string[] options)
    {
        var lines = Published.Tour.Run([$"{rounds}", "--data", data.FullName, "--date", "2027-03-05", "--seed", "1", .. options]);
        return [.. from line in lines
                   let parts = line.Split('|')
                   where parts[0] == nameof(Stop)
                   select new Stop(int.Parse(parts[1]), parts[2], double.Parse(parts[3]), int.Parse(parts[4]), long.Parse(parts[5]))];
    }

    /// <param name="Opening">Of a popup or a page; times are in milliseconds.</param>
    /// <param name="Memory">As a multiple of the empty window's.</param>
    private sealed record Limits(string Drawer, double Opening, double Scene, double Memory);

    private sealed record Stop(int Round, string Name, double WorstFrame, int DrawCalls, long Memory);
}
