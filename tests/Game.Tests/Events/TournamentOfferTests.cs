using System.Linq;
using Game.Tests.Shop;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

public sealed class TournamentOfferTests : OfferTest
{
    [Fact]
    public void A_bought_pack_is_sold_out_and_the_other_stays_on_sale()
    {
        ComeHome();
        PanelHelper.GetInstance<ITournamentOffer>()!.OpenPopup();
        Buy<ITournamentOffer>("Pack0");
        Assert.Equal((true, false, 2), (GamePrefs.BoughtTournamentOffer, GamePrefs.BoughtTournamentOffer2, GamePrefs.Jokers));
        Assert.Equal("Sold out", TextOf<ITournamentOffer>("BuyButton"));
        Buy<ITournamentOffer>("Pack1");
        Assert.True(GamePrefs.BoughtTournamentOffer2);
    }

    [Fact]
    public void Endless_lives_lie_beside_the_other_things()
    {
        ComeHome();
        Configs.GetIAPDataByType(TypeIAP.bundle_race_799).itemShopDatas.Add(new ItemData(ItemType.UnlimitedLive, 60));
        PanelHelper.GetInstance<ITournamentOffer>()!.OpenPopup();
        UntilPopup<ITournamentOffer>();
        var tray = Find(PanelHelper.GetInstance<ITournamentOffer>()!.gameObject, "Tray");
        Find(tray, "Boosters").Rect!.GetAABB(out _, out _, out var end, out _);
        Find(tray, "Lives").Rect!.GetAABB(out var start, out _, out _, out _);
        Assert.InRange(end, 0, start + 0.01f);
    }

    [Fact]
    public void The_packs_show_the_lives_that_they_add_whatever_the_table_says()
    {
        ComeHome();
        OverrideRemote("""{ "tournament_extra_maxlive": 1 }""");
        Configs.GetIAPDataByType(TypeIAP.bundle_deco_799).itemShopDatas[^1] = new ItemData(ItemType.MaxLive, 9);
        Assert.Equal((Configs.MaxLives + 1, Configs.MaxLives + 3), (GetLives<ITournamentOffer>(), GetLives<IDecoSimulationOffer>()));

        int GetLives<T>() where T : class, IPopupOffer
        {
            PanelHelper.GetInstance<T>()!.OpenPopup();
            UntilPopup<T>();
            return PanelHelper.GetInstance<T>()!.gameObject.GetComponentsInChildren<ItemReward>()
                .First(static view => view.Data.itemType == ItemType.MaxLive).Data.number;
        }
    }
}
