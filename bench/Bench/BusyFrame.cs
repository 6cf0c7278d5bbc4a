using System;
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;

/// <summary>
/// A frame with as much on the screen as the game ever has, and all of it in motion, against the bare batcher: the same
/// quads put into the draw list without a game around them. The frame must allocate nothing and take at most 4 times as
/// long.
/// </summary>
[MemoryDiagnoser]
public class BusyFrame
{
    private const int Objects = 300;
    private const int Animated = 60;
    private const int Sprites = 2000;
    private const int Texts = 150;
    private const int Controls = 40;

    private static readonly Clip _dance = new("Dance", loops: true)
    {
        { "", ClipProperty.Angle, "0:-10 0.5:10 1:-10" },
        { "", ClipProperty.Scale, "0:1 0.3:1.1 1:1" },
        { "part", ClipProperty.Y, "0:0 0.4:0.1 1:0" },
    };

    private DrawingHost _host = null!;
    private BareBatcher _bare = null!;
    private Game _game = null!;

    [GlobalSetup]
    public void Start()
    {
        _host = new DrawingHost();
        _game = new Game(_host, new TypeCatalog(typeof(BusyFrame).Assembly));
        new GameObject("camera").AddComponent<Camera>().OrthographicSize = 6.4f;
        string[] drawings = ["vehicles/car-right:blue", "vehicles/car-down", "vehicles/police-up", "objects/tree", "board/ground-light"];
        for (var i = 0; i < Objects; i++)
        {
            var thing = new GameObject("thing").At(i % 15 * 0.45f - 3.2f, i / 15 * 0.6f - 5.8f);
            for (var part = i * Sprites / Objects; part < (i + 1) * Sprites / Objects; part++)
            {
                thing.Child("part").At(part % 7 * 0.05f, 0).Scaled(0.4f).With<SpriteRenderer>(renderer =>
                {
                    renderer.Sprite = Resources.Load<Sprite>(drawings[part % drawings.Length]);
                    renderer.SortingOrder = part % drawings.Length;
                });
            }
            if (i < Animated)
                thing.With<Animator>(animator => animator.Clips.Add(_dance));
            else
                thing.With<Wobble>();
        }
        var canvas = GameObject.CreateRect("canvas").With<Canvas>().With<CanvasScaler>();
        for (var i = 0; i < Texts; i++)
            canvas.RectChild("text").Text($"Level {i}", 24, Color.White).Anchored(Anchor.Center, i % 6 * 110 - 280, i / 6 * 45 - 550);
        for (var i = 0; i < Controls; i++)
            canvas.RectChild("button").Image("ui/button-green").Anchored(Anchor.Center, i % 5 * 130 - 260, i / 5 * 140 - 500)
                .Button(() => { });
        _host.Run(_game, 1);
        _bare = new BareBatcher(_host.LastFrame);
    }

    [Benchmark, Limit(TimesBaseline = 4, AllocatesNothing = true)]
    public void Frame() => _host.Step(_game, 1 / 60.0);

    [Benchmark(Baseline = true)]
    public void BareBatcher() => _bare.Run();

    [GlobalCleanup]
    public void End() => _game.Dispose();

    /// <summary>Moves, turns and swells its object all the time.</summary>
    private sealed class Wobble : Component
    {
        protected override void OnFrame()
        {
            var wave = MathF.Sin(Clock.Time * 5 + transform.LocalPosition.X);
            transform.LocalAngle = wave * 10;
            transform.LocalScale = new Vector3(1 + wave * 0.1f);
        }
    }
}
