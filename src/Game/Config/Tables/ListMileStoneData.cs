using System.Collections.Generic;
using System.Linq;
using System.Runtime.InteropServices;

namespace Nimbril;

/// <summary>The rewards of one track of the season, a list for each stage: "Coin|50_Joker|1".</summary>
public sealed class ListMileStoneData(IEnumerable<string> stages)
{
    public readonly List<MileStonePassData> listMileStone
        = [.. stages.Select(stage => new MileStonePassData([.. stage.Split('_').Select(BaseRewardData.ReadItem)]))];

    public ListMileStoneData(Dictionary<string, object> row)
        : this(row.Where(cell => cell.Key.Contains(Configs.CSV_MILE)).Select(cell => (string)cell.Value))
    {
    }

    /// <summary>Ten times the coins.</summary>
    public void UpdateCoin()
    {
        foreach (var stage in listMileStone)
        {
            foreach (ref var item in CollectionsMarshal.AsSpan(stage.listItem))
            {
                if (item.itemType == ItemType.Coin)
                    item.number *= 10;
            }
        }
    }
}
