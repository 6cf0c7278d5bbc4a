using Nimbril;
using Xunit;

namespace Game.Tests.Home;

public sealed class MenuStepTests : FlowTest
{
    [Theory]
    [InlineData("Must1 Must2 Must3 Gift", "Must1 Must2 Must3")]
    [InlineData("Must1 Gift Event1", "Must1")]
    [InlineData("Mute Broken Gift Offer1", "Gift")]
    [InlineData("Event1 Event2 Offer1", "Event1")]
    [InlineData("Offer1 Turn1", "Offer1")]
    public void A_visit_shows_what_must_be_shown_and_little_more(string due, string shown)
    {
        Probes.Due.UnionWith(due.Split());
        GoHome(25);
        GamePrefs.DailyStartTime = null;
        SettleHome();
        Assert.Equal(shown.Split(), Probes.Shown);
    }

    [Fact]
    public void Leaving_the_scene_ends_the_steps()
    {
        Probes.Due.UnionWith([nameof(Leaving), nameof(Gift)]);
        GoHome();
        Until(static () => MainGame.Active, "the level");
        Assert.Empty(Probes.Shown);
    }

    [Fact]
    public void Offers_take_turns_keep_their_distance_and_spare_a_loser()
    {
        Probes.Due.UnionWith([nameof(Turn1), nameof(Turn2)]);
        GamePrefs.SetMaxLevel(25);
        GamePrefs.DailyStartTime = null;
        (int Wins, bool HasLost, int Shown)[] visits = [(0, false, 1), (1, false, 1), (99, true, 1), (99, false, 2)];
        foreach (var (wins, hasLost, shown) in visits)
        {
            GamePrefs.CountWinLevel = wins;
            GoHome(25);
            MainMenu.HasLostLevel = hasLost;
            SettleHome();
            Assert.Equal(shown, Probes.Shown.Count);
        }
        Assert.Equal([nameof(Turn1), nameof(Turn2)], Probes.Shown);
    }

    [Theory]
    [InlineData(LevelType.Saga, false, "Event1")]
    [InlineData(LevelType.Saga, true, "")]
    [InlineData(LevelType.Rush, false, "")]
    public void An_event_begins_neither_after_a_loss_nor_after_the_map_of_another(LevelType cameFrom, bool hasLost, string shown)
    {
        Probes.Due.Add(nameof(Event1));
        MainGame.LevelType = cameFrom;
        GoHome(30);
        MainMenu.HasLostLevel = hasLost;
        SettleHome();
        Assert.Equal(shown, string.Join(' ', Probes.Shown));
    }

    [Fact]
    public void Nothing_else_comes_before_the_gift_for_a_new_zone()
    {
        Probes.Due.Add(nameof(Gift));
        GamePrefs.ZoneReward = true;
        GoHome(31);
        ClaimReward();
        Assert.Empty(Probes.Shown);
        GoHome(31);
        SettleHome();
        Assert.Single(Probes.Shown);
    }

    [Fact]
    public void After_a_challenge_an_offer_waits_for_the_next_visit()
    {
        Probes.Due.Add(nameof(Offer1));
        GoHome(30);
        SettleHome();
        foreach (var (cameFrom, shown) in new[] { (LevelType.Saga, 1), (LevelType.Rush, 1), (LevelType.Saga, 2), (LevelType.Saga, 2) })
        {
            MainGame.LevelType = cameFrom;
            GoHome(30);
            SettleHome();
            Assert.Equal(shown, Probes.Shown.Count);
        }
    }
}
