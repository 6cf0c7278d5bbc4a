using System.Numerics;
using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class FlipHorizontalUITests : GameTest
{
    [Theory]
    [InlineData(400, ViewRewardLocation.Left, 0, 0.1f, 1)]
    [InlineData(400, ViewRewardLocation.Right, 1, 0.9f, -1)]
    [InlineData(50, ViewRewardLocation.Left, 0, 0.2f, 1)]
    [InlineData(400, ViewRewardLocation.Center, 0.5f, 0.5f, 1)]
    [InlineData(400, ViewRewardLocation.Non, 0.3f, 0.3f, -1)]
    public void A_bubble_opens_to_the_side_that_it_is_told(float width, ViewRewardLocation location, float anchor, float pivot, float scale)
    {
        var (bubble, arrow, flip) = Create();
        flip.OnFLip(width, location);
        Assert.Equal((anchor, pivot, scale), (bubble.AnchorMin.X, bubble.Pivot.X, bubble.LocalScale.X));
        Assert.Equal(bubble.AnchorMin, bubble.AnchorMax);
        Assert.Equal(location == ViewRewardLocation.Center ? 0.5f : 0.2f, arrow.Pivot.X);
    }

    [Fact]
    public void The_arrow_comes_back_from_the_middle_to_its_own_place()
    {
        var (_, arrow, flip) = Create();
        flip.OnCenter();
        flip.OnCenter();
        Assert.Equal(new Vector2(0, 9), arrow.AnchoredPosition);
        flip.OnFLip(isLeft: false);
        Assert.Equal((new Vector2(7, 9), 0.2f), (arrow.AnchoredPosition, arrow.Pivot.X));
    }

    private static (RectTransform Bubble, RectTransform Arrow, FlipHorizontalUI Flip) Create()
    {
        var bubble = GameObject.CreateRect("Bubble").Rect!;
        var arrow = bubble.gameObject.RectChild("Arrow").Rect!;
        (bubble.AnchorMin, bubble.AnchorMax, bubble.Pivot) = (new Vector2(0.3f), new Vector2(0.3f), new Vector2(0.3f));
        bubble.LocalScale = new Vector3(-1, 1, 1);
        (arrow.Pivot, arrow.AnchoredPosition) = (new Vector2(0.2f), new Vector2(7, 9));
        var flip = bubble.gameObject.AddComponent<FlipHorizontalUI>();
        (flip.AnchorFlip, flip.AnchorArrow, flip.ScaleFlip, flip.DeltaPosPivot, flip.MinWidth) = (bubble, arrow, bubble, 40, 200);
        return (bubble, arrow, flip);
    }
}
