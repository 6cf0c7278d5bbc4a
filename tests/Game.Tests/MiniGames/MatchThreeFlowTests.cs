using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class MatchThreeFlowTests() : FlowTest(("MatchThree/Levels/2.txt", "nonsense"))
{
    [Fact]
    public void A_broken_level_is_named_and_leads_back_to_the_map()
    {
        GoHome();
        SettleHome();

        GameManager.PlayMatchThree(2);
        Until(static () => MatchThree.GameManager.Instance is { Ended: true }, "the broken level");
        SettleHome();

        Assert.Contains(Game.LogLines, static line => line.Level == LogLevel.Error && line.Text.Contains("MatchThree/Levels/2"));
        Assert.False(GamePrefs.IsWonMiniGame);
    }
}
