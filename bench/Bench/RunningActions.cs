using BenchmarkDotNet.Attributes;
using Engine;
using Nimbril;
using Nimbril.Actions;

/// <summary>A frame of a full board, everything of it in motion. It must allocate nothing.</summary>
[MemoryDiagnoser]
public class RunningActions
{
    private HeadlessHost host = null!;
    private Game game = null!;

    [GlobalSetup]
    public void Start()
    {
        host = new HeadlessHost();
        game = new Game(host, new TypeCatalog(typeof(Manager).Assembly));
        for (var i = 0; i < 300; i++)
        {
            var thing = new GameObject($"thing {i}");
            var there = FloatController.CreateLerp(0, 1, 0.3f, Easers.BackOut);
            var back = FloatController.CreateLerp(1, 0, 0.3f, Easers.SineIn);
            thing.PlayAction(Repeat.Create(Sequence.Create(
                CallFuncFloat.Create(there, x => thing.transform.LocalPosition = new(x, 0, 0)),
                Delay.Create(0.1f, 0.2f),
                CallFuncFloat.Create(back, x => thing.transform.LocalPosition = new(x, 0, 0)))));
        }
        host.Run(game, 1);
    }

    [Benchmark]
    public void Frame() => host.Step(game, 1 / 60.0);

    [GlobalCleanup]
    public void End() => game.Dispose();
}
