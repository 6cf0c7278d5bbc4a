/*
 * Checks the vertices, texture coordinates and triangles that UIMeshBehaviour produces, and the
 * slice coordinates that UVs computes for a sprite in an atlas. The mesh tests put a drawing
 * action into Shape and run a frame; the host then hands the finished draw list to this class,
 * which registered itself as the watcher. The atlas tests need no frame and call UVs directly.
 */
using System;
using System.Linq;
using System.Numerics;
using Engine;
using Pellwright;
using Xunit;
using UV4 = Nimbril.UV4;

namespace Game.Tests;

public sealed class UIMeshTests : GameTest, IFrameRenderer
{
    private readonly Shape _shape;
    private DrawVertex[] _vertices = [];
    private int[] _indices = [];

    public UIMeshTests()
    {
        Host.Watcher = this;
        new GameObject("Camera").With<Camera>();
        _shape = GameObject.CreateRect("Canvas").With<Canvas>().RectChild("Shape").AddComponent<Shape>();
    }

    /// <summary>Which corner of the texture each vertex shows: 0 left bottom, 1 left top, 2 right bottom, 3 right top.</summary>
    private string Corners => string.Concat(_vertices.Select(static vertex => (int)(vertex.Uv.X * 2 + vertex.Uv.Y)));

    /// <summary>
    /// Copies the lists into arrays, so the assertions read the frame that the last Step drew.
    /// </summary>
    void IFrameRenderer.Draw(DrawList list) => (_vertices, _indices) = (list.Vertices.ToArray(), list.Indices.ToArray());

    void IFrameRenderer.Capture(Texture into) { }

    /// <summary>
    /// A flip changes only the corners and keeps the cut from vertex 0 to 3. A turn also swaps the
    /// sides, so the 4 by 2 quad puts vertex 3 at (1, 2) instead of (2, 1), and the cut runs
    /// between vertices 1 and 2.
    /// </summary>
    [Theory]
    [InlineData(UVTransformType.None, "0123", "013032", 2, 1)]
    [InlineData(UVTransformType.FlipHorizontal, "2301", "013032", 2, 1)]
    [InlineData(UVTransformType.FlipVertical, "1032", "013032", 2, 1)]
    [InlineData(UVTransformType.FlipAll, "3210", "013032", 2, 1)]
    [InlineData(UVTransformType.RotateLeft, "1302", "132120", 1, 2)]
    [InlineData(UVTransformType.RotateRight, "2031", "201213", 1, 2)]
    public void A_quad_is_flipped_or_turned_with_its_cut(UVTransformType type, string corners, string triangles, float right, float top)
    {
        _shape.Draw = (shape, mesh) => shape.Quad(mesh, type);
        Step();
        Assert.Equal((corners, triangles, new Vector2(right, top)), (Corners, string.Concat(_indices), _vertices[3].Position));
    }

    [Fact]
    public void Triangles_cover_the_named_halves_and_count_on_from_each_other()
    {
        _shape.Draw = static (shape, mesh) => Array.ForEach(Enum.GetValues<UIMeshBehaviour.TriangleType>(), half => shape.Half(mesh, half));
        Step();
        Assert.Equal("013213201032", Corners);
        // The indices run from 0 to 11 for four triangles, so each one adds three vertices of its
        // own and counts on from those already in the mesh.
        Assert.Equal(Enumerable.Range(0, 12), _indices);
        // The rectangle and its texture area are both the unit square, so position and texture
        // coordinate must match at each vertex.
        Assert.All(_vertices, static vertex => Assert.Equal(vertex.Uv, vertex.Position));
    }

    /// <summary>
    /// Three assignments give two builds: the first sprite causes one, the same sprite again none,
    /// and null counts as a different sprite.
    /// </summary>
    [Fact]
    public void Only_another_sprite_builds_it_again()
    {
        var builds = 0;
        _shape.Draw = (_, _) => builds++;
        var sprite = CreateAtlasSprite();
        foreach (var next in new[] { sprite, sprite, null })
        {
            _shape.Sprite = next;
            Step();
        }
        Assert.Equal(2, builds);
    }

    /// <summary>
    /// The sprite spans 50 to 90 both ways, and its borders cut it at 55 and 80. Slices count row
    /// by row from the top left, so 0 is the top left corner, 4 the middle and 8 the bottom right.
    /// Id 9 gives the whole sprite.
    /// </summary>
    [Theory]
    [InlineData(0, 50, 90, 55, 80)]
    [InlineData(4, 55, 80, 80, 55)]
    [InlineData(8, 80, 55, 90, 50)]
    [InlineData(9, 50, 90, 90, 50)]
    public void The_nine_slices_of_a_sprite_in_an_atlas_lie_inside_it(int id, int left, int top, int right, int bottom)
    {
        new UVs(CreateAtlasSprite()).Get3x3UVs(id, out var a, out var b, out var c, out var d);
        Assert.Equal([left, top, right, bottom], new[] { a, b, c, d }.Select(static uv => (int)MathF.Round(uv * 100)));
    }

    private static Sprite CreateAtlasSprite()
        => new("tile", new Texture(100, 100), new Rect(50, 50, 40, 40), new Vector2(40), default, new Border(5, 5, 10, 10));

    [Fact]
    public void A_corner_of_a_sprite_in_an_atlas_is_measured_in_pixels()
    {
        var sprite = CreateAtlasSprite();
        new UVs(sprite).GetLeftBottomUVs(sprite, 10, 30, out var a, out var b, out var c, out var d);
        // From the sprite's corner at 50, a width of 10 leads to 60 and a height of 30 to 80, in
        // hundredths of the texture.
        Assert.Equal([50, 80, 60, 50], new[] { a, b, c, d }.Select(static uv => (int)MathF.Round(uv * 100)));
    }

    private sealed class Shape : UIMeshBehaviour
    {
        public Action<Shape, GraphicMesh>? Draw { get; set; }

        public void Quad(GraphicMesh mesh, UVTransformType type) => AddQuadFromCenter(mesh, 0, 0, 4, 2, new UV4(0, 1, 1, 0), type);

        public void Half(GraphicMesh mesh, TriangleType half) => AddTriangle(mesh, 0, 1, 1, 0, new UV4(0, 1, 1, 0), half);

        /// <summary>
        /// Draw may still be null when a frame comes before a test has set it; nothing is added
        /// then.
        /// </summary>
        protected override void OnPopulateMesh(GraphicMesh vh) => Draw?.Invoke(this, vh);
    }
}
