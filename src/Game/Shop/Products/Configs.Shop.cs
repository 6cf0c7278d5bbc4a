using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>The products of the shop, and what the shop remembers while the game runs.</content>
public static partial class Configs
{
    private static readonly PerGame<ShopIAPData[]> _shopDatas = new(static () =>
    {
        var products = ShopIAPData.CloneDatas(ReferenceStorage._ShopScriptableObject.shopIAPDatas);
        if (SpecialEventManager.HasBonusInShop)
            AddEventItem(products);
        return products;
    });
    private static readonly PerGame<List<ShopIAPExtraData>> _shopIAPExtraDatas
        = new(static () => ConfigTable.Read("ShopIAPExtra", static row => new ShopIAPExtraData(row)));
    private static readonly PerGame<TypeIAP[]> _coinPackHasExtras
        = new(static () => [TypeIAP.NonOffer, TypeIAP.NonOffer, TypeIAP.NonOffer]);
    private static readonly PerGame<bool> _expandShop = new();

    public static ShopIAPData[] _ShopDatas => _shopDatas.Value;
    public static ShopIAPData[] GetListIAP() => _ShopDatas;

    /// <summary>Packs of coins that have a bonus ready.</summary>
    public static TypeIAP[] CoinPackHasExtras { get => _coinPackHasExtras.Value; set => _coinPackHasExtras.Value = value; }

    public static bool ExpandShop { get => _expandShop.Value; set => _expandShop.Value = value; }

    /// <summary>Nothing at all for a product that the shop does not have.</summary>
    public static ShopIAPData GetIAPDataByType(TypeIAP t) => Array.Find(_ShopDatas, product => product.bundleID == t);

    public static bool HasIAPData(TypeIAP t) => Array.Exists(_ShopDatas, product => product.bundleID == t);

    /// <summary>For a product that is to be shown: one that the table lacks is reported.</summary>
    public static bool TryGetIAPData(TypeIAP t, out ShopIAPData data)
    {
        data = GetIAPDataByType(t);
        if (HasIAPData(t))
            return true;
        Log.Error($"The shop's table has no row for {t}.");
        return false;
    }

    public static float GetPriceIAP(TypeIAP t) => GetIAPDataByType(t).price;

    public static TypeIAP GetTypeIAPOldPrice(TypeIAP t)
        => HasIAPData(t) ? GetIAPDataByType(t).bundleIDOldPrice : TypeIAP.NonOffer;

    public static ItemData GetExtraData(TypeIAP t) => GetIAPDataByType(t).extraData;

    public static List<ItemData>? GetExtraIAPDataByType(TypeIAP t)
        => _shopIAPExtraDatas.Value.Find(product => product.bundleID == t).itemShopDatas;

    public static List<ShopIAPData> GetSpecialBundle(BundlePack type)
        => [.. _ShopDatas.Where(product => product.typeBundle == type).Select(product => product.Copy())];

    /// <summary>Adds items of the running event, the more the higher the price.</summary>
    public static void AddEventItem(ShopIAPData[] products)
    {
        const float RatePerDollar = 0.05f;
        const int CoinPerDollar = 7;
        const int MinEventItem = 10;
        foreach (var product in products)
        {
            if (product.typeBundle is BundlePack.Coin or BundlePack.CoinBundle || product.price is <= 0 or > 100
                || product.bundleID == TypeIAP.membership_1999)
                continue;
            var count = (int)MathF.Round(product.price * RatePerDollar * CoinPerDollar * GetPumpkinPrice(ItemType.Coin, 1));
            product.itemShopDatas.Add(new ItemData(ItemType.EventItem, Math.Max(MinEventItem, count).CeilTo5()));
        }
    }
}
