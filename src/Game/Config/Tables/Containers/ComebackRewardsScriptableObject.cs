using System.Collections.Generic;

namespace Nimbril;

/// <summary>The gifts for players who were away, from the shortest absence to the longest.</summary>
public sealed class ComebackRewardsScriptableObject : ScriptableObjectContainer
{
    public CombebackData[] combebackDatas { get; private set; } = [];

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
        => combebackDatas = [.. ReadRows(rows, static row => new CombebackData(row))];
}
