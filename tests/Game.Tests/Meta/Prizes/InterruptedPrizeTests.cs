using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

/// <summary>
/// Looks at the data folder after every frame of a ceremony, as a kill would leave it, and starts a new game on each state
/// that it has seen.
/// </summary>
public sealed class InterruptedPrizeTests() : PrizeTest(
    ("config/LuckyWheel.csv", "Turn,Item\n1,Coin|10\n"), ("config/PaidLuckyWheel.csv", "Turn,Item\n1,Coin|10\n"),
    ("config/LuckyCard.csv", "Item,Ratio,FreeRatio,RatioBonus,FreeRatioBonus\n" + string.Concat(Enumerable.Repeat("Coin|7,1,1,0,0\n", 9))))
{
    private const string Untouched = "100 coins, 20 stars";

    private static string State => $"{GamePrefs.Coins} coins, {GamePrefs.ChestStars} stars" + (GamePrefs.HasFreeSpin() ? "" : ", spun")
        + (GamePrefs.HasVideoLuckyCard() ? "" : ", picked") + (DailyCalendar.IsTodayClaimed ? ", claimed" : "");

    [Theory]
    [InlineData("IconLuckyWheel", "CoinButton", "50 coins, 20 stars")]
    [InlineData("IconLuckyWheel", "FreeButton", "110 coins, 20 stars, spun")]
    [InlineData("IconLuckyCard", "CoinButton", "47 coins, 20 stars")]
    [InlineData("IconLuckyCard", "FreeButton", "107 coins, 20 stars, picked")]
    [InlineData("IconDailyReward", "ClaimButton", "115 coins, 20 stars, claimed")]
    [InlineData(null, "StarChest", "115 coins, 0 stars")]
    public void A_prize_is_there_exactly_once_whenever_the_game_is_killed(string? icon, string button, string paid)
    {
        (GamePrefs.ChestStars, GamePrefs.FirstDrawLuckyCard) = (20, true);
        PanelHelper.SetActiveSagaIcon(typeof(IDailyReward), true);
        Step();
        if (icon is not null)
            TapHome(icon);
        PanelReward.SaveWithOlderGame();
        var states = new SavedStates(Host);
        states.Look();
        Tap(Find(icon is null ? HomePanel.gameObject : OpenPopups.Last().gameObject, button));
        for (var frame = 0; frame < 330; frame++)
        {
            states.Look();
            if (frame == 150 && icon == "IconLuckyCard")
                TapPart<ILuckyCard>("Card3");
            if (frame % 30 == 29)
                Host.Input.Press(Key.Enter);
            Step(1 / 30.0);
        }
        Assert.Contains(Game.LogLines, static line => line.Text is "Reward ready" or "Chest dropped");
        Assert.Equal(paid, State);
        Game.Dispose();
        Assert.Equal([Untouched, paid], states.RestartEach(static () => State).Distinct());
    }
}
