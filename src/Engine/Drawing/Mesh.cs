using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// Triangles made by code. What is set is copied, so the caller may keep and change its arrays; a mesh that is filled
/// again with as much as before allocates nothing. Its plane is x and y, z is not looked at.
/// </summary>
public sealed class Mesh(string name = "")
{
    private DrawVertex[] _vertices = [];
    private int[] _triangles = [];
    private int _vertexCount, _triangleCount, _highestIndex = -1;

    public string Name { get; set; } = name;

    public int VertexCount => _vertexCount;

    /// <summary>The smallest rectangle around the vertices.</summary>
    public Rect Bounds { get; private set; }

    internal bool HasColors { get; private set; }

    internal ReadOnlySpan<DrawVertex> Vertices => _vertices.AsSpan(0, _vertexCount);

    /// <summary>None while they name a vertex that isn't there.</summary>
    internal ReadOnlySpan<int> Triangles => _triangles.AsSpan(0, _highestIndex < _vertexCount ? _triangleCount : 0);

    public void Clear()
    {
        (_vertexCount, _triangleCount, _highestIndex) = (0, 0, -1);
        (Bounds, HasColors) = (default, false);
    }

    public void SetVertices(ReadOnlySpan<Vector3> positions)
    {
        if (positions.Length > _vertices.Length)
            Array.Resize(ref _vertices, positions.Length);
        if (positions.Length > _vertexCount)
            _vertices.AsSpan(_vertexCount, positions.Length - _vertexCount).Fill(new DrawVertex(default, default, uint.MaxValue));
        _vertexCount = positions.Length;
        var (min, max) = positions.IsEmpty ? default : (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < positions.Length; i++)
        {
            var position = new Vector2(positions[i].X, positions[i].Y);
            _vertices[i].Position = position;
            (min, max) = (Vector2.Min(min, position), Vector2.Max(max, position));
        }
        Bounds = new Rect(min, max - min);
    }

    /// <summary>Three indices of vertices for each triangle, in any turn.</summary>
    public void SetTriangles(ReadOnlySpan<int> indices)
    {
        if (indices.Length > _triangles.Length)
            _triangles = new int[indices.Length];
        indices.CopyTo(_triangles);
        (_triangleCount, _highestIndex) = (indices.Length, -1);
        foreach (var index in indices)
            _highestIndex = Math.Max(_highestIndex, index < 0 ? int.MaxValue : index);
    }

    /// <summary>One for each vertex; set the vertices first.</summary>
    public void SetUvs(ReadOnlySpan<Vector2> uvs)
    {
        for (var i = 0; i < Math.Min(uvs.Length, _vertexCount); i++)
            _vertices[i].Uv = uvs[i];
    }

    /// <summary>One for each vertex, or none for white; set the vertices first.</summary>
    public void SetColors(ReadOnlySpan<Color> colors)
    {
        HasColors = !colors.IsEmpty;
        for (var i = 0; i < _vertexCount; i++)
            _vertices[i].Color = i < colors.Length ? colors[i].Packed : uint.MaxValue;
    }
}
