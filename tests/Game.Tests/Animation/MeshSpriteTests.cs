using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

/// <summary>Looks at what a watcher of the game would see: the quads with their places and texture coordinates.</summary>
public sealed class MeshSpriteTests : GameTest, IFrameRenderer
{
    private DrawVertex[] _vertices = [];

    public MeshSpriteTests()
    {
        Host.Watcher = this;
        new GameObject("camera").AddComponent<Camera>();
    }

    void IFrameRenderer.Draw(DrawList list) => _vertices = list.Vertices.ToArray();

    void IFrameRenderer.Capture(Texture into) { }

    private static T Create<T>() where T : Component, new() => new GameObject("mesh").AddComponent<T>();

    /// <summary>A sprite that fills its texture; all borders are a fifth of a unit.</summary>
    private static Sprite Sprite(float width, float height)
    {
        var size = new Vector2(width, height) * 100;
        return new Sprite("sprite", new Texture((int)size.X, (int)size.Y), new Rect(Vector2.Zero, size),
            size, new Vector2(0.5f), new Border(20, 20, 20, 20));
    }

    /// <summary>Each quad as "left,top,right,bottom".</summary>
    private string[] Places() => Corners(vertex => vertex.Position);

    private string[] Uvs() => Corners(vertex => vertex.Uv);

    private string[] Corners(Func<DrawVertex, Vector2> part)
    {
        Step();
        return [.. _vertices.Chunk(4).Select(quad => Write(part(quad[1]), part(quad[2])))];
    }

    private static string Write(Vector2 leftTop, Vector2 rightBottom)
        => string.Join(',', new[] { leftTop.X, leftTop.Y, rightBottom.X, rightBottom.Y }.Select(number => MathF.Round(number, 2) + 0f));

    private static string Write(Quad quad) => Write(new(quad.Left, quad.Top), new(quad.Right, quad.Bottom));

    [Theory]
    [InlineData(QuadType.Top, "0,0 0,1 1,0 1,1")]
    [InlineData(QuadType.TopLeft, "1,0 1,1 0,0 0,1")]
    [InlineData(QuadType.Left, "0,1 1,1 0,0 1,0")]
    [InlineData(QuadType.Right, "1,0 0,0 1,1 0,1")]
    [InlineData(QuadType.Bottom, "0,1 0,0 1,1 1,0")]
    [InlineData(QuadType.BottomLeft, "1,1 1,0 0,1 0,0")]
    public void Two_pieces_make_a_whole_border(QuadType part, string uvs)
    {
        var mesh = Create<MeshBehaviour>();
        mesh.Construct(1);
        mesh.AddQuad(0, 1, 1, 0, new UV4(0, 1, 1, 0), new UV4(0, 1, 1, 0), part);
        mesh.UpdateMesh();
        Step();
        Assert.Equal(uvs, string.Join(' ', _vertices.Select(vertex => $"{vertex.Uv.X},{vertex.Uv.Y}")));
    }

    [Fact]
    public void A_cut_picture_is_not_squeezed()
    {
        var mesh = Create<MeshBehaviour>();
        mesh.Construct(1);
        mesh.AddQuadWithPaddingBottomLeft(0, 4, 2, 0, new UV4(0, 1, 1, 0), paddingBottom: 1, paddingLeft: 0.5f);
        mesh.UpdateMesh();
        Assert.Equal(["0.5,4,2,1"], Places());
        Assert.Equal(["0.25,1,1,0.25"], Uvs());
        mesh.Construct(0);
        Assert.Empty(Places());
    }

    [Fact]
    public void A_frame_has_each_piece_in_its_place()
    {
        var quads = new List<Quad>();
        MeshBehaviour.AddQuads(quads, [1, 2, 3, 4], new float[8], 0, 10, hMiddleStep: 5, hMiddleCount: 2, vMiddleStep: 1, vMiddleCount: 1);
        Assert.Equal(
        [
            "0,10,1,8", "1,10,6,8", "6,10,11,8", "11,10,14,8",
            "0,8,1,7", "11,8,14,7",
            "0,7,1,3", "1,7,6,3", "6,7,11,3", "11,7,14,3",
        ], quads.Select(Write));
    }

