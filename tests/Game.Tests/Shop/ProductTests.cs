using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Shop;

public sealed class ProductTests() : GameTest(withShippedAssets: true)
{
    [Theory]
    [InlineData("$4.99", "3.33", "$3.33")]
    [InlineData("4,99 €", "3,33", "3,33 €")]
    [InlineData("free", "1", "1")]
    [InlineData(null, "1", "1")]
    public void A_new_price_keeps_the_currency(string? price, string number, string expected)
        => Assert.Equal(expected, IAPController.GetNewPrice(price, number));

    [Fact]
    public void A_misspelt_row_is_reported_and_sells_no_other_product()
    {
        Assets.Add("config/ShopIAP.csv", """
            PackID,PackName,Price,SaleOff,IsBundle,Item1
            coin_79,Typo,7.99,0,Coin,Coin|750
            coin_399,Stack,3.99,0,Coin,Coin|350
            """);
        Assert.Equal([TypeIAP.coin_399], Configs.GetListIAP().Select(static row => row.bundleID));
        Assert.Contains(Game.LogLines, static line => line.Text.Contains("coin_79"));
        var item = GameObject.CreateRect("Item");
        item.CoinPack();
        item.GetComponent<IItemShop>()!.SetData(TypeIAP.coin_799, null);
        Assert.Equal((false, TypeIAP.NonOffer), (item.ActiveSelf, item.GetComponent<IItemShop>()!.TypeIAP));
    }
}
