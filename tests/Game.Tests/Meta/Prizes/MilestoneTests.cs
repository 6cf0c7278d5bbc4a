using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class MilestoneTests : PrizeTest
{
    [Fact]
    public void Premium_gifts_that_are_due_come_together_and_the_next_names_its_level()
    {
        PanelHelper.ShowPremiumReward(null);
        UntilPopup<IPremiumReward>();
        TapPart<IPremiumReward>("ClaimButton");
        ClaimReward();
        UntilPopup<IPremiumReward>();
        TapPart<IPremiumReward>("ClaimButton");
        Assert.Equal((300, "Win level 45 for the next gift.", false), (GamePrefs.Coins, Notice, GamePrefs.ClaimedPremiumReward));
    }

    [Fact]
    public void A_thousandth_level_brings_its_gift_once()
    {
        GamePrefs.JumpToLevel(2000);
        for (var visit = 0; visit < 2; visit++)
        {
            GoHome();
            SettleHome();
        }
        Assert.Equal((200, false, true), (GamePrefs.Coins, GamePrefs.IsClaimWelcomeLevelReward(0), GamePrefs.IsClaimWelcomeLevelReward(1)));
    }

    [Fact]
    public void Of_the_starter_track_only_the_first_step_can_be_claimed_and_only_once()
    {
        GamePrefs.StartRewardStars = 50;
        Open<IStarterReward>();
        TapPart<IStarterReward>("ClaimButton");
        ClaimReward();
        Host.Run(Game, 1);
        Assert.Equal((120, true, false), (GamePrefs.Coins, GamePrefs.IsClaimedStartReward(0), Shows<IStarterReward>("ClaimButton")));
        SettleHome();
    }
}
