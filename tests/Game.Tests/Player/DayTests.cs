using System;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

public sealed class DayTests : GameTest
{
    private bool CheckAt(Func<bool> check, int day, string time)
    {
        SetClock(new DateTime(2027, 5, day).Add(TimeSpan.Parse(time)));
        return check();
    }

    [Fact]
    public void The_home_screen_sees_each_day_begin_once()
    {
        Assert.True(CheckAt(GamePrefs.CheckNewDay, 4, "12:00"));
        Assert.False(CheckAt(GamePrefs.CheckNewDay, 4, "23:59"));
        Assert.True(CheckAt(GamePrefs.CheckNewDay, 5, "00:10"));
        Assert.False(CheckAt(GamePrefs.CheckNewDay, 5, "23:45"));
        // A clock that is put back gives nothing twice.
        Assert.False(CheckAt(GamePrefs.CheckNewDay, 4, "12:00"));
    }

    [Fact]
    public void Each_day_begins_once_also_in_the_hour_after_midnight()
    {
        foreach (var check in new[] { GamePrefs.CheckNewDay, GamePrefs.CheckNewDay2 })
        {
            Assert.True(CheckAt(check, 5, "00:30"));
            Assert.False(CheckAt(check, 5, "00:31"));
            Assert.False(CheckAt(check, 5, "23:59"));
            Assert.True(CheckAt(check, 6, "00:01"));
        }
    }
}
