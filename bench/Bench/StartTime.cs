using System;
using System.Diagnostics;
using System.IO;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Scenes = Nimbril.Scenes;

/// <summary>
/// From the start of the process to a picture, beside an empty window that is published alike. A level counts as shown when
/// its board is built and begins to slide in; the entrance and the goal that follow are a show with times of its own. Beyond the
/// limits a player notices the wait.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 3, iterationCount: 30)]
[MedianColumn]
public class StartTime
{
    /// <summary>In seconds: enough to draw the art that the game draws ahead.</summary>
    private const int FirstVisit = 20;

    /// <summary>As a player's first window on most displays.</summary>
    private static readonly string[] _size = ["--size", "1600x900"];

    private readonly string _folder = Directory.CreateTempSubdirectory("jolly-junction").FullName;
    private string[] _options = _size;
    private Process _running = null!;

    private string Data => Path.Combine(_folder, "data");

    [GlobalSetup(Target = nameof(EmptyWindow))]
    public void PublishEmptyWindow() => Published.EmptyWindow.Build();

    [GlobalSetup(Targets = [nameof(FirstPicture), nameof(FirstLevel), nameof(VeryFirstStart)])]
    public void SetUpNewPlayer() => SetUp(Scenes.MainGame);

    [GlobalSetup(Target = nameof(MapAtLevel250))]
    public void SetUpVeteran() => SetUp(Scenes.MainMenu, "--level", "250");

    [IterationSetup(Target = nameof(VeryFirstStart))]
    public void ForgetEverything() => Directory.Delete(Data, recursive: true);

    /// <summary>Plays once, which leaves a saved game and the art in the cache.</summary>
    private void SetUp(string scene, params string[] firstOptions)
    {
        Published.Game.Build();
        var script = Path.Combine(_folder, "script.txt");
        _options = [.. _size, "--data", Data, "--script", script];
        File.WriteAllText(script, $"until Showing {scene} 30\nwait {FirstVisit}\nquit");
        Published.Game.Run([.. _options, .. firstOptions]);
        File.WriteAllText(script, $"until Showing {scene} 30\nquit");
    }

    [Benchmark(Baseline = true)]
    public void EmptyWindow() => Start(Published.EmptyWindow, "nothing");

    [Benchmark, Limit(Milliseconds = 500)]
    public void FirstPicture() => Start(Published.Game, Scenes.Loading);

    [Benchmark, Limit(Milliseconds = 1000)]
    public void FirstLevel() => Start(Published.Game, Scenes.MainGame);

    [Benchmark, Limit(Milliseconds = 1000)]
    public void MapAtLevel250() => Start(Published.Game, Scenes.MainMenu);

    /// <summary>To level 1, with no art in the cache.</summary>
    [Benchmark, Limit(Milliseconds = 1500)]
    public void VeryFirstStart() => Start(Published.Game, Scenes.MainGame);

    private void Start(Published program, string scene)
    {
        _running = program.Start(_options);
        while (_running.StandardOutput.ReadLine() is { } line)
        {
            if (line == $"Showing {scene}")
                return;
        }
        throw new InvalidOperationException($"{program.Name} ended without showing {scene}.");
    }

    [IterationCleanup]
    public void LetItEnd()
    {
        _running.StandardOutput.ReadToEnd();
        _running.WaitForExit();
        _running.Dispose();
    }

    [GlobalCleanup]
    public void DeleteFiles() => Directory.Delete(_folder, recursive: true);
}
