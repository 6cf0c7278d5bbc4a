using Engine;

namespace Nimbril;

/// <summary>For the gallery: views of packs and rewards that the shipped game shows seldom or never.</summary>
[Template("Samples/ShopParts")]
internal sealed class ShopPartsSample : Component, IBuildsItself, IExhibit
{
    public void Build() => gameObject.Stretched(20, 120, 20, 120).Column(30);

    public void Exhibit()
    {
        GamePrefs.InitForExhibit();
        var coins = gameObject.RectChild("Bonus", ShopBuilding.CoinPack);
        coins.GetComponent<IItemShop>()!.SetData(TypeIAP.coin_799, null);
        coins.GetComponent<IItemPackCoin>()!.SetData(3, TextID.Text_MostPopular);
        coins.GetComponent<IItemPackCoin>()!.SetExtra(Configs.GetExtraData(TypeIAP.coin_799).number);

        var chosen = gameObject.RectChild("Chosen").Image("ui/panel-inset").Sized(376, 112).Row(4)
            .With<ItemRewardSpecific>(static group => group.ItemTypes = [ItemType.PoliceCar, ItemType.Joker]);
        chosen.Items(static view => view.RewardItem(ShopBuilding.ItemSize));
        chosen.GetComponent<IItemRewards>()!.SetDatas(ItemData.GetConfigs("Coin|50,Joker|1,Clown|2,PoliceCar|3"));

        MonthlyPack.Create(gameObject).gameObject.SetActive(true);

        var slot = gameObject.RectChild("ChestSlot").AddComponent<ItemRewardChest>();
        slot.Build(140);
        slot.SetData(new ItemData(ItemType.Clown, 2));
    }
}
