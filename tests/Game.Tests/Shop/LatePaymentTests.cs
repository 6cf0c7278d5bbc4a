using System.Linq;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Shop;

/// <summary>The store answers after the time-out, when the screen is on show again.</summary>
public sealed class LatePaymentTests : OfferTest
{
    public LatePaymentTests()
    {
        ComeHome();
        LocalStore.Instance.Delay = 22;
    }

    [Theory]
    [InlineData(TypeIAP.coin_299, "bundle_2999 bundle_299 coin_399 coin_799 coin_2999")]
    [InlineData(TypeIAP.bundle_299, "bundle_2999 bundle_499 coin_299 coin_799 coin_2999")]
    [InlineData(TypeIAP.bundle_2999, "bundle_299 coin_299 coin_799 coin_1499 coin_1999 coin_2999 coin_3999")]
    public void The_shop_stops_selling_what_is_sold_once(TypeIAP product, string onSale)
    {
        TapHome("ShopIAPTab");
        var page = Find(HomePanel.gameObject, "ShopIAPPage");
        Tap(Find(page.GetComponentsInChildren<ItemShop>().First(item => item.TypeIAP == product).gameObject, "BuyButton"));
        PayLate();
        Assert.Equal(onSale, string.Join(' ', page.GetComponentsInChildren<ItemShop>().Select(static item => item.TypeIAP)));
    }

    [Fact]
    public void The_membership_cannot_be_bought_over_the_running_one()
    {
        TapHome("IconMembershipOffer");
        TapBuy<IMembershipOffer>("Pack");
        PayLate();
        Assert.Equal((true, false), (GamePrefs.HasMembershipReward, OpenPopups.Any()));
    }

    [Fact]
    public void The_button_of_a_plan_turns_into_its_claim()
    {
        PanelHelper.GetInstance<ISubscriptionOffer>()!.OnShow(null);
        UntilPopup<ISubscriptionOffer>();
        TapPart<ISubscriptionOffer>("MonthlyButton");
        PayLate();
        Assert.Equal(TextManager.GetText(TextID.Text_Button_Claim), TextOf<ISubscriptionOffer>("MonthlyButton"));
    }

    [Fact]
    public void The_offer_to_remove_ads_leaves()
    {
        PanelHelper.GetInstance<IRemoveAdsOffer>()!.OnShow(null);
        TapBuy<IRemoveAdsOffer>(PopupClips.Body);
        AnswerStore();
        CloseNotice();
        Until(static () => GamePrefs.AdsRemoved && !OpenPopups.Any(), "the end of the offer");
    }

    [Fact]
    public void A_refused_purchase_in_between_does_not_keep_the_flow_busy()
    {
        ProcessIAPSystem.Instance.BuyItem(TypeIAP.coin_799, null, showReward: true);
        AnswerStore();
        CloseNotice();
        GoOffline();
        ProcessIAPSystem.Instance.BuyItem(TypeIAP.coin_1499, null, showReward: true);
        CloseNotice();
        ClaimReward();
        Assert.False(ProcessIAPSystem.Buying);
    }

    private void PayLate()
    {
        AnswerStore();
        CloseNotice();
        ClaimReward();
        Host.Run(Game, 1);
    }
}
