using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

/// <summary>Free picks can only draw the jackpot, paid ones only 7 coins.</summary>
public sealed class LuckyCardTests() : PrizeTest(("config/LuckyCard.csv", "Item,Ratio,FreeRatio,RatioBonus,FreeRatioBonus\n"
    + "Coin|10,0,0,3,0\nJackpot|1,0,5,0,0\nCoin|7,5,0,1,1\n" + string.Concat(Enumerable.Repeat("Live|1,0,0,0,0\n", 6))))
{
    private string Pick(string button, string card)
    {
        TapPart<ILuckyCard>(button);
        UntilLog("Cards dealt");
        // A tap goes to the place, so the shuffle must have put each card back on its own.
        Assert.All(PanelHelper.GetInstance<ILuckyCard>()!.gameObject.GetComponentsInChildren<ItemCard>(),
            static place => Assert.InRange((place.RootPosition - place.transform.Position).Length(), 0, 0.3f));
        TapPart<ILuckyCard>(card);
        TapPart<ILuckyCard>("Card4");
        return Find(PanelHelper.GetInstance<ILuckyCard>()!.gameObject, card).GetComponentInChildren<ItemReward>()!.Data.ToCSV();
    }

    [Fact]
    public void The_first_pick_is_free_and_can_wait_and_the_next_costs_coins()
    {
        var (jokers, clowns, police) = (GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars);
        TapHome("IconLuckyCard");
        SettleHome();
        TapHome("IconLuckyCard");
        Assert.False(Shows<ILuckyCard>("CoinButton"));
        Assert.Equal("Jackpot|1", Pick("FreeButton", "Card8"));
        ClaimReward();
        UntilPopup<ILuckyCard>();
        Host.Run(Game, 1.3);
        Assert.All(PanelHelper.GetInstance<ILuckyCard>()!.gameObject.GetComponentsInChildren<ItemCard>(),
            static card => Assert.Equal(0, Find(card.gameObject, "Shadow").GetComponent<Image>()!.Color.A, 0.1));
        Assert.Equal((jokers + 1, clowns + 1, police + 1, 0), (GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars, Ads.Videos));

        Assert.Equal("Coin|7", Pick("CoinButton", "Card0"));
        UntilLog("Reward ready");
        TapPart<IReward>("VideoButton");
        ClaimReward();
        SettleHome();
        Assert.Equal((100 - 60 + 14, 1, 1), (GamePrefs.Coins, GamePrefs.LuckyCardFreePickCount, GamePrefs.LuckyCardPaidPickCount));
        Assert.Equal([3, 0, 5], GamePrefs.GetLuckyCardRatios(isFree: false)[..3]);
    }

    [Fact]
    public void A_promised_first_card_comes_once_whatever_its_weight()
    {
        Assets.Add("config/remote.json", """{ "active_ulive_luckycard": 1, "first_card": "Coin|10" }""");
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.2);
        var cards = Configs.GetLuckyCardsDatas()!;
        Assert.Equal((0, 1),
            (LuckyCardPick.Book(cards, LuckyCardSpinType.Free).Card, LuckyCardPick.Book(cards, LuckyCardSpinType.Video).Card));
    }

    [Fact]
    public void Cards_are_drawn_as_often_as_their_weights_say()
    {
        var draws = Enumerable.Range(0, 4000).Select(static _ => LuckyCardPick.GetSelectCard([10, 0, 30, -5])).ToList();
        Assert.Equal([0, 2], draws.Distinct().Order());
        Assert.InRange(draws.Count(static card => card == 0), 880, 1120);
    }
}
