using System.Collections.Generic;
using System.Numerics;

namespace Nimbril;

/// <summary>Covers a rectangle of cells: it stands in the first, an <see cref="EntityItem"/> in each of the others.</summary>
public abstract class EntityGroup : Entity
{
    /// <summary>Long enough for the damage under way to end while the cells still block it.</summary>
    private const float BlockDamageTime = 0.01f;

    protected int _rowCount = 1;
    protected int _columnCount = 1;
    protected EntityColor _itemColor = EntityColor.None;
    protected readonly List<EntityItem> _entityItems = [];

    public virtual bool ItemEnterBlocked => false;

    public virtual bool ItemSkipSetSorting => false;

    public virtual EntityType ItemType => Layer == EntityLayer.Object ? EntityType.EmptyObject : Type;

    public override bool IsAnchored => true;

    public override EntityColor Color => _itemColor;

    public virtual void SetColor(EntityColor color)
    {
        _itemColor = color;
        foreach (var item in _entityItems)
            item.ItemColor = color;
    }

    /// <summary>A hit on any of its cells.</summary>
    public virtual float OnItemDamaged(EntityItem item, DamageType damageType, DamageInfo? damageInfo) => OnDamaged(damageType, damageInfo);

    /// <summary>Takes its cells, and stands in the middle of them. It is in its first cell already.</summary>
    public void Init(int rowCount, int columnCount)
    {
        (_rowCount, _columnCount) = (rowCount, columnCount);
        if (InfoCell is { } first)
        {
            transform.Position
                = (first.Position + InfoBoard.Instance.GetCellPosition(first.Row + rowCount - 1, first.Column + columnCount - 1)) / 2;
            return;
        }
        var cell = Cell!;
        for (var row = cell.Row; row < cell.Row + rowCount; row++)
        {
            for (var column = cell.Column; column < cell.Column + columnCount; column++)
            {
                if (!cell.IsAt(row, column))
                    AddItem(_board.GetCell(row, column));
            }
        }
        var last = _board.GetCellPosition(cell.Row + rowCount - 1, cell.Column + columnCount - 1);
        transform.Position = (transform.Position + last) / 2 * new Vector3(1, 1, 0);
    }

    /// <summary>A level may let it reach into a hole: there it just has no cell.</summary>
    private void AddItem(Cell? cell)
    {
        var item = gameObject.AddComponent<EntityItem>();
        item.EnterBlocked = ItemEnterBlocked;
        item.SkipSetSorting = ItemSkipSetSorting;
        item.Construct(ItemType, Target, this);
        cell?.Add(item);
        _entityItems.Add(item);
    }

    public void RemoveFromCells()
    {
        RemoveFromCell();
        foreach (var item in _entityItems)
            item.RemoveFromCell();
    }

    /// <summary>A little later when its cells still have to stop the damage that is being dealt.</summary>
    public void RemoveFromCells(bool blockDamage)
    {
        if (blockDamage)
            SelfDelayCall(BlockDamageTime, RemoveFromCells);
        else
            RemoveFromCells();
    }
}
