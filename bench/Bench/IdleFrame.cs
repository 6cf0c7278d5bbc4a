using BenchmarkDotNet.Attributes;
using Nimbril;

/// <summary>
/// A frame of a full 9 x 9 board on which nothing happens, with all that stands around it. It must allocate nothing and
/// take at most 4 times as long as the bare batcher.
/// </summary>
[MemoryDiagnoser]
public class IdleFrame
{
    private BenchLevel _level = null!;
    private BareBatcher _bare = null!;

    [GlobalSetup]
    public void Start()
    {
        var host = new DrawingHost();
        _level = new BenchLevel(host);
        _level.Load(BenchLevel.CreateFull(seed: 8));
        // Between the prompts for a player who waits: those play clips now and then.
        MainGame.Instance.Interactable = false;
        for (var i = 0; i < 300; i++)
            _level.Frame();
        _bare = new BareBatcher(host.LastFrame);
    }

    [Benchmark, Limit(TimesBaseline = 4, AllocatesNothing = true)]
    public void Frame() => _level.Frame();

    [Benchmark(Baseline = true)]
    public void BareBatcher() => _bare.Run();

    [GlobalCleanup]
    public void End() => _level.Dispose();
}
