/*
 * Builds what a board shows beneath and around its cells. AddLooks creates the three parts, and
 * Construct then fills those that exist from the level's sprites and the board's cells. Construct
 * skips a missing part, so AddLooks has to come first, and the rows, columns and cells must be set
 * by then, since shapes, hole marks and mask are read from them.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>Ground, kerb, holes, and the mask that keeps things within the cells.</content>
public abstract partial class BaseBoard<TCell>
{
    /// <summary>Set in the scene; a board that isn't looked at has none of them.</summary>
    public BoardBackground? Background { get; set; }

    public BoardBorder? Border { get; set; }

    public SpriteMask? SpriteMask { get; set; }

    /// <summary>Gives it all three.</summary>
    public void AddLooks()
    {
        Background = gameObject.Child("Ground").AddComponent<BoardBackground>();
        Border = BoardBorder.Add(gameObject);
        SpriteMask = gameObject.Child("Mask").AddComponent<SpriteMask>();
    }

    /// <summary>The level's zone decides the looks.</summary>
    public void Construct(int level)
    {
        if (Background is { } background)
        {
            background.SetSprites(SpriteFactory.Instance!.GetBoardBackground(level));
            background.Construct(_rows, _columns, _unscaledCellSize, (row, column) => GetCell(row, column) is not null);
        }
        if (Border is { } border)
        {
            var sprites = SpriteFactory.Instance!.GetBoardBorder(level);
            border.SetSprites(sprites);
            bool HasCell(int row, int column) => GetCell(row, column) is not null;
            // Both lists go in with one call: the borders of the board and those of its holes.
            border.Construct([
                .. BorderHelper.CreateBorders(_rows, _columns, _unscaledCellSize, HasCell),
                .. BorderHelper.CreateHoleBorders(_rows, _columns, _unscaledCellSize, HasCell),
            ], _unscaledCellSize);
            // The hole mark comes from the border's sprites, so a board without a border gets no
            // marks.
            MarkHoles(sprites.Cell2);
        }
        if (SpriteMask is { } mask)
        {
            mask.Sprite = CreateMask();
            // The mask sprite measures one unit a cell, so this scale stretches it to the size of
            // the board.
            mask.transform.LocalScale = new Vector3(_unscaledCellSize, _unscaledCellSize, 1);
        }
    }

    /// <summary>A single hole between four cells.</summary>
    private void MarkHoles(Sprite? sprite)
    {
        // Places on the edge are left out, as they lack a neighbour on some side; this also keeps
        // the indices below within the array.
        for (var row = 1; row < _rows - 1; row++)
        {
            for (var column = 1; column < _columns - 1; column++)
            {
                if (_cells[row, column] is not null || _cells[row - 1, column] is null || _cells[row + 1, column] is null
                    || _cells[row, column - 1] is not { } left || _cells[row, column + 1] is not { } right)
                    continue;
                var hole = EntityFactory.Instance!.BoardHole.Copy(Background?.transform ?? transform);
                // A hole has no cell to ask for its position, so the middle between its left and
                // right neighbours serves.
                hole.transform.Position = (left.Position + right.Position) / 2;
                hole.transform.LocalScale = Vector3.One;
                hole.GetComponentInChildren<SpriteRenderer>()!.Sprite = sprite;
            }
        }
    }

    /// <summary>A pixel a cell.</summary>
    private Sprite CreateMask()
    {
        var pixels = new uint[_rows * _columns];
        for (var row = 0; row < _rows; row++)
        {
            // Rows are stored upside down, the top one last: with 3 rows and 4 columns, cell (0,
            // 1) lands at 2 * 4 + 1 = 9. Holes stay 0.
            for (var column = 0; column < _columns; column++)
                pixels[(_rows - 1 - row) * _columns + column] = _cells[row, column] is null ? 0 : uint.MaxValue;
        }
        // Nearest keeps the steps between cells and holes sharp when a pixel is stretched to a
        // whole cell.
        var texture = new Texture(_columns, _rows, pixels, "Board mask") { Filter = TextureFilter.Nearest };
        var size = new Vector2(_columns, _rows);
        return new Sprite("Board mask", texture, new Rect(Vector2.Zero, size), size, new Vector2(0.5f), pixelsPerUnit: 1);
    }
}
