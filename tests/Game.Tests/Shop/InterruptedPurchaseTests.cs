using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Shop;

/// <summary>Looks at the data folder after every frame of a purchase, from the tap to the end of the reward.</summary>
public sealed class InterruptedPurchaseTests : OfferTest
{
    private const string Unpaid = "0 coins, 0 jokers, 120 in the piggy, 0 bought";

    private static string State
        => $"{GamePrefs.Coins} coins, {GamePrefs.Jokers} jokers, {GamePrefs.PiggyCoins} in the piggy, {GamePrefs.BoughtIAPCount} bought"
            + (GamePrefs.HasMembershipReward ? ", member" : "") + (GamePrefs.Subscribed ? ", subscriber" : "")
            + (GamePrefs.AdsRemoved ? ", no ads" : "") + (GamePrefs.LimitedPackStartTime > TimeHelper.Now ? ", limited rests" : "")
            + (GamePrefs.ChangeCars > 0 ? $", {GamePrefs.ChangeCars} changes" : "") + (GamePrefs.TotalIAPMoney > 0 ? ", summed" : "");

    [Theory]
    [InlineData("ShopInGame", "BuyButton", "5800 coins, 4 jokers, 120 in the piggy, 1 bought, no ads, summed")]
    [InlineData("OneTimeOffer", "BuyButton", "220 coins, 1 jokers, 120 in the piggy, 1 bought, summed")]
    [InlineData("LimitedOffer", "BuyButton", "0 coins, 22 jokers, 120 in the piggy, 1 bought, no ads, limited rests, 22 changes, summed")]
    [InlineData("PopupBlackFriday", "BuyButton", "1500 coins, 2 jokers, 120 in the piggy, 1 bought, 3 changes")]
    [InlineData("SafePack", "BuyButton", "120 coins, 0 jokers, 0 in the piggy, 1 bought")]
    [InlineData("MembershipOffer", "BuyButton", "2100 coins, 0 jokers, 120 in the piggy, 1 bought, member, no ads, summed")]
    [InlineData("SubscriptionOffer", "MonthlyButton", "255 coins, 1 jokers, 120 in the piggy, 1 bought, subscriber")]
    [InlineData("RetryAndHelp", "BuyButton", "420 coins, 1 jokers, 120 in the piggy, 1 bought")]
    [InlineData(null, "IconNoAds", "0 coins, 0 jokers, 120 in the piggy, 1 bought, no ads")]
    public void What_is_paid_is_there_exactly_once_whenever_the_game_is_killed(string? popup, string button, string paid)
    {
        ComeHome();
        (GamePrefs.Coins, GamePrefs.ChangeCars, GamePrefs.PiggyCoins, GamePrefs.IsNoticeFullPiggy) = (0, 0, 120, false);
        (GamePrefs.LimitedPackStartTime, LocalStore.Instance.Delay) = (TimeHelper.Now, 0.3);
        PanelReward.SaveWithOlderGame();
        var states = new SavedStates(Host);
        states.Look();
        if (popup is null)
        {
            TapHome(button);
        }
        else
        {
            var shown = Resources.Load<GameObject>($"Popups/{popup}")!.Copy(PoolManager.instance._ParentPopup);
            shown.GetComponent<IExhibit>()!.Exhibit();
            Host.Run(Game, 0.8);
            Tap(Find(shown, button));
        }
        for (var frame = 0; frame < 240; frame++)
        {
            states.Look();
            if (frame == 45)
                TapPart<ITestStore>("PayButton");
            if (frame > 60 && frame % 20 == 0 && PanelHelper.IsOpen<IReward>())
                Host.Input.Press(Key.Enter);
            Step(1 / 30.0);
        }
        Assert.Equal((paid, true, false), (State, UserInput.Enabled, PanelHelper.IsOpen<IReward>()));
        Game.Dispose();
        var found = states.RestartEach(static () => State, seconds: 2);
        Assert.Equal([Unpaid, paid], found.Where((state, index) => index == 0 || state != found[index - 1]));
        Assert.True(found.Count(state => state == paid) >= 2, "The state between the payment and the reward was never seen.");
    }

    [Fact]
    public void A_kill_before_the_preferences_are_written_loses_nothing_of_the_money_spent()
    {
        GamePrefs.BoughtIAPCount++;
        GamePrefs.AddIAPMoney(4.5f);
        UserData.SaveLocal();
        var states = new SavedStates(Host);
        states.Look();
        Game.Dispose();
        var found = states.RestartEach(static () => $"{GamePrefs.BoughtIAPCount} for {GamePrefs.TotalIAPMoney}");
        Assert.All(found, static state => Assert.Equal("1 for 4.5", state));
    }

    [Fact]
    public void A_kill_between_the_two_files_leaves_the_piggy_paid_out_and_empty()
    {
        (GamePrefs.Coins, GamePrefs.PiggyCoins) = (0, 120);
        GamePrefs.SaveBothGames();
        (GamePrefs.Coins, GamePrefs.PiggyCoins, GamePrefs.IsNoticeFullPiggy) = (120, 0, false);
        GamePrefs.BeginSaveBothGames();
        var states = new SavedStates(Host);
        states.Look();
        Game.Dispose();
        Assert.All(states.RestartEach(static () => $"{GamePrefs.Coins} {GamePrefs.PiggyCoins} {GamePrefs.IsNoticeFullPiggy}"),
            static state => Assert.Equal("120 0 False", state));
        // The copy must be gone, or it would undo what was saved since.
        RestartGame();
        Until(static () => MainMenu.Active, "the home screen");
        GamePrefs.PiggyCoins = 5;
        RestartGame();
        Until(static () => MainMenu.Active, "the home screen");
        Assert.Equal(5, GamePrefs.PiggyCoins);
    }
}
