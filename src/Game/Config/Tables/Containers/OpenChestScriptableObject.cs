using System.Collections.Generic;

namespace Nimbril;

/// <summary>The star chests, in the order in which they come.</summary>
public sealed class OpenChestScriptableObject : ScriptableObjectContainer
{
    public ChestData[] chestDatas { get; private set; } = [];

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
        => chestDatas = [.. ReadRows(rows, static row => new ChestData(row))];
}
