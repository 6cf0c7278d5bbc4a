using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Serialization;

namespace Nimbril;

/// <summary>The points that each stage of the season needs beyond the one before.</summary>
[method: JsonConstructor]
public sealed class MileStonePass(string? name, List<int> mileStone)
{
    public readonly string? name = name;
    public readonly List<int> mileStone = mileStone;

    public MileStonePass(Dictionary<string, object> row)
        : this((string)row[Configs.CSV_IAP_PACK_NAME],
            [.. row.Where(cell => cell.Key.Contains(Configs.CSV_MILE)).Select(cell => (int)cell.Value)])
    {
    }

    /// <summary>The points that open a stage: the steps up to it, its own included.</summary>
    public int GetItemRequire(int stage) => mileStone.Take(stage + 1).Sum();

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
