using System.Collections.Generic;

namespace Nimbril;

/// <summary>The first row is for a half full piggy bank, the second for a full one.</summary>
public sealed class PiggyPackRewardsScriptableObject : ScriptableObjectContainer
{
    public PiggyRewardData[] piggyRewardsData { get; private set; } = [];

    public override int LeastRows => 2;

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
        => piggyRewardsData = [.. ReadRows(rows, static row => new PiggyRewardData(row))];
}
