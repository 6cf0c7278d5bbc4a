using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>A row of a table of rewards.</summary>
public class BaseRewardData(Dictionary<string, object> row)
{
    public readonly List<ItemData> listItem = ReadItems(row);

    /// <summary>From every column whose name says "Item", such as "Item1" with the cell "Coin|100".</summary>
    internal static List<ItemData> ReadItems(Dictionary<string, object> row)
        => [.. row.Where(cell => cell.Key.Contains(Configs.CSV_IAP_ITEM)).Select(cell => ReadItem((string)cell.Value))];

    /// <summary>For the tables of prizes: a row that gives nothing, or less than nothing, can't be read.</summary>
    internal BaseRewardData RequireItems()
        => listItem.Count > 0 && listItem.TrueForAll(static item => item.number > 0 || (item.itemType == ItemType.Live && item.number < 0))
            ? this
            : throw new FormatException("it gives nothing");

    internal static ItemData ReadItem(string cell)
    {
        var parts = cell.Split(Configs.PIPE);
        return parts.Length >= 2 && int.TryParse(parts[1], out var count)
            && Pellwright.Helper.ToEnum(parts[0], ItemType.Non) is > ItemType.Non and < ItemType.Limit and var kind
            ? new ItemData(kind, count)
            : throw new FormatException($"\"{cell}\" is no reward");
    }
}
