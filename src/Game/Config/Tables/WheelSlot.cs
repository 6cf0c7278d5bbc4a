using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;

namespace Nimbril;

/// <summary>A prize of the lucky wheel. It must be on the wheel's face; two or more items are a jackpot.</summary>
public sealed class WheelSlot : BaseRewardData
{
    public WheelSlot(Dictionary<string, object> row)
        : base(row)
    {
        var prize = RequireItems().listItem[0];
        Slot = listItem.Count > 1 ? 0 : CheckIdRewards(prize);
        if (Slot < 0)
            throw new FormatException($"\"{prize.ToCSV()}\" is not on the wheel");
    }

    private const int CoinsSlot = 1;

    /// <summary>What the wheel shows, clockwise.</summary>
    public static ImmutableArray<ItemData> Face { get; } =
    [
        new(ItemType.Jackpot, 1), new(ItemType.Coin, 1), new(ItemType.Clown, 1), new(ItemType.Live, 5),
        new(ItemType.PoliceCar, 1), new(ItemType.Live, -60), new(ItemType.Joker, 1), new(ItemType.Coin, 10),
    ];

    /// <summary>Where the wheel stops for it.</summary>
    public int Slot { get; }

    /// <summary>The coin without a number stands for any coins that have no place of their own.</summary>
    private static int CheckIdRewards(ItemData prize)
        => Face.ToList().FindIndex(item => item.itemType == prize.itemType && item.number == prize.number) is >= 0 and var slot ? slot
            : prize.itemType == ItemType.Coin ? CoinsSlot : -1;
}
