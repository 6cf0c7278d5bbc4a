using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Meta.Unlocks;

public sealed class FeatureTests : FlowTest
{
    /// <summary>With the shipped values. Until then the button of the level before shows the picture.</summary>
    [Fact]
    public void Each_feature_is_announced_when_the_player_comes_to_its_level()
    {
        GamePrefs.InstallTime = TimeHelper.Now.AddDays(-2);
        var table = LevelUnlockFunctionScriptableObject.Instance!;
        var announced = new List<string>();
        for (var level = GamePrefs.MaxLevel; level <= Configs.MAX_LEVEL; level++)
        {
            var hasPicture = table.HasUnlockFunction(level - 1, out Sprite? picture);
            GamePrefs.MaxLevel = level;
            while (table.HasUnlockFunction(level - 1, out UnlockFunctionData data))
            {
                announced.Add($"{level} {data.unlockFunctionType}");
                Assert.True(hasPicture && picture == UIFactory.GetUnlockIcon(data.unlockFunctionType));
                GamePrefs.SetFunctionUnlocked(data.unlockFunctionType);
            }
        }
        Assert.Equal(["7 DailyReward", "9 Joker", "21 Garage", "23 LuckyCards", "27 Clown", "28 Rush", "36 StarChest",
            "44 PoliceCar", "46 PiggyPack", "50 UnlockRanking", "66 MatchThree", "96 ParkingJam", "156 BrainOut"], announced);
    }
}
