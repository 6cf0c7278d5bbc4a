using Nimbril;
using Xunit;

namespace Game.Tests.Meta.Rankings;

public sealed class RankingSwitchedOffTests() : FlowTest(("config/remote.json", """{ "Active_Ranking": 0 }"""))
{
    [Fact]
    public void It_is_not_announced()
    {
        GamePrefs.JumpToLevel(50);
        GamePrefs.RemoveFunctionUnlocked(UnlockFunctionType.UnlockRanking);
        Assert.False(MainMenu.HasUnlockFunction);
    }
}
