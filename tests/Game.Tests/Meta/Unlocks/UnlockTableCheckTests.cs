using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class UnlockTableCheckTests() : GameTest(withShippedAssets: true)
{
    [Theory]
    [InlineData(300, "true", 300, 1)]
    [InlineData(300, "true", 299, 0)]
    [InlineData(300, "false", 300, 0)]
    [InlineData(30, "true", 300, 0)]
    public void In_the_whole_game_no_feature_opens_behind_the_last_level(int lastLevel, string isOn, int unlockLevel, int errors)
    {
        Assets.Add("config/LevelConfig.json", $$"""{ "maxLevel": {{lastLevel}} }""");
        Assets.Add("config/remote.json", $$"""{ "brainOut_active": {{isOn}}, "brainOut_unlock_level": {{unlockLevel}} }""");
        new UnlockTableCheck().Run();
        Assert.Equal(errors, Game.LogLines.Count(static line => line.Level == LogLevel.Error));
    }
}
