using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Ui;

public sealed class CanvasTests : UiTest
{
    [Theory]
    [InlineData(720, 1280, "0 0 720 1280", "0 0 720 1280")]
    [InlineData(360, 640, "0 0 360 640", "0 0 360 640")]
    [InlineData(720, 1600, "0 0 720 1600", "0 0 720 1600")]
    [InlineData(1920, 1280, "600 0 720 1280", "0 0 1920 1280")]
    public void The_design_fits_into_every_window(int width, int height, string design, string cover)
    {
        var shade = Screen.RectChild("shade").With<WindowCover>();
        Step();
        Host.Size = (width, height);
        Step();
        Assert.Equal(design, Place(Screen));
        Assert.Equal(cover, Place(shade));

        Camera.transform.Position = new Vector3(0, 50, 0);
        Step();
        Assert.Equal(design, Place(Screen));
        Assert.Equal(cover, Place(shade));
    }

    [Fact]
    public void The_order_of_the_tree_is_the_order_of_drawing()
    {
        var back = Screen.RectChild("back").Image(Square("back"));
        back.RectChild("on back").Image(Square("on back"));
        var front = Screen.RectChild("front").Image(Square("front"));
        Assert.Equal("back on back front", Drawn());

        front.transform.SetAsFirstSibling();
        Assert.Equal("front back on back", Drawn());

        var lifted = back.AddComponent<Canvas>();
        Assert.Equal("front back on back", Drawn());
        (lifted.OverridesSorting, lifted.SortingOrder) = (true, -1);
        Assert.Equal("back on back front", Drawn());
        lifted.SortingOrder = 1;
        Assert.Equal("front back on back", Drawn());

        front.SetActive(false);
        back.transform.SetParent(null);
        Assert.Equal("back on back", Drawn());
        lifted.Destroy();
        Step();
        Assert.Equal("", Drawn());
    }

    [Fact]
    public void A_group_fades_all_below_it_and_groups_multiply()
    {
        var outer = Screen.RectChild("outer").With<CanvasGroup>(group => group.Alpha = 0.5f);
        var inner = outer.RectChild("inner").With<CanvasGroup>(group => group.Alpha = 0.5f);
        inner.RectChild("picture").Image(Color.White);
        Assert.Equal([0.25f], Alphas());

        inner.GetComponent<CanvasGroup>()!.IgnoresParent = true;
        Assert.Equal([0.5f], Alphas());
        inner.GetComponent<CanvasGroup>()!.Alpha = 0;
        Assert.Empty(Alphas());

        IEnumerable<float> Alphas()
        {
            Step();
            return [.. List.Vertices.ToArray().Select(vertex => System.MathF.Round((vertex.Color >> 24) / 255f, 2)).Distinct()];
        }
    }

    [Fact]
    public void A_mask_cuts_what_reaches_over_its_edge()
    {
        var window = Screen.RectChild("window").Sized(200, 100).With<RectMask>();
        var picture = window.RectChild("picture").Image(Square("picture")).Sized(100, 100);
        Assert.Equal((-0.5f, 0.5f, 0f, 1f), Shown());

        picture.Anchored(Anchor.Right, 50);
        Assert.Equal((0.5f, 1f, 0f, 0.5f), Shown());

        window.transform.LocalAngle = 90;
        picture.Anchored(Anchor.Center).Sized(400, 100);
        Assert.Equal((-0.5f, 0.5f, 0.25f, 0.75f), Shown());

        window.RectChild("inner").Sized(50, 100).Anchored(Anchor.Left).With<RectMask>();
        window.transform.LocalAngle = 0;
        picture.transform.SetParent(window.transform.GetChild(1), worldPositionStays: false);
        picture.Sized(400, 100);
        Assert.Equal((-1f, -0.5f, 0.4375f, 0.5625f), Shown());

        picture.Anchored(Anchor.Left, 60);
        Step();
        Assert.Equal(0, List.Commands.Length);

        (float Left, float Right, float UvLeft, float UvRight) Shown()
        {
            Step();
            var vertices = List.Vertices.ToArray();
            return (Round(vertices.Min(v => v.Position.X)), Round(vertices.Max(v => v.Position.X)),
                Round(vertices.Min(v => v.Uv.X)), Round(vertices.Max(v => v.Uv.X)));
        }

        static float Round(float value) => System.MathF.Round(value, 4);
    }
}
