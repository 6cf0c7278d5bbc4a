using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class CountdownTests : GameTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void A_label_counts_down_and_shows_its_own_text_again()
    {
        Assets.Add("texts/English.txt", "Blank_Text =\n");
        var thing = new GameObject("countdown");
        var label = thing.AddComponent<UiText>();
        label.Text = "Play";
        var countdown = thing.AddComponent<TimeCountdown>();
        countdown.Label = label;
        countdown.Callback = () => _calls.Add("end");

        countdown.FinishTime = TimeHelper.CurrentDateTime.AddSeconds(90.2);
        Assert.Equal("1m 31s", label.Text);
        Host.Run(Game, 1.1);
        Assert.Equal("1m 30s", label.Text);

        // Hidden, it looks at the clock when it comes back.
        thing.SetActive(false);
        Host.Run(Game, 60);
        thing.SetActive(true);
        Assert.Equal("30s", label.Text);
        // The computer sleeps, and nobody tells.
        Host.WallClockOffset += TimeSpan.FromSeconds(20);
        Host.Run(Game, 1.1);
        Assert.Equal("9s", label.Text);
        Host.Run(Game, 20);
        Assert.Equal(("Play", true), (label.Text, countdown.Finished));
        Assert.Equal(["end"], _calls);

        countdown.FinishTime = TimeHelper.CurrentDateTime.AddSeconds(5);
        countdown.FinishTime = null;
        countdown.FinishTime = TimeHelper.CurrentDateTime.AddSeconds(-5);
        Assert.Equal("Play", label.Text);
        Assert.Single(_calls);
    }

    [Theory]
    [InlineData(86402, "1d|23h 59m")]
    [InlineData(7202, "2h|1h 59m")]
    [InlineData(3602, "1h|59m 59s|59m 58s")]
    public void A_text_is_made_only_when_it_changes(int seconds, string texts)
    {
        var countdown = new GameObject("countdown").AddComponent<TimeCountdown2>();
        countdown.OnCountdown = _calls.Add;
        countdown.FinishTime = TimeHelper.Now.AddSeconds(seconds);

        Host.Run(Game, 4.5);

        Assert.Equal(texts, string.Join('|', _calls));
    }

    [Fact]
    public void A_countdown_can_hide_with_its_end()
    {
        var thing = new GameObject("countdown");
        var countdown = thing.AddComponent<TimeCountdown2>();
        countdown.HideOnFinish = true;
        countdown.OnCountdown = text => _calls.Add(text);
        countdown.OnFinish = () => _calls.Add(thing.ActiveSelf ? "shown" : "hidden");
        thing.SetActive(false);
        countdown.FinishTime = TimeHelper.Now.AddSeconds(1.5);
        Assert.Equal((true, "1m 2s"), (thing.ActiveSelf, countdown.GetNextText(60)));
        Host.Run(Game, 4);
        Assert.Equal(["2s", "1s", "0s", "hidden"], _calls);
    }

    [Fact]
    public void A_wait_grows_until_it_is_stopped()
    {
        var countdown = new Countdown(0, 60, 60, 180);
        Assert.False(countdown.Running);
        Assert.Equal([60, 120, 180, 180], Enumerable.Range(0, 4).Select(_ => Next()));
        countdown.Stop();
        Assert.False(countdown.Running);
        Assert.Equal(60, Next());

        float Next()
        {
            countdown.Next();
            return countdown.RemainingTime;
        }
    }

    [Fact]
    public void Pauses_are_no_play_time()
    {
        var counter = new TimeCounter();
        counter.Start();
        Host.Run(Game, 5);
        counter.OnApplicationPause(true);
        Host.Run(Game, 30);
        counter.OnApplicationPause(false);
        Host.Run(Game, 10);
        Assert.Equal(15, counter.PlayTime);
    }

    [Theory]
    [InlineData(false, 40)]
    [InlineData(true, 10)]
    public void Play_that_begins_while_the_player_is_away_counts_no_time_twice(bool hearsOfPause, int expected)
    {
        var counter = new TimeCounter();
        Host.Run(Game, 20);
        if (hearsOfPause)
            counter.OnApplicationPause(true);
        Host.Run(Game, 5);
        counter.Start();
        Host.Run(Game, 30);
        counter.OnApplicationPause(false);
        Host.Run(Game, 10);
        Assert.Equal(expected, counter.PlayTime);
    }
}
