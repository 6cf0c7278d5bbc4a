using Nimbril;
using Xunit;

namespace Game.Tests.Level;

public sealed class RemoteLevelFlowTests()
    : FlowTest(("config/remote.json", $$"""{ "fix_level_jsons": "1_{{BrokenLevelFlowTests.Overlapping}}" }"""))
{
    [Fact]
    public void A_level_from_outside_that_cannot_be_built_gives_way_to_the_built_in_one()
    {
        Until(static () => MainGame.Active && MainGame.Instance.Interactable, "the first turn");
        Assert.Contains(Game.LogLines, static line => line.Text.Contains("can't be built"));
        Assert.Equal(1, MainGame.Instance.Level);
    }
}
