using Nimbril;
using Xunit;

namespace Game.Tests.Home;

public sealed class MenuStepTests : FlowTest
{
    [Theory]
    [InlineData("Must1 Must2 Must3 Gift", "Must1 Must2 Must3")]
    [InlineData("Must1 Gift Event1", "Must1 Gift")]
    [InlineData("Mute Broken Gift Offer1", "Gift Offer1")]
    [InlineData("Event1 Event2 Offer1", "Event1")]
    [InlineData("Offer1 Turn1", "Offer1")]
    public void A_visit_shows_what_must_be_shown_and_little_more(string due, string shown)
    {
        Probes.Due.UnionWith(due.Split());
        GoHome(10);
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
        GamePrefs.SetMaxLevel(12);
        GamePrefs.DailyStartTime = null;
        (int Wins, bool HasLost, int Shown)[] visits = [(0, false, 1), (1, false, 1), (99, true, 1), (99, false, 2)];
        foreach (var (wins, hasLost, shown) in visits)
        {
            GamePrefs.CountWinLevel = wins;
            GoHome(12);
            MainMenu.HasLostLevel = hasLost;
            SettleHome();
            Assert.Equal(shown, Probes.Shown.Count);
        }
        Assert.Equal([nameof(Turn1), nameof(Turn2)], Probes.Shown);
    }

    [Theory]
    [InlineData(false, "Offer1")]
    [InlineData(true, "")]
    public void Only_an_offer_follows_the_map_of_a_challenge_and_not_after_a_loss(bool hasLost, string shown)
    {
        Probes.Due.UnionWith([nameof(Gift), nameof(Event1), nameof(Offer1)]);
        MainGame.LevelType = LevelType.Rush;
        GoHome(30);
        MainMenu.HasLostLevel = hasLost;
        SettleHome();
        Assert.Equal(shown, string.Join(' ', Probes.Shown));
    }
}
