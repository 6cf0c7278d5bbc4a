using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Storage;

public sealed class MergingTests : GameTest
{
    private readonly TestServer _server;
    private readonly TestGroup _group;

    public MergingTests()
    {
        _server = new TestServer();
        _group = new TestGroup().Load();
    }

    [Fact]
    public void Two_devices_earn_together()
    {
        _server.Values["b"] = "150";
        _group.Coins.ForceSetValue(100);
        _group.Coins.Set(70);
        Assert.Equal(SaveCloudResult.Success, TestServer.Sync(_group));
        Assert.Equal(("120", 120, 0), (_server.Values["b"], _group.Coins.Value, _group.Coins.Delta));
        Assert.Equal(SaveCloudResult.None, TestServer.Sync(_group));
    }

    /// <summary>Earns 20 three times, while requests or answers get lost; each time the game may also start anew.</summary>
    [Theory]
    [InlineData(true, false, false)]
    [InlineData(true, false, true)]
    [InlineData(false, true, false)]
    [InlineData(false, true, true)]
    public void What_got_lost_on_the_way_is_neither_lost_nor_doubled(bool losesRequests, bool losesAnswers, bool restarts)
    {
        _server.Values["b"] = "100";
        var player = _group;
        TestServer.Sync(player);
        for (var i = 0; i < 3; i++)
        {
            player.Coins.Set(player.Coins.Value + 20);
            player.Save(isForce: false);
            (_server.LosesRequests, _server.LosesAnswers) = (losesRequests, losesAnswers);
            Assert.Equal(SaveCloudResult.Failed, TestServer.Sync(player));
            Assert.Equal(120 + 20 * i, player.Coins.Value);
            if (restarts)
                player = new TestGroup().Load();
            (_server.LosesRequests, _server.LosesAnswers) = (false, false);
            TestServer.Sync(player);
            Assert.Equal((120 + 20 * i, 120 + 20 * i), (player.Coins.Value, int.Parse(_server.Values["b"])));
        }
    }

    [Fact]
    public void A_restored_file_takes_nothing_back_from_the_server()
    {
        _group.Coins.Set(100);
        _group.Save(isForce: false);
        var file = FileHelper.GetPath("UserDatas/test/Common.data");
        File.Copy(file, file + ".old");
        _group.Coins.Set(150);
        _group.Coins.Set(130);
        TestServer.Sync(_group);
        File.Move(file + ".old", file, overwrite: true);
        var restored = new TestGroup().Load();
        TestServer.Sync(restored);
        Assert.Equal((130, "130"), (restored.Coins.Value, _server.Values["b"]));
    }

    [Fact]
    public void A_new_player_on_the_device_starts_his_own_count()
    {
        _group.Coins.Set(40);
        TestServer.Sync(_group);
        _group.SetDefaults();
        Assert.Equal(0, _group.Coins.Value);
        TestServer.Sync(_group);
        Assert.Equal(40, _group.Coins.Value);
    }

    [Theory]
    [InlineData(true, "7", 5)]
    [InlineData(false, "9", 5)]
    public void Each_value_follows_its_rule(bool isLocalLater, string level, int deviceValue)
    {
        _group.Level.Value = 7;
        _group.Device.Value = deviceValue;
        _group.Name.Value = "Ada";
        _group.Save(isForce: false);
        var date = new DateTime(2030, 1, 1);
        _server.Values["clt"] = (isLocalLater ? new DateTime(2020, 1, 1) : date).ToString2();
        _server.Values["p2"] = isLocalLater ? "3" : "9";
        _server.Values["a2"] = "Eve";
        _server.Values["device"] = "1";
        _server.Values["t"] = "01/02/2024";
        TestServer.Sync(_group);
        Assert.Equal((level, level), (_group.Level.Value.ToString(), _server.Values["p2"]));
        Assert.Equal(isLocalLater ? "Ada" : "Eve", _group.Name.Value);
        Assert.Equal(_group.Name.Value, _server.Values["a2"]);
        Assert.Equal((deviceValue, "1"), (_group.Device.Value, _server.Values["device"]));
        Assert.Equal(new DateTime(2024, 2, 1), _group.Installed.Value);
    }

    [Theory]
    [InlineData(null, null, null, null, true)]
    [InlineData("2024", null, null, null, true)]
    [InlineData(null, null, "2024", null, false)]
    [InlineData(null, null, null, "2024", false)]
    [InlineData("2024", "2020", "2023", "2025", true)]
    [InlineData("2024", "2025", "2024", "2020", true)]
    [InlineData("2023", "2025", "2024", "2020", false)]
    [InlineData("2024", "2020", null, "2021", false)]
    public void The_later_side_is_known_by_the_networks_time_first(string? ours, string? oursByDevice,
        string? theirs, string? theirsByDevice, bool isLocalLater)
    {
        var dict = new LocalDictionary();
        dict.SetString("cgt", Date(ours));
        dict.SetString("clt", Date(oursByDevice));
        FileHelper.SaveBinary(dict.Serialize(), "UserDatas/test/Common.data", createDirectoryIfNotExists: true);
        _server.Values["cgt"] = Date(theirs);
        _server.Values["clt"] = Date(theirsByDevice);
        _group.Load();
        TestServer.Sync(_group);
        Assert.Equal(isLocalLater, SyncFuncs2.LocalLater);

        static string Date(string? year) => year is null ? "" : $"01/01/{year}";
    }

