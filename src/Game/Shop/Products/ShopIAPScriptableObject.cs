using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>The products of the shop. A row that names an unknown one is left out.</summary>
public sealed class ShopIAPScriptableObject : ScriptableObjectContainer
{
    public ShopIAPData[] shopIAPDatas { get; private set; } = [];

    public override void LoadDataFromCSV(List<Dictionary<string, object>> rows)
        => shopIAPDatas = [.. ReadRows(rows, static row => new ShopIAPData(row)).Where(static row => row.bundleID != TypeIAP.NonOffer)];
}