    /// <summary>An L of three cells, each two units wide; the missing one is at the top right.</summary>
    [Fact]
    public void An_outline_runs_around_its_cells()
    {
        var quads = new List<Quad>();
        float[] borders = [0.5f, 0.5f, 0.5f, 0.5f];
        BorderNode[] nodes =
        [
            new(0, 4, CornerType.TopLeft, false), new(2, 4, CornerType.TopRight, false), new(2, 2, CornerType.BottomLeft, true),
            new(4, 2, CornerType.TopRight, false), new(4, 0, CornerType.BottomRight, false), new(0, 0, CornerType.BottomLeft, false),
        ];
        var inside = MeshBehaviour.AddQuads(quads, borders, new float[8], borders, new float[8], nodes, 1, 1, -0.5f, 0, 0, -0.5f);
        Assert.Equal([new(0.5f, 3.5f), new(1.5f, 3.5f), new(1.5f, 1.5f), new(3.5f, 1.5f), new(3.5f, 0.5f), new(0.5f, 0.5f)],
            inside.Select(point => new Vector2(point.X, point.Y)));
        Assert.Equal(
        [
            "0,4,0.5,3.5", "0.5,4,1.5,3.5",
            "1.5,4,2,3.5", "1.5,3.5,2,2.5",
            "1.5,2,2,1.5", "2.5,2,3.5,1.5",
            "3.5,2,4,1.5", "3.5,1.5,4,0.5",
            "3.5,0.5,4,0", "2.5,0.5,3.5,0", "1.5,0.5,2.5,0", "0.5,0.5,1.5,0",
            "0,0.5,0.5,0", "0,1.5,0.5,0.5", "0,2.5,0.5,1.5", "0,3.5,0.5,2.5",
        ], quads.Select(Write));
        Assert.Equal(nodes.Length, MeshBehaviour.AddQuads([], borders, new float[8], borders, new float[8], nodes, 0, 0, 0, 0, 0, 0).Count);
    }

    [Theory]
    [InlineData(FillOriginType.Left, 2, 0.5f, "-1,0.5,0,-0.5", "0,1,0.5,0")]
    [InlineData(FillOriginType.Right, 2, 0.25f, "0.5,0.5,1,-0.5", "0.75,1,1,0")]
    [InlineData(FillOriginType.Bottom, 1, 0.75f, "-1,0.25,1,-0.5", "0,0.75,1,0")]
    [InlineData(FillOriginType.Left, 4, 0.25f, "-1,0.5,-1,-0.5", "0,1,0,0")]
    [InlineData(FillOriginType.Left, 4, 0.75f, "-1,0.5,1,-0.5", "0,1,1,0")]
    public void A_sprite_fills_up(FillOriginType origin, float outerSize, float amount, string place, string uv)
    {
        var filled = Create<FilledSprite>();
        filled.Construct(Sprite(2, 1), outerSize, origin, 0);
        filled.FillAmount = amount;
        Assert.Equal([place], Places());
        Assert.Equal([uv], Uvs());
    }

    [Fact]
    public void Filling_allocates_nothing()
    {
        var filled = Create<FilledSprite>();
        filled.Construct(Sprite(2, 1), 2, FillOriginType.Left, 0.1f);
        Assert.Equal(0, CountAllocated(() => filled.FillAmount += 0.1f));
    }

    [Theory]
    [InlineData(3.5f, "-1.75,0.5,-1.5,-0.5 -1.5,0.5,-0.5,-0.5 -0.5,0.5,0.5,-0.5 0.5,0.5,1.5,-0.5 1.5,0.5,1.75,-0.5")]
    [InlineData(0.5f, "-0.25,0.5,0.25,-0.5")]
    [InlineData(0, "")]
    public void A_row_keeps_a_whole_tile_in_its_middle(float width, string places)
    {
        var row = Create<HCenterTiledSprite>();
        row.Construct(Sprite(1, 1), 2);
        row.Width = width;
        Assert.Equal(places, string.Join(' ', Places()));
    }

    [Theory]
    [InlineData(1, "0,1,1,0.6 0,0.5,1,0.1")]
    [InlineData(0.8f, "0,0.8,1,0.4 0,0.3,1,0")]
    public void The_last_dash_is_cut_to_the_height(float height, string places)
    {
        var dashes = Create<HRepeatDashSprite>();
        dashes.Construct(Sprite(1, 0.4f), height, 1, 1, 0.1f, Pivot.BottomLeft);
        Assert.Equal(places, string.Join(' ', Places()));
    }

    [Theory]
    [InlineData(MiddleType.Tiled, 2.2f, 2, "0,2.2,1,2 0,2,1,1.4 0,1.4,1,0.8 0,0.8,1,0.2 0,0.2,1,0")]
    [InlineData(MiddleType.Sliced, 2.2f, 2, "0,2.2,1,2 0,2,1,0.2 0,0.2,1,0")]
    [InlineData(MiddleType.Sliced, 0.5f, 2, "0,1,1,0")]
    public void A_column_grows_by_its_middle(MiddleType middle, float height, int columns, string places)
    {
        var sprite = Create<HRepeatSlicedSprite>();
        sprite.Construct(Sprite(1, 1), height, columns, 3, middle, Pivot.BottomLeft);
        var all = Places();
        Assert.Equal(places, string.Join(' ', all.Take(all.Length / columns)));
    }

    [Fact]
    public void Dots_stand_around_a_parking_place()
    {
        var border = Create<ParkingJamParkingBorder>();
        border.Construct(Sprite(0.2f, 0.2f), 2, 1, 1, 0.6f);
        Assert.Equal(
        [
            "-1.1,0,-0.9,-0.2", "-0.1,0,0.1,-0.2", "0.9,0,1.1,-0.2",
            "-1.1,-0.5,-0.9,-0.7", "0.9,-0.5,1.1,-0.7", "-1.1,-1,-0.9,-1.2", "0.9,-1,1.1,-1.2",
        ], Places());
    }

