using System.Collections.Generic;

namespace Nimbril;

/// <summary>The rewards of a challenge or an event, a row for each stage.</summary>
public sealed class RewardRushScriptable : ScriptableObjectContainer
{
    public RewardRushData[] rewardRushDatas { get; private set; } = [];

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
        => rewardRushDatas = [.. ReadRows(rows, static row => new RewardRushData(row))];
}
