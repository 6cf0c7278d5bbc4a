using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Tests.Ui;
using Xunit;

namespace Engine.Tests.Text;

/// <summary>Most letters are 6 pixels wide at a size of 10; t, r, spaces and points are 3. A line is 13.6 high.</summary>
public sealed class TextTests : UiTest
{
    private readonly UiText _text;

    public TextTests()
    {
        _text = Screen.RectChild("text").Sized(100, 100).AddComponent<UiText>();
        (_text.FontSize, _text.Alignment) = (10, Anchor.TopLeft);
    }

    [Theory]
    [InlineData("one two three", 200, "one two three")]
    [InlineData("one two three", 50, "one two|three")]
    [InlineData("one two three", 20, "one|two|thre|e")]
    [InlineData("one two three four a", 90, "one two|three four a")]
    [InlineData("one  two\n\n three", 200, "one  two|| three")]
    [InlineData("<b>one</b>two <color=red>th</color>ree", 40, "onetwo|three")]
    [InlineData("日本語、日本「語」文字", 30, "日本|語、日|本|「語」|文字")]
    [InlineData("日本のコイン", 40, "日本の|コイン")]
    [InlineData("車をそろえて給油し、道をあけよう。", 70, "車をそろえて|給油し、道を|あけよう。")]
    [InlineData("ไทยเก่า", 24, "ไทย|เก่า")]
    public void Breaks_between_words(string written, float width, string lines)
    {
        Assert.Equal(lines, Shown(written, width));
    }

    [Fact]
    public void Earlier_lines_stay_while_one_types()
    {
        _text.HasMarks = false;
        Assert.Equal("one two three four|a", Shown("one two three four a", 90));
    }

    [Theory]
    [InlineData("אבג דה", 100, "הד גבא")]
    [InlineData("אבג דה", 20, "גבא|  הד")]
    [InlineData("אבג 123 דה", 100, "הד 123 גבא")]
    [InlineData("אבג one two דה", 100, "הד one two גבא")]
    [InlineData("say אבג דה now", 100, "say הד גבא now")]
    [InlineData("אב<b>גד</b> ה", 100, "ה דגבא")]
    [InlineData("ab אב 12 ג!", 100, "ab ג 12 בא!")]
    [InlineData("אב 1,240 ab.", 100, ".ab 1,240 בא")]
    [InlineData("+5 אב", 100, "בא +5")]
    [InlineData("אב 50%: $4.99!", 100, "!$4.99 :50% בא")]
    [InlineData("אב Ann 12!", 100, "!Ann 12 בא")]
    [InlineData("א-10 ב 3 4", 100, "4 3 ב 10-א")]
    [InlineData("ab אב 12", 100, "ab 12 בא")]
    public void Scripts_from_the_right_run_to_the_left(string written, float width, string lines)
    {
        Assert.Equal(lines, Shown(written, width));
    }

    [Theory]
    [InlineData(Anchor.TopLeft, 0, 89)]
    [InlineData(Anchor.Top, 41, 89)]
    [InlineData(Anchor.Right, 82, 46)]
    [InlineData(Anchor.BottomRight, 82, 3)]
    public void Stands_at_one_of_nine_places(Anchor alignment, float left, float baseline)
    {
        _text.Text = "one";
        _text.Alignment = alignment;
        var first = Quads()[0];
        Assert.Equal((left, baseline), (MathF.Round(first.XMin, 2), MathF.Round(first.YMin, 2)));
    }

    [Fact]
    public void Measures_as_it_draws()
    {
        _text.Text = "one two <size=20>three</size>";
        Assert.Equal(42 + 48, _text.PreferredWidth, 2);
        Assert.Equal(27.2f, _text.PreferredHeight, 2);
        _text.gameObject.Sized(50, 100);
        Assert.Equal(27.2f + 13.6f, _text.PreferredHeight, 2);
        Assert.Equal(40.8f, _text.GetPreferredSize("one\ntwo two", 20).Y, 2);
        Assert.Equal(100 - 13.6f - 21.4f, Quads()[^1].YMin, 2);
        _text.Text = "one";
        Assert.Equal(3, _text.LetterCount);
        Assert.Equal(13.6f, _text.Fit.Area.Height, 2);
        _text.Text = "";
        Assert.Equal(0, _text.PreferredHeight);

        _text.Text = "one two";
        _text.gameObject.With<ContentSizeFitter>(fitter => (fitter.FitsWidth, fitter.FitsHeight) = (true, true));
        Step();
        Assert.Equal(new Vector2(39, 13.6f), _text.Rect.Size);
        _text.Text = "one";
        Step();
        Assert.Equal(18, _text.Rect.Width, 2);
    }

    [Fact]
    public void Shrinks_until_it_fits_without_cutting_words()
    {
        (_text.AutoSize, _text.FontSize) = (true, 40);
        _text.Text = "one thrones";
        Assert.InRange(Quads()[^1].XMax, 97, 100);

        _text.Text = "one three one three one three one three one three";
        var quads = Quads();
        Assert.All(quads, quad => Assert.InRange(quad.YMin, 0, 100));
        _text.AutoSize = false;
        Assert.True(Quads()[0].Height > quads[0].Height * 2);
    }

    [Theory]
    [InlineData("5 < 6 and <b", "5 < 6 and <b")]
    [InlineData("<none>a</b>", "<none>a</b>")]
    [InlineData("<size=x>a <color=#12>b", "<size=x>a <color=#12>b")]
    public void What_is_no_mark_is_text(string written, string lines)
    {
        Assert.Equal(lines, Shown(written, 700));
    }

