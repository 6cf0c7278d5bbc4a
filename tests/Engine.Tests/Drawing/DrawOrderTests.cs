/*
 * Checks in which order renderers, groups, masks and cameras reach the draw list. Show and Mask
 * make objects whose texture bears their name, and Drawn steps a frame and writes the textures in
 * order, with signs for masks. Most tests change one property at a time and compare that text
 * again, so each expectation builds on the state before it.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

public sealed class DrawOrderTests : DrawingTest
{
    [Fact]
    public void Layer_comes_before_order_and_order_before_the_time_of_making()
    {
        // Made first and with the lowest order, it is still drawn last, because its layer counts
        // before both. Once moved to the default layer, its -9 puts it first.
        var late = Show("ui", layer: SortingLayer.Ui, order: -9);
        Show("b", order: 1);
        var first = Show("c");
        Show("d");
        Show("a", order: -1);
        Assert.Equal("a c d b ui", Drawn());

        first.enabled = false;
        late.SortingLayerId = SortingLayer.Default;
        Assert.Equal("ui a d b", Drawn());
        // Being switched off and on does not count as being made anew: "c" returns to its place
        // before "d".
        first.enabled = true;
        Assert.Equal("ui a c d b", Drawn());
    }

    [Fact]
    public void A_group_is_drawn_as_one_whatever_stands_in_it()
    {
        var car = new GameObject("car");
        var body = Show("body", car.transform, order: 50);
        // Being a child has no effect on the order without a group: 7 lies between the shadow's
        // -50 and the road's 10.
        var wheels = new GameObject("wheels", body.transform);
        Show("wheel", wheels.transform, order: 7);
        Show("shadow", car.transform, order: -50);
        Show("road", order: 10);
        Assert.Equal("shadow wheel road body", Drawn());

        // The car now takes part as one thing of order 0, before the road's 10. The 50 of the body
        // counts only inside the car.
        var group = car.AddComponent<SortingGroup>();
        Assert.Equal("shadow wheel body road", Drawn());
        group.SortingOrder = 11;
        // A group in a group is sorted among the things of the outer one: 51 comes after the
        // body's 50.
        wheels.AddComponent<SortingGroup>().SortingOrder = 51;
        Assert.Equal("road shadow body wheel", Drawn());

        Show("light", wheels.transform, order: 999);
        // On its own, the group of the wheels is compared with the road (10) and the car (11). Its
        // 51 keeps it last, until 0 brings it to the front.
        wheels.transform.SetParent(null);
        Assert.Equal("road shadow body wheel light", Drawn());
        wheels.GetComponent<SortingGroup>()!.SortingOrder = 0;
        Assert.Equal("wheel light road shadow body", Drawn());

        group.Destroy();
        // Destroying takes effect with a step. The car's things then stand alone again, while the
        // wheels stay a group of order 0.
        Step();
        Assert.Equal("shadow wheel light road body", Drawn());
    }

    [Fact]
    public void Two_boards_have_a_mask_each()
    {
        Mask("game mask", 0, 99);
        Mask("info mask", 100, 200);
        Show("game", order: 1).IsMasked = true;
        Show("hud", order: 2);
        Show("game too", order: 99).IsMasked = true;
        var info = Show("info", order: 150);
        info.IsMasked = true;
        // A mask is added before the first thing that needs it and stays while "hud" is drawn
        // without using it. It is taken away only when the next mask has to be added.
        Assert.Equal("+game mask (game) hud (game too) -game mask +info mask (info)", Drawn());

        // 201 lies outside both ranges. A masked thing without a mask is not drawn, and the mask
        // that nobody needs is left out too.
        info.SortingOrder = 201;
        Assert.Equal("+game mask (game) hud (game too)", Drawn());
        info.IsMasked = false;
        Assert.Equal("+game mask (game) hud (game too) info", Drawn());
    }

    [Fact]
    public void A_mask_in_a_group_shows_that_group_only_and_one_outside_all_of_it()
    {
        var board = new GameObject("board").AddComponent<SortingGroup>();
        board.SortingOrder = 5;
        var car = new GameObject("car", board.transform).AddComponent<SortingGroup>();
        Show("body", car.transform, order: 1000).IsMasked = true;
        Show("outside").IsMasked = true;
        var mask = Mask("inner", 0, 0);
        // Without a range it applies to the whole group it stands in, also to the car's group
        // inside. "outside" finds no mask and stays hidden.
        mask.HasRange = false;
        mask.transform.SetParent(board.transform);
        Assert.Equal("+inner (body)", Drawn());

        // The range 4 to 5 is compared with the board's order 5, not with the body's 1000. Both
        // masks then apply to the body.
        Mask("outer", 4, 5);
        Assert.Equal("+inner +outer (body)", Drawn());
    }

    [Fact]
    public void Cameras_draw_in_their_depth_what_they_see()
    {
        Show("near");
        Show("far").transform.Position = new Vector3(100, 0, 0);
        // Half the view is 2.8125 wide and the square reaches from 2.8 to 3.8, so a sliver of it
        // is still seen.
        Show("edge").transform.Position = new Vector3(3.3f, 0, 0);
        var hidden = Show("other layer");
        hidden.gameObject.Layer = 3;
        Camera.CullingMask = ~(1 << 3);
        Assert.Equal("near edge", Drawn());

        var second = new GameObject("second").AddComponent<Camera>();
        (second.Depth, second.CullingMask, second.Background) = (-1, 1 << 3, null);
        // The lower depth draws first, so the second camera's layer comes before what the first
        // one sees.
        Assert.Equal("other layer near edge", Drawn());
        Assert.Equal(2, List.Passes.Length);
        // What lies under an opaque camera would be covered, so the pass of the second camera is
        // dropped.
        Camera.IsOpaque = true;
        Assert.Equal("near edge", Drawn());
        Assert.Same(second, Camera.Main);
        second.IsMain = false;
        Assert.Same(Camera, Camera.Main);
        Camera.gameObject.Destroy();
        Assert.Null(Camera.Main);
    }

    [Fact]
    public void A_renderer_that_fails_is_told_and_spoils_nothing()
    {
        var bad = new GameObject("bad").AddComponent<BadRenderer>();
        Show("good");
        // The exception stays within the one renderer: the others are drawn, the log names the
        // object and its type, and the component lives on.
        Assert.Equal("good", Drawn());
        Assert.Contains(Game.LogLines, line => line.Text.StartsWith("bad (BadRenderer)", System.StringComparison.Ordinal));
        Assert.True(bad.Exists());
    }

    private static SpriteMask Mask(string name, int back, int front)
    {
        var mask = new GameObject(name).AddComponent<SpriteMask>();
        (mask.Sprite, mask.HasRange, mask.BackSortingOrder, mask.FrontSortingOrder) = (Square(name), true, back, front);
        return mask;
    }

    private sealed class BadRenderer : Renderer
    {
        protected override void Draw(DrawList list, in DrawState state) => throw new System.InvalidOperationException("no");
    }
}
