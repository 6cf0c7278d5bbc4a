using System.Collections.Generic;

namespace Nimbril;

/// <summary>What an offer adds to a product.</summary>
public struct ShopIAPExtraData(Dictionary<string, object> row)
{
    public TypeIAP bundleID = ShopIAPData.ReadProduct(row[Configs.CSV_IAP_PACK_ID]);
    public List<ItemData> itemShopDatas = ShopIAPData.ReadItems(row);
}