    [Fact]
    public void Marks_close_in_any_order_and_pictures_stand_among_letters()
    {
        Assets.Add("art/text/2.svg", "<svg width=\"200\" height=\"100\"></svg>");
        _text.TextMaterial = new TextMaterial();
        _text.Text = "<color=red>a<size=20>b</color>c</size>d<sprite index=2>e";

        Assert.Equal(6, _text.LetterCount);
        Assert.Equal([7, 14, 14, 7, 12, 7], Quads().Select(quad => (int)MathF.Round(quad.Height)));
        var colors = List.Vertices;
        Assert.Equal([Color.Parse("#ff0000").Packed, Color.Parse("#ff0000").Packed, uint.MaxValue],
            [colors[0].Color, colors[4].Color, colors[8].Color]);
        Assert.Equal(["letters", "text/2", "letters"], List.Commands.ToArray().Select(command => command.State.Texture!.Name));

        _text.HasMarks = false;
        Assert.Equal(_text.Text.Length, _text.LetterCount);
    }

    [Fact]
    public void Shadows_and_outlines_lie_below_all_letters()
    {
        _text.TextMaterial = new TextMaterial
        {
            Outline = Color.Black,
            Shadow = Color.Parse("#00ff00"),
            ShadowOffset = new(0, -0.1f),
            OutlineWidth = 0.2f
        };
        _text.Color = Color.White.WithAlpha(0.5f);
        _text.BottomColor = Color.Black.WithAlpha(0.5f);
        _text.Text = "ab";
        var quads = Quads();
        Assert.Equal([9, 9, 9, 9, 7, 7], quads.Select(quad => (int)MathF.Round(quad.Height)));
        Assert.Equal(-1, quads[0].YMin - quads[2].YMin, 3);
        Assert.Equal([0x8000FF00, 0x80000000, 0x80000000], [List.Vertices[0].Color, List.Vertices[8].Color, List.Vertices[16].Color]);
        Assert.Equal(0.97f, Color.Unpack(List.Vertices[17].Color).R, 2);
    }

    [Fact]
    public void Letters_are_drawn_on_whole_pixels_when_their_text_rests()
    {
        _text.Text = "one";
        _text.gameObject.Anchored(Anchor.Center, 0.3f, 0.4f);
        Step();
        Step();
        Assert.All(Corners(), corner => Assert.Equal(0, corner - MathF.Round(corner), 1));

        _text.gameObject.Anchored(Anchor.Center, 0.8f, 20.1f);
        Assert.Contains(Corners(), corner => Math.Abs(corner - MathF.Round(corner)) > 0.2f);
        Assert.All(Corners(), corner => Assert.Equal(0, corner - MathF.Round(corner), 1));

        _text.gameObject.Scaled(1.2f);
        Step();
        Assert.All(Corners(), corner => Assert.Equal(0, corner - MathF.Round(corner), 1));

        IEnumerable<float> Corners()
            => Quads().Select(quad => _text.transform.ToWorld(new Vector3(quad.Position + _text.Rect.Position, 0)).Y * 100);
    }

    [Fact]
    public void Letters_appear_one_by_one_in_their_places()
    {
        _text.Alignment = Anchor.Center;
        _text.Text = "one <b>two</b>";
        var all = Quads();
        _text.VisibleLetters = 5;
        Assert.Equal(all[..4], Quads());
        _text.VisibleLetters = 0;
        Assert.Empty(Quads());
    }

    [Fact]
    public void Stands_in_the_world_without_a_canvas()
    {
        _text.gameObject.SetActive(false);
        var score = new GameObject("score").At(1, 2).AddComponent<WorldText>();
        (score.FontSize, score.Text, score.Alignment) = (100, "ab", Anchor.Left);
        Show("behind", order: -1);
        Assert.Equal("behind letters", Drawn());
        Assert.Equal(new Vector2(1.2f, 1.36f), score.Size);
        var first = List.Vertices[4].Position;
        Assert.Equal((1f, 2 + 0.68f - 1.07f), (first.X, MathF.Round(first.Y, 4)));

        (score.Width, score.Color) = (0.7f, Color.Black);
        Step();
        Assert.Equal(new Vector2(0.6f, 2.72f), score.Size);
        Assert.Equal(Color.Black.Packed, List.Vertices[4].Color);

        var grey = new Material("Sprites/Grayscale");
        score.SharedMaterial = grey;
        Step();
        Assert.Same(grey, List.Commands[1].State.Material);
    }

    /// <summary>In pixels from the lower left corner of the text's rectangle.</summary>
    private Rect[] Quads()
    {
        Step();
        var result = new List<Rect>();
        var corner = _text.Rect.Position;
        for (var i = 0; i + 3 < List.Vertices.Length; i += 4)
        {
            var low = _text.transform.ToLocal(new Vector3(List.Vertices[i].Position, 0));
            var high = _text.transform.ToLocal(new Vector3(List.Vertices[i + 3].Position, 0));
            result.Add(new Rect(low.X - corner.X, low.Y - corner.Y, high.X - low.X, high.Y - low.Y));
        }
        return [.. result];
    }

    private string Shown(string written, float width)
    {
        _text.gameObject.Sized(width, 500);
        _text.Text = written;
        return Shown();
    }

    /// <summary>The lines as one sees them from left to right.</summary>
    private string Shown()
    {
        var quads = Quads();
        var result = "";
        var line = _text.Rect.Height - 10.7f;
        var at = 0f;
        for (var i = 0; i < quads.Length; i++)
        {
            for (; quads[i].YMin < line - 5; line -= 13.6f)
                (result, at) = (result + "|", 0);
            var spaces = (int)MathF.Round((quads[i].XMin - at) / 3);
            result += new string(' ', spaces) + (char)MathF.Round(List.Vertices[i * 4].Uv.X);
            at = quads[i].XMax;
        }
        return result;
    }
}
