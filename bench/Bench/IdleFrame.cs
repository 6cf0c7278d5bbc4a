using BenchmarkDotNet.Attributes;
using Nimbril;

/// <summary>
/// A frame of a full 9 x 9 board on which nothing happens, with all that stands around it. It must allocate nothing and
/// take at most 4 times as long as the bare batcher.
/// </summary>
[MemoryDiagnoser]
public class IdleFrame
{
    private BenchLevel level = null!;
    private BareBatcher bare = null!;

    [GlobalSetup]
    public void Start()
    {
        var host = new DrawingHost();
        level = new BenchLevel(host);
        level.Load(BenchLevel.CreateFull(seed: 8));
        // Between the prompts for a player who waits: those play clips now and then.
        MainGame.Instance.Interactable = false;
        for (var i = 0; i < 300; i++)
            level.Frame();
        bare = new BareBatcher(host.LastFrame);
    }

    [Benchmark]
    public void Frame() => level.Frame();

    [Benchmark(Baseline = true)]
    public void BareBatcher() => bare.Run();

    [GlobalCleanup]
    public void End() => level.Dispose();
}
