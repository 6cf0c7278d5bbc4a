using System.Numerics;
using Engine;
using Pellwright;
using Xunit;
using static ScaleContentPanel;

namespace Game.Tests;

public sealed class ScaleContentTests : GameTest
{
    [Theory]
    [InlineData(ScaleType.Both, 0.8f, 0.8f, 560, 140, 80)]
    [InlineData(ScaleType.Horizontal, 0.8f, 1, 480, 100, 80)]
    [InlineData(ScaleType.Verticle, 1, 0.8f, 400, 140, 80)]
    [InlineData(ScaleType.Non, 1, 1, 400, 100, 100)]
    public void A_text_shrinks_in_a_wider_window_and_gets_a_larger_box(ScaleType axes, float x, float y, int width, int height, int place)
    {
        Host.Size = (900, 1280);
        var panel = GameObject.CreateRect("Text").Hidden().Sized(400, 100).Anchored(Anchor.Center, 0, 100)
            .With<ScaleTextContent>(text => (text.Axes, text.KeepSizeDelta) = (axes, true));
        panel.SetActive(true);
        var rect = panel.Rect!;
        Assert.Equal([x, y, width, height, place],
            new[] { rect.LocalScale.X, rect.LocalScale.Y, rect.Size.X, rect.Size.Y, rect.AnchoredPosition.Y },
            static (a, b) => System.Math.Abs(a - b) < 0.001f);
    }

    [Theory]
    [InlineData(720, 100)]
    [InlineData(960, 40)]
    public void Only_a_tablet_fixes_the_size_of_a_stretched_part(int windowWidth, int width)
    {
        Host.Size = (windowWidth, 1280);
        var part = GameObject.CreateRect("Parent").RectChild("Part").Hidden().Stretched()
            .With<RectTransformSizeCatcher>(static fix => (fix.KeepSize, fix.Stretched, fix.ContentSize) = (true, true, new Vector2(40)));
        part.SetActive(true);
        Assert.Equal(width, part.Rect!.Size.X);
    }
}
