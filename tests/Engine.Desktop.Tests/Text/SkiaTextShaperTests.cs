/*
 * Checks the shaper that turns text into placed glyphs and glyphs into pictures on shared
 * textures, with real fonts from the folder beside the test program. Shape collects the glyphs of
 * a text in a new list, and GetImage is then asked for the picture of one glyph at a size and
 * outline.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Xunit;

namespace Engine.Desktop.Tests.Text;

public sealed class SkiaTextShaperTests
{
    private readonly SkiaTextShaper _shaper = new(Path.Combine(AppContext.BaseDirectory, "fonts"));

    private List<ShapedGlyph> Shape(string text, bool bold = true, bool isRightToLeft = false)
    {
        var glyphs = new List<ShapedGlyph>();
        _shaper.Shape(text, bold, isRightToLeft, glyphs);
        return glyphs;
    }

    /// <summary>
    /// Start is the glyph's index in the text, so reading the text by it gives the order on the
    /// screen. In Hebrew the last letter comes out first, also across a sign of another script in
    /// the middle.
    /// </summary>
    [Theory]
    [InlineData("ab12", false, "ab12")]
    [InlineData("אבג!", true, "!גבא")]
    [InlineData("אב日גד", true, "דג日בא")]
    public void Glyphs_come_from_left_to_right_whatever_the_reading(string text, bool isRightToLeft, string shown)
        => Assert.Equal(shown, string.Concat(Shape(text, isRightToLeft: isRightToLeft).Select(glyph => text[glyph.Start])));

    /// <summary>
    /// The second text has one letter and a code point no font is expected to draw. A single
    /// missing sign is enough for false.
    /// </summary>
    [Theory]
    [InlineData("Français Русский עברית", true)]
    [InlineData("a\U000E0FFF", false)]
    public void Knows_whether_it_has_the_signs_of_a_text(string text, bool canShow) => Assert.Equal(canShow, _shaper.CanShow(text));

    [Fact]
    public void A_font_may_come_as_a_file_and_may_be_broken()
    {
        var font = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans-Bold.ttf"));
        Assert.True(_shaper.AddFallback(font));
        // The first 1000 bytes are only a torn piece of the font. It is refused without an
        // exception, and the shaper still works afterwards.
        Assert.False(_shaper.AddFallback(font[..1000]));
        Assert.True(_shaper.CanShow("ab12"));
    }

    [Fact]
    public void Bold_is_a_wider_cut()
        => Assert.True(Shape("Moves").Sum(glyph => glyph.Advance) > Shape("Moves", bold: false).Sum(glyph => glyph.Advance));

    [Fact]
    public void After_a_page_has_filled_up_old_and_new_letters_lie_together_again()
    {
        var (a, b) = (Shape("a")[0], Shape("b")[0]);
        var first = _shaper.GetImage(a, 40, outline: 0)!.Value.Texture;

        var size = 100;
        // Each new size needs a new picture, which fills the page until one lands on another
        // texture. The range check ends the loop with a failure if that has not happened by size
        // 256.
        while (_shaper.GetImage(b, ++size, outline: 0)!.Value.Texture == first)
            Assert.InRange(size, 0, 256);

        // The "a" was on the first page, so it must have been put on the new one for both textures
        // to be the same.
        Assert.Same(_shaper.GetImage(b, size, outline: 0)!.Value.Texture, _shaper.GetImage(a, 40, outline: 0)!.Value.Texture);
    }

    [Fact]
    public void A_picture_lies_where_the_letter_stands()
    {
        var glyph = Shape("g")[0];
        var filled = _shaper.GetImage(glyph, 40, outline: 0)!.Value;
        var outlined = _shaper.GetImage(glyph, 40, outline: 0.2f)!.Value;

        // Bounds are parts of the font size, not pixels, with 0 at the baseline: the "g" hangs
        // below it by 0.2 to 0.35. An outline of 0.2 widens the picture by about half of that,
        // 0.1, on a side.
        Assert.InRange(filled.Bounds.YMin, -0.35f, -0.2f);
        Assert.InRange(filled.Bounds.YMax, 0.5f, 0.65f);
        Assert.InRange(filled.Bounds.YMin - outlined.Bounds.YMin, 0.07f, 0.13f);
        // A space has nothing to draw, so there is no picture, and callers must expect null.
        Assert.Null(_shaper.GetImage(Shape(" ")[0], 40, outline: 0));
    }
}
