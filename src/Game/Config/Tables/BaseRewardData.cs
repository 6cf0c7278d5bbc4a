using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>A row of a table of rewards.</summary>
public class BaseRewardData(Dictionary<string, object> row)
{
    /// <summary>From every column whose name says "Item", such as "Item1" with the cell "Coin|100".</summary>
    public readonly List<ItemData> listItem
        = [.. row.Where(cell => cell.Key.Contains(Configs.CSV_IAP_ITEM)).Select(cell => ReadItem((string)cell.Value))];

    internal static ItemData ReadItem(string cell)
    {
        var parts = cell.Split(Configs.PIPE);
        return parts.Length >= 2 && int.TryParse(parts[1], out var count)
            ? new ItemData(Pellwright.Helper.ToEnum(parts[0], ItemType.Coin), count)
            : throw new FormatException($"\"{cell}\" is no reward");
    }
}
