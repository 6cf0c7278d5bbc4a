using BenchmarkDotNet.Attributes;
using Engine;
using Nimbril;

/// <summary>What calls everything else: events, delayed calls, timers, records. It must allocate nothing.</summary>
[MemoryDiagnoser]
[Limit(AllocatesNothing = true)]
public class CoreCalls
{
    private readonly DelayCallManager _calls = new();
    private readonly KeyValueList _list = new();
    private HeadlessHost _host = null!;
    private Game _game = null!;
    private Callback _count = null!;
    private int _counted;

    [GlobalSetup]
    public void Start()
    {
        _host = new HeadlessHost();
        _game = new Game(_host, new TypeCatalog(typeof(Manager).Assembly));
        _count = () => _counted++;
        for (var i = 0; i < 10; i++)
        {
            Messenger.AddListener<int>(EventID.CoinsChanged, coins => _counted += coins);
            Service.AddDelayTime(new GameObject().AddComponent<Camera>(), 0, _count, isOneTime: false);
            _list.Add($"k{i}", i);
        }
        _host.Run(_game, 1);
    }

    [Benchmark]
    public void Broadcast() => Messenger.Broadcast(EventID.CoinsChanged, 1);

    [Benchmark]
    public int DelayedCall()
    {
        _calls.CallOnUpdate(_count);
        _calls.OnUpdate();
        return _counted;
    }

    /// <summary>A whole frame, in which ten timers fall due.</summary>
    [Benchmark]
    public void TimerTicks() => _host.Step(_game, 1 / 60.0);

    [Benchmark]
    public int ReadRecord() => _list.GetInt("k9");

    [GlobalCleanup]
    public void End() => _game.Dispose();
}
