/*
 * Tests the helpers for scene objects: finding children, walking a tree, sorting orders, sprites,
 * curves, texture coordinates, pivots, camera bounds and the top canvas. Build turns a short text
 * into a tree of objects, so the expected paths can be read straight from the test data. The other
 * tests set up one component and compare numbers that can be worked out by hand.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Serialization;

public sealed class SceneHelperTests : GameTest
{
    /// <summary>"a(b(c) d)": objects by one letter each, a capital one is hidden.</summary>
    private static GameObject Build(string tree)
    {
        // The top of the stack is the parent of the next object. An opening bracket pushes the
        // object made last, so it must follow a letter; the first letter has no parent and becomes
        // the root.
        var parents = new Stack<GameObject>();
        GameObject root = null!, last = null!;
        foreach (var letter in tree)
        {
            switch (letter)
            {
                case '(': parents.Push(last); break;
                case ')': parents.Pop(); break;
                case ' ': break;
                default:
                    last = new GameObject($"{char.ToLowerInvariant(letter)}", parents.TryPeek(out var parent) ? parent.transform : null);
                    last.SetActive(char.IsLower(letter));
                    root ??= last;
                    break;
            }
        }
        return root;
    }

    /// <summary>
    /// The search goes level by level, so a/d/x wins over the deeper a/b/c/x. A hidden x is skipped
    /// unless asked for, but a hidden parent does not keep its visible child from being found. The
    /// root itself is no match, and the full name of null is "null".
    /// </summary>
    [Theory]
    [InlineData("a(X b(x))", "a/b/x", "a/x")]
    [InlineData("a(B(x))", "a/b/x", "a/b/x")]
    [InlineData("a(b(c(x)) d(x))", "a/d/x", "a/d/x")]
    [InlineData("x(b)", "null", "null")]
    public void The_nearest_descendant_is_found(string tree, string active, string any)
    {
        var root = Build(tree);
        Assert.Equal((active, any), (root.GetChildBFS("x").GetFullName(), root.GetChildBFS("x", includeInactive: true).GetFullName()));
    }

    [Fact]
    public void A_path_leads_through_hidden_objects()
    {
        var root = Build("a(b B(C(d)))");
        Assert.Equal("a/b", root.GetChild(["b"]).GetFullName());
        // The first b has no children, so the path ends in null although the hidden second b has a
        // c.
        Assert.Null(root.GetChild(["b", "c"]));
        // An empty path leads to the start itself, and a single name is looked up among the direct
        // children only, so c is not found.
        Assert.Same(root, root.GetChild([]));
        Assert.Null(root.GetChild("c"));
    }

    [Fact]
    public void A_walk_ends_with_the_first_false()
    {
        var visited = "";
        // The walk starts with the root and returns false as soon as the callback does, so neither
        // c below b nor its sibling d is visited.
        Assert.False(Build("a(b(c) d)").transform.BrowseTransforms(item =>
        {
            visited += item.Name;
            return item.Name != "b";
        }));
        Assert.Equal("ab", visited);
    }

    [Fact]
    public void A_group_takes_its_content_along_in_the_order()
    {
        var root = Build("a(b(c) d)");
        var own = root.AddComponent<SpriteRenderer>();
        var group = root.GetChild("b")!.AddComponent<SortingGroup>();
        var within = root.GetChild(["b", "c"])!.AddComponent<SpriteRenderer>();
        var other = root.GetChild("d")!.AddComponent<ParticleSystem>();
        (own.SortingOrder, group.SortingOrder) = (5, 9);
        Assert.Equal(5, root.GetSortingOrder());
        // The orders 5 and 9 grow by 10, and so does the particle system's 0. The renderer inside
        // the group stays at 0, because its order counts only within the group, which has already
        // moved.
        root.AddSortingOrder(10);
        Assert.Equal((15, 19, 0, 10), (own.SortingOrder, group.SortingOrder, within.SortingOrder, other.SortingOrder));
    }

    [Theory]
    [InlineData(Direction.Down, 0, false)]
    [InlineData(Direction.Right, 1, false)]
    [InlineData(Direction.Left, 1, true)]
    [InlineData(Direction.Up, 2, false)]
    [InlineData(Direction.None, -1, true)]
    public void A_sprite_faces_its_direction(Direction direction, int shown, bool isMirrored)
    {
        Sprite[] sprites = [Helper.CreateMaskSprite(), Helper.CreateMaskSprite(), Helper.CreateMaskSprite()];
        var renderer = new GameObject().AddComponent<SpriteRenderer>();
        // Starting mirrored shows that Down, Right and Up reset the flip. Left uses the sprite for
        // Right and mirrors it, while None clears the sprite and leaves the flip as it was.
        renderer.FlipX = true;
        renderer.SetSprite(new TripleSprite(sprites[0], sprites[1], sprites[2]), direction);
        Assert.Equal((shown < 0 ? null : sprites[shown], isMirrored), (renderer.Sprite, renderer.FlipX));
    }

    [Fact]
    public void Curves_have_a_point_for_each_step_and_both_ends()
    {
        var line = new GameObject().AddComponent<LineRenderer>();
        Vector3 start = new(0, 0, 3), end = new(2, 0, 3);
        line.SetPositions(start, new Vector3(1, 1, 3), end, 0.01f);
        // A step of 0.01 gives 102 positions, with the exact ends at 0 and 101. The ends keep
        // their Z of 3, but a point between them has Z 0.
        Assert.Equal((102, start, end, 0), (line.PositionCount, line.GetPosition(0), line.GetPosition(101), line.GetPosition(50).Z));
        line.SetPositions(start, start, end, end, start, 0.01f);
        // Five points give 203 positions, one less than twice 102. A step longer than the curve,
        // such as 5 below, leaves just the two ends.
        Assert.Equal(203, line.PositionCount);
        line.SetPositions(start, start, end, end, 5);
        Assert.Equal(2, line.PositionCount);
    }

    /// <summary>Half a texture of 512 x 512, drawn twice as fine as it was designed.</summary>
    [Fact]
    public void Inner_lines_follow_the_texels_not_the_design()
    {
        var sprite = new Sprite("bar", new Texture(512, 512), new Rect(256, 0, 128, 64), new Vector2(64, 32),
            new Vector2(0.25f, 0.5f), new Border(8, 8, 8, 8));
        // The 128 texels stand for a design width of 64, so a border of 8 covers 16 texels: the
        // inner left is (256 + 16) / 512 = 0.53125. The outer four run left, top, right, bottom,
        // but the inner four left, bottom, right, top.
        Assert.Equal([0.5f, 0.125f, 0.75f, 0, 0.53125f, 0.03125f, 0.71875f, 0.09375f], sprite.GetUVs8());
        // These follow the design size at 100 pixels to a unit: 64 * 0.25 / 100 = 0.16 left of the
        // pivot, 0.48 right of it, and 8 / 100 for the border.
        Assert.Equal((0.16f, 0.48f, 0.08f), (sprite.GetExtentLeft(), sprite.GetExtentRight(), sprite.GetBorderLeft()));
        var bare = new Sprite("bare", null, default, new Vector2(64, 32), default, new Border(8, 8, 8, 8));
        // Without a texture there is nothing to divide by, so the coordinates are zeros and
        // GetBorderAndUVs returns false, even though a border is set.
        Assert.Equal(new float[8], bare.GetUVs8());
        Assert.False(bare.GetBorderAndUVs(out _, out _, out _, out _, out _, out _, out _, out _));
    }

    [Theory]
    [InlineData(Pivot.Center, -2, 1, 2, -1, Pivot.Center, Pivot.Center)]
    [InlineData(Pivot.BottomLeft, 0, 2, 4, 0, Pivot.Left, Pivot.Bottom)]
    [InlineData(Pivot.TopRight, -4, 0, 0, -2, Pivot.Right, Pivot.Top)]
    [InlineData(Pivot.Top, -2, 0, 2, -2, Pivot.Center, Pivot.Top)]
    public void A_rectangle_hangs_on_its_pivot(Pivot pivot, float left, float top, float right, float bottom,
        Pivot horizontal, Pivot vertical)
    {
        // The pivot is the origin of a rectangle 4 wide and 2 high, with Y pointing up. For
        // TopRight it therefore reaches from -4 to 0 and from 0 down to -2. An axis the pivot does
        // not name is centred.
        pivot.GetVertices(4, 2, out var l, out var t, out var r, out var b);
        Assert.Equal((left, top, right, bottom), (l, t, r, b));
        Assert.Equal((horizontal, vertical), (pivot.ToHorizontal(), pivot.ToVertical()));
    }

    [Fact]
    public void A_camera_tells_the_edges_of_its_view()
    {
        var camera = new GameObject().At(1, 2).AddComponent<Camera>();
        (camera.OrthographicSize, camera.Aspect) = (5, 0.5f);
        camera.GetBounds(out var left, out var top, out var right, out var bottom);
        Assert.Equal((-1.5f, 7, 3.5f, -3), (left, top, right, bottom));
    }

    [Fact]
    public void The_top_canvas_is_the_last_of_the_highest()
    {
        Canvas? top = null;
        foreach (var order in new[] { 0, 10, 10, 5 })
        {
            var canvas = GameObject.CreateRect($"canvas {order}").AddComponent<Canvas>();
            canvas.SortingOrder = order;
            // Of the two canvases with order 10 the later one is kept, and the last one with order
            // 5 does not replace it.
            top = order == 10 ? canvas : top;
        }
        Assert.Same(top, Context.MainCanvas);
        top!.gameObject.Destroy();
        // No frame passes after Destroy, so the destroyed canvas must be passed over at once in
        // favour of the other one with order 10.
        Assert.Equal(10, Context.MainCanvas!.SortingOrder);
        Assert.NotSame(top, Context.MainCanvas);
    }
}
