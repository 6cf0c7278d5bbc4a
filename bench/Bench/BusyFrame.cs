using System;
using System.Collections.Generic;
using System.IO;
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;
using Engine.Desktop;

/// <summary>
/// A frame with as much on the screen as the game ever has, and all of it in motion, against the bare batcher: the same
/// quads put into the draw list without a game around them. The frame must allocate nothing and take at most 4 times as
/// long.
/// </summary>
[MemoryDiagnoser]
public class BusyFrame : IFrameRenderer
{
    private const int Objects = 300;
    private const int Animated = 60;
    private const int Sprites = 2000;
    private const int Texts = 150;
    private const int Controls = 40;

    private static readonly Clip dance = new("Dance", loops: true)
    {
        { "", ClipProperty.Angle, "0:-10 0.5:10 1:-10" },
        { "", ClipProperty.Scale, "0:1 0.3:1.1 1:1" },
        { "part", ClipProperty.Y, "0:0 0.4:0.1 1:0" },
    };

    private readonly List<(DrawState State, Matrix3x2 Place, DrawVertex[] Corners)> quads = [];
    private readonly DrawList bare = new();
    private BusyHost host = null!;
    private Game game = null!;
    private DrawList drawn = null!;

    [GlobalSetup]
    public void Start()
    {
        host = new BusyHost(this);
        game = new Game(host, new TypeCatalog(typeof(BusyFrame).Assembly));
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
                thing.With<Animator>(animator => animator.Clips.Add(dance));
            else
                thing.With<Wobble>();
        }
        var canvas = GameObject.CreateRect("canvas").With<Canvas>().With<CanvasScaler>();
        for (var i = 0; i < Texts; i++)
            canvas.RectChild("text").Text($"Level {i}", 24, Color.White).Anchored(Anchor.Center, i % 6 * 110 - 280, i / 6 * 45 - 550);
        for (var i = 0; i < Controls; i++)
            canvas.RectChild("button").Image("ui/button-green").Anchored(Anchor.Center, i % 5 * 130 - 260, i / 5 * 140 - 500).Button(() => { });
        host.Run(game, 1);
        Record();
    }

    /// <summary>Keeps each quad with a placement of its own, as the bare batcher gets them.</summary>
    private void Record()
    {
        var place = Matrix3x2.CreateRotation(0.1f);
        Matrix3x2.Invert(place, out var back);
        foreach (var command in drawn.Commands)
        {
            for (var i = command.FirstIndex; i < command.FirstIndex + command.IndexCount; i += 6)
            {
                var corners = drawn.Vertices.Slice(drawn.Indices[i], 4).ToArray();
                foreach (ref var corner in corners.AsSpan())
                    corner.Position = Vector2.Transform(corner.Position, back);
                quads.Add((command.State, place, corners));
            }
        }
        Console.WriteLine($"{quads.Count} quads in {drawn.Commands.Length} draw calls");
    }

    [Benchmark]
    public void Frame() => host.Step(game, 1 / 60.0);

    [Benchmark(Baseline = true)]
    public void BareBatcher()
    {
        bare.Clear();
        bare.BeginPass(Matrix3x2.Identity, new Rect(0, 0, 1, 1), Color.Black);
        foreach (var (state, place, corners) in quads)
            DrawVertex.Place(corners, bare.AddQuad(state), place);
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    void IFrameRenderer.Draw(DrawList list) => drawn = list;

    void IFrameRenderer.Capture(Texture into) { }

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

    /// <summary>Virtual time, but real letters and drawings.</summary>
    private sealed class BusyHost : HeadlessHost
    {
        public BusyHost(IFrameRenderer watcher) : base(FolderAssets.BesideProgram())
        {
            Watcher = watcher;
            Sprites = new SvgSprites(Assets, Folders.Cache);
        }

        public override ISpriteSource Sprites { get; }

        public override ITextShaper Text { get; } = new SkiaTextShaper(Path.Combine(AppContext.BaseDirectory, "fonts"));
    }
}
