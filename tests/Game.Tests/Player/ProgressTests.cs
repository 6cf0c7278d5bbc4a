using System;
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
    public void Daily_rewards_need_no_announcement_on_the_first_day()
    {
        TimeHelper.Init();
        GamePrefs.InstallTime = TimeHelper.Now.AddHours(-23);
        Assert.True(GamePrefs.IsFunctionUnlocked2(UnlockFunctionType.DailyReward));
        GamePrefs.InstallTime = TimeHelper.Now.AddHours(-25);
        Assert.False(GamePrefs.IsFunctionUnlocked2(UnlockFunctionType.DailyReward));
    }
}
