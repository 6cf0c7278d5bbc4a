using System.Collections.Generic;

namespace Nimbril;

/// <summary>
/// The road of race cars or buses. Its drawing has a ring of three by three cells and, right of it, the start over the
/// end; from both the road leads to the right.
/// </summary>
public sealed class RaceCarRoad : PathMesh
{
    /// <summary>A little more than a cell, so that the pieces overlap.</summary>
    public const float CellSize = 1.12f;

    private const float Shift = (CellSize - Configs.BoardCellSize) / 2;

    public void Construct(IBoard board, Path path) => Construct(board, [path]);

    public void Construct(IBoard board, IReadOnlyList<Path> paths)
        => Lay(paths, board.RowCount, board.ColumnCount, board.UnscaledCellSize, (path, index, left, top, type) =>
        {
            var (piece, direction) = index == 0 ? (GetPiece(0, 3), path.PathInfo.StartDirection)
                : index == path.CellCount - 1 ? (GetPiece(2, 3), path.PathInfo.EndDirection)
                : (GetPiece(type), Direction.Right);
            AddPiece(left - Shift, top + Shift, piece, direction);
        });

    private UV4 GetPiece(QuadType type) => type switch
    {
        QuadType.TopLeft => GetPiece(0, 0),
        QuadType.Top => GetPiece(0, 1),
        QuadType.TopRight => GetPiece(0, 2),
        QuadType.Left => GetPiece(1, 0),
        QuadType.Right => GetPiece(1, 2),
        QuadType.BottomLeft => GetPiece(2, 0),
        QuadType.Bottom => GetPiece(2, 1),
        _ => GetPiece(2, 2),
    };

    private UV4 GetPiece(int row, int column) => GetPiece(row, column, rowCount: 3, columnCount: 4);

    private void AddPiece(float left, float top, UV4 piece, Direction direction)
    {
        var (right, bottom) = (left + CellSize, top - CellSize);
        switch (direction)
        {
            case Direction.Left: AddQuadWithFlipHorizontal(left, top, right, bottom, piece); break;
            case Direction.Up: AddQuadWithRotateLeft(left, top, right, bottom, piece); break;
            case Direction.Down: AddQuadWithRotateRight(left, top, right, bottom, piece); break;
            default: AddQuad(left, top, right, bottom, piece); break;
        }
    }
}
