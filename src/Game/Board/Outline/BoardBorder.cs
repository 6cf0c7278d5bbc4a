/*
 * Builds the kerb as quads in two meshes, one for the outer corners and one for everything else.
 * SetSprites comes first; Construct then takes rings of linked nodes, sizes each node as a quad in
 * Place, and lets AddQuads emit that quad with the stretches to its neighbours. Bottom edges are
 * divided at the cell boundaries, so that each cell's front can be light or dark. The nodes hold
 * the results of Place, so Construct overwrites their edges and UVs.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// The kerb around the board: corner pieces, and straight ones cut from the same sprites. Corners that point into the
/// board have a mesh of their own, as their sprite may lie in another texture.
/// </summary>
public sealed class BoardBorder : MeshBehaviour
{
    private Sprite? _inner;
    private Sprite? _outer;
    /// <summary>
    /// Drawn in the mesh that has the texture of _inner, so it must lie in that texture too.
    /// Without it dark nodes fall back to _inner.
    /// </summary>
    private Sprite? _darkInner;
    private Sprite? _darkOuter;
    private MeshBehaviour? _outerMesh;

    /// <summary>How far the kerb reaches over the cells' edges.</summary>
    public float OffsetLeft { get; set; } = -0.12f;

    /// <summary>
    /// Y grows upwards: positive reaches outwards here and at the right, negative at the left and
    /// the bottom.
    /// </summary>
    public float OffsetTop { get; set; } = 0.11f;

    public float OffsetRight { get; set; } = 0.1f;

    public float OffsetBottom { get; set; } = -0.4f;

    /// <summary>Under the slabs of a board.</summary>
    public static BoardBorder Add(GameObject board)
    {
        var border = board.Child("Kerb").AddComponent<BoardBorder>();
        (border.OffsetLeft, border.OffsetTop, border.OffsetRight, border.OffsetBottom) = (-0.15f, 0.15f, 0.21f, -0.32f);
        // Set before Construct, which copies the order to the outer mesh.
        border.SortingOrder = SortingOrders.Ground - 2;
        return border;
    }

    public void SetSprites(QuadSprite sprites)
    {
        (_inner, _outer, _darkInner, _darkOuter) = (sprites.Cell1, sprites.Cell2, sprites.Bottom1, sprites.Bottom2);
        SetTexture(_inner);
    }

    protected override void OnStarted()
    {
        if (!HasTexture())
            SetTexture(_inner);
    }

    public void Construct(List<List<BorderNode>> rings, float cellSize)
    {
        if (_inner is null || _outer is null)
            return;
        var count = 0;
        foreach (var ring in rings)
            count += ring.Count;
        _outerMesh ??= gameObject.Child("Outer corners").AddComponent<MeshBehaviour>();
        _outerMesh.SetTexture(_outer);
        _outerMesh.SortingOrder = SortingOrder;
        // Two per node are enough: its own piece, and at most one stretch for each link, of which
        // a ring has as many as nodes.
        Construct(count * 2);
        _outerMesh.Construct(count * 2);
        if (count == 0)
            return;
        foreach (var ring in rings)
        {
            // All nodes of a ring are placed before any is drawn, as a stretch reads the edges of
            // a neighbour that may come later in the ring.
            foreach (var node in ring)
                Place(node, cellSize, GetTexel(node).X);
            foreach (var node in ring)
                AddQuads(node, GetTexel(node).X, GetTexel(node).Y);
        }
        UpdateMesh();
        _outerMesh.UpdateMesh();
    }

    private Vector2 GetTexel(BorderNode node)
        => (node.Outer ? _outer : _inner)!.Texture is { } texture ? new Vector2(1f / texture.Width, 1f / texture.Height) : Vector2.One;

    /// <summary>
    /// A stretch goes where its owner goes, since its UVs are taken from the owner's sprite.
    /// </summary>
    private MeshBehaviour GetMesh(BorderNode node) => node.Outer ? _outerMesh! : this;

    private void AddQuad(BorderNode node, float left, float top, float right, float bottom, float uvLeft,
        float uvTop, float uvRight, float uvBottom)
        => GetMesh(node).AddQuad(left, top, right, bottom, uvLeft, uvTop, uvRight, uvBottom);

    /// <summary>The node's own piece: a corner of the sprite, as large as the sprite's borders.</summary>
    private void Place(BorderNode node, float cellSize, float texel)
    {
        var sprite = node.Outer ? node.Dark ? _darkOuter ?? _outer! : _outer! : node.Dark ? _darkInner ?? _inner! : _inner!;
        sprite.GetBorders(out var left, out var top, out var right, out var bottom);
        var uvs = sprite.GetUVs8();
        var isLeft = node.CornerType is CornerType.TopLeft or CornerType.BottomLeft;
        var isTop = node.CornerType is CornerType.TopLeft or CornerType.TopRight;
        // Only plain corners are shifted. With OffsetLeft -0.15 and a left border of 0.3, a plain
        // top left corner at X = 0 spans -0.15 to 0.15; an outer one would span 0 to 0.3, within
        // the empty cell.
        var (x, y) = node.Outer
            ? (node.X, node.Y)
            : (node.X + (isLeft ? OffsetLeft : OffsetRight), node.Y + (isTop ? OffsetTop : OffsetBottom));

        (node.Left, node.Right) = isLeft ? (x, x + left) : (x - right, x);
        (node.Top, node.Bottom) = isTop ? (y, y - top) : (y + bottom, y);
        (node.UVLeft, node.UVRight) = isLeft ? (uvs[(int)UVs.Left], uvs[(int)UVs.X]) : (uvs[(int)UVs.Z], uvs[(int)UVs.Right]);
        (node.UVTop, node.UVBottom) = isTop ? (uvs[(int)UVs.Top], uvs[(int)UVs.W]) : (uvs[(int)UVs.Y], uvs[(int)UVs.Bottom]);
        if (node.CornerType != CornerType.Bottom)
            return;
        // A straight piece under a whole cell, up to the next boundary or corner.
        var next = node.HLink!;
        // With cells of 1, a node at X = 2 reaches to 1 if the next is a bottom. If a plain corner
        // follows at 1, OffsetLeft -0.15 and a left border of 0.3 give 1.15, where that corner's
        // piece ends if its sprite has the same border.
        node.Left = next.CornerType == CornerType.Bottom ? node.X - cellSize : next.X + OffsetLeft + left;
        node.Right = node.X;
        // A single column of texels fills the whole width, however long the piece is.
        node.UVRight = node.UVLeft + texel;
    }

    /// <summary>The piece and the straight stretches that it owns; each stretch is one texel wide in the texture.</summary>
    private void AddQuads(BorderNode node, float du, float dv)
    {
        GetMesh(node).AddQuad(node);
        // A link is drawn from one end only. Outer top left and bottom right corners draw both of
        // theirs, so the others check the neighbour's type first: a plain top left corner linked
        // to an outer bottom right one adds nothing, as that one already reaches leftward to it.
        var (next, vertical) = (node.HLink?.CornerType, node.VLink?.CornerType);
        switch (node.CornerType, node.Outer)
        {
            case (CornerType.TopLeft, false):
                if (next == CornerType.TopRight)
                    AddRightward(node, du);
                if (vertical == CornerType.BottomLeft)
                    AddDownward(node, node.UVBottom + dv);
                break;
            case (CornerType.BottomRight, false):
                // The first bottom starts at a cell boundary, so this closes the gap between it
                // and the corner's piece. Bottoms meet each other without a stretch.
                if (next is CornerType.BottomLeft or CornerType.Bottom)
                    AddLeftward(node, du);
                if (vertical == CornerType.TopRight)
                    AddUpward(node, dv);
                break;
            case (CornerType.TopLeft, true):
                // HLink can be the last bottom of the edge, which Place ended at the width of a
                // plain corner; this covers what is left.
                AddRightward(node, du);
                AddDownward(node, node.UVBottom - dv);
                break;
            case (CornerType.BottomRight, true):
                AddLeftward(node, du);
                AddUpward(node, dv);
                break;
            case (CornerType.BottomLeft, true):
                if (next == CornerType.TopRight)
                    AddRightward(node, du);
                if (vertical == CornerType.TopRight)
                    AddUpward(node, dv);
                break;
            case (CornerType.TopRight, true):
                if (next is CornerType.BottomLeft or CornerType.Bottom)
                    AddLeftward(node, du);
                if (vertical == CornerType.BottomLeft)
                    AddDownward(node, node.UVBottom + dv);
                break;
        }
    }

    private void AddRightward(BorderNode node, float du)
        => AddQuad(node, node.Right, node.Top, node.HLink!.Left, node.Bottom, node.UVRight - du, node.UVTop, node.UVRight, node.UVBottom);

    private void AddLeftward(BorderNode node, float du)
        => AddQuad(node, node.HLink!.Right, node.Top, node.Left, node.Bottom, node.UVLeft, node.UVTop, node.UVLeft + du, node.UVBottom);

    /// <summary>
    /// Keeps the owner's width, offsets included, and ends where the lower neighbour's piece
    /// begins.
    /// </summary>
    private void AddDownward(BorderNode node, float uvTop)
        => AddQuad(node, node.Left, node.Bottom, node.Right, node.VLink!.Top, node.UVLeft, uvTop, node.UVRight, node.UVBottom);

    /// <summary>
    /// Repeats the topmost row of the owner's piece up to the neighbour above.
    /// </summary>
    private void AddUpward(BorderNode node, float dv)
        => AddQuad(node, node.Left, node.VLink!.Bottom, node.Right, node.Top, node.UVLeft, node.UVTop, node.UVRight, node.UVTop - dv);
}
