namespace MatchThree;

/// <summary>Where a piece that is yet to come will enter: its column, and its place in that column's queue.</summary>
public readonly record struct SpawnedItemTracker(int Column, int Index);

public sealed class SimpleItem(ItemType type, SpawnedItemTracker? tracker = null)
{
    public ItemType Type { get; set; } = type;

    /// <summary>Null for what is on the board already.</summary>
    public SpawnedItemTracker? Tracker => tracker;
}

/// <summary>A copy of a cell that knows only kinds, for trying out falls, moves and shuffles.</summary>
public sealed class SimpleCell(Cell cell) : IDataCell
{
    private readonly bool _isCovered = cell.TopItem is not null;
    private readonly bool _isHeld = cell.IsTargeted || cell.IsSwapping;

    public int Row { get; } = cell.Row;
    public int Column { get; } = cell.Column;
    public bool Excluded { get; } = cell.Excluded;
    public SimpleItem? Item { get; set; } = cell.Item is { } item ? new(item.Type) : null;

    /// <summary>How many obstacles are near.</summary>
    public int PriorityIndex { get; set; }

    /// <summary>Part of a pattern that was planted already.</summary>
    public bool IsPermanent { get; set; }

    public ItemType Type => Item?.Type ?? ItemType.None;
    public bool IsEmpty => Item is null && !_isCovered;
    public bool ContentMovable => Item is not null && Type.IsMovableItem() && !_isCovered && !_isHeld;

    /// <summary>A piece, coloured or not yet, that can be part of a match.</summary>
    public bool CanMatch => (Type.IsMatchableItem() || Type == ItemType.PlaceHolder) && !_isCovered && !Excluded;

    /// <summary>A piece without a colour yet is like any other.</summary>
    public bool IsSameAs(SimpleCell? other)
        => other is not null && (Type == other.Type || Type == ItemType.PlaceHolder || other.Type == ItemType.PlaceHolder);

    public SimpleItem CreateItem(ItemType type, SpawnedItemTracker? tracker = null) => Item = new SimpleItem(type, tracker);

    /// <summary>Of the item that it holds.</summary>
    public void SetType(ItemType type) => Item!.Type = type;

    public void RemoveItem() => Item = null;

    public void TransferData(SimpleCell toCell) => (Item, toCell.Item) = (null, Item);

    public void SwapData(SimpleCell other) => (Item, other.Item) = (other.Item, Item);
}