    [Fact]
    public void A_date_comes_back_from_the_server_unchanged()
    {
        _group.OfferEnd.Value = new DateTime(2027, 3, 1, 12, 0, 0, 250);
        TestServer.Sync(_group);
        var changes = _group.ChangeCount;
        TestServer.Sync(_group);
        Assert.Equal(changes, _group.ChangeCount);
    }

    [Fact]
    public void The_next_merge_can_be_forced()
    {
        _server.Values["p2"] = "9";
        _group.Level.Value = 5;
        _group.Level.SetNextSyncValue(7);
        Assert.Equal(5, _group.Level.Value);
        TestServer.Sync(_group);
        Assert.Equal((7, "7"), (_group.Level.Value, _server.Values["p2"]));
        _server.Values["p2"] = "9";
        TestServer.Sync(_group);
        Assert.Equal(9, _group.Level.Value);
    }

    [Fact]
    public void Every_level_keeps_its_best_stars_and_score()
    {
        _group.Stars.SetStar(1, 3);
        _group.Stars.SetStar(2, 2);
        _group.Scores.SetScore(1, 100);
        _group.Scores.SetScore(3, 300);
        _group.Scores.SetScore(1201, 8);
        _server.Values["stg1"] = "24";
        _server.Values["p4"] = "4";
        _server.Values["stg2"] = "3";
        _server.Values["scg1"] = "[200,50]";
        _server.Values["scg13"] = "[9,0,1]";
        TestServer.Sync(_group);
        Assert.Equal(("44", "3", "8"), (_server.Values["stg1"], _server.Values["stg2"], _server.Values["p4"]));
        Assert.Equal((8, 3, 2), (_group.Stars.TotalStars, _group.Stars.GetStar(2), _group.Stars.GetStar(101)));
        Assert.Equal(("[200,50,300]", "[9,0,1]"), (_server.Values["scg1"], _server.Values["scg13"]));
        Assert.Equal((200, 50, 9, 1),
            (_group.Scores.GetScore(1), _group.Scores.GetScore(2), _group.Scores.GetScore(1201), _group.Scores.GetScore(1203)));
    }

    [Fact]
    public void A_busy_copy_takes_nothing_else()
    {
        var cloud = CloudHelper2.CloudController;
        var answers = new List<object>();
        _server.Values["old"] = "1";
        cloud.Load(GroupFlags.All, result => answers.Add(result));
        cloud.Save(result => answers.Add(result), 1);
        cloud.SetInt("new", 1);
        cloud.SetInt("gone", 1);
        cloud.RemoveKey("gone");
        cloud.RemoveKey("old");
        _server.Late = () => { };
        cloud.Save(result => answers.Add(result), 1);
        cloud.Load(GroupFlags.All, result => answers.Add(result));
        Assert.Equal([LoadCloudResult.Success, SaveCloudResult.None, LoadCloudResult.NotReady], answers);
        _server.Late();
        Assert.Equal(SaveCloudResult.Success, answers[^1]);
        Assert.Equal(["new"], _server.Values.Keys);
    }

    [Fact]
    public void Without_a_server_the_game_plays_on()
    {
        _server.UserID = null;
        _server.LosesRequests = true;
        Assert.Equal(SaveCloudResult.NotReady, TestServer.Sync(_group));
        Assert.True(CloudHelper2.CloudController.Ready);
        var result = Nimbril.SavedGame.AuthenticateResult.Success;
        CloudHelper2.Authenticate(answer => result = answer);
        Assert.Equal(Nimbril.SavedGame.AuthenticateResult.Failed, result);
    }

    [Fact]
    public void The_servers_values_can_be_taken_over()
    {
        _server.Values["b"] = "55";
        _server.Values["p2"] = "12";
        _group.Coins.Set(9);
        _group.Device.Value = 3;
        var cloud = CloudHelper2.CloudController;
        cloud.Load(GroupFlags.All, _ => _group.ReadCloud(cloud));
        Assert.Equal((55, 12, 3), (_group.Coins.Value, _group.Level.Value, _group.Device.Value));
        TestServer.Sync(_group);
        Assert.Equal("55", _server.Values["b"]);
        Assert.Equal(_server.Values.Count, _server.Values.Keys.Distinct().Count());
    }

    [Fact]
    public void A_group_that_overwrites_the_server_keeps_its_local_values_and_adds_nothing_at_the_next_merge()
    {
        (_server.Values["b"], _server.Values[Keys2.MaxLevel]) = ("150", "9");
        (_group.Level.Value, _group.Device.Value, _group.Coins.Value, _group.Coins.Delta) = (4, 1, 100, 20);
        var cloud = CloudHelper2.CloudController;
        cloud.Load(_group.GroupFlag, _ =>
        {
            _group.WriteCloud(cloud);
            cloud.Save(static _ => { }, 1);
        });
        Assert.Equal(("120", "4", false), (_server.Values["b"], _server.Values[Keys2.MaxLevel], _server.Values.ContainsKey("device")));
        TestServer.Sync(_group);
        Assert.Equal(("120", 120), (_server.Values["b"], _group.Coins.Value));
    }
}
