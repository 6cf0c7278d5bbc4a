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

    /// <summary>
    /// Bytes, in the thriftiest of some rounds of ten frames: the runtime allocates now and then too, when it compiles a method anew.
    /// </summary>
    /// <param name="each">Comes before each frame.</param>
    protected long CountAllocated(Action<int>? each = null)
    {
        var least = long.MaxValue;
        for (var frame = 0; frame < 40;)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            do
            {
                each?.Invoke(frame);
                Step();
            }
            while (++frame % 10 > 0);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }

    public void Dispose()
    {
        Game.Dispose();
        Host.DeleteFiles();
        GC.SuppressFinalize(this);
    }
}
