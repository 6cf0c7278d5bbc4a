namespace Nimbril;

internal sealed class ProductTableCheck : ConfigCheck
{
    public override void Run()
    {
        foreach (var product in Configs.AvailableIAPPackIDs.AddRange(Configs.NonConsumabelPackIDs).AddRange(Configs.SubscriptionPackIDs))
            Expect($"ShopIAP: {product}", Configs.GetPriceIAP(product) > 0);
        Expect($"ShopIAP: {TypeIAP.video_coin}", Configs.HasIAPData(TypeIAP.video_coin));
    }
}
