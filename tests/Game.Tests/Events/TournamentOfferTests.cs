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
}
