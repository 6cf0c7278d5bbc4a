/*
 * Builds one mesh of equal columns from a single sprite. Construct stores the settings and hands
 * over to Construct2, which can run again later with another number of columns. Construct2 works
 * out the height and pieces of a column, places the whole row by the pivot, gathers the quads in a
 * list and loads them through the base class.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Equal columns side by side, each a sprite brought to the height by its middle.</summary>
public sealed class HRepeatSlicedSprite : MeshBehaviour
{
    public Sprite? Sprite { get; private set; }

    public float Height { get; private set; } = 1;

    public int Repeat { get; private set; } = 1;

    public float Distance { get; private set; } = 1;

    public MiddleType MiddleType { get; private set; }

    public Pivot Pivot { get; private set; }

    public void Construct(Sprite sprite, float height, int repeat, float distance, MiddleType middleType, Pivot pivot = Pivot.Center)
    {
        (Sprite, Height, Repeat, Distance, MiddleType, Pivot) = (sprite, height, repeat, distance, middleType, pivot);
        Construct2(repeat);
    }

    /// <summary>The same with another number of columns.</summary>
    public void Construct2(int repeat)
    {
        if (Sprite is not { } sprite)
            return;
        repeat = Math.Max(repeat, 1);
        sprite.GetSize(out var width, out var own);
        // A Height at or below the sprite's own gives one uncut quad per column at the sprite's
        // size, as Simple does.
        var isSimple = MiddleType == MiddleType.Simple || Height <= own;
        var height = isSimple ? own : Height;
        var middle = height - sprite.GetBorderTopBottom();
        // Rounding to whole tiles and sharing the middle among them makes the column end at its
        // height: a middle of 3.3 with tiles of 1 gives 3 pieces of 1.1.
        var pieces = MiddleType == MiddleType.Tiled ? (int)MathF.Round(middle / (own - sprite.GetBorderTopBottom())) : 1;
        var (borders, uvs) = (new float[4], sprite.GetUVs8());
        sprite.GetBorders(borders);
        // Distance runs from left edge to left edge, so the width counts once: 3 columns of width
        // 1 at Distance 2 span 5.
        Pivot.GetTopLeft((repeat - 1) * Distance + width, height, out var left, out var top);
        var quads = new List<Quad>();
        for (var column = 0; column < repeat; column++, left += Distance)
        {
            if (isSimple)
                quads.Add(new Quad(left, top, left + width, top - height, uvs, UVs.Left, UVs.Top, UVs.Right, UVs.Bottom));
            else
                AddVQuads(quads, borders, uvs, left, top, width, middle / Math.Max(pieces, 1), pieces);
        }
        SetTexture(sprite);
        Construct(quads);
        UpdateMesh();
    }
}
