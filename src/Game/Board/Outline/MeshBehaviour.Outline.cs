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
        for (var i = 0; i < nodes.Count; i++)
        {
            var (node, next) = (nodes[i], nodes[(i + 1) % nodes.Count]);
            var (part, way) = GetCorner(node.CornerType);
            if (way == Direction.None)
                continue;
            var (start, end) = (new Vector3(node.X, node.Y, 0), new Vector3(next.X, next.Y, 0));
            var corner = start;
            if (node.Outer)
            {
                corner += new Vector3(part is QuadType.TopLeft or QuadType.BottomLeft ? outerOffsetLeft : outerOffsetRight,
                    part is QuadType.TopLeft or QuadType.TopRight ? outerOffsetTop : outerOffsetBottom, 0);
                points.Add(corner);
                AddCorner(outerQuads ?? quads, corner, part, way, outerBorders, outerUVs);
                // The outline turns right here, and its edge is laid from the other end, so that it fits the next corner.
                AddEdge(end, start, way.GetLeft(), side: way);
            }
            else
            {
                points.Add(AddCorner(quads, corner, part, way, innerBorders, innerUVs));
                AddEdge(start, end, way, side: way.GetLeft());
            }
        }
        return points;

        // As many whole pieces as there is room for behind the border of the first corner.
        void AddEdge(Vector3 from, Vector3 to, Direction way, Direction side)
        {
            var (border, step) = (innerBorders[(int)way.Reverse()], way.IsHorizontal() ? hMiddleStep : vMiddleStep);
            var count = (Vector3.Distance(from, to) - border) / step;
            var across = side.Reverse().GetDeltaPosition(innerBorders[(int)side]);
            var size = way.GetDeltaPosition(step) + across;
            for (var i = 0; i + 1 <= count && float.IsFinite(count); i++)
                AddPiece(quads, from + way.GetDeltaPosition(border + i * step), size, innerUVs, GetEdge(side));
        }
    }

    /// <summary>Its part of a sprite, and where the outline goes on from there.</summary>
    private static (QuadType Part, Direction Way) GetCorner(CornerType type) => type switch
    {
        CornerType.TopLeft => (QuadType.TopLeft, Direction.Right),
        CornerType.TopRight => (QuadType.TopRight, Direction.Down),
        CornerType.BottomRight => (QuadType.BottomRight, Direction.Left),
        CornerType.BottomLeft => (QuadType.BottomLeft, Direction.Up),
        _ => (QuadType.None, Direction.None),
    };

    private static QuadType GetEdge(Direction side) => side switch
    {
        Direction.Left => QuadType.Left,
        Direction.Up => QuadType.Top,
        Direction.Right => QuadType.Right,
        _ => QuadType.Bottom,
    };

    /// <summary>Fills the inside of a corner; the result is the opposite one. Borders are in the order of the directions.</summary>
    private static Vector3 AddCorner(List<Quad> quads, Vector3 corner, QuadType part, Direction way, float[] borders, float[] uvs)
    {
        var size = way.GetDeltaPosition(borders[(int)way.Reverse()]) + way.GetRight().GetDeltaPosition(borders[(int)way.GetLeft()]);
        AddPiece(quads, corner, size, uvs, part);
        return corner + size;
    }

    private static void AddPiece(List<Quad> quads, Vector3 corner, Vector3 size, float[] uvs, QuadType part)
    {
        var (min, max) = (Vector3.Min(corner, corner + size), Vector3.Max(corner, corner + size));
        quads.Add(CreateQuad(min.X, max.Y, max.X, min.Y, uvs, part));
    }
}
