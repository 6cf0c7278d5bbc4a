/*
 * Draws the frame around a rectangular hole as eight pieces: the corners keep their size while the
 * edges between them stretch to fit.
 */
using System;

namespace Nimbril;

/// <summary>The hole is a rectangle of any size, whose corners keep theirs.</summary>
public sealed class TutorialRectOverlay : HoleOverlay
{
    /// <summary>
    /// Four dark quads around the hole, and eight for the frame.
    /// </summary>
    public void Construct() => SetUp(12);

    protected override void AddHole(float left, float top, float right, float bottom)
    {
        // A left border of 30 in 100 pixels gives a part of 0.3, and a corner of 0.26 of the
        // frame's width after the inset. That corner serves both axes.
        var part = Frame.Border.Left / Frame.PixelSize.X;
        var border = (part - Inset) * Frame.Size.X;
        ReadOnlySpan<float> xs = [left, left + border, right - border, right];
        ReadOnlySpan<float> ys = [top, top - border, bottom + border, bottom];
        ReadOnlySpan<float> cuts = [Inset, part, 1 - part, 1 - Inset];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                if (row == 1 && column == 1)
                    continue;
                AddQuad(xs[column], ys[row], xs[column + 1], ys[row + 1], GetUVs(cuts[column], cuts[row], cuts[column + 1], cuts[row + 1]));
            }
        }
    }
}
