using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Storage;

public sealed class MergingTests : GameTest
{
    private readonly TestServer server;
    private readonly TestGroup group;

    public MergingTests()
    {
        server = new TestServer();
        group = new TestGroup().Load();
    }

    [Fact]
    public void TwoDevicesEarnTogether()
    {
        server.Values["b"] = "150";
        group.Coins.ForceSetValue(100);
        group.Coins.Set(70);
        Assert.Equal(SaveCloudResult.Success, TestServer.Sync(group));
        Assert.Equal(("120", 120, 0), (server.Values["b"], group.Coins.Value, group.Coins.Delta));
        Assert.Equal(SaveCloudResult.None, TestServer.Sync(group));
    }

    /// <summary>Earns 20 three times, while requests or answers get lost; each time the game may also start anew.</summary>
    [Theory]
    [InlineData(true, false, false)]
    [InlineData(true, false, true)]
    [InlineData(false, true, false)]
    [InlineData(false, true, true)]
    public void WhatGotLostOnTheWayIsNeitherLostNorDoubled(bool losesRequests, bool losesAnswers, bool restarts)
    {
        server.Values["b"] = "100";
        var player = group;
        TestServer.Sync(player);
        for (var i = 0; i < 3; i++)
        {
            player.Coins.Set(player.Coins.Value + 20);
            player.Save(isForce: false);
            (server.LosesRequests, server.LosesAnswers) = (losesRequests, losesAnswers);
            Assert.Equal(SaveCloudResult.Failed, TestServer.Sync(player));
            Assert.Equal(120 + 20 * i, player.Coins.Value);
            if (restarts)
                player = new TestGroup().Load();
            (server.LosesRequests, server.LosesAnswers) = (false, false);
            TestServer.Sync(player);
            Assert.Equal((120 + 20 * i, 120 + 20 * i), (player.Coins.Value, int.Parse(server.Values["b"])));
        }
    }

    [Fact]
    public void ARestoredFileTakesNothingBackFromTheServer()
    {
        group.Coins.Set(100);
        group.Save(isForce: false);
        var file = FileHelper.GetPath("UserDatas/test/Common.data");
        File.Copy(file, file + ".old");
        group.Coins.Set(150);
        group.Coins.Set(130);
        TestServer.Sync(group);
        File.Move(file + ".old", file, overwrite: true);
        var restored = new TestGroup().Load();
        TestServer.Sync(restored);
        Assert.Equal((130, "130"), (restored.Coins.Value, server.Values["b"]));
    }

    [Fact]
    public void ANewPlayerOnTheDeviceStartsHisOwnCount()
    {
        group.Coins.Set(40);
        TestServer.Sync(group);
        group.SetDefaults();
        Assert.Equal(0, group.Coins.Value);
        TestServer.Sync(group);
        Assert.Equal(40, group.Coins.Value);
    }

