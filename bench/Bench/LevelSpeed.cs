using System;
using BenchmarkDotNet.Attributes;
using Engine;

/// <summary>
/// A full 9 x 9 board without window. Played at its own pace it must run at least 500 times faster than real time, and a
/// turn must settle in under 2 ms when nothing is waited for.
/// </summary>
[MemoryDiagnoser]
[IterationCount(100)]
[GcForce(false)] // The game does not collect before each turn either; after that all memory would be cold.
public class LevelSpeed
{
    private const int Seed = 8;
    private const int Turns = 5;
    private const double TimesRealTime = 500;

    /// <summary>The turns take at least this long in the game.</summary>
    private const double GameSeconds = 20;

    /// <summary>A turn can't be repeated within an iteration, so it takes this many before its code is compiled well.</summary>
    private const int WarmingTurns = 1000;

    private BenchLevel _level = null!;

    [GlobalSetup]
    public void Start()
    {
        _level = new BenchLevel(new HeadlessHost(FolderAssets.BesideProgram()));
        var seconds = PlayLevel();
        Console.WriteLine($"{nameof(PlayLevel)} takes {seconds:0.0} s of game time.");
        if (seconds < GameSeconds)
            throw new InvalidOperationException($"{nameof(GameSeconds)} is too high, and with it the limit.");
        for (var i = 0; i < WarmingTurns; i++)
        {
            LoadFull();
            SettleTurn();
            LoadWithGoalSteps();
            SettleTurn();
            LoadWithMovers();
            SettleTurn();
        }
    }

    [Benchmark, Limit(Milliseconds = GameSeconds * 1000 / TimesRealTime)]
    public float PlayLevel()
    {
        Clock.TimeScale = 1;
        Chance.Seed(Seed);
        _level.Load(BenchLevel.CreateFull(Seed));
        var time = 0f;
        for (var turn = 0; turn < Turns; turn++)
            time += _level.Turn();
        return time;
    }

    [IterationSetup(Target = nameof(SettleTurn))]
    public void LoadFull() => Load(BenchLevel.CreateFull(Seed));

    [IterationSetup(Target = nameof(SettleTurnWithGoalSteps))]
    public void LoadWithGoalSteps() => Load(BenchLevel.CreateWithGoalSteps(Seed));

    [IterationSetup(Target = nameof(SettleTurnWithMovers))]
    public void LoadWithMovers() => Load(BenchLevel.CreateWithMovers(Seed));

    private void Load(Nimbril.LevelData level)
    {
        Clock.TimeScale = 1;
        _level.Load(level);
        // Whatever the board waits for has come in the next frame.
        Clock.TimeScale = 100;
    }

    [Benchmark, Limit(Milliseconds = 2)]
    public float SettleTurn() => _level.Turn();

    [Benchmark, Limit(Milliseconds = 2)]
    public float SettleTurnWithGoalSteps() => _level.Turn();

    [Benchmark, Limit(Milliseconds = 2)]
    public float SettleTurnWithMovers() => _level.Turn();

    [GlobalCleanup]
    public void End() => _level.Dispose();
}
