using System;
using System.Linq;
using System.Numerics;
using System.Threading;
using SkiaSharp;
using Xunit;

namespace Engine.Desktop.Tests.Rendering;

public sealed class DrawingTests : RenderTest
{
    private const string Disc = """
        <svg xmlns="http://www.w3.org/2000/svg" width="120" height="120">
          <circle cx="60" cy="60" r="50" fill="#f4473f" stroke="#7d1236" stroke-width="10"/>
        </svg>
        """;

    private readonly SvgSprites _sprites;

    public DrawingTests()
    {
        Assets.Add("art/disc.svg", Disc);
        Assets.Add("art/arrow.svg", """
            <!DOCTYPE svg [<!ENTITY base "#f4473f">]>
            <svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><path d="M0 20H40V0L80 40 40 80V60H0Z" fill="&base;"/></svg>
            """);
        Assets.Add("art/frame.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" width="60" height="60" data-border="20 20 20 20">
              <rect x="5" y="5" width="50" height="50" rx="18" fill="#fff4dc" stroke="#33296f" stroke-width="10"/>
            </svg>
            """);
        Assets.Add("art/paints.json", """{ "blue": { "base": "#2a9df4" } }""");
        _sprites = new SvgSprites(Assets, Folders.Temporary().Cache, 1);
    }

    [Fact]
    public void Sprites_are_painted_turned_mirrored_tinted_and_sliced()
    {
        var frame = Show(_sprites.Load("frame"), 0, 0);
        (frame.DrawMode, frame.Size) = (SpriteDrawMode.Sliced, new Vector2(2.2f, 1.4f));
        Show(_sprites.Load("arrow"), -70, 35);
        Show(_sprites.Load("arrow:blue"), -20, 35).FlipX = true;
        Show(_sprites.Load("arrow"), 30, 35).transform.Angle = 45;
        Show(_sprites.Load("arrow"), 80, 35).transform.LocalScale = new Vector3(1, 0.5f, 1);
        Show(_sprites.Load("disc"), -70, -30).Color = new Color(1, 1, 1, 0.5f);
        Show(_sprites.Create("from a bundle", Disc), 0, -30).Color = Color.Parse("#8080ff");
        Show(_sprites.Load("disc"), 70, -30);
        AssertLooksLike("sprites");

        _sprites.EndFrame();
        _sprites.Fit(1.6f);
        Assert.True(SpinWait.SpinUntil(() => _sprites.Scale == 3, TimeSpan.FromSeconds(30)));
        AssertLooksLike("sprites");
    }

    [Fact]
    public void A_frame_waits_for_the_games_own_drawings_but_not_long_for_one_from_outside_which_is_not_seen_until_it_comes()
    {
        // They fill all sheets, and leave their pixels there.
        for (var i = 0; i < ArtAtlas.KeptSheets + 1; i++)
        {
            var old = Show(CreateSquare("red", isFromOutside: false), 0, 0);
            Draw().Dispose();
            old.enabled = false;
        }
        using var empty = Draw();

        var blue = Show(CreateSquare("blue"), 0, 0);
        using var whole = Draw();
        Assert.All(whole.Pixels, static pixel => Assert.Equal(SKColors.Blue, pixel));
        blue.enabled = false;

        Show(CreateSquare("red", layers: 1000), 0, 0);
        using var without = Draw();
        Assert.False(Renderer.IsComplete);
        Assert.Equal(empty.Pixels, without.Pixels);

        Show(CreateSquare("blue", layers: 20, isFromOutside: false), 0, 0);
        using var own = Draw();
        Assert.Equal(whole.Pixels, own.Pixels);
    }

    private Sprite CreateSquare(string colour, int layers = 0, bool isFromOutside = true) => _sprites.Create(colour, $"""
        <svg xmlns="http://www.w3.org/2000/svg" width="1900" height="1900"><path d="M0 0H1900V1900H0Z" fill="{colour}"/>
        {string.Concat(Enumerable.Repeat("""<g opacity=".5"/>""", layers))}</svg>
        """, isFromOutside);

    [Fact]
    public void A_drawing_comes_from_the_cache_as_it_was_drawn_and_anew_when_its_file_has_changed()
    {
        foreach (var (name, color) in ((string, SKColor)[])[("red", SKColors.Red), ("red", SKColors.Red), ("blue", SKColors.Blue)])
        {
            Assets.Add("art/corner.svg",
                $"""<svg xmlns="http://www.w3.org/2000/svg" width="12" height="8"><rect width="2" height="2" fill="{name}"/></svg>""");
            using var picture = _sprites.GetBitmap("corner")!;
            Assert.Equal((6, 4), (picture.Width, picture.Height));
            Assert.Equal(color, picture.GetPixel(0, 0));
            Assert.Single(picture.Pixels, pixel => pixel.Alpha > 0);
        }
    }

    [Fact]
    public void The_sheet_that_was_not_drawn_for_longest_is_cleared_and_its_art_comes_back_when_it_is_drawn_again()
    {
        var disc = Show(_sprites.Load("disc"), 0, 0);
        var art = (SpriteArt)disc.Sprite!.Texture!.RendererData!;
        using var before = Draw();
        disc.enabled = false;

        const string Red = """<rect width="2000" height="4000" fill="red"/>""";
        var backdrop = Show(null, 0, 0);
        var backdrops = 0;
        for (; art.Place is not null && backdrops < 20; backdrops++)
        {
            backdrop.Sprite = _sprites.Create("red", $"""<svg xmlns="http://www.w3.org/2000/svg" width="2000" height="4000">{Red}</svg>""");
            Draw().Dispose();
        }
        (backdrop.enabled, disc.enabled) = (false, true);
        using var after = Draw();

        Assert.InRange(backdrops, 3, 10);
        Assert.Equal(before.Pixels, after.Pixels);
    }

    [Fact]
    public void Shaders_and_masks_change_what_is_seen()
    {
        Show(_sprites.Load("disc"), -80, 40).SharedMaterial = new Material("Sprites/Grayscale");
        Show(_sprites.Load("disc"), 0, 40).SharedMaterial = new Material("Sprites/Outline");
        Show(_sprites.Load("disc"), 80, 40).SharedMaterial = new Material("Sprites/Blur");

        // Two boards, each with a mask that cuts what is on it alone.
        foreach (var x in (float[])[-60, 60])
        {
            var board = new GameObject("board").AddComponent<SortingGroup>().transform;
            var mask = new GameObject("mask", board).AddComponent<SpriteMask>();
            mask.Sprite = _sprites.Load("arrow");
            mask.transform.Position = new Vector3(x, -40, 0) / 100;
            mask.transform.LocalScale = new Vector3(1.5f);
            var disc = Show(_sprites.Load("disc"), x, -40);
            disc.IsMasked = true;
            disc.transform.SetParent(board);
        }
        AssertLooksLike("shaders-and-masks");
    }

    [Fact]
    public void An_outline_takes_nothing_from_the_next_drawing_on_the_sheet()
    {
        const string Head = """<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80">""";
        var outline = new Material("Sprites/Outline");
        outline.SetNumber("_OutlineWidth", 10);
        Show(_sprites.Create("block", Head + """<rect width="80" height="80" fill="red"/></svg>"""), -70, 0);
        using var alone = Draw();

        Show(_sprites.Create("empty", Head + "</svg>"), 40, 0).SharedMaterial = outline;
        using var both = Draw();

        Assert.Equal(alone.Pixels, both.Pixels);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_captured_frame_can_be_shown_again(bool inMemory)
    {
        var arrow = Show(_sprites.Load("arrow"), -40, 30);
        using var before = Draw();
        var frame = new Texture(Width, Height, inMemory ? new uint[Width * Height] : null) { IsPremultiplied = true };
        Screen.Capture(frame);
        arrow.enabled = false;
        Show(new Sprite("frame", frame, new Rect(0, 0, Width, Height), new Vector2(Width, Height), new Vector2(0.5f)), 0, 0);
        using var after = Draw();

        Assert.True(before.GetPixelSpan().SequenceEqual(after.GetPixelSpan()));
        if (inMemory)
            Assert.Equal((uint)before.GetPixel(Width / 2 - 40, Height / 2 - 30),
                (uint)ToSkia(frame.Pixels[(Height / 2 + 30) * Width + Width / 2 - 40]));

        static SKColor ToSkia(uint packed) => new((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
    }

    [Fact]
    public void An_odd_height_shows_every_row()
    {
        Assets.Add("art/low.svg",
            """<svg xmlns="http://www.w3.org/2000/svg" width="20" height="6"><path d="M0 0H20V6H0Z" fill="#f00"/></svg>""");
        Show(_sprites.Load("low"), 0, 1.5f);
        using var shown = Draw();
        for (var row = Height / 2 - 3; row < Height / 2; row++)
            Assert.Equal(0xFFFF0000, (uint)shown.GetPixel(Width / 2, row));
    }

    [Fact]
    public void A_broken_drawing_is_named_and_seen()
    {
        Assets.Add("art/broken.svg", Disc.Replace("/>", ">"));
        var broken = new SvgSprites(Assets, Folders.Temporary().Cache, 1);
        Show(broken.Load("broken"), 0, 0);
        using var shown = Draw();

        Assert.Equal(0xFFFF00FF, (uint)shown.GetPixel(Width / 2, Height / 2));
        Assert.Contains(Log.Recent, line => line.Level == LogLevel.Error && line.Text.Contains("\"broken\""));
    }
}
