using System;
using System.Diagnostics;
using System.IO;
using System.Runtime.CompilerServices;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

/// <summary>
/// From the start of the process to a picture, with both programs published alike and the art cached. The first picture
/// must take at most twice as long as an empty window, the first one of level 1 three times. That is when its board is
/// built and begins to slide in; the entrance and the goal that follow are a show with times of its own.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 3, iterationCount: 30)]
[MedianColumn]
public class StartTime
{
    private const string LevelShown = $"Showing {Nimbril.Scenes.MainGame}";

    private static readonly string _published = Path.Combine(Root(), "out", "start-time");

    private readonly string _data = Directory.CreateTempSubdirectory("jolly-junction").FullName;
    private Process _running = null!;

    private string Script => Path.Combine(_data, "script.txt");

    private static string Root([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(file, "../../.."));

    [GlobalSetup(Target = nameof(EmptyWindow))]
    public void PublishEmptyWindow() => Publish("bench/EmptyWindow");

    [GlobalSetup(Targets = [nameof(FirstPicture), nameof(FirstLevel)])]
    public void PublishGame()
    {
        Publish("src/Desktop");
        File.WriteAllText(Script, $"until {LevelShown} 30\nquit");
    }

    private static void Publish(string project)
    {
        using var build = Process.Start("dotnet",
            ["publish", Path.Combine(Root(), project), "-o", Path.Combine(_published, project), "-v", "quiet", "--disable-build-servers"]);
        build.WaitForExit();
        if (build.ExitCode != 0)
            throw new InvalidOperationException($"{project} could not be published.");
    }

    [Benchmark(Baseline = true)]
    public void EmptyWindow() => Start("bench/EmptyWindow/EmptyWindow", [], "Showing nothing");

    [Benchmark, Limit(TimesBaseline = 2)]
    public void FirstPicture() => StartGame($"Showing {Nimbril.Scenes.Loading}");

    [Benchmark, Limit(TimesBaseline = 3)]
    public void FirstLevel() => StartGame(LevelShown);

    private void StartGame(string awaited) => Start("src/Desktop/JollyJunction", ["--data", _data, "--script", Script], awaited);

    private void Start(string program, string[] arguments, string awaited)
    {
        _running = Process.Start(new ProcessStartInfo(Path.Combine(_published, program), arguments) { RedirectStandardOutput = true })!;
        while (_running.StandardOutput.ReadLine() is { } line)
        {
            if (line == awaited)
                return;
        }
        throw new InvalidOperationException($"{program} ended without \"{awaited}\".");
    }

    [IterationCleanup]
    public void LetItEnd()
    {
        _running.StandardOutput.ReadToEnd();
        _running.WaitForExit();
        _running.Dispose();
    }

    [GlobalCleanup]
    public void DeleteFiles() => Directory.Delete(_data, recursive: true);
}
