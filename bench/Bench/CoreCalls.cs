using BenchmarkDotNet.Attributes;
using Engine;
using Nimbril;

/// <summary>What calls everything else: events, delayed calls, timers, records. It must allocate nothing.</summary>
[MemoryDiagnoser]
public class CoreCalls
{
    private readonly DelayCallManager calls = new();
    private readonly KeyValueList list = new();
    private HeadlessHost host = null!;
    private Game game = null!;
    private Callback count = null!;
    private int counted;

    [GlobalSetup]
    public void Start()
    {
        host = new HeadlessHost();
        game = new Game(host, new TypeCatalog(typeof(Manager).Assembly));
        count = () => counted++;
        for (var i = 0; i < 10; i++)
        {
            Messenger.AddListener<int>(EventID.CoinsChanged, coins => counted += coins);
            Service.AddDelayTime(new GameObject().AddComponent<Camera>(), 0, count, isOneTime: false);
            list.Add($"k{i}", i);
        }
        host.Run(game, 1);
    }

    [Benchmark]
    public void Broadcast() => Messenger.Broadcast(EventID.CoinsChanged, 1);

    [Benchmark]
    public int DelayedCall()
    {
        calls.CallOnUpdate(count);
        calls.OnUpdate();
        return counted;
    }

    /// <summary>A whole frame, in which ten timers fall due.</summary>
    [Benchmark]
    public void TimerTicks() => host.Step(game, 1 / 60.0);

    [Benchmark]
    public int ReadRecord() => list.GetInt("k9");

    [GlobalCleanup]
    public void End() => game.Dispose();
}
