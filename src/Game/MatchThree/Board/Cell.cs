using System;
using System.Collections.Generic;
using System.Numerics;

namespace MatchThree;

/// <summary>Has three layers: a rail below, a piece, power-up or obstacle in the middle, and ice on top.</summary>
public sealed partial class Cell(int row, int column, BoardManager board) : IDataCell
{
    private const int TntReach = 2;
    private const int TntCombineReach = 4;

    public int Row => row;
    public int Column => column;
    public Vector3 Position { get; } = board.GetCenterPosition(row, column);
    public bool Excluded { get; set; }

    /// <summary>Visited by the flood fill.</summary>
    public bool Marked { get; set; }

    /// <summary>A power-up aims here, so what stands here stays.</summary>
    public bool IsTargeted { get; set; }

    /// <summary>One of the two cells of the swap that is under way.</summary>
    public bool IsSwapping { get; set; }

    public BotItem? BotItem { get; private set; }
    public Item? Item { get; private set; }
    public TopItem? TopItem { get; private set; }

    public MatchableItem? MatchableItem => Item?.ToMatchableItem();
    public PowerUp? PowerUp => Item?.ToPowerUp();
    public Obstacle? Obstacle => Item?.ToObstacle();
    public ItemType Type => Item?.Type ?? ItemType.None;
    public bool IsEmpty => Item is null && TopItem is null;
    public bool ContentMovable => Item is { IsMovable: true } && TopItem is null && !IsTargeted && !IsSwapping;

    /// <summary>A piece that isn't under ice.</summary>
    public bool HasFreePiece => !IsEmptyMatchable() && !Excluded;

    /// <summary>Holds something that isn't under ice.</summary>
    public bool IsEmptyTop => Item is not null && TopItem is null;

    public bool IsEmptyMatchable() => MatchableItem is null || TopItem is not null;

    public bool IsAt(int rowIndex, int columnIndex) => (row, column) == (rowIndex, columnIndex);

    public Item? GetItem(ItemPosition layer) => layer switch { ItemPosition.Bot => BotItem, ItemPosition.Top => TopItem, _ => Item };

    /// <summary>Moves the item here from wherever it was. Its picture stays where it is.</summary>
    public void AddItem(Item item) => Item = Adopt(item);

    public void AddTopItem(TopItem item) => TopItem = Adopt(item);

    public void AddBotItem(BotItem item) => BotItem = Adopt(item);

    private T Adopt<T>(T item) where T : Item
    {
        item.RemoveFromCell();
        item.Cell = this;
        return item;
    }

    /// <summary>Another item may have taken its place already; that one stays.</summary>
    public void RemoveItem(Item item) => (item.Cell, Item) = (null, item == Item ? null : Item);

    public void RemoveTopItem(TopItem item) => (item.Cell, TopItem) = (null, item == TopItem ? null : TopItem);

    public void RemoveBotItem(BotItem item) => (item.Cell, BotItem) = (null, item == BotItem ? null : BotItem);

    public void ReturnItemToPool() => Item?.ReturnToPool();

    public void SetData(CellData? data) => Excluded = data is { IsExcluded: true };

    /// <summary>The two, and in ascending order what lies between them, with null for a hole. Null when they aren't in line.</summary>
    public static List<Cell?>? GetCellBetwen(Cell? origin, Cell? end)
    {
        if (origin is null || end is null || (origin.Row != end.Row && origin.Column != end.Column))
            return null;
        var (top, left) = (Math.Min(origin.Row, end.Row), Math.Min(origin.Column, end.Column));
        var (rows, columns) = (Math.Abs(origin.Row - end.Row), Math.Abs(origin.Column - end.Column));
        List<Cell?> cells = [origin];
        for (var i = 1; i < rows + columns; i++)
            cells.Add(BoardManager.Instance.GetCellAt(top + Math.Min(i, rows), left + Math.Min(i, columns)));
        return [.. cells, end];
    }

    public bool ContainItem(ItemType type) => Item?.Type == type || BotItem?.Type == type;

    /// <summary>Ice takes the hit for what is under it.</summary>
    public void OnDamaged(DamageParams param)
    {
        IsTargeted = false;
        (TopItem ?? Item)?.OnDamaged(param);
    }

    /// <summary>Hits the area of that kind of damage around this cell, and tells the board that there is room.</summary>
    public void DealDamage(DamageType type)
    {
        if (type.IsColorDamage() || type == DamageType.Propeller)
        {
            for (var direction = Direction.Up; direction <= Direction.Right; direction++)
                board.OffSetCell(this, direction)?.OnDamaged(new(type));
        }
        switch (type)
        {
            case DamageType.Propeller:
                OnDamaged(new(type));
                break;
            case DamageType.Tnt:
                Damage(TntReach, TntReach, type);
                break;
            case DamageType.TntCombine:
                Damage(TntCombineReach, TntCombineReach, type);
                break;
            case DamageType.RocketCombine:
                Damage(board.RowCount, 0, type);
                Damage(0, board.ColumnCount, type);
                break;
            case DamageType.LightBallCombine:
                Damage(board.RowCount, board.ColumnCount, type);
                break;
        }
        board.OnItemMatch();
    }

    private void Damage(int rows, int columns, DamageType type)
    {
        for (var x = column - columns; x <= column + columns; x++)
        {
            for (var y = row - rows; y <= row + rows; y++)
                board.GetCellAt(y, x)?.OnDamaged(new(type));
        }
    }
}
