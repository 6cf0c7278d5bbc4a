using System.Diagnostics;
using System.Linq;
using BenchmarkDotNet.Attributes;
using Engine;
using MatchThree;

/// <summary>The worst frame after a light ball has met another power-up on a full 9 x 9 board. It must take under 4 ms.</summary>
[IterationCount(30), WarmupCount(3)]
[GcForce(false)]
public class MatchThreeFrame
{
    private const int Frames = 360;
    private const int Rehearsals = 15;

    private DrawingHost _host = null!;
    private Game _game = null!;
    private int _worstFrame;

    /// <summary>A second light ball, or a bomb.</summary>
    [Params("L", "T")]
    public string Partner { get; set; } = "";

    [GlobalSetup]
    public void Start()
    {
        _host = new DrawingHost();
        _game = new Game(_host, new TypeCatalog(typeof(GameManager).Assembly));
        _game.Scenes.Load(Nimbril.Scenes.MatchThree);
        _host.Run(_game, 0.1);

        // Each frame counts with its best time, so that a hiccup of the machine doesn't pick the worst.
        var plays = Enumerable.Range(0, Rehearsals).Select(_ => TimeFrames()).ToList();
        _worstFrame = Enumerable.Range(0, Frames).MaxBy(frame => plays.Min(times => times[frame]));
    }

    [IterationSetup]
    public void PlayUpToWorstFrame()
    {
        Combine();
        for (var frame = 0; frame < _worstFrame; frame++)
            Frame();
    }

    [Benchmark, Limit(Milliseconds = 4)]
    public void Frame() => _host.Step(_game, 1 / 60.0);

    [GlobalCleanup]
    public void End()
    {
        _game.Dispose();
        _host.DeleteFiles();
    }

    private long[] TimeFrames()
    {
        Combine();
        var times = new long[Frames];
        for (var frame = 0; frame < Frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            Frame();
            times[frame] = Stopwatch.GetTimestamp() - start;
        }
        return times;
    }

    private void Combine()
    {
        var rows = Enumerable.Repeat(". . . . . . . . .", 9).ToArray();
        rows[4] = $". . . L {Partner} . . . .";
        var match = GameManager.Instance!;
        Chance.Seed(8);
        match.LoadLevel(LevelSketch.Read(string.Join('/', rows), "Red 999", moves: 20, Difficulity.easy));
        while (!match.Board.IsSettled)
            Frame();
        new Swipe(4, 3, Direction.Right).Make(match.Board);
    }
}
