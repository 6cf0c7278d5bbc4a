using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>The points that each stage of the season needs beyond the one before.</summary>
public sealed class MileStonePass(Dictionary<string, object> row)
{
    public readonly string name = (string)row[Configs.CSV_IAP_PACK_NAME];
    public readonly List<int> mileStone = [.. row.Where(cell => cell.Key.Contains(Configs.CSV_MILE)).Select(cell => (int)cell.Value)];

    /// <summary>How many stages the points reach.</summary>
    public int GetSeasonMaxStage(int seasonPoints)
    {
        for (var stage = 0; stage < mileStone.Count; stage++)
        {
            if (seasonPoints < mileStone[stage])
                return stage;
            seasonPoints -= mileStone[stage];
        }
        return mileStone.Count;
    }
}
