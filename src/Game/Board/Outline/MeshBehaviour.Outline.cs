using System.Collections.Generic;
using System.Numerics;

namespace Nimbril;

public partial class MeshBehaviour
{
    /// <summary>
    /// Draws a border along a closed chain of corners, which runs clockwise. The inner sprite makes the plain corners and
    /// all edges, the outer one the outer corners, moved by the offsets. The result is the polygon within the border.
    /// The outer corners go into a list of their own when one is given, for a sprite in another texture.
    /// </summary>
    public static List<Vector3> AddQuads(List<Quad> quads, float[] innerBorders, float[] innerUVs, float[] outerBorders, float[] outerUVs,
        IReadOnlyList<BorderNode> nodes, float hMiddleStep, float vMiddleStep,
        float outerOffsetLeft, float outerOffsetTop, float outerOffsetRight, float outerOffsetBottom, List<Quad>? outerQuads = null)
    {
        var points = new List<Vector3>(nodes.Count);
        var (left, top, right, bottom) = (innerBorders[0], innerBorders[1], innerBorders[2], innerBorders[3]);
        for (var i = 0; i < nodes.Count; i++)
        {
            var (node, next) = (nodes[i], nodes[(i + 1) % nodes.Count]);
            var (x, y, nextX, nextY) = (node.X, node.Y, next.X, next.Y);
            switch (node.CornerType, node.Outer)
            {
                case (CornerType.TopLeft, false):
                    AddCorner(x, y, 1, -1);
                    AddEdge(QuadType.Top, nextX - x - left, x + left, y);
                    break;
                case (CornerType.TopRight, false):
                    AddCorner(x, y, -1, -1);
                    AddEdge(QuadType.Right, y - nextY - top, x - right, y - top);
                    break;
                case (CornerType.BottomRight, false):
                    AddCorner(x, y, -1, 1);
                    AddEdge(QuadType.Bottom, x - nextX - right, x - right, y + bottom, isBackwards: true);
                    break;
                case (CornerType.BottomLeft, false):
                    AddCorner(x, y, 1, 1);
                    AddEdge(QuadType.Left, nextY - y - bottom, x, y + bottom, isBackwards: true);
                    break;
                case (CornerType.TopLeft, true):
                    AddOuterCorner(x + outerOffsetLeft, y + outerOffsetTop, 1, -1);
                    AddEdge(QuadType.Right, y - nextY - bottom, nextX - right, nextY + bottom, isBackwards: true);
                    break;
                case (CornerType.TopRight, true):
                    AddOuterCorner(x + outerOffsetRight, y + outerOffsetTop, -1, -1);
                    AddEdge(QuadType.Bottom, x - nextX - left, nextX + left, nextY + bottom);
                    break;
                case (CornerType.BottomLeft, true):
                    AddOuterCorner(x + outerOffsetLeft, y + outerOffsetBottom, 1, 1);
                    AddEdge(QuadType.Top, nextX - x - right, nextX - right, nextY, isBackwards: true);
                    break;
                case (CornerType.BottomRight, true):
                    AddOuterCorner(x + outerOffsetRight, y + outerOffsetBottom, -1, 1);
                    AddEdge(QuadType.Left, nextY - y - top, nextX, nextY - top);
                    break;
            }
        }
        return points;

        void AddCorner(float x, float y, int toRight, int toTop)
            => points.Add(AddCornerQuad(quads, innerBorders, innerUVs, x, y, toRight, toTop));

        void AddOuterCorner(float x, float y, int toRight, int toTop)
        {
            points.Add(new Vector3(x, y, 0));
            AddCornerQuad(outerQuads ?? quads, outerBorders, outerUVs, x, y, toRight, toTop);
        }

        // Pieces run right or down from the first one's left top corner; backwards left or up from its far end.
        void AddEdge(QuadType part, float length, float startX, float startY, bool isBackwards = false)
        {
            var isRow = part is QuadType.Top or QuadType.Bottom;
            var step = isRow ? hMiddleStep : vMiddleStep;
            var count = length / step;
            var size = isRow
                ? new Vector2(step, part == QuadType.Top ? top : bottom)
                : new Vector2(part == QuadType.Left ? left : right, step);
            var way = (isRow ? Vector2.UnitX : -Vector2.UnitY) * (isBackwards ? -step : step);
            var at = new Vector2(startX, startY) + (isBackwards ? way : Vector2.Zero);
            for (var i = 1; i <= count && float.IsFinite(count); i++, at += way)
                quads.Add(CreateQuad(at.X, at.Y, at.X + size.X, at.Y - size.Y, innerUVs, part));
        }
    }

    /// <summary>A corner piece that grows from its point to the given sides; the result is its opposite corner.</summary>
    private static Vector3 AddCornerQuad(List<Quad> quads, float[] borders, float[] uvs, float x, float y, int toRight, int toTop)
    {
        var inner = new Vector3(x + (toRight > 0 ? borders[0] : -borders[2]), y + (toTop > 0 ? borders[3] : -borders[1]), 0);
        var part = (toRight, toTop) switch
        {
            (1, -1) => QuadType.TopLeft,
            (-1, -1) => QuadType.TopRight,
            (1, 1) => QuadType.BottomLeft,
            _ => QuadType.BottomRight,
        };
        quads.Add(CreateQuad(float.Min(x, inner.X), float.Max(y, inner.Y), float.Max(x, inner.X), float.Min(y, inner.Y), uvs, part));
        return inner;
    }
}
