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
    private readonly UiText text;

    public TextTests()
    {
        text = Screen.RectChild("text").Sized(100, 100).AddComponent<UiText>();
        (text.FontSize, text.Alignment) = (10, Anchor.TopLeft);
    }

    [Theory]
    [InlineData("one two three", 200, "one two three")]
    [InlineData("one two three", 50, "one two|three")]
    [InlineData("one two three", 20, "one|two|thre|e")]
    [InlineData("one  two\n\n three", 200, "one  two|| three")]
    [InlineData("<b>one</b>two <color=red>th</color>ree", 40, "onetwo|three")]
    [InlineData("日本語、日本「語」です", 30, "日本|語、日|本|「語」|です")]
    [InlineData("ไทยเก่า", 24, "ไทย|เก่า")]
    public void BreaksBetweenWords(string written, float width, string lines)
    {
        Assert.Equal(lines, Shown(written, width));
    }

    [Theory]
    [InlineData("אבג דה", 100, "הד גבא")]
    [InlineData("אבג דה", 20, "גבא|הד")]
    [InlineData("אבג 123 דה", 100, "הד 123 גבא")]
    [InlineData("אבג one two דה", 100, "הד one two גבא")]
    [InlineData("say אבג דה now", 100, "say הד גבא now")]
    [InlineData("אב<b>גד</b> ה", 100, "ה דגבא")]
    [InlineData("ab אב 12 ג!", 100, "ab ג 12 בא!")]
    [InlineData("אב 1,240 ab.", 100, ".ab 1,240 בא")]
    public void ScriptsFromTheRightRunToTheLeft(string written, float width, string lines)
    {
        Assert.Equal(lines, Shown(written, width));
    }

    [Theory]
    [InlineData(Anchor.TopLeft, 0, 89)]
    [InlineData(Anchor.Top, 41, 89)]
    [InlineData(Anchor.Right, 82, 46)]
    [InlineData(Anchor.BottomRight, 82, 3)]
    public void StandsAtOneOfNinePlaces(Anchor alignment, float left, float baseline)
    {
        text.Text = "one";
        text.Alignment = alignment;
        var first = Quads()[0];
        Assert.Equal((left, baseline), (MathF.Round(first.XMin, 2), MathF.Round(first.YMin, 2)));
    }

    [Fact]
    public void MeasuresAsItDraws()
    {
        text.Text = "one two <size=20>three</size>";
        Assert.Equal(42 + 48, text.PreferredWidth, 2);
        Assert.Equal(27.2f, text.PreferredHeight, 2);
        text.gameObject.Sized(50, 100);
        Assert.Equal(27.2f + 13.6f, text.PreferredHeight, 2);
        Assert.Equal(40.8f, text.GetPreferredSize("one\ntwo two", 20).Y, 2);
        Assert.Equal(100 - 13.6f - 21.4f, Quads()[^1].YMin, 2);
        text.Text = "";
        Assert.Equal(0, text.PreferredHeight);

        text.Text = "one two";
        text.gameObject.With<ContentSizeFitter>(fitter => (fitter.FitsWidth, fitter.FitsHeight) = (true, true));
        Step();
        Assert.Equal(new Vector2(39, 13.6f), text.Rect.Size);
        text.Text = "one";
        Step();
        Assert.Equal(18, text.Rect.Width, 2);
    }

    [Fact]
    public void ShrinksUntilItFitsWithoutCuttingWords()
    {
        (text.AutoSize, text.FontSize) = (true, 40);
        text.Text = "one thrones";
        Assert.InRange(Quads()[^1].XMax, 97, 100);

        text.Text = "one three one three one three one three one three";
        var quads = Quads();
        Assert.All(quads, quad => Assert.InRange(quad.YMin, 0, 100));
        text.AutoSize = false;
        Assert.True(Quads()[0].Height > quads[0].Height * 2);
    }

    [Theory]
    [InlineData("5 < 6 and <b", "5 < 6 and <b")]
    [InlineData("<none>a</b>", "<none>a</b>")]
    [InlineData("<size=x>a <color=#12>b", "<size=x>a <color=#12>b")]
    public void WhatIsNoMarkIsText(string written, string lines)
    {
        Assert.Equal(lines, Shown(written, 700));
    }

    [Fact]
    public void MarksCloseInAnyOrderAndPicturesStandAmongLetters()
    {
        Assets.Add("art/text/2.svg", "<svg width=\"200\" height=\"100\"></svg>");
        text.TextMaterial = new TextMaterial();
        text.Text = "<color=red>a<size=20>b</color>c</size>d<sprite index=2>e";

        Assert.Equal(6, text.LetterCount);
        Assert.Equal([7, 14, 14, 7, 12, 7], Quads().Select(quad => (int)MathF.Round(quad.Height)));
        var colors = List.Vertices;
        Assert.Equal([Color.Parse("#ff0000").Packed, Color.Parse("#ff0000").Packed, uint.MaxValue], [colors[0].Color, colors[4].Color, colors[8].Color]);
        Assert.Equal(["letters", "text/2", "letters"], List.Commands.ToArray().Select(command => command.State.Texture!.Name));

        text.HasMarks = false;
        Assert.Equal(text.Text.Length, text.LetterCount);
    }

    [Fact]
    public void ShadowsAndOutlinesLieBelowAllLetters()
    {
        text.TextMaterial = new TextMaterial { Outline = Color.Black, Shadow = Color.Parse("#00ff00"), ShadowOffset = new(0, -0.1f), OutlineWidth = 0.2f };
        text.Color = Color.White.WithAlpha(0.5f);
        text.BottomColor = Color.Black.WithAlpha(0.5f);
        text.Text = "ab";
        var quads = Quads();
        Assert.Equal([9, 9, 9, 9, 7, 7], quads.Select(quad => (int)MathF.Round(quad.Height)));
        Assert.Equal(-1, quads[0].YMin - quads[2].YMin, 3);
        Assert.Equal([0x8000FF00, 0x80000000, 0x80000000], [List.Vertices[0].Color, List.Vertices[8].Color, List.Vertices[16].Color]);
        Assert.Equal(0.97f, Color.Unpack(List.Vertices[17].Color).R, 2);
    }

    [Fact]
    public void LettersAreDrawnOnWholePixelsWhenTheirTextRests()
    {
        text.Text = "one";
        text.gameObject.Anchored(Anchor.Center, 0.3f, 0.4f);
        Step();
        Step();
        Assert.All(Corners(), corner => Assert.Equal(0, corner - MathF.Round(corner), 1));

        text.gameObject.Anchored(Anchor.Center, 0.8f, 20.1f);
        Assert.Contains(Corners(), corner => Math.Abs(corner - MathF.Round(corner)) > 0.2f);
        Assert.All(Corners(), corner => Assert.Equal(0, corner - MathF.Round(corner), 1));

        IEnumerable<float> Corners() => Quads().Select(quad => text.transform.ToWorld(new Vector3(quad.Position + text.Rect.Position, 0)).Y * 100);
    }

    [Fact]
    public void LettersAppearOneByOneInTheirPlaces()
    {
        text.Alignment = Anchor.Center;
        text.Text = "one <b>two</b>";
        var all = Quads();
        text.VisibleLetters = 5;
        Assert.Equal(all[..4], Quads());
        text.VisibleLetters = 0;
        Assert.Empty(Quads());
    }

    [Fact]
    public void StandsInTheWorldWithoutACanvas()
    {
        text.gameObject.SetActive(false);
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
        var corner = text.Rect.Position;
        for (var i = 0; i + 3 < List.Vertices.Length; i += 4)
        {
            var low = text.transform.ToLocal(new Vector3(List.Vertices[i].Position, 0));
            var high = text.transform.ToLocal(new Vector3(List.Vertices[i + 3].Position, 0));
            result.Add(new Rect(low.X - corner.X, low.Y - corner.Y, high.X - low.X, high.Y - low.Y));
        }
        return [.. result];
    }

    private string Shown(string written, float width)
    {
        text.gameObject.Sized(width, 500);
        text.Text = written;
        return Shown();
    }

    /// <summary>The lines as one sees them from left to right.</summary>
    private string Shown()
    {
        var quads = Quads();
        var result = "";
        var line = text.Rect.Height - 10.7f;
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
