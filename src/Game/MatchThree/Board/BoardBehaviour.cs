using System;
using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>A grid that is fitted into an area and centred there. Sizes are in world units.</summary>
public abstract class BoardBehaviour : Component
{
    private const float Epsilon = 0.001f;

    public int RowCount { get; private set; } = 1;
    public int ColumnCount { get; private set; } = 1;
    public float CellWidth { get; private set; } = 1;
    public float CellHeight { get; private set; } = 1;
    public float UnscaledCellWidth { get; private set; } = 1;
    public float UnscaledCellHeight { get; private set; } = 1;
    public float BoardWidth => ColumnCount * CellWidth;
    public float BoardHeight => RowCount * CellHeight;

    private Vector3 TopLeft => transform.Position + new Vector3(-BoardWidth / 2, BoardHeight / 2, 0);

    protected void Construct(int rowCount, int columnCount, float cellWidth, float cellHeight, Rect playArea)
    {
        var scale = Math.Min(playArea.Width / (columnCount * cellWidth), playArea.Height / (rowCount * cellHeight));
        (RowCount, ColumnCount, CellWidth, CellHeight) = (rowCount, columnCount, cellWidth * scale, cellHeight * scale);
        (UnscaledCellWidth, UnscaledCellHeight) = (cellWidth, cellHeight);
        transform.LocalScale = new Vector3(scale, scale, 1);
        transform.Position = new Vector3(playArea.Center, 0);
    }

    /// <summary>Cells are counted row by row.</summary>
    public void GetCellIndices(int cellId, out int row, out int column) => (row, column) = Math.DivRem(cellId, ColumnCount);

    /// <summary>False off the board; its edges belong to it.</summary>
    public bool GetCellIndices(Vector3 pos, out int row, out int column)
    {
        var (x, y) = (pos.X - TopLeft.X, TopLeft.Y - pos.Y);
        var isInside = x >= 0 && x <= BoardWidth && y >= 0 && y <= BoardHeight;
        column = isInside ? Math.Max(0, (int)MathF.Ceiling((x - Epsilon) / CellWidth) - 1) : -1;
        row = isInside ? Math.Max(0, (int)MathF.Ceiling((y - Epsilon) / CellHeight) - 1) : -1;
        return isInside;
    }

    public Vector3 GetCenterPosition(int row, int column)
        => TopLeft + new Vector3((column + 0.5f) * CellWidth, -(row + 0.5f) * CellHeight, 0);
}
