using System.Linq;

namespace Nimbril;

internal sealed class ProductTableCheck : ConfigCheck
{
    public override void Run()
    {
        foreach (var product in Configs.AvailableIAPPackIDs.AddRange(Configs.NonConsumabelPackIDs).AddRange(Configs.SubscriptionPackIDs))
            Expect($"ShopIAP: {product}", Configs.GetPriceIAP(product) > 0);
        Expect($"ShopIAP: {TypeIAP.video_coin}", Configs.HasIAPData(TypeIAP.video_coin));
        // The shop lists these by itself.
        foreach (var pack in Configs.GetListIAP().Where(static pack => pack is { typeBundle: BundlePack.Coin, price: > 0 }))
            Expect($"ShopIAP: {pack.bundleID} can't be bought until Configs.Products.cs lists it",
                Configs.AvailableIAPPackIDs.Contains(pack.bundleID));
        foreach (var pack in Configs.GetListIAP().Where(static pack => pack.saleoff is > 0 and < 100))
            Expect($"ShopIAP: {pack.bundleID} holds too little for {pack.saleoff}% off",
                GetWorth(pack) * (100 - pack.saleoff) >= GetCoins(pack.price) * 100);
        foreach (var packs in new[] { Configs.multiPackTypeIAPsFree, Configs.multiPackTypeIAPsPremium1, Configs.multiPackTypeIAPsPremium2 })
            Expect($"ShopIAP: {packs[^1]} is not the best value of its weekend",
                packs.MaxBy(static pack => GetWorth(Configs.GetIAPDataByType(pack)) / Configs.GetPriceIAP(pack)) == packs[^1]);
    }

    /// <summary>In coins, at the game's own prices. Lives are on top: nobody can say how many of them an endless hour saves.</summary>
    private static float GetWorth(ShopIAPData pack) => (pack.itemShopDatas ?? []).Sum(static item => item.number * item.itemType switch
    {
        ItemType.Coin => 1,
        ItemType.Joker => (float)Configs.JokerBuyCoins / Configs.JokerBuyAmount,
        ItemType.Clown => (float)Configs.ClownBuyCoins / Configs.ClownBuyAmount,
        ItemType.PoliceCar => (float)Configs.PoliceCarBuyCoins / Configs.PoliceCarBuyAmount,
        ItemType.ChangeCar => (float)Configs.ChangeCarBuyCoins / Configs.ChangeCarBuyAmount,
        ItemType.Dice => (float)Configs.DiceBuyCoins / Configs.DiceBuyAmount,
        _ => 0,
    });

    /// <summary>What the same money buys at the rate of the best pack of coins that it pays for.</summary>
    private static int GetCoins(float price) => (int)(price * Configs.GetListIAP()
        .Where(pack => pack.typeBundle == BundlePack.Coin && pack.price > 0 && pack.price <= price)
        .Select(static pack => GetWorth(pack) / pack.price).DefaultIfEmpty().Max());
}
