using System;
using System.Collections.Generic;
using Engine;
using Game.Tests.Server;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class TimeHelperTests : GameTest
{
    private static readonly DateTime _networkDate = new(2027, 2, 1, 12, 0, 0, DateTimeKind.Utc);
    private bool _isReady;

    [Fact]
    public void The_first_start_keeps_the_networks_date()
    {
        GoOnline();
        Start();
        Assert.Single(Host.Web.Requests);
        Assert.Equal(_networkDate.ToLocalTime(), LocalPrefs.GetDateTime("b3"));
        Assert.Equal(TimeHelper.CurrentDateTime, LocalPrefs.GetDateTime("b2")!.Value, TimeSpan.FromSeconds(1));

        Host.WallClockOffset = TimeSpan.FromDays(9);
        Host.Run(Game, 60);
        Assert.Equal(_networkDate.ToLocalTime().AddMinutes(1), TimeHelper.Now, TimeSpan.FromSeconds(1));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_the_computer_slept_the_clock_is_right_with_or_without_a_network(bool hasNetwork)
    {
        var date = _networkDate;
        Host.Web.Answer = _ => WebReply.Ok() with { Headers = new Dictionary<string, string> { ["Date"] = date.ToString("R") } };
        Start();
        Manager.Instance.Init(isPassedLevel1: false);
        Host.Run(Game, 1);
        date += TimeSpan.FromHours(8);
        Host.WallClockOffset += TimeSpan.FromHours(8);
        if (!hasNetwork)
            Host.Web.CutOff();
        Host.Run(Game, 1);
        Assert.Equal(hasNetwork ? date.ToLocalTime() : TimeHelper.CurrentDateTime, TimeHelper.Now, TimeSpan.FromSeconds(2));
    }

    [Fact]
    public void The_clock_stays_right_when_summer_time_begins_or_ends_while_the_game_runs()
    {
        Host.Web.Answer = _ => WebReply.Ok() with { Headers = new Dictionary<string, string> { ["Date"] = Clock.UtcNow.ToString("R") } };
        Start();
        for (var day = 0; day < 365; day++)
        {
            if (day % 50 == 0)
                TimeHelper.UpdateGlobalTime();
            Step();
            Step(TimeSpan.SecondsPerDay);
            Assert.Equal(TimeHelper.CurrentDateTime, TimeHelper.Now, TimeSpan.FromMinutes(1));
        }
    }

    [Fact]
    public void A_date_that_no_clock_can_show_is_ignored()
    {
        var headers = new Dictionary<string, string> { ["Date"] = DateTime.MaxValue.ToString("R") };
        Host.Web.Answer = _ => WebReply.Ok() with { Headers = headers };
        Start();
        Assert.Equal(TimeHelper.CurrentDateTime, TimeHelper.Now);
    }

    [Fact]
    public void The_date_is_there_before_the_page()
    {
        using var server = new LoopbackServer();
        server.Answer = static (_, _) => $"HTTP/1.1 200 OK\r\nDate: {_networkDate:R}\r\nContent-Length: 99999\r\n\r\n<html>";
        Host.Web.Network = server;
        LocalPrefs.SetString("time_url", server.Address);
        TimeHelper.UpdateGlobalTime();
        Assert.True(server.WaitForReply());
        Step();
        Assert.Equal(_networkDate.ToLocalTime(), TimeHelper.Now, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void Without_a_network_the_device_tells_the_time()
    {
        Host.Web.CutOff();
        Start();
        Assert.Equal(2, Host.Web.Requests.Count);
        Assert.Equal(LocalPrefs.GetString("b2"), LocalPrefs.GetString("b3"));
        Assert.Equal(TimeHelper.CurrentDateTime, TimeHelper.Now);
        GoOnline();
        TimeHelper.UpdateGlobalTime();
        Step();
        Assert.Equal(_networkDate.ToLocalTime(), TimeHelper.Now, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void A_date_of_an_older_version_is_taken_over()
    {
        GoOnline();
        LocalPrefs.SetString("_e8", "2020-05-06 07:08:09");
        Start();
        var date = new DateTime(2020, 5, 6, 7, 8, 9);
        Assert.Equal((date, date, false), (LocalPrefs.GetDateTime("b2"), LocalPrefs.GetDateTime("b3"), LocalPrefs.HasKey("_e8")));
        Assert.Single(Host.Web.Requests);
    }

    [Fact]
    public void Days_are_counted_from_the_installation()
    {
        Start();
        Assert.Equal(0, TimeHelper.DaysFromFirstOpen);
        GamePrefs.InstallTime = TimeHelper.Now.AddHours(-25);
        Assert.Equal(1, TimeHelper.DaysFromFirstOpen);
        Assert.True(TimeHelper.CheckNewDay(TimeHelper.Now.AddDays(-1)));
        Assert.False(TimeHelper.CheckNewDay(TimeHelper.Today));
    }

    [Fact]
    public void Almost_the_same_time_is_the_same()
    {
        var date = new DateTime(2024, 1, 1);
        Assert.Equal((0, 1, -1), (TimeHelper.Compare(date.AddSeconds(0.4), date), TimeHelper.Compare(date.AddSeconds(0.6), date),
            TimeHelper.Compare(date, date.AddSeconds(0.6))));
    }

    private void Start()
    {
        TimeHelper.Init(() => _isReady = true);
        Step();
        Step();
        Assert.True(_isReady);
    }

    private void GoOnline() => Host.Web.Answer = _ => new WebReply(200, [], null)
    {
        Headers = new Dictionary<string, string> { ["Date"] = _networkDate.ToString("R") },
    };
}
