using System.Text.Json.Serialization;

namespace Nimbril;

/// <summary>A prize that lies on a cell of the dice board.</summary>
/// <param name="cell">From 1.</param>
[method: JsonConstructor]
public sealed class RollAndWinItem(int cell, ItemType itemType = ItemType.Non, int amount = 0)
{
    public const int Always = 100;

    public RollAndWinItem(RollAndWinItem other) : this(other.Cell, other.ItemType, other.Amount) { }

    public int Cell => cell;

    /// <summary>From 0, as the board counts.</summary>
    public int CellId => cell - 1;

    public ItemType ItemType { get; set; } = itemType;

    public int Amount { get; set; } = amount;

    /// <summary>How often in a hundred a roll that would land here is let stand.</summary>
    public int Percentage { get; set; } = Always;

    public ItemData ToItemData => new(ItemType, Amount);

    public void Set(ItemType type, int count) => (ItemType, Amount) = (type, count);

    public override string ToString() => $"[{cell}] {Amount} {ItemType} ({Percentage}%)";
}

/// <summary>The <see cref="RollAndWinItem.Percentage"/> of every prize of this kind and amount.</summary>
public sealed record ItemAmountPercentage(ItemType ItemType, int Amount = 1, int Percentage = RollAndWinItem.Always);
