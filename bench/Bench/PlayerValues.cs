using System;
using BenchmarkDotNet.Attributes;
using Engine;
using Nimbril;

/// <summary>What labels, buttons and rules ask of the player and the settings, over and over. It must allocate nothing.</summary>
[MemoryDiagnoser]
[Limit(AllocatesNothing = true)]
public class PlayerValues
{
    private Game _game = null!;

    [GlobalSetup]
    public void Start()
    {
        _game = new Game(new HeadlessHost(), new TypeCatalog(typeof(Manager).Assembly));
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.UnlockLive);
        GamePrefs.AddFreeLives(2);
    }

    [Benchmark]
    public int ReadCoins() => GamePrefs.Coins;

    [Benchmark]
    public void ChangeCoins() => GamePrefs.Coins = (GamePrefs.Coins + 1) % 100;

    [Benchmark]
    public int ReadLives() => GamePrefs.Lives;

    [Benchmark]
    public int ReadRemoteValue() => RemoteConfig.SagaUnlockLevel;

    [Benchmark]
    public DateTime? ReadRemoteDate() => RemoteConfig.SeasonEndTime;

    [Benchmark]
    public bool AskForHardLevel() => LevelConfig.IsHardLevel(12);

    [GlobalCleanup]
    public void End() => _game.Dispose();
}
