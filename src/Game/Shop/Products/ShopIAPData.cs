using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>A product with its price and what one gets for it.</summary>
public struct ShopIAPData
{
    public TypeIAP bundleID;
    public BundlePack typeBundle;

    /// <summary>The product whose price is struck out beside this one's.</summary>
    public TypeIAP bundleIDOldPrice;

    public float price;
    public int saleoff;
    public string bundleName;
    public List<ItemData> itemShopDatas;

    /// <summary>Comes with the bonus for repeated purchases.</summary>
    public ItemData extraData;

    public ShopIAPData(Dictionary<string, object> row)
    {
        itemShopDatas = ReadItems(row);
        bundleName = (string)row[Configs.CSV_IAP_PACK_NAME];
        price = Convert.ToSingle(row[Configs.CSV_IAP_PRICE]);
        bundleID = ReadProduct(row[Configs.CSV_IAP_PACK_ID]);
        bundleIDOldPrice = row.TryGetValue(Configs.CSV_IAP_SALE_PRICE, out var old) ? ReadProduct(old) : TypeIAP.NonOffer;
        extraData = row.TryGetValue(Configs.CSV_IAP_EXTRA, out var extra)
            ? BaseRewardData.ReadItem((string)extra)
            : new ItemData(ItemType.Non, 0);
        saleoff = (int)row[Configs.CSV_SALE_OFF];
        typeBundle = Pellwright.Helper.ToEnum<BundlePack>((string)row[Configs.CSV_IAP_IS_BUNDLE]);
    }

    /// <summary>A name that is none is reported, and stands for no product rather than for a wrong one.</summary>
    internal static TypeIAP ReadProduct(object cell)
    {
        if (Enum.TryParse<TypeIAP>(Configs.TrimTypeIAP((string)cell), out var product))
            return product;
        Engine.Log.Error($"The shop's table names an unknown product: {cell}");
        return TypeIAP.NonOffer;
    }

    /// <summary>From the columns Item1, Item2 ... up to the first empty one.</summary>
    internal static List<ItemData> ReadItems(Dictionary<string, object> row)
    {
        var items = new List<ItemData>();
        while (row.TryGetValue($"{Configs.CSV_IAP_ITEM}{items.Count + 1}", out var cell))
            items.Add(new ItemData((string)cell));
        return items;
    }

    public readonly ShopIAPData Copy() => this with { itemShopDatas = [.. itemShopDatas ?? []] };

    public static ShopIAPData[] CloneDatas(ShopIAPData[] products) => Array.ConvertAll(products, product => product.Copy());
}
