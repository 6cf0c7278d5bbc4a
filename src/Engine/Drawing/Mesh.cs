using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// Triangles made by code. What is set is copied, so the caller may keep and change its arrays; a mesh that is filled
/// again with as much as before allocates nothing. Its plane is x and y, z is not looked at.
/// </summary>
public sealed class Mesh(string name = "")
{
    private DrawVertex[] vertices = [];
    private int[] triangles = [];
    private int vertexCount, triangleCount, highestIndex = -1;

    public string Name { get; set; } = name;

    public int VertexCount => vertexCount;

    /// <summary>The smallest rectangle around the vertices.</summary>
    public Rect Bounds { get; private set; }

    internal bool HasColors { get; private set; }

    internal ReadOnlySpan<DrawVertex> Vertices => vertices.AsSpan(0, vertexCount);

    /// <summary>None while they name a vertex that isn't there.</summary>
    internal ReadOnlySpan<int> Triangles => triangles.AsSpan(0, highestIndex < vertexCount ? triangleCount : 0);

    public void Clear()
    {
        (vertexCount, triangleCount, highestIndex) = (0, 0, -1);
        (Bounds, HasColors) = (default, false);
    }

    public void SetVertices(ReadOnlySpan<Vector3> positions)
    {
        if (positions.Length > vertices.Length)
            Array.Resize(ref vertices, positions.Length);
        if (positions.Length > vertexCount)
            vertices.AsSpan(vertexCount, positions.Length - vertexCount).Fill(new DrawVertex(default, default, uint.MaxValue));
        vertexCount = positions.Length;
        var (min, max) = positions.IsEmpty ? default : (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < positions.Length; i++)
        {
            var position = new Vector2(positions[i].X, positions[i].Y);
            vertices[i].Position = position;
            (min, max) = (Vector2.Min(min, position), Vector2.Max(max, position));
        }
        Bounds = new Rect(min, max - min);
    }

    /// <summary>Three indices of vertices for each triangle, in any turn.</summary>
    public void SetTriangles(ReadOnlySpan<int> indices)
    {
        if (indices.Length > triangles.Length)
            triangles = new int[indices.Length];
        indices.CopyTo(triangles);
        (triangleCount, highestIndex) = (indices.Length, -1);
        foreach (var index in indices)
            highestIndex = Math.Max(highestIndex, index < 0 ? int.MaxValue : index);
    }

    /// <summary>One for each vertex; set the vertices first.</summary>
    public void SetUvs(ReadOnlySpan<Vector2> uvs)
    {
        for (var i = 0; i < Math.Min(uvs.Length, vertexCount); i++)
            vertices[i].Uv = uvs[i];
    }

    /// <summary>One for each vertex, or none for white; set the vertices first.</summary>
    public void SetColors(ReadOnlySpan<Color> colors)
    {
        HasColors = !colors.IsEmpty;
        for (var i = 0; i < vertexCount; i++)
            vertices[i].Color = i < colors.Length ? colors[i].Packed : uint.MaxValue;
    }
}
