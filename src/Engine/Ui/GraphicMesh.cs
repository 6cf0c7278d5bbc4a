/*
 * Collects vertices, triangle corners and parts in three growing arrays, and later writes them to
 * a draw list in world coordinates. A filling starts with Clear, then calls Use before adding
 * vertices, because Draw walks the parts and would pass over anything added ahead of the first
 * one. Corner numbers count from the first vertex of their own part, not of the whole mesh. A mesh
 * that its mask leaves whole is copied part by part; one that is partly covered is cut triangle by
 * triangle.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// The triangles of one graphic in its own coordinates. It is filled again only when the graphic changes, and keeps its
/// arrays.
/// </summary>
public sealed class GraphicMesh
{
    /// <summary>
    /// The starting sizes hold one quad in one part, so a simple picture never makes them grow.
    /// </summary>
    private DrawVertex[] _vertices = new DrawVertex[4];
    private int[] _triangles = new int[6];
    private Part[] _parts = new Part[1];
    /// <summary>
    /// Only entries below these counts are valid; what lies beyond them is left from earlier
    /// fillings.
    /// </summary>
    private int _vertexCount, _triangleCount, _partCount;
    /// <summary>
    /// The bounds of all vertices before the transform, which let Draw test the mesh against a mask
    /// in one step.
    /// </summary>
    private Vector2 _min, _max;

    /// <summary>
    /// Stores only where it starts: it ends where the next part starts, or at the counts for the
    /// last one.
    /// </summary>
    private record struct Part(DrawState State, int FirstVertex, int FirstTriangle);

    /// <summary>Of the texture in use; the next vertex gets this number.</summary>
    public int VertexCount => _partCount == 0 ? _vertexCount : _vertexCount - _parts[_partCount - 1].FirstVertex;

    internal void Clear()
    {
        // The bounds start inside out, so that the first vertex sets both of them.
        _vertexCount = _triangleCount = _partCount = 0;
        (_min, _max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
    }

    /// <summary>What follows is drawn with this texture (null is plain colour) and material.</summary>
    public void Use(Texture? texture, Material? material = null)
    {
        // A plain material is treated as none, so switching between the two doesn't split the
        // mesh.
        var state = new DrawState(texture, material is null || material.IsPlain ? null : material);
        // The same state goes on with the current part and its numbering; another one opens a part
        // whose vertices count from 0 again.
        if (_partCount > 0 && _parts[_partCount - 1].State == state)
            return;
        Grow(ref _parts, _partCount + 1);
        _parts[_partCount++] = new Part(state, _vertexCount, _triangleCount);
    }

    public void AddVertex(Vector2 position, Vector2 uv, Color color) => AddVertex(position, uv, color.Packed);

    internal void AddVertex(Vector2 position, Vector2 uv, uint color)
    {
        Grow(ref _vertices, _vertexCount + 1);
        _vertices[_vertexCount++] = new DrawVertex(position, uv, color);
        _min = Vector2.Min(_min, position);
        _max = Vector2.Max(_max, position);
    }

    /// <summary>Three vertices by their numbers.</summary>
    public void AddTriangle(int a, int b, int c)
    {
        Grow(ref _triangles, _triangleCount + 3);
        (_triangles[_triangleCount], _triangles[_triangleCount + 1], _triangles[_triangleCount + 2]) = (a, b, c);
        _triangleCount += 3;
    }

    public void AddQuad(Rect place, Rect uv, Color color) => AddQuad(place, uv, color.Packed, color.Packed, 0, 0);

    /// <param name="lowerShift">How far the lower edge is moved to the right.</param>
    internal void AddQuad(Rect place, Rect uv, uint top, uint bottom, float lowerShift, float upperShift)
    {
        // Read before the vertices are added, since VertexCount moves with each. The order is
        // lower left, upper left, lower right, upper right, and both triangles share the edge
        // between the middle two.
        var first = VertexCount;
        AddVertex(new Vector2(place.XMin + lowerShift, place.YMin), uv.Position, bottom);
        AddVertex(new Vector2(place.XMin + upperShift, place.YMax), new Vector2(uv.XMin, uv.YMax), top);
        AddVertex(new Vector2(place.XMax + lowerShift, place.YMin), new Vector2(uv.XMax, uv.YMin), bottom);
        AddVertex(new Vector2(place.XMax + upperShift, place.YMax), new Vector2(uv.XMax, uv.YMax), top);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 1, first + 3);
    }

    /// <param name="state">Its mask holds for all parts.</param>
    internal void Draw(DrawList list, in DrawState state, in Matrix3x2 toWorld, float alpha, RectMask? clip)
    {
        // Without vertices the bounds are still inside out and mustn't be tested.
        if (_vertexCount == 0)
            return;
        var visible = clip?.Test(_min, _max, toWorld) ?? Visibility.Whole;
        if (visible == Visibility.None)
            return;
        for (var i = 0; i < _partCount; i++)
        {
            ref readonly var part = ref _parts[i];
            // With parts starting at vertices 0 and 4 and ten vertices in all, the first part gets
            // 4 and the second 6.
            var lastVertex = i + 1 < _partCount ? _parts[i + 1].FirstVertex : _vertexCount;
            var lastTriangle = i + 1 < _partCount ? _parts[i + 1].FirstTriangle : _triangleCount;
            var own = _vertices.AsSpan(part.FirstVertex, lastVertex - part.FirstVertex);
            var corners = _triangles.AsSpan(part.FirstTriangle, lastTriangle - part.FirstTriangle);
            if (corners.Length == 0)
                continue;
            var partState = state with { Texture = part.State.Texture, Material = part.State.Material };
            if (visible == Visibility.Whole)
                Copy(own, list.AddMesh(partState, own.Length, corners), toWorld, alpha);
            else
                Clip(list, partState, own, corners, toWorld, alpha, clip!);
        }
    }

    private static void Copy(ReadOnlySpan<DrawVertex> from, Span<DrawVertex> to, in Matrix3x2 toWorld, float alpha)
    {
        for (var i = 0; i < from.Length; i++)
        {
            to[i] = new DrawVertex(Vector2.Transform(from[i].Position, toWorld), from[i].Uv, from[i].Color);
            if (alpha < 1)
                to[i].Color = Faded(from[i].Color, alpha);
        }
    }

    /// <summary>
    /// Alpha is the top byte and the lower three stay untouched. The added half rounds to the
    /// nearest number: 255 at an alpha of 0.5 becomes 128.
    /// </summary>
    private static uint Faded(uint color, float alpha) => color & 0xFFFFFF | (uint)((color >> 24) * alpha + 0.5f) << 24;

    private static void Clip(DrawList list, in DrawState state, ReadOnlySpan<DrawVertex> own, ReadOnlySpan<int> corners,
        in Matrix3x2 toWorld, float alpha, RectMask clip)
    {
        // Both buffers are taken outside the loop, because stack memory is given back only when
        // the method returns.
        Span<DrawVertex> triangle = stackalloc DrawVertex[3];
        Span<DrawVertex> polygon = stackalloc DrawVertex[RectMask.MostCorners];
        for (var i = 0; i < corners.Length; i += 3)
        {
            // Moved to the world before the cut, so the mask gets world positions.
            for (var corner = 0; corner < 3; corner++)
                Copy(own.Slice(corners[i + corner], 1), triangle.Slice(corner, 1), toWorld, alpha);
            var count = clip.Cut(triangle, polygon);
            // Fewer than three corners enclose nothing. Each remaining polygon is added as a small
            // mesh of its own, with a fan of triangles.
            if (count >= 3)
                polygon[..count].CopyTo(list.AddMesh(state, count, RectMask.Fan(count)));
        }
    }

    private static void Grow<T>(ref T[] array, int needed)
    {
        // At least doubles, so that adding one by one seldom copies: a length of 4 becomes 8 when
        // 5 are needed.
        if (needed > array.Length)
            Array.Resize(ref array, Math.Max(needed, array.Length * 2));
    }
}
