using System;
using System.Numerics;

namespace Nimbril;

// A quad has the corners left bottom, left top, right bottom, right top. Its texture coordinates come last: they close it.
public partial class MeshBehaviour
{
    protected void AddVertices(float left, float top, float right, float bottom)
    {
        _vertices[_index4] = new Vector3(left, bottom, 0);
        _vertices[_index4 + 1] = new Vector3(left, top, 0);
        _vertices[_index4 + 2] = new Vector3(right, bottom, 0);
        _vertices[_index4 + 3] = new Vector3(right, top, 0);
    }

    protected void AddTriangles()
    {
        var at = _triangles.AsSpan(_index6, 6);
        var first = _index4;
        (at[0], at[1], at[2], at[3], at[4], at[5]) = (first, first + 1, first + 2, first + 2, first + 1, first + 3);
        _index6 += 6;
    }

    protected void AddUVs(UV4 uv4) => AddUVs(uv4, 0, 1, 2, 3);

    protected void AddUVs(float uvLeft, float uvTop, float uvRight, float uvBottom) => AddUVs(new UV4(uvLeft, uvTop, uvRight, uvBottom));

    /// <summary>The indices name the corner of the quad that gets each of the four.</summary>
    protected void AddUVs(UV4 uv4, int index0, int index1, int index2, int index3)
    {
        _uvs[_index4 + index0] = uv4.UV0;
        _uvs[_index4 + index1] = uv4.UV1;
        _uvs[_index4 + index2] = uv4.UV2;
        _uvs[_index4 + index3] = uv4.UV3;
        _index4 += 4;
    }

    public void AddQuad(Quad quad)
        => AddQuad(quad.Left, quad.Top, quad.Right, quad.Bottom, quad.UVLeft, quad.UVTop, quad.UVRight, quad.UVBottom);

    public void AddQuad(float left, float top, float right, float bottom, float uvLeft, float uvTop, float uvRight, float uvBottom)
        => AddQuad(left, top, right, bottom, new UV4(uvLeft, uvTop, uvRight, uvBottom));

    public void AddQuad(float left, float top, float right, float bottom, UV4 uv4) => AddQuad(left, top, right, bottom, uv4, 0, 1, 2, 3);

    public void AddQuad(float left, float top, float right, float bottom, UV4 uv4, int index0, int index1, int index2, int index3)
    {
        AddVertices(left, top, right, bottom);
        AddTriangles();
        AddUVs(uv4, index0, index1, index2, index3);
    }

    public void AddQuadWithFlipHorizontal(float left, float top, float right, float bottom, UV4 uv4)
        => AddQuad(left, top, right, bottom, uv4, 2, 3, 0, 1);

    public void AddQuadWithFlipVertical(float left, float top, float right, float bottom, UV4 uv4)
        => AddQuad(left, top, right, bottom, uv4, 1, 0, 3, 2);

    public void AddQuadWithFlipAll(float left, float top, float right, float bottom, UV4 uv4)
        => AddQuad(left, top, right, bottom, uv4, 3, 2, 1, 0);

    /// <summary>The picture's top lies on the left.</summary>
    public void AddQuadWithRotateLeft(float left, float top, float right, float bottom, UV4 uv4)
        => AddQuad(left, top, right, bottom, uv4, 2, 0, 3, 1);

    /// <summary>The picture's top lies on the right.</summary>
    public void AddQuadWithRotateRight(float left, float top, float right, float bottom, UV4 uv4)
        => AddQuad(left, top, right, bottom, uv4, 1, 3, 0, 2);

    /// <summary>One of the eight outer parts of a nine-sliced sprite.</summary>
    public void AddQuad(float left, float top, float right, float bottom, float[] uvs, QuadType quadType)
        => AddQuad(CreateQuad(left, top, right, bottom, uvs, quadType));

    /// <summary>Any part of a border from a straight piece as it lies on top and a corner as it lies at the top right.</summary>
    public void AddQuad(float left, float top, float right, float bottom, UV4 topUVs, UV4 topRightUVs, QuadType quadType)
    {
        switch (quadType)
        {
            case QuadType.TopLeft: AddQuadWithFlipHorizontal(left, top, right, bottom, topRightUVs); break;
            case QuadType.Top: AddQuad(left, top, right, bottom, topUVs); break;
            case QuadType.TopRight: AddQuad(left, top, right, bottom, topRightUVs); break;
            case QuadType.Left: AddQuadWithRotateLeft(left, top, right, bottom, topUVs); break;
            case QuadType.Right: AddQuadWithRotateRight(left, top, right, bottom, topUVs); break;
            case QuadType.BottomLeft: AddQuadWithFlipAll(left, top, right, bottom, topRightUVs); break;
            case QuadType.Bottom: AddQuadWithFlipVertical(left, top, right, bottom, topUVs); break;
            case QuadType.BottomRight: AddQuadWithFlipVertical(left, top, right, bottom, topRightUVs); break;
        }
    }
}
