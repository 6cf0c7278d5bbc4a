using System;

namespace Engine.Tests;

/// <summary>A test with a game of its own on the headless host.</summary>
public abstract class GameTest : IDisposable
{
    private static readonly TypeCatalog _types = new(typeof(GameTest).Assembly);

    protected GameTest()
    {
        Host = new HeadlessHost(Assets);
        Game = new Game(Host, _types);
    }

    protected MemoryAssets Assets { get; } = new();

    protected HeadlessHost Host { get; }

    protected Game Game { get; }

    protected void Step(double seconds = 1 / 60.0) => Host.Step(Game, seconds);

    public void Dispose()
    {
        Game.Dispose();
        Host.DeleteFiles();
        GC.SuppressFinalize(this);
    }
}
