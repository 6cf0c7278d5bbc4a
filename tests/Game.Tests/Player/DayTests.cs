using System;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

public sealed class DayTests : GameTest
{
    private bool CheckAt(Func<bool> check, string time)
    {
        SetClock(DateTime.Parse(time));
        return check();
    }

    [Fact]
    public void The_home_screen_sees_each_day_begin_once()
    {
        Assert.True(CheckAt(GamePrefs.CheckNewDay, "2027-05-04 12:00"));
        Assert.False(CheckAt(GamePrefs.CheckNewDay, "2027-05-04 23:59"));
        Assert.True(CheckAt(GamePrefs.CheckNewDay, "2027-05-05 00:10"));
        Assert.False(CheckAt(GamePrefs.CheckNewDay, "2027-05-05 23:45"));
        // A clock that is put back gives nothing twice.
        Assert.False(CheckAt(GamePrefs.CheckNewDay, "2027-05-04 12:00"));
    }

    [Theory]
    [InlineData("2027-05-05", "2027-05-06")]
    [InlineData("2027-01-31", "2027-02-01")]
    [InlineData("2027-12-31", "2028-01-01")]
    public void Each_day_begins_once_also_in_the_hour_after_midnight(string day, string next)
    {
        foreach (var check in new[] { GamePrefs.CheckNewDay, GamePrefs.CheckNewDay2 })
        {
            Assert.True(CheckAt(check, $"{day} 00:30"));
            Assert.False(CheckAt(check, $"{day} 00:31"));
            Assert.False(CheckAt(check, $"{day} 23:59"));
            Assert.True(CheckAt(check, $"{next} 00:01"));
        }
    }
}
