using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The small board on which a demonstration plays: a ring of deployers without corners around the road.</summary>
public sealed class InfoBoard : BaseBoard<InfoCell>
{
    private const int LookLevel = 20;

    /// <summary>What the board of a level would have.</summary>
    private const float ScaleWithoutLevel = 0.67f;

    private static readonly PerGame<InfoBoard?> _instance = new();

    public static InfoBoard Instance => _instance.Value ?? throw new InvalidOperationException("No demonstration is being shown.");

    /// <summary>Its cells are as large as those of the level.</summary>
    public static float LevelScale => MainGame.Active ? Board.Instance.CellScale : ScaleWithoutLevel;

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnRemoved()
    {
        if (ReferenceEquals(_instance.Value, this))
            _instance.Value = null;
    }

    /// <summary>Around the place where it stands.</summary>
    public void Construct(int rows, int columns)
    {
        transform.LocalScale = new Vector3(LevelScale, LevelScale, 1);
        (_rows, _columns, _cellSize) = (rows, columns, Configs.BoardCellSize * LevelScale);
        (_width, _height) = (_cellSize * columns, _cellSize * rows);
        _cells = new InfoCell?[rows, columns];
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
                AddCell(row, column);
        }
        Construct(LookLevel);
    }

    private void AddCell(int row, int column)
    {
        var vertical = row == 0 ? Direction.Down : row == _rows - 1 ? Direction.Up : Direction.None;
        var horizontal = column == 0 ? Direction.Right : column == _columns - 1 ? Direction.Left : Direction.None;
        if (vertical != Direction.None && horizontal != Direction.None)
            return;
        _cells[row, column] = new InfoCell(row, column, GetCellPosition(row, column));
        if ((vertical != Direction.None ? vertical : horizontal) is not Direction.None and var direction)
            CreateDeployer(row, column, direction).InfoOnly = true;
    }
}
