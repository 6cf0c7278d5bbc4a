using System;
using System.Collections.Generic;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

public sealed class ProgressTests : PlayerTest
{
    public ProgressTests()
        : base("""{ "maxLevel": 30 }""")
    {
    }

    [Fact]
    public void A_jump_leaves_the_newest_feature_to_be_announced_and_goes_beyond_the_last_level()
    {
        GamePrefs.JumpToLevel(28);
        Assert.Equal((28, 3, true), (GamePrefs.CurrentLevel, GamePrefs.GetStar(27), GamePrefs.JokerUnlocked));
        Assert.False(GamePrefs.IsFunctionUnlocked(UnlockFunctionType.Rush));

        GamePrefs.JumpToLevel(Configs.MAX_LEVEL + 50);
        Assert.Equal((Configs.MAX_LEVEL + 50, true), (GamePrefs.MaxLevel, GamePrefs.IsFunctionUnlocked(UnlockFunctionType.Rush)));
    }

    [Fact]
    public void Skipped_levels_count_as_won_and_what_they_open_is_open()
    {
        GamePrefs.MaxLevel = 10;
        GamePrefs.SetStar(11, 1);
        GamePrefs.SetScores(11, 700);

        GamePrefs.SetMaxLevel(15);
        Assert.Equal((15, 15, 3, 1, -1),
            (GamePrefs.MaxLevel, GamePrefs.CurrentLevel, GamePrefs.GetStar(10), GamePrefs.GetStar(11), GamePrefs.GetStar(15)));
        Assert.Equal((3000, 700), (GamePrefs.GetScores(10), GamePrefs.GetScores(11)));
        Assert.True(GamePrefs.JokerUnlocked);
        Assert.False(GamePrefs.ClownUnlocked);
        Assert.True(GamePrefs.IsFunctionUnlocked(UnlockFunctionType.Joker));
        Assert.False(GamePrefs.IsFunctionUnlocked(UnlockFunctionType.Garage));

        GamePrefs.SetMaxLevel(8);
        Assert.Equal(15, GamePrefs.MaxLevel);
    }

    [Fact]
    public void No_command_leads_beyond_the_last_level()
    {
        GamePrefs.SetMaxLevel(int.MaxValue);
        Assert.Equal(Configs.MAX_LEVEL + 1, GamePrefs.MaxLevel);
        Assert.Equal(90, GamePrefs.TotalStars);
    }

    [Theory]
    [InlineData(-1, 3, 3)]
    [InlineData(0, 3, 3)]
    [InlineData(1, 3, 2)]
    [InlineData(3, 2, 0)]
    public void New_stars_also_fill_the_chest(int old, int star, int gained)
    {
        GamePrefs.MaxLevel = 40;
        GamePrefs.SetStar(12, old);
        GamePrefs.UpdateStar(12, star);
        Assert.Equal(Math.Max(old, star), GamePrefs.GetStar(12));
        Assert.Equal(gained, GamePrefs.ChestStars);
    }

    [Fact]
    public void The_file_of_unlocks_goes_before_what_a_feature_states()
    {
        Assets.Add("config/LevelUnlockFunctionScriptableObject.json", """
            {
              "_unlockClown": 15, "unlockGarage": 14, "LevelEnableTapToSkip": 16, "_unlockSaga": 9,
              "unlockFunctionDatas": [
                { "unlockFunctionType": "Rush", "level": 12 },
                { "unlockFunctionType": "Rating", "level": 11 },
                { "unlockFunctionType": "ParkingJam", "level": 10 }
              ]
            }
            """);
        SetRemote("""{ "parking_jam_enabled": true, "parking_jam_id": 1, "parking_jam_unlock_level": 13 }""");
        var table = LevelUnlockFunctionScriptableObject.Instance!;
        Assert.Equal((14, 13, 16, 4), (table.LevelGarage, LevelUnlockFunctionScriptableObject.LevelRush, table.LevelEnableTapToSkip,
            table.LevelUnlockSaga));
        Assert.Equal([8, 15, 43, 11, 0],
            Array.ConvertAll([BoosterType.Joker, BoosterType.Clown, BoosterType.PoliceCar, BoosterType.ChangeCar, BoosterType.None],
                LevelUnlockFunctionScriptableObject.GetLevelUnlockBooster));

        var announced = new List<string>();
        for (GamePrefs.MaxLevel = 10; GamePrefs.MaxLevel <= 14; GamePrefs.MaxLevel++)
        {
            while (table.HasUnlockFunction(GamePrefs.MaxLevel - 1, out UnlockFunctionData row))
            {
                announced.Add($"{GamePrefs.MaxLevel} {row.unlockFunctionType}");
                GamePrefs.SetFunctionUnlocked(row.unlockFunctionType);
            }
        }
        Assert.Equal(["10 Joker", "12 Rating", "13 Rush", "14 ParkingJam"], announced);
    }

    [Fact]
    public void Daily_rewards_need_no_announcement_on_the_first_day()
    {
        TimeHelper.Init();
        GamePrefs.InstallTime = TimeHelper.Today;
        Assert.True(GamePrefs.IsFunctionUnlocked2(UnlockFunctionType.DailyReward));
        GamePrefs.InstallTime = TimeHelper.Today.AddDays(-1);
        Assert.False(GamePrefs.IsFunctionUnlocked2(UnlockFunctionType.DailyReward));
    }
}
