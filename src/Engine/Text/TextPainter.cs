/*
 * Paints a text that TextShape has shaped and TextLines has broken, in up to three passes over all
 * its pieces. The outer Draw finds each line's start and moves the pen from piece to piece; the
 * inner one picks the colours for the pass and adds the quads of one piece to the mesh. The lines
 * must come from the same shape in its present state, because they refer to its pieces by number.
 */
using System.Numerics;

namespace Engine;

/// <summary>Turns the lines of a text into quads: below all letters their shadows, then their outlines.</summary>
internal readonly ref struct TextPainter(TextBlock block, GraphicMesh mesh, float size, TextGrid grid, Material? shading)
{
    /// <summary>How far slanted letters lean, as a part of their height.</summary>
    private const float Slant = 0.2f;

    /// <summary>
    /// The order of the values is the order of painting, as Draw counts from one to the next.
    /// </summary>
    private enum Layer
    {
        Shadow,
        Outline,
        Face,
    }

    public void Draw(TextShape shape, TextLines lines, Rect box)
    {
        var hasOutline = false;
        foreach (var piece in shape.Pieces)
            hasOutline |= (piece.Look.Material ?? block.Material) is { Outline.A: > 0 };
        // Without a visible outline anywhere, one pass is enough: a shadow too is drawn only with
        // an outline.
        for (var layer = hasOutline ? Layer.Shadow : Layer.Face; layer <= Layer.Face; layer++)
        {
            foreach (ref readonly var line in lines.Lines)
            {
                var pen = lines.PlaceOf(line, block.Alignment, box, size);
                for (var i = line.First; i < line.First + line.Count; i++)
                {
                    var piece = shape.Pieces[lines.Order[i]];
                    Draw(layer, shape, piece, pen);
                    // The inner Draw moves only its own copy of the pen, so a shadow's offset
                    // doesn't add up.
                    pen.X += piece.Width * size;
                }
            }
        }
    }

    private void Draw(Layer layer, TextShape shape, in TextPiece piece, Vector2 pen)
    {
        // Hidden letters keep their place in the layout, so nothing moves while a text appears. A
        // piece that is partly visible goes on and is tested glyph by glyph.
        if (piece.Start >= block.VisibleLetters)
            return;
        var look = piece.Look;
        if (look.Sprite is { } sprite)
        {
            if (layer != Layer.Face)
                return;
            var height = TextShape.PictureHeight * look.Scale * size;
            // Centred 0.36 above the baseline, half the height of the capitals: at size 100 a
            // picture reaches from 24 below to 96 above.
            var place = new Rect(pen.X, pen.Y + 0.36f * look.Scale * size - height / 2, piece.Width * size, height);
            mesh.Use(sprite.Texture, shading);
            mesh.AddQuad(place, sprite.Uv, Color.White.WithAlpha(block.Color.A));
            return;
        }

        var material = look.Material ?? block.Material;
        // Past this point the shadow and outline passes have a material.
        if (layer != Layer.Face && material is not { Outline.A: > 0 })
            return;
        var upper = look.Color is { } marked ? marked with { A = marked.A * block.Color.A } : block.Color;
        var lower = look.Color is null ? block.BottomColor ?? upper : upper;
        var letterSize = size * look.Scale;
        switch (layer)
        {
            case Layer.Face:
                (upper, lower) = (upper * (material?.Face ?? Color.White), lower * (material?.Face ?? Color.White));
                break;
            case Layer.Outline:
                upper = lower = material!.Outline with { A = material.Outline.A * upper.A };
                break;
            case Layer.Shadow when material!.ShadowOffset == Vector2.Zero:
                return;
            case Layer.Shadow:
                upper = lower = (material.Shadow ?? material.Outline) is var shadow ? shadow with { A = shadow.A * upper.A } : default;
                pen += material.ShadowOffset * letterSize;
                break;
        }

        var shaper = Game.Current.Host.Text;
        // Images get a whole number of pixels: 10.3 at a scale of 2 becomes 21 pixels, or 10.5.
        // The pen still advances by the exact size, so that lines are as wide as they were
        // measured.
        var drawnSize = grid.Fit(letterSize);
        foreach (ref readonly var glyph in shape.Glyphs.Slice(piece.FirstGlyph, piece.GlyphCount))
        {
            if (glyph.Start < block.VisibleLetters
                && shaper.GetImage(glyph, drawnSize * grid.Scale, layer == Layer.Face ? 0 : material!.OutlineWidth) is { } image)
            {
                var bounds = image.Bounds;
                var place = new Rect(grid.Fit(pen + glyph.Offset * letterSize) + bounds.Position * drawnSize, bounds.Size * drawnSize);
                var slant = look.IsItalic ? Slant * letterSize : 0;
                // Letters with colours of their own, such as emoji, take only the transparency.
                var (low, high) = image.HasColors && layer == Layer.Face
                    ? (Color.White.WithAlpha(lower.A), Color.White.WithAlpha(upper.A)) : (lower, upper);
                mesh.Use(image.Texture, shading);
                mesh.AddQuad(place, image.Uv, Between(low, high, bounds.YMax), Between(low, high, bounds.YMin),
                    slant * bounds.YMin, slant * bounds.YMax);
            }
            pen.X += glyph.Advance * letterSize;
        }
        if (look.IsUnderlined)
        {
            mesh.Use(null, shading);
            var edge = (layer == Layer.Face ? 0 : material!.OutlineWidth / 2) * letterSize;
            // The pen is at the end of the piece by now, so its width leads back to the start. An
            // outline makes the bar larger by half its pen on every side.
            var start = new Vector2(pen.X - piece.Width * size - edge, pen.Y - 0.16f * letterSize - edge);
            mesh.AddQuad(new Rect(start, new Vector2(piece.Width * size, 0.07f * letterSize) + new Vector2(2 * edge)), default, lower);
        }
    }

    /// <summary>From the colour at the baseline to the one at the top of the capitals.</summary>
    private static uint Between(Color lower, Color upper, float height)
        => (lower == upper ? upper : Color.Lerp(lower, upper, height / 0.72f)).Packed;
}
