using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class ShippedLevelsTests() : GameTest(withShippedAssets: true)
{
    [Fact]
    public void The_map_ends_with_the_last_level_there_is()
    {
        Assert.Equal(Enumerable.Range(1, Configs.MAX_LEVEL),
            Enumerable.Range(1, Configs.MAX_LEVEL).Select(level => LevelData.LoadSaga(level)!.Level));
        Assert.False(LevelData.Exists(AppController.GetSagaDefaultPath(Configs.MAX_LEVEL + 1)),
            "maxLevel in assets/config/LevelConfig.json is too low.");
    }
}
