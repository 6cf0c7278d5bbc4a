/*
 * Builds a frame of sides and foot and a row of stripes as one mesh, with x centred on the object
 * and y running from 0 at the foot up to Height. The long Construct stores the sprites and sizes
 * and then sets Width; the setter calls the short Construct, which gathers the quads of AddFrame
 * and AddStripes and loads them. Each assignment of Width therefore rebuilds the mesh from the
 * stored values.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>The border of a lane that is open at its top, with a row of stripes at its foot. Both sprites share a texture.</summary>
public sealed class ParkingJamMovingBorder : MeshBehaviour, IWidthComponent
{
    private float _width = 1;

    public Sprite? BorderSprite { get; private set; }

    public Sprite? BottomSprite { get; private set; }

    public float Height { get; private set; } = 1;

    /// <summary>Between the stripes.</summary>
    public float BottomSpace { get; private set; } = 0.4f;

    /// <summary>Left and right of the stripes.</summary>
    public float BottomHPadding { get; private set; } = 0.18f;

    public float BottomOffsetY { get; private set; } = 0.12f;

    public float Width
    {
        get => _width;
        set
        {
            _width = value;
            Construct(value);
        }
    }

    /// <summary>For the next building.</summary>
    public void SetHeightOnly(float height) => Height = height;

    public void Construct(Sprite borderSprite, Sprite bottomSprite, float width, float height,
        float bottomSpace = 0.4f, float bottomHPadding = 0.18f, float bottomOffsetY = 0.12f)
    {
        (BorderSprite, BottomSprite, Height) = (borderSprite, bottomSprite, height);
        (BottomSpace, BottomHPadding, BottomOffsetY) = (bottomSpace, bottomHPadding, bottomOffsetY);
        Width = width;
    }

    /// <summary>
    /// An int argument would land here too and not in the base's Construct(int), because C# prefers
    /// a fitting method of the derived class. The list of quads fits no overload here and so
    /// reaches the base.
    /// </summary>
    public void Construct(float width)
    {
        if (BorderSprite is not { } border || BottomSprite is not { } bottom)
            return;
        var quads = new List<Quad>();
        AddFrame(quads, border, width);
        AddStripes(quads, bottom, width);
        SetTexture(border);
        Construct(quads);
        UpdateMesh();
    }

    private void AddFrame(List<Quad> quads, Sprite sprite, float width)
    {
        var (borders, uvs) = (new float[4], sprite.GetUVs8());
        sprite.GetBorders(borders);
        var side = Height - sprite.GetBorderTopBottom();
        // The count is rounded and the tiles then share the side evenly: a side of 6.6 with tiles
        // of 2 gives 3 tiles of 2.2.
        var count = (int)MathF.Round(side / (sprite.GetHeight() - sprite.GetBorderTopBottom()));
        var (left, right) = (-width / 2, width / 2);
        var (innerLeft, innerRight) = (left + borders[0], right - borders[2]);

        AddPair(Height, Height - borders[1], QuadType.TopLeft, QuadType.TopRight);
        // Runs from the top down. At i = 0 the upper edge is borders[3] + side, which equals
        // Height - borders[1], right under the top corners; the last lower edge is borders[3].
        for (var i = 0; i < count; i++)
            AddPair(borders[3] + side * (count - i) / count, borders[3] + side * (count - i - 1) / count, QuadType.Left, QuadType.Right);
        AddPair(borders[3], 0, QuadType.BottomLeft, QuadType.BottomRight);
        quads.Add(CreateQuad(innerLeft, borders[3], innerRight, 0, uvs, QuadType.Bottom));

        void AddPair(float top, float bottom, QuadType leftPart, QuadType rightPart)
        {
            quads.Add(CreateQuad(left, top, innerLeft, bottom, uvs, leftPart));
            quads.Add(CreateQuad(innerRight, top, right, bottom, uvs, rightPart));
        }
    }

    private void AddStripes(List<Quad> quads, Sprite sprite, float width)
    {
        sprite.GetHorizontalBorders(out var capLeft, out var capRight);
        var uvs = sprite.GetUVs8();
        var centre = sprite.GetWidth() - capLeft - capRight;
        // The room on each side of the centre piece, inside the padding. With a width of 4, a
        // padding of 0.18 and a centre of 0.44 it is 1.6; a left cap of 0.2 and a space of 0.4 fit
        // in 2.67 times, so count becomes 3 and pitch 0.533.
        var side = (width - 2 * BottomHPadding - centre) / 2;
        var (top, bottom) = (BottomOffsetY, BottomOffsetY - sprite.GetHeight());
        quads.Add(new Quad(-centre / 2, top, centre / 2, bottom, uvs, UVs.X, UVs.Top, UVs.Z, UVs.Bottom));
        var count = (int)MathF.Round(side / (capLeft + BottomSpace));
        var pitch = side / count;
        // Left stripes go inwards from the padding, right ones outwards from the centre piece.
        // With a count of 0 or less only the centre piece is drawn and pitch is not used.
        for (var i = 0; i < count; i++)
        {
            var left = BottomHPadding - width / 2 + i * pitch;
            var right = centre / 2 + pitch - capLeft + i * pitch;
            quads.Add(new Quad(left, top, left + capLeft, bottom, uvs, UVs.Left, UVs.Top, UVs.X, UVs.Bottom));
            quads.Add(new Quad(right, top, right + capRight, bottom, uvs, UVs.Z, UVs.Top, UVs.Right, UVs.Bottom));
        }
    }
}
