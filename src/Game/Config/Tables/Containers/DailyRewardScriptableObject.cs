using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>Seven rows make a week; those after the last whole week are left out.</summary>
public sealed class DailyRewardScriptableObject : ScriptableObjectContainer
{
    public WeekRewardData[] weeklyRewardDatas { get; private set; } = [];

    public override int LeastRows => Configs.NumberItemDailyReward;

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
        => weeklyRewardDatas = [.. ReadRows(rows, static row => new DailyRewardData(row)).Chunk(Configs.NumberItemDailyReward)
            .Where(static days => days.Length == Configs.NumberItemDailyReward).Select(static days => new WeekRewardData(days))];
}
