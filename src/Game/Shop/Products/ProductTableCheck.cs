namespace Nimbril;

internal sealed class ProductTableCheck : ConfigCheck
{
    public override void Run()
    {
        foreach (var product in Configs.AvailableIAPPackIDs)
            Expect($"ShopIAP: {product}", Configs.GetPriceIAP(product) > 0);
    }
}
