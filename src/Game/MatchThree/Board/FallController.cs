using System.Collections.Generic;
using System.Numerics;

namespace MatchThree;

/// <summary>Moves the pieces of one column down, a cell at a step, and brings new ones in at the top.</summary>
public sealed class FallController(BoardManager board, int column)
{
    private readonly List<ItemType> _pool = [];

    /// <summary>How long the next piece that starts in this step waits.</summary>
    public float CurentDelay { get; private set; }

    public void ClearPool() => _pool.Clear();

    /// <summary>Sets the colour of a piece that is yet to come; 0 is the next one.</summary>
    public void InsertToPool(int index, ItemType type)
    {
        while (_pool.Count <= index)
            _pool.Add(ItemType.None);
        _pool[index] = type;
    }

    public ItemType GetPooledItemType()
    {
        var type = ItemType.None;
        if (_pool.Count > 0)
        {
            type = _pool[0];
            _pool.RemoveAt(0);
        }
        return type == ItemType.None ? ItemManager.RandomMatchableType() : type;
    }

    /// <summary>One step; true while anything falls here.</summary>
    public bool OnUpdate(FallSwitch fallSwitch)
    {
        CurentDelay = 0;
        var isFalling = ProccessFall(fallSwitch.State);
        return (fallSwitch.State && SpawnItem()) || isFalling;
    }

    private bool ProccessFall(bool mayStart)
    {
        var isFalling = false;
        for (var row = board.RowCount - 1; row >= 0; row--)
        {
            var cell = board.Cells[row, column];
            if (cell.ContentMovable && (mayStart || cell.Item!.IsFalling))
                isFalling |= Fall(cell, cell.Item!);
        }
        return isFalling;
    }

    private bool Fall(Cell cell, Item item)
    {
        if (!item.FinishedMoving)
            return true;
        if (BoardHelper.FindFallTarget(board.Cells, cell) is { } target)
        {
            if (item.IsFalling)
                item.Fall(target, MovementStyle.Linear, 0);
            else
                item.Fall(target, MovementStyle.EaseOut, TakeDelay());
            return true;
        }
        if (!item.IsFalling)
            return false;
        // It has only caught up with the piece below, which will make room.
        if (board.Cells.GetDown(cell) is { ContentMovable: true, Item.IsFalling: true })
            return true;
        item.Bounce();
        return false;
    }

    private bool SpawnItem()
    {
        if (board.Cells[0, column] is not { Excluded: false, IsEmpty: true } top)
            return false;
        var item = board.GenerateItem(top, GetPooledItemType());
        item.transform.Position = top.Position + new Vector3(0, board.CellHeight, 0);
        item.Fall(top, MovementStyle.Linear, TakeDelay());
        return true;
    }

    private float TakeDelay()
    {
        var delay = CurentDelay;
        CurentDelay += MovementConfig.FallDelay;
        return delay;
    }
}
