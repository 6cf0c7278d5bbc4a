using System;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Ui;

/// <summary>The picture of 100 x 100 is shown 300 wide and 200 high; results are in units of 100 pixels.</summary>
public sealed class ImageTests : UiTest
{
    [Theory]
    [InlineData(ImageType.Simple, "0 0 0 0", "0 3 | 0 2", "0 1 | 0 1")]
    [InlineData(ImageType.Sliced, "20 20 20 20", "0 0.2 2.8 3 | 0 0.2 1.8 2", "0 0.2 0.8 1 | 0 0.2 0.8 1")]
    // Across a border at two sides only, the whole drawing grows: it is twice as high here, and so are its ends.
    [InlineData(ImageType.Sliced, "20 0 20 0", "0 0.4 2.6 3 | 0 2", "0 0.2 0.8 1 | 0 1")]
    [InlineData(ImageType.Tiled, "0 0 0 0", "0 1 2 3 | 0 1 2", "0 1 | 0 1")]
    public void Fills_its_rectangle(ImageType type, string border, string places, string uvs)
    {
        var sides = Array.ConvertAll(border.Split(' '), float.Parse);
        var image = Show(new Border(sides[0], sides[1], sides[2], sides[3]));
        image.Type = type;
        Assert.Equal((places, uvs), Shown());
    }

    [Theory]
    [InlineData(FillMethod.Horizontal, false, 0.25f, "0 0.75 | 0 2", "0 0.25 | 0 1")]
    [InlineData(FillMethod.Horizontal, true, 0.25f, "2.25 3 | 0 2", "0.75 1 | 0 1")]
    [InlineData(FillMethod.Vertical, false, 0.5f, "0 3 | 0 1", "0 1 | 0 0.5")]
    [InlineData(FillMethod.Radial, false, 0.25f, "1.5 3 | 1 2", "0.5 1 | 0.5 1")]
    [InlineData(FillMethod.Radial, true, 0.5f, "0 1.5 | 0 1 2", "0 0.5 | 0 0.5 1")]
    public void Is_filled_as_far_as_it_says(FillMethod method, bool fromEnd, float amount, string places, string uvs)
    {
        var image = Show();
        (image.Type, image.FillMethod, image.IsFilledFromEnd, image.FillAmount) = (ImageType.Filled, method, fromEnd, amount);
        Assert.Equal((places, uvs), Shown());
        image.FillAmount = 0;
        Step();
        Assert.Equal(0, List.Commands.Length);
    }

    [Fact]
    public void A_narrow_middle_is_cut_instead_of_squeezed()
    {
        var image = Show(new Border(20, 0, 20, 0));
        image.gameObject.Sized(50, 100);
        Assert.Equal("0 0.2 0.45 0.55 0.8 1 | 0 1", Shown().Uvs);
    }

    [Fact]
    public void Keeps_proportions_and_takes_its_natural_size()
    {
        var image = Show();
        image.PreservesAspect = true;
        Assert.Equal("0.5 2.5 | 0 2", Shown().Places);
        image.SetNativeSize();
        Assert.Equal(new Vector2(100), image.gameObject.Rect!.Size);
        Assert.Equal(new Vector2(100), Screen.RectChild("other").Anchored(Anchor.Top).Image(Square("other")).Rect!.Size);
    }

    private Image Show(Border border = default)
        => Screen.RectChild("picture").Sized(300, 200).Image(Square("picture", border)).GetComponent<Image>()!;

    /// <summary>The different x and y of all corners, from the rectangle's lower left one.</summary>
    private (string Places, string Uvs) Shown()
    {
        Step();
        var vertices = List.Vertices.ToArray();
        return (Join(vertex => vertex.Position + new Vector2(1.5f, 1)), Join(vertex => vertex.Uv));

        string Join(Func<DrawVertex, Vector2> part) => $"{Values(v => part(v).X)} | {Values(v => part(v).Y)}";

        string Values(Func<DrawVertex, float> part)
            => string.Join(' ', vertices.Select(v => MathF.Round(part(v), 3) + 0f).Distinct().Order()
                .Select(v => v.ToString(CultureInfo.InvariantCulture)));
    }
}
