using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Config;

public sealed class LevelConfigTests : GameTest
{
    public LevelConfigTests()
        => Assets.Add("config/LevelConfig.json", """{ "maxLevel": 1000, "startHardLevel": 945, "hardLevels": [10, 72, 900] }""");

    [Fact]
    public void Hard_levels_are_listed_first_and_then_repeat()
    {
        Assert.Equal([10, 363, 900], Enumerable.Range(1, 944).Where(LevelConfig.IsHardLevel));
        Assert.Equal([945, 948, 952, 956, 960, 964, 967], Enumerable.Range(945, 26).Where(LevelConfig.IsHardLevel));
        Assert.Equal([1002, 1005, 1008], Enumerable.Range(1000, 10).Where(LevelConfig.IsHardLevel));
    }

    [Theory]
    [InlineData(1000, 1010, 1002)]
    [InlineData(1005, 1007, -1)]
    [InlineData(10, 899, 72)]
    [InlineData(900, 2000, 945)]
    [InlineData(900, 944, -1)]
    public void The_next_hard_level(int from, int max, int expected) => Assert.Equal(expected, LevelConfig.GetNextHardLevel(from, max));

    [Theory]
    [InlineData(1, 0, -1)]
    [InlineData(946, 1, 945)]
    [InlineData(945, 1, 900)]
    [InlineData(72, 20, -1)]
    public void The_hard_level_before(int from, int min, int expected)
        => Assert.Equal(expected, LevelConfig.GetPreviousHardLevel(from, min));
}
