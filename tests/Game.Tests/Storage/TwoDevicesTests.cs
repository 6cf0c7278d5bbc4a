using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Storage;

/// <summary>Two devices with one account. Their clocks are hours off, each in its own way; only the server's is right.</summary>
public sealed class TwoDevicesTests : GameTest
{
    private static readonly DateTime _start = new(2027, 3, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly TestServer _server;
    private readonly List<string> _steps = [];
    private DateTime _now = _start;

    public TwoDevicesTests() => _server = new TestServer();

    private TestGroup Take(Device device, int secondsLater = 60)
    {
        _now = _now.AddSeconds(secondsLater);
        _server.Date = _now;
        Host.WallClockOffset += _now + device.ClockError - Host.WallClock();
        return device.Group;
    }

    private void Merge(Device device, bool losesRequest = false, bool losesAnswer = false)
    {
        var group = Take(device);
        _steps.Add($"{device.Name} merges");
        (_server.LosesRequests, _server.LosesAnswers) = (losesRequest, losesAnswer);
        TestServer.Sync(group);
        (_server.LosesRequests, _server.LosesAnswers) = (false, false);
    }

    private (Device First, Device Second) Connect(int firstError = -5, int secondError = 7)
    {
        var devices = (new Device("A", TimeSpan.FromHours(firstError)), new Device("B", TimeSpan.FromHours(secondError)));
        Merge(devices.Item1);
        Merge(devices.Item2);
        return devices;
    }

    [Fact]
    public void In_any_order_of_merges_the_later_change_remains_and_nothing_earned_is_lost_or_doubled()
    {
        for (var seed = 1ul; seed <= 200; seed++)
        {
            var dice = new Dice(seed);
            _server.Values.Clear();
            _steps.Clear();
            _steps.Add($"seed {seed}");
            Device[] devices = [.. "AB".Select(name => new Device($"{name}{seed}", TimeSpan.FromMinutes(dice.Range(-720, 720))))];
            Array.ForEach(devices, device => Merge(device));
            var expected = new Played(Level: 1);
            for (var step = 1; step <= 40; step++)
            {
                var device = devices[dice.Range(0, 2)];
                switch (dice.Range(0, 8))
                {
                    case < 4:
                        expected = Play(device, expected, step, dice);
                        break;
                    case 4:
                        device.Restart();
                        break;
                    case 5:
                        var other = devices.Single(each => each != device);
                        _server.Meanwhile = () =>
                        {
                            Merge(other);
                            expected = Play(other, expected, step, dice);
                            Merge(other);
                            Take(device, secondsLater: 1);
                        };
                        Merge(device);
                        _server.Meanwhile = null;
                        break;
                    default:
                        Merge(device, losesRequest: dice.Range(0, 5) == 0, losesAnswer: dice.Range(0, 5) == 0);
                        break;
                }
            }
            foreach (var device in devices.Concat(devices))
                Merge(device);
            foreach (var group in devices.Select(static device => device.Group))
            {
                var found = new Played(group.Coins.Value, group.Streak.Value, expected.Name.Length > 0 ? group.Name.Value : "",
                    group.Claimed.Value, group.Level.Value);
                Assert.True(expected == found, $"{found} for {expected}: {string.Join(", ", _steps)}");
            }
        }
    }

    private Played Play(Device device, Played played, int step, Dice dice)
    {
        var group = Take(device, dice.Range(20, 7200));
        _steps.Add($"{device.Name} plays {step}");
        switch (dice.Range(0, 5))
        {
            case 0:
                group.Streak.Value = step;
                return played with { Streak = step };
            case 1:
                group.Name.Value = $"Ada {step}";
                return played with { Name = group.Name.Value };
            case 2:
                var earned = dice.Range(-20, 60);
                group.Coins.Set(group.Coins.Value + earned);
                return played with { Coins = played.Coins + earned };
            case 3:
                var claimed = dice.Range(0, FlagHelper.MaxBit);
                group.Claimed.SetBitOn(claimed, isOn: true);
                return played with { Claimed = FlagHelper.Add(played.Claimed, claimed) };
            default:
                group.Level.Value++;
                return played with { Level = Math.Max(played.Level, group.Level.Value) };
        }
    }

    [Fact]
    public void A_device_that_stays_open_undoes_nothing()
    {
        var (open, other) = Connect();
        Take(open).Bought.SetBitOn((int)UserDataIAPFlags.BuySuperOffer, isOn: true);
        (open.Group.Streak.Value, open.Group.Sound.Value) = (4, false);
        Merge(open);
        Merge(other);
        (other.Group.Streak.Value, other.Group.Sound.Value) = (8, true);
        other.Group.Bought.Clear();
        Merge(other);

        Take(open).Coins.Set(5);
        Merge(open);
        Merge(other);
        Assert.All([open.Group, other.Group],
            static group => Assert.Equal((8, true, 0, 5), (group.Streak.Value, group.Sound.Value, group.Bought.Value, group.Coins.Value)));
    }

    [Fact]
    public void What_is_changed_back_to_the_servers_value_is_later_than_what_another_device_still_brings()
    {
        var (device, other) = Connect();
        Take(device).Streak.Value = 4;
        Merge(device);
        Take(device).Streak.Value = 8;
        Take(other).Streak.Value = 4;
        Merge(other);
        foreach (var each in new[] { device, other })
        {
            Merge(each);
            Assert.Equal((4, "4"), (each.Group.Streak.Value, _server.Values[Keys2.WinStreak]));
        }
    }

    [Fact]
    public void What_an_older_version_has_played_stays_though_it_tells_no_times()
    {
        var (device, _) = Connect();
        Take(device).Level.Value = 5;
        device.Group.Claimed.SetBitOn(0, isOn: true);
        Merge(device);
        (_server.Values[Keys2.MaxLevel], _server.Values[Keys2.ClaimedPremiumRewards]) = ("9", "3");
        Take(device).Level.Value = 6;
        device.Group.Claimed.SetBitOn(2, isOn: true);
        Merge(device);
        Assert.Equal((9, 7), (device.Group.Level.Value, device.Group.Claimed.Value));
        Assert.Equal(("9", "7"), (_server.Values[Keys2.MaxLevel], _server.Values[Keys2.ClaimedPremiumRewards]));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void What_was_played_offline_stays_though_the_clock_was_changed_before_the_next_start(int hours)
    {
        var (device, _) = Connect();
        Take(device).Streak.Value = 3;
        Merge(device);
        Take(device).Streak.Value = 9;
        device.Restart();
        device.ClockError += TimeSpan.FromHours(hours);
        Merge(device);
        Assert.Equal((9, "9"), (device.Group.Streak.Value, _server.Values[Keys2.WinStreak]));
    }

    [Fact]
    public void What_was_put_back_while_the_server_answered_with_nothing_stays_so()
    {
        var (device, other) = Connect();
        Take(device).Streak.Value = 4;
        device.Group.Claimed.SetBitOn(0, isOn: true);
        Merge(device);
        Take(device).Streak.Value = 0;
        device.Group.Claimed.Clear();
        _server.ReadsEmpty = true;
        Merge(device);
        _server.ReadsEmpty = false;
        foreach (var each in new[] { other, device })
        {
            Merge(each);
            Assert.Equal((0, 0), (each.Group.Streak.Value, each.Group.Claimed.Value));
        }
    }

    [Fact]
    public void Back_from_another_server_after_long_he_has_what_he_had_there_on_both_devices()
    {
        var (player, other) = Connect();
        Take(player).Coins.Set(1000);
        Merge(player);
        var old = _server.Values.ToList();
        PlayLong(player, other);
        _server.Values.Clear();
        old.ForEach(item => _server.Values.Add(item.Key, item.Value));
        foreach (var device in new[] { player, other, player })
            Merge(device);
        Assert.Equal((1120, 1120), (player.Group.Coins.Value, other.Group.Coins.Value));
    }

    [Fact]
    public void An_old_copy_of_his_game_that_comes_to_another_server_long_after_him_costs_no_coins()
    {
        var (player, copy) = Connect();
        PlayLong(player);
        copy.Replace(player);
        _server.Values.Clear();
        PlayLong(player);
        foreach (var device in new[] { copy, player })
            Merge(device);
        Assert.Equal((120, 120), (player.Group.Coins.Value, copy.Group.Coins.Value));
    }

    /// <summary>So many starts that the server forgets the first.</summary>
    private void PlayLong(params Device[] devices)
    {
        for (var start = 0; start < 60; start++)
        {
            foreach (var device in devices)
            {
                device.Restart();
                Take(device).Coins.Set(device.Group.Coins.Value + 1);
                device.Group.Streak.Value++;
                Merge(device);
            }
        }
    }

    [Fact]
    public void A_server_that_keeps_only_the_values_neither_multiplies_coins_nor_gets_old_values()
    {
        var (device, other) = Connect();
        for (var turn = 1; turn <= 5; turn++)
        {
            Take(device).Coins.Set(device.Group.Coins.Value + 100);
            Take(other).Streak.Value = turn;
            foreach (var each in new[] { device, other, device, other })
                MergeValues(each, losesRequest: each == device && turn == 3);
        }
        Take(device).Coins.Set(530);
        MergeValues(device, losesRequest: true);
        Take(device).Coins.Set(500);
        foreach (var each in new[] { device, device, other })
            MergeValues(each);
        Assert.All([device.Group, other.Group], static group => Assert.Equal((500, 5), (group.Coins.Value, group.Streak.Value)));
    }

    [Fact]
    public void A_server_that_only_names_what_stands_beside_the_values_loses_no_coins_after_many_starts()
    {
        var (device, other) = Connect();
        PlayLong(device, other);
        foreach (var each in new[] { device, other, device, other })
        {
            foreach (var key in _server.Values.Keys.Where(static key => key.Contains('.')).ToList())
                _server.Values[key] = "";
            Take(each).Coins.Set(each.Group.Coins.Value + 100);
            Merge(each);
        }
        Assert.Equal("520", _server.Values[Keys2.Coin]);
    }

    private void MergeValues(Device device, bool losesRequest = false)
    {
        Merge(device, losesRequest);
        foreach (var key in _server.Values.Keys.Where(static key => key.Contains('.')).ToList())
            _server.Values.Remove(key);
    }

    private sealed class Device(string name, TimeSpan clockError)
    {
        public string Name => name;

        public TimeSpan ClockError { get; set; } = clockError;

        public TestGroup Group { get; private set; } = new TestGroup("UserDatas/" + name).Load();

        public void Restart()
        {
            Group.Save(isForce: false);
            Group = new TestGroup("UserDatas/" + name).Load();
        }

        public void Replace(Device other)
        {
            other.Restart();
            var file = FileHelper.LoadBinary<string>($"UserDatas/{other.Name}/Common.data")!;
            FileHelper.SaveBinary(file, $"UserDatas/{name}/Common.data", createDirectoryIfNotExists: true);
            Group = new TestGroup("UserDatas/" + name).Load();
        }
    }

    private sealed record Played(int Coins = 0, int Streak = 0, string Name = "", int Claimed = 0, int Level = 0);
}
