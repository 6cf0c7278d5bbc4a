/*
 * Measures one step of a headless game in which 300 objects move from 0 to 1 and back without end.
 * Start builds the game and runs it before anything is measured, so what setup allocates isn't
 * counted. Each call of Frame then advances that same game by a sixtieth of a second.
 */
using BenchmarkDotNet.Attributes;
using Engine;
using Nimbril;
using Nimbril.Actions;

/// <summary>A frame of a full board, everything of it in motion. It must allocate nothing.</summary>
[MemoryDiagnoser]
public class RunningActions
{
    private HeadlessHost _host = null!;
    private Game _game = null!;

    [GlobalSetup]
    public void Start()
    {
        _host = new HeadlessHost();
        _game = new Game(_host, new TypeCatalog(typeof(Manager).Assembly));
        for (var i = 0; i < 300; i++)
        {
            var thing = new GameObject($"thing {i}");
            var there = FloatController.CreateLerp(0, 1, 0.3f, Easers.BackOut);
            var back = FloatController.CreateLerp(1, 0, 0.3f, Easers.SineIn);
            // Both callbacks capture their object, so they are created here, once for each object,
            // and not in the measured frame.
            thing.PlayAction(Repeat.Create(Sequence.Create(
                CallFuncFloat.Create(there, x => thing.transform.LocalPosition = new(x, 0, 0)),
                Delay.Create(0.1f, 0.2f),
                CallFuncFloat.Create(back, x => thing.transform.LocalPosition = new(x, 0, 0)))));
        }
        _host.Run(_game, 1);
    }

    [Benchmark, Limit(AllocatesNothing = true)]
    public void Frame() => _host.Step(_game, 1 / 60.0);

    [GlobalCleanup]
    public void End() => _game.Dispose();
}
