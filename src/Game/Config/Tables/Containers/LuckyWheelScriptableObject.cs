using System.Collections.Generic;

namespace Nimbril;

/// <summary>The prizes of the lucky wheel, in the order in which they come.</summary>
public class LuckyWheelScriptableObject : ScriptableObjectContainer
{
    public WheelSlot[] listWheelSlot { get; private set; } = [];

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
        => listWheelSlot = [.. ReadRows(rows, static row => new WheelSlot(row))];
}
