/*
 * Turns the parts of a sliced sprite into quads in the caller's list, which the base's Construct
 * can then load into the mesh. AddHQuads and AddVQuads lay a strip from one end to the other;
 * AddQuads lays a frame from top to bottom and lets CreateQuad choose the texture of each part.
 * Callers give the step and number of the middle pieces, so the total size follows from the
 * borders plus the steps.
 */
using System;
using System.Collections.Generic;

namespace Nimbril;

// Rows, columns and frames of sliced sprites, added to a list. Borders are left, top, right, bottom in world units, uvs the
// eight texture coordinates of the same sprite. The middle is repeated in steps.
public partial class MeshBehaviour
{
    /// <summary>
    /// Picks a cell of the grid made by the outer and inner texture lines: the Top part lies
    /// between X and Z across and between Top and W down. HMiddle and VMiddle have the values of
    /// Top and Left and take their arms; None throws.
    /// </summary>
    protected static Quad CreateQuad(float left, float top, float right, float bottom, float[] uvs, QuadType quadType)
    {
        var (uvLeft, uvTop, uvRight, uvBottom) = quadType switch
        {
            QuadType.TopLeft => (UVs.Left, UVs.Top, UVs.X, UVs.W),
            QuadType.Top => (UVs.X, UVs.Top, UVs.Z, UVs.W),
            QuadType.TopRight => (UVs.Z, UVs.Top, UVs.Right, UVs.W),
            QuadType.Left => (UVs.Left, UVs.W, UVs.X, UVs.Y),
            QuadType.Right => (UVs.Z, UVs.W, UVs.Right, UVs.Y),
            QuadType.BottomLeft => (UVs.Left, UVs.Y, UVs.X, UVs.Bottom),
            QuadType.Bottom => (UVs.X, UVs.Y, UVs.Z, UVs.Bottom),
            QuadType.BottomRight => (UVs.Z, UVs.Y, UVs.Right, UVs.Bottom),
            _ => throw new ArgumentOutOfRangeException(nameof(quadType), quadType, "A frame has no such part."),
        };
        return new Quad(left, top, right, bottom, uvs, uvLeft, uvTop, uvRight, uvBottom);
    }

    /// <summary>A row: left end, middle pieces, right end.</summary>
    public static void AddHQuads(List<Quad> quads, float[] borders, float[] uvs, float left, float top,
        float height, float middleStep, int middleCount)
    {
        var bottom = top - height;
        var x = left + borders[0];
        quads.Add(new Quad(left, top, x, bottom, uvs, UVs.Left, UVs.Top, UVs.X, UVs.Bottom));
        // x is the moving seam: each piece starts where the one before ended, and a count of 0
        // joins the two ends directly.
        for (var i = 0; i < middleCount; i++, x += middleStep)
            quads.Add(new Quad(x, top, x + middleStep, bottom, uvs, UVs.X, UVs.Top, UVs.Z, UVs.Bottom));
        quads.Add(new Quad(x, top, x + borders[2], bottom, uvs, UVs.Z, UVs.Top, UVs.Right, UVs.Bottom));
    }

    /// <summary>A column: top end, middle pieces, bottom end.</summary>
    public static void AddVQuads(List<Quad> quads, float[] borders, float[] uvs, float left, float top,
        float width, float middleStep, int middleCount)
    {
        var right = left + width;
        var y = top - borders[1];
        quads.Add(new Quad(left, top, right, y, uvs, UVs.Left, UVs.Top, UVs.Right, UVs.W));
        // Up is positive, so y falls by one step for each piece: after a top border of 0.2 and
        // three steps of 0.5 the bottom end starts 1.7 below top.
        for (var i = 0; i < middleCount; i++, y -= middleStep)
            quads.Add(new Quad(left, y, right, y - middleStep, uvs, UVs.Left, UVs.W, UVs.Right, UVs.Y));
        quads.Add(new Quad(left, y, right, y - borders[3], uvs, UVs.Left, UVs.Y, UVs.Right, UVs.Bottom));
    }

    /// <summary>A frame without anything inside.</summary>
    public static void AddQuads(List<Quad> quads, float[] borders, float[] uvs, float left, float top,
        float hMiddleStep, int hMiddleCount, float vMiddleStep, int vMiddleCount)
    {
        var innerLeft = left + borders[0];
        // The right side follows from the pieces: with borders of 0.2 and 4 steps of 0.5,
        // innerRight is left + 2.2 and right is left + 2.4.
        var innerRight = innerLeft + hMiddleStep * hMiddleCount;
        var right = innerRight + borders[2];
        var y = top - borders[1];
        AddRow(top, y, QuadType.TopLeft, QuadType.Top, QuadType.TopRight);
        for (var i = 0; i < vMiddleCount; i++, y -= vMiddleStep)
        {
            quads.Add(CreateQuad(left, y, innerLeft, y - vMiddleStep, uvs, QuadType.Left));
            quads.Add(CreateQuad(innerRight, y, right, y - vMiddleStep, uvs, QuadType.Right));
        }
        // The loop has brought y down to the inner bottom edge, so this row must come after it.
        // The frame has 2 * hMiddleCount + 2 * vMiddleCount + 4 quads in all.
        AddRow(y, y - borders[3], QuadType.BottomLeft, QuadType.Bottom, QuadType.BottomRight);

        void AddRow(float rowTop, float rowBottom, QuadType first, QuadType middle, QuadType last)
        {
            quads.Add(CreateQuad(left, rowTop, innerLeft, rowBottom, uvs, first));
            // Edges are reckoned from innerLeft and not added up, so rounding errors don't grow
            // and the last piece meets innerRight.
            for (var i = 0; i < hMiddleCount; i++)
                quads.Add(CreateQuad(innerLeft + i * hMiddleStep, rowTop, innerLeft + (i + 1) * hMiddleStep, rowBottom, uvs, middle));
            quads.Add(CreateQuad(innerRight, rowTop, right, rowBottom, uvs, last));
        }
    }
}
