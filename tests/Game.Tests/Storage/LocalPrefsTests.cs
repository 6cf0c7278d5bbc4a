using System;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests.Storage;

public sealed class LocalPrefsTests : GameTest
{
    [Fact]
    public void Losses_count_until_the_next_win()
    {
        LocalPrefs.SetCountLoseAtLevel(7, isWin: false);
        LocalPrefs.SetCountLoseAtLevel(7, isWin: false);
        Assert.Equal((2, 0), (LocalPrefs.GetCountLoseAtLevel(7), LocalPrefs.GetCountLoseAtLevel(8)));
        LocalPrefs.SetCountLoseAtLevel(7, isWin: true);
        Assert.Equal(0, LocalPrefs.GetCountLoseAtLevel(7));
    }

    [Theory]
    [InlineData("500", 72, 500)]
    [InlineData("2147483647", 72, 10800)]
    [InlineData("2147483647", 3, 0)]
    [InlineData("much", 72, 0)]
    public void A_broken_play_time_is_guessed_from_the_days(string stored, int hours, long seconds)
    {
        TimeHelper.Init();
        GamePrefs.InstallTime = TimeHelper.CurrentDateTime.AddHours(-hours);
        LocalPrefs.SetString("_e7", stored);
        Assert.Equal(seconds, LocalPrefs.TimeFromInstall);
    }

    [Theory]
    [InlineData(1, false, true)]
    [InlineData(2, true, false)]
    public void Who_passed_level_1_is_not_new(int maxLevel, bool passed, bool isNew)
    {
        LocalPrefs.Init(null);
        Assert.False(LocalPrefs.PassedLevel1 || LocalPrefs.NewUser);
        LocalPrefs.Init(new GameData { MaxLevel = maxLevel });
        Assert.Equal((passed, isNew), (LocalPrefs.PassedLevel1, LocalPrefs.NewUser));
    }

    [Fact]
    public void No_date_leaves_no_key()
    {
        LocalPrefs.SetDateTime("d", new DateTime(2024, 1, 2));
        Assert.Equal("638397504000000000", LocalPrefs.GetString("d"));
        LocalPrefs.SetDateTime("d", null);
        Assert.False(LocalPrefs.HasKey("d"));
    }
}
