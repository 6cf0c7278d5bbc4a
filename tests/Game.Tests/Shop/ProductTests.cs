using System;
using System.Collections.Generic;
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

    [Fact]
    public void A_pack_deals_its_items_to_its_groups_and_strikes_out_the_old_price()
    {
        GamePrefs.Init(new Nimbril.SavedGame.GameData());
        Assets.Add("config/ShopIAP.csv", """
            PackID,PackName,Price,SalePrice,SaleOff,IsBundle,Item1,Item2,Item3,Item4
            bundle_299,Pack,2.99,coin_799,120,Bundle,MaxLive|2,Coin|200,UnlimitedLive|90,Coin|5
            coin_799,Pile,7.99,,0,Coin,Coin|750,,,
            """);
        var item = GameObject.CreateRect("Item").Bundle("card-pink", "bundle-small");
        item.GetComponent<IItemShop>()!.SetData(TypeIAP.bundle_299, null);
        Assert.Equal([(ItemType.Coin, 200), (ItemType.UnlimitedLive, 90), (ItemType.MaxLive, 7), (ItemType.Coin, 5)],
            item.GetComponentsInChildren<ItemReward>().Select(static view => (view.Data.itemType, view.Data.number)));
        var texts = item.GetComponentsInChildren<UiText>().Select(static text => text.Text).ToList();
        Assert.All(["1h", "$2.99", "$7.99", "<size=28>120%</size>\nMore"], text => Assert.Contains(text, texts));
        Assert.Equal([2, 200, 90, 5], Configs.GetIAPDataByType(TypeIAP.bundle_299).itemShopDatas.Select(static reward => reward.number));
    }

    [Fact]
    public void A_group_for_certain_kinds_takes_the_last_of_each_in_its_own_order()
    {
        var group = GameObject.CreateRect("Group");
        group.Items(static view => view.RewardItem(80));
        var specific = group.AddComponent<ItemRewardSpecific>();
        specific.ItemTypes = [ItemType.Clown, ItemType.Dice, ItemType.Joker];
        var items = ItemData.GetConfigs("Joker|1,Clown|2,Joker|3");
        specific.SetDatas(items);
        Assert.Equal([2, 3], group.GetComponentsInChildren<ItemReward>().Select(static view => view.Data.number));
        Assert.Equal(1, Assert.Single(items).number);
    }

    [Theory]
    [InlineData(2026, 27)]
    [InlineData(2028, 24)]
    [InlineData(2029, 23)]
    [InlineData(2030, 29)]
    public void Black_Friday_is_one_day_of_the_year(int year, int dayOfNovember)
    {
        GamePrefs.MaxLevel = 30;
        List<DateTime> days = [];
        for (var day = new DateTime(year, 1, 1, 12, 0, 0); day.Year == year; day = day.AddDays(1))
        {
            SetClock(day);
            RemoteConfig.Init(true, null);
            Host.Run(Game, 0.1);
            if (MainMenu.HasBlackFriday)
                days.Add(day.Date);
        }
        Assert.Equal([new DateTime(year, 11, dayOfNovember)], days);
    }
}
