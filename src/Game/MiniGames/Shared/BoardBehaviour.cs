using System;
using System.Numerics;
using Engine;

namespace Nimbril.MiniGames;

/// <summary>Square cells, centred on their object wherever that goes. Row 0 is at the top; places are in the world.</summary>
public class BoardBehaviour : Component
{
    /// <summary>A line between two cells belongs to the upper or left one.</summary>
    public const float Epsilon = 0.001f;

    public int RowCount { get; private set; }
    public int ColumnCount { get; private set; }

    /// <summary>What lies under the object is drawn in this size.</summary>
    public float UnscaledCellSize { get; private set; }

    public float CellSize { get; private set; }
    public float Width => CellSize * ColumnCount;
    public float Height => CellSize * RowCount;
    public float Left => transform.Position.X - Width / 2;
    public float Right => transform.Position.X + Width / 2;
    public float Top => transform.Position.Y + Height / 2;
    public float Bottom => transform.Position.Y - Height / 2;

    public void Construct(int rowCount, int columnCount, float unscaledCellSize, float scale)
    {
        (RowCount, ColumnCount, UnscaledCellSize, CellSize) = (rowCount, columnCount, unscaledCellSize, unscaledCellSize * scale);
        transform.LocalScale = new Vector3(scale, scale, 1);
    }

    public float GetLeft(int column) => Left + CellSize * column;

    public float GetRight(int column) => GetLeft(column + 1);

    public float GetTop(int row) => Top - CellSize * row;

    public float GetBottom(int row) => GetTop(row + 1);

    /// <summary>Counts on beyond the board, as <see cref="GetColumn"/> does.</summary>
    public int GetRow(float y) => (int)MathF.Floor((Top - y - Epsilon) / CellSize);

    public int GetColumn(float x) => (int)MathF.Floor((x - Left - Epsilon) / CellSize);
}