    [Theory]
    [InlineData(true, "7", 5)]
    [InlineData(false, "9", 5)]
    public void EachValueFollowsItsRule(bool isLocalLater, string level, int deviceValue)
    {
        group.Level.Value = 7;
        group.Device.Value = deviceValue;
        group.Name.Value = "Ada";
        group.Save(isForce: false);
        var date = new DateTime(2030, 1, 1);
        server.Values["clt"] = (isLocalLater ? new DateTime(2020, 1, 1) : date).ToString2();
        server.Values["p2"] = isLocalLater ? "3" : "9";
        server.Values["a2"] = "Eve";
        server.Values["device"] = "1";
        server.Values["t"] = "01/02/2024";
        TestServer.Sync(group);
        Assert.Equal((level, level), (group.Level.Value.ToString(), server.Values["p2"]));
        Assert.Equal(isLocalLater ? "Ada" : "Eve", group.Name.Value);
        Assert.Equal(group.Name.Value, server.Values["a2"]);
        Assert.Equal((deviceValue, "1"), (group.Device.Value, server.Values["device"]));
        Assert.Equal(new DateTime(2024, 2, 1), group.Installed.Value);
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
    public void TheLaterSideIsKnownByTheNetworksTimeFirst(string? ours, string? oursByDevice, string? theirs, string? theirsByDevice, bool isLocalLater)
    {
        var dict = new LocalDictionary();
        dict.SetString("cgt", Date(ours));
        dict.SetString("clt", Date(oursByDevice));
        FileHelper.SaveBinary(dict.Serialize(), "UserDatas/test/Common.data", createDirectoryIfNotExists: true);
        server.Values["cgt"] = Date(theirs);
        server.Values["clt"] = Date(theirsByDevice);
        group.Load();
        TestServer.Sync(group);
        Assert.Equal(isLocalLater, SyncFuncs2.LocalLater);

        static string Date(string? year) => year is null ? "" : $"01/01/{year}";
    }

    [Fact]
    public void TheNextMergeCanBeForced()
    {
        server.Values["p2"] = "9";
        group.Level.Value = 5;
        group.Level.SetNextSyncValue(7);
        Assert.Equal(5, group.Level.Value);
        TestServer.Sync(group);
        Assert.Equal((7, "7"), (group.Level.Value, server.Values["p2"]));
        server.Values["p2"] = "9";
        TestServer.Sync(group);
        Assert.Equal(9, group.Level.Value);
    }

    [Fact]
    public void EveryLevelKeepsItsBestStarsAndScore()
    {
        group.Stars.SetStar(1, 3);
        group.Stars.SetStar(2, 2);
        group.Scores.SetScore(1, 100);
        group.Scores.SetScore(3, 300);
        group.Scores.SetScore(1201, 8);
        server.Values["stg1"] = "24";
        server.Values["p4"] = "4";
        server.Values["stg2"] = "3";
        server.Values["scg1"] = "[200,50]";
        server.Values["scg13"] = "[9,0,1]";
        TestServer.Sync(group);
        Assert.Equal(("44", "3", "8"), (server.Values["stg1"], server.Values["stg2"], server.Values["p4"]));
        Assert.Equal((8, 3, 2), (group.Stars.TotalStars, group.Stars.GetStar(2), group.Stars.GetStar(101)));
        Assert.Equal(("[200,50,300]", "[9,0,1]"), (server.Values["scg1"], server.Values["scg13"]));
        Assert.Equal((200, 50, 9, 1), (group.Scores.GetScore(1), group.Scores.GetScore(2), group.Scores.GetScore(1201), group.Scores.GetScore(1203)));
    }

    [Fact]
    public void ABusyCopyTakesNothingElse()
    {
        var cloud = CloudHelper2.CloudController;
        var answers = new List<object>();
        server.Values["old"] = "1";
        cloud.Load(GroupFlags.All, result => answers.Add(result));
        cloud.Save(result => answers.Add(result), 1);
        cloud.SetInt("new", 1);
        cloud.SetInt("gone", 1);
        cloud.RemoveKey("gone");
        cloud.RemoveKey("old");
        server.Late = () => { };
        cloud.Save(result => answers.Add(result), 1);
        cloud.Load(GroupFlags.All, result => answers.Add(result));
        Assert.Equal([LoadCloudResult.Success, SaveCloudResult.None, LoadCloudResult.NotReady], answers);
        server.Late();
        Assert.Equal(SaveCloudResult.Success, answers[^1]);
        Assert.Equal(["new"], server.Values.Keys);
    }

    [Fact]
    public void WithoutAServerTheGamePlaysOn()
    {
        server.UserID = null;
        Assert.Equal(SaveCloudResult.NotReady, TestServer.Sync(group));
        Assert.True(CloudHelper2.CloudController.Ready);
        var result = Nimbril.SavedGame.AuthenticateResult.Success;
        CloudHelper2.Authenticate(answer => result = answer);
        Assert.Equal(Nimbril.SavedGame.AuthenticateResult.Failed, result);
    }

    [Fact]
    public void TheServersValuesCanBeTakenOver()
    {
        server.Values["b"] = "55";
        server.Values["p2"] = "12";
        group.Coins.Set(9);
        group.Device.Value = 3;
        var cloud = CloudHelper2.CloudController;
        cloud.Load(GroupFlags.All, _ => group.ReadCloud(cloud));
        Assert.Equal((55, 12, 3), (group.Coins.Value, group.Level.Value, group.Device.Value));
        TestServer.Sync(group);
        Assert.Equal("55", server.Values["b"]);
        Assert.Equal(server.Values.Count, server.Values.Keys.Distinct().Count());
    }
}
