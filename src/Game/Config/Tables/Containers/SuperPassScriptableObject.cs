using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>The season pass: the first row has the points of its stages, each later one the rewards of a track.</summary>
public sealed class SuperPassScriptableObject : ScriptableObjectContainer
{
    public MileStonePass? mileStonePass { get; private set; }

    /// <summary>Free, silver, golden.</summary>
    public ListMileStoneData[] listMileStonePassDatas { get; private set; } = [];

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
    {
        var read = ReadRows<object>(rows, row => row == rows[0] ? new MileStonePass(row) : new ListMileStoneData(row));
        mileStonePass = read.OfType<MileStonePass>().FirstOrDefault();
        listMileStonePassDatas = [.. read.OfType<ListMileStoneData>()];
    }
}
