using System.Collections.Generic;
using System.IO;
using System.Linq;

/// <summary>
/// What the screens cost in the real window, as bench/Tour prints it. Only a new process shows what a first opening costs,
/// so this is no benchmark for BenchmarkDotNet.
/// </summary>
internal static class EveryScreen
{
    private const double OneFrame = 16.7;

    /// <summary>A run has one first opening of each screen, and the machine may hold up any frame: the median of the runs counts.</summary>
    private const int Runs = 3;

    /// <param name="size">Of the window, as the game's option takes it; none for the usual one.</param>
    public static IEnumerable<Reading> Measure(IEnumerable<string> size)
    {
        string[] options = [.. size.SelectMany(static size => new[] { "--size", size })];
        Published.EmptyWindow.Build();
        Published.Tour.Build();
        double emptyWindow = long.Parse(Published.EmptyWindow.Run(options)[^1]);
        var data = Directory.CreateTempSubdirectory("jolly-junction");
        Walk(data, rounds: 0, ["--level", "250", .. options]);
        var stops = Walk(data, rounds: 2, options);
        var openings = Enumerable.Range(1, Runs - 1).SelectMany(_ => Walk(data, rounds: 1, options)).Concat(stops)
            .Where(static stop => stop.Round == 1).GroupBy(static stop => stop.Name)
            .Select(static runs => runs.OrderBy(static stop => stop.WorstFrame).ElementAt(Runs / 2)).ToArray();
        data.Delete(recursive: true);

        foreach (var kind in openings.GroupBy(static stop => stop.Name.Split('/')[0]))
        {
            // The slowest, and all others that miss the limit.
            foreach (var stop in kind.OrderByDescending(static stop => stop.WorstFrame)
                .Where(static (stop, rank) => rank == 0 || stop.WorstFrame > OneFrame))
                yield return new($"First opening, {stop.Name}", stop.WorstFrame, OneFrame, $"ms (one of {kind.Count()})");
        }
        var fullest = stops.MaxBy(static stop => stop.DrawCalls)!;
        yield return new($"Fullest screen, {fullest.Name}", fullest.DrawCalls, 100, "draw calls");
        yield return new("Memory, all screens seen", GetMostMemory(1) / emptyWindow, 4, "times the empty window's");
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

    private sealed record Stop(int Round, string Name, double WorstFrame, int DrawCalls, long Memory);
}
