using System;
using System.Numerics;
using Engine;

namespace MatchThree;

public enum BoardBorderPiece
{
    TopLeft,
    TopRight,
    BottonRight,
    BottomLeft,

    /// <summary>The left half of an upper edge.</summary>
    Straight1,

    /// <summary>The left half of a lower edge.</summary>
    Straight2,
}

/// <content>The chequered floor, and the kerb around it, put together of a piece for each quarter of a cell.</content>
public sealed partial class BoardManager
{
    private const int FloorOrder = -3;
    private const int BorderOrder = -2;

    public void DestroyMesh()
    {
        for (var i = _meshContainer.ChildCount - 1; i >= 0; i--)
            _meshContainer.GetChild(i).gameObject.Destroy();
    }

    private void ConstructMesh()
    {
        var (left, top, columnStep, rowStep) = SubSprite.GetUVs(Config.CellSprite, rows: 1, columns: 2);
        var number = 0;
        foreach (var cell in Cells)
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                DrawBorder(cell, -1, side);
                DrawBorder(cell, 1, side);
            }
            if (cell.Excluded)
                continue;
            var tile = AddToFloor($"Sprite {++number}", cell).AddComponent<SubSprite>();
            var from = (cell.Row + cell.Column) % 2 == 1 ? left : left + columnStep;
            tile.Construct(Config.CellSprite, from, top, from + columnStep, top - rowStep, UnscaledCellWidth, UnscaledCellHeight);
            tile.SortingOrder = FloorOrder;
        }
    }

    /// <summary>The quarter that points this many rows down and columns to the right.</summary>
    private void DrawBorder(Cell cell, int down, int right)
    {
        var hasVertical = GetCellAt(cell.Row + down, cell.Column) is not null;
        var hasHorizontal = GetCellAt(cell.Row, cell.Column + right) is not null;
        var corner = down < 0
            ? right < 0 ? BoardBorderPiece.TopLeft : BoardBorderPiece.TopRight
            : right < 0 ? BoardBorderPiece.BottomLeft : BoardBorderPiece.BottonRight;

        if (cell.Excluded)
        {
            if (hasVertical && hasHorizontal)
                CreateCoverSprite(cell, corner, isMirrored: right > 0);
        }
        // With a cell across the corner, the hole between the two draws an inner corner.
        else if (GetCellAt(cell.Row + down, cell.Column + right) is null)
        {
            if (!hasVertical && !hasHorizontal)
                CreateCoverSprite(cell, corner, isMirrored: right > 0);
            else if (!hasVertical)
                CreateCoverSprite(cell, down < 0 ? BoardBorderPiece.Straight1 : BoardBorderPiece.Straight2, isMirrored: right > 0);
            else if (!hasHorizontal)
                CreateCoverSprite(cell, BoardBorderPiece.Straight1, isMirrored: down == right, angle: -90 * right);
        }
    }

    private void CreateCoverSprite(Cell cell, BoardBorderPiece piece, bool isMirrored, float angle = 0)
    {
        var cover = AddToFloor("Cover", cell).Turned(angle).AddComponent<SpriteRenderer>();
        cover.Sprite = (cell.Excluded ? Config.CellDent1 : Config.CellLump1)[(int)piece];
        (cover.FlipX, cover.SortingOrder) = (isMirrored, BorderOrder);
    }

    private GameObject AddToFloor(string name, Cell cell)
    {
        var place = new Vector2(cell.Column - (ColumnCount - 1) / 2f, (RowCount - 1) / 2f - cell.Row);
        return new GameObject(name, _meshContainer).At(place.X * UnscaledCellWidth, place.Y * UnscaledCellHeight);
    }
}