    [Fact]
    public void A_lane_is_open_at_its_top()
    {
        var lane = Create<ParkingJamMovingBorder>();
        lane.Construct(Sprite(1, 1), Sprite(0.6f, 0.2f), 3, 1.6f, bottomSpace: 0.3f, bottomHPadding: 0.2f, bottomOffsetY: 0.1f);
        Assert.Equal(
        [
            "-1.5,1.6,-1.3,1.4", "1.3,1.6,1.5,1.4", "-1.5,1.4,-1.3,0.8", "1.3,1.4,1.5,0.8", "-1.5,0.8,-1.3,0.2", "1.3,0.8,1.5,0.2",
            "-1.5,0.2,-1.3,0", "1.3,0.2,1.5,0", "-1.3,0.2,1.3,0", "-0.1,0.1,0.1,-0.1",
            "-1.3,0.1,-1.1,-0.1", "0.5,0.1,0.7,-0.1", "-0.7,0.1,-0.5,-0.1", "1.1,0.1,1.3,-0.1",
        ], Places());
    }

    [Fact]
    public void A_score_stands_centred_in_reading_order()
    {
        var template = Prototype.Create("digit",
            root => root.With<DigitOutlineSprite>(digit => digit.OutlineRenderer = root.AddComponent<SpriteRenderer>()));
        var atlas = new DigitAtlas([.. Enumerable.Range(0, 10).Select(digit => Sprite(1 + digit, 2))], characterSpacing: 1);
        var number = AtlasSpriteCompositor.CreateDigitOutlineSprite(null, 305, template, atlas, atlas, Color.White, Color.Black);
        Assert.Equal([(4, -4.5f), (1, -1), (6, 3.5f)], number.GetComponentsInChildren<DigitOutlineSprite>()
            .OrderBy(digit => digit.transform.LocalPosition.X).Select(digit => (digit.Width, digit.transform.LocalPosition.X)));
        Assert.Equal(0, AtlasSpriteCompositor.CreateDigitOutlineSprite(null, 0, template, atlas, atlas,
            Color.White, Color.Black).transform.ChildCount);
    }

    [Theory]
    [InlineData("0,0 1,0 1,1 0,1", 1)]
    [InlineData("0,4 2,4 2,2 4,2 4,0 0,0", 12)]
    [InlineData("0,0 4,0 4,4 2,1 0,4", 10)]
    [InlineData("0,0 1,1", 0)]
    public void Triangles_cover_a_polygon(string polygon, float area)
    {
        var points = polygon.Split(' ').Select(point => new Vector3(point[0] - '0', point[2] - '0', 0)).ToArray();
        var triangles = Triangulator.GetIndices(points).Chunk(3)
            .Select(triangle => Math.Abs(Triangulator.Area([.. triangle.Select(index => points[index])])));
        Assert.Equal(area, triangles.Sum(), 0.001f);
        Assert.Equal(Math.Max(0, points.Length - 2), triangles.Count());
    }

    [Theory]
    [InlineData(0, "-1,0.5,1,-0.5")]
    [InlineData(2, "0,1,2,0 -2,0,0,-1")]
    [InlineData(3, "1,1.5,3,0.5 -1,0.5,1,-0.5 -3,-0.5,-1,-1.5")]
    public void A_diagonal_runs_through_its_middle_from_the_upper_right(int count, string places)
    {
        var strip = Create<DiagonalSprite>();
        (strip.Sprite, strip.TileOffset, strip.TileCount) = (Sprite(2, 1), new(2, 1), count);
        strip.UpdateSprite();
        Assert.Equal(places.Split(' '), Places());
    }

    [Fact]
    public void A_diagonal_without_a_count_is_longer_than_the_view_is_wide()
    {
        Camera.Main!.OrthographicSize = 8;
        var strip = Create<DiagonalSprite>();
        strip.Sprite = Sprite(2, 1);
        strip.Construct(new(-2, 1), -1);
        Assert.Equal(6, Places().Length);
    }

    [Fact]
    public void A_mesh_with_coloured_corners_fades_alone()
    {
        var (fading, other) = (Create<Pellwright.MeshBehaviour>(), Create<Pellwright.MeshBehaviour>());
        fading.Init();
        other.Renderer.SharedMaterial = fading.Renderer.SharedMaterial;
        fading.SetTexture(Sprite(1, 1));
        Color[] colors = [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1)];
        fading.UpdateMesh([Vector3.Zero, Vector3.UnitY, Vector3.UnitX], [0, 1, 2], new Vector2[3], colors);
        Step();
        Assert.Equal(colors.Select(static color => color.Packed), _vertices.Select(static vertex => vertex.Color));
        fading.Alpha = 0.5f;
        Assert.Equal((0.5f, 1), (fading.Alpha, other.Alpha));
    }
}
