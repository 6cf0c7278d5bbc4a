using System;
using System.IO;
using System.Numerics;
using System.Runtime.CompilerServices;
using SDL;
using SkiaSharp;
using Xunit;

namespace Engine.Desktop.Tests.Rendering;

/// <summary>SDL's window system serves one thread at a time.</summary>
[CollectionDefinition(Name, DisableParallelization = true)]
public sealed class OneWindow
{
    public const string Name = "one window";
}

/// <summary>
/// A game whose frames are really drawn, in a window that nobody sees. Each test compares one small picture with the one
/// that is kept beside it.
/// </summary>
[Collection(OneWindow.Name)]
public abstract class RenderTest : IDisposable
{
    protected const int Width = 240;
    protected const int Height = 160;

    /// <summary>Graphics drivers round differently; a fault is seen in far more than this.</summary>
    private const double AllowedDifference = 1.5;

    private static readonly TypeCatalog _types = new(typeof(RenderTest).Assembly);

    private readonly SdlWindow _window;
    private readonly HeadlessHost _host;
    private readonly Game _game;

    protected RenderTest()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, HiddenWindow.Display);
        _window = new SdlWindow("test", new WindowPlace(Width, Height), (Width, Height), isHighDensity: false);
        Renderer = new GlRenderer(SdlWindow.GetProcAddress);
        Renderer.Resize(Width, Height);
        _host = new HostWithLetters(Assets) { Size = (Width, Height), Watcher = Renderer };
        _game = new Game(_host, _types);
        var camera = new GameObject("camera").AddComponent<Camera>();
        (camera.OrthographicSize, camera.Background) = (Height / 200f, Color.Parse("#8fd65c"));
    }

    protected MemoryAssets Assets { get; } = new();

    protected GlRenderer Renderer { get; }

    /// <param name="x">In pixels from the middle.</param>
    protected static SpriteRenderer Show(Sprite? sprite, float x, float y)
    {
        var renderer = new GameObject(sprite?.Name ?? "").AddComponent<SpriteRenderer>();
        renderer.Sprite = sprite;
        renderer.transform.Position = new Vector3(x, y, 0) / 100;
        return renderer;
    }

    protected SKBitmap Draw()
    {
        _host.Step(_game, 1 / 60.0);
        return Renderer.TakeScreenshot();
    }

    /// <summary>
    /// Draws a frame and compares it with Pictures/NAME.png. When it differs, it is saved with the difference beside the
    /// tests' program; copy it over the old one if the new look is right.
    /// </summary>
    protected void AssertLooksLike(string name, [CallerFilePath] string test = "")
    {
        using var shown = Draw();
        using var expected = SKBitmap.Decode(Path.Combine(Path.GetDirectoryName(test)!, "Pictures", name + ".png"));
        using var difference = new SKBitmap(Width, Height);
        long sum = 0;
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                var (a, b) = (shown.GetPixel(x, y), expected?.GetPixel(x, y) ?? default);
                int red = Math.Abs(a.Red - b.Red), green = Math.Abs(a.Green - b.Green), blue = Math.Abs(a.Blue - b.Blue);
                difference.SetPixel(x, y, new SKColor((byte)red, (byte)green, (byte)blue));
                sum += red + green + blue;
            }
        }
        var average = sum / (3.0 * Width * Height);
        if (average <= AllowedDifference)
            return;
        var folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "pictures")).FullName;
        Save(shown, Path.Combine(folder, name + ".png"));
        Save(difference, Path.Combine(folder, name + "-difference.png"));
        Assert.Fail($"{name} looks different (by {average:0.0} of 255): see {folder}");
    }

    private static void Save(SKBitmap bitmap, string file)
    {
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = new FileStream(file, FileMode.Create, FileAccess.Write);
        png.SaveTo(stream);
    }

    public void Dispose()
    {
        _game.Dispose();
        Renderer.Dispose();
        _window.Dispose();
        GC.SuppressFinalize(this);
    }

    private sealed class HostWithLetters(AssetFiles assets) : HeadlessHost(assets)
    {
        public override ITextShaper Text { get; } = new SkiaTextShaper(Path.Combine(AppContext.BaseDirectory, "fonts"));
    }
}
