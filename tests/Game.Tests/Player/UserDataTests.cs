using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Game.Tests.Storage;
using Nimbril;
using Xunit;
using Path = System.IO.Path;

namespace Game.Tests.Player;

/// <summary>Whose values are loaded, and what becomes of them when players come and go.</summary>
public sealed class UserDataTests : GameTest
{
    private readonly List<SyncCloudResult> _results = [];

    private string Folder(string user) => Path.Combine(Host.Folders.Data, "UserDatas", user);

    private TestServer LogIn(string? userID, params ReadOnlySpan<(string Key, string Value)> values)
    {
        var server = new TestServer { UserID = userID };
        foreach (var (key, value) in values)
            server.Values[key] = value;
        return server;
    }

    private void Init(string? userID) => UserData.Init(userID, _results.Add);

    [Fact]
    public void A_first_start_without_a_server_makes_the_default_player()
    {
        Init(null);
        Assert.Equal([SyncCloudResult.None], _results);
        Assert.Equal(["Common.data", "Progress.data", "Score.data"],
            Directory.GetFiles(Folder("Default")).Select(Path.GetFileName).Order());
        Assert.Contains(GamePrefs.AvatarID, new[] { 0, 1, 2, 3, 18, 19 });
    }

    [Fact]
    public void A_change_is_on_the_disk_a_frame_later()
    {
        Init(null);
        Manager.Instance.Init(isPassedLevel1: false);
        GamePrefs.Coins = 70;
        Step();
        Assert.Contains("_b:70", File.ReadAllText(Path.Combine(Folder("Default"), "Common.data")));
    }

    [Fact]
    public void What_was_played_before_the_first_login_goes_into_the_account()
    {
        Init(null);
        GamePrefs.Coins = 40;
        GamePrefs.MaxLevel = 6;
        GamePrefs.SetStar(2, 3);
        UserData.SaveLocal();

        var server = LogIn("u1", (Keys2.Coin, "100"), (Keys2.MaxLevel, "4"), (Keys2.UserName, "Ada"), (Keys2.AvatarID, "9"),
            (Keys2.CommonLastLocalTime, "01/01/2020"));
        Init("u1");

        Assert.Equal((140, 6, 3, "Ada", 9),
            (GamePrefs.Coins, GamePrefs.MaxLevel, GamePrefs.GetStar(2), GamePrefs.UserName, GamePrefs.AvatarID));
        Assert.Equal("140", server.Values[Keys2.Coin]);
        Assert.False(Directory.Exists(Folder("Default")));
        Assert.Equal("u1", UserData.UserID);

        // The next account gets none of it.
        LogIn("u2");
        Init("u2");
        Assert.Equal((0, 1), (GamePrefs.Coins, GamePrefs.MaxLevel));
    }

    [Fact]
    public void A_login_that_does_not_reach_the_server_keeps_the_default_player_for_the_next_time()
    {
        Init(null);
        GamePrefs.Coins = 40;
        LogIn("u1").LosesRequests = true;
        Init("u1");
        Assert.Equal(SyncCloudResult.Failed, _results[^1]);
        Assert.Equal((40, ""), (GamePrefs.Coins, UserData.UserID));

        LogIn("u1");
        Init("u1");
        Assert.Equal((40, "u1"), (GamePrefs.Coins, UserData.UserID));
    }

    [Fact]
    public void A_known_player_on_a_new_device_finds_lives_tickets_and_the_right_level()
    {
        var unlocked = (1L << (int)UnlockFunctionType.UnlockLive) | (1L << (int)UnlockFunctionType.Adventure);
        LogIn("u1", (Keys2.UnlockFunctionFlags, $"{unlocked}"), (Keys2.MaxLevel, "36"), (Keys2.Coin, "12"));
        Init("u1");
        Assert.Equal([SyncCloudResult.Success], _results);
        Assert.Equal((5, 5, 36, 12), (GamePrefs.Lives, GamePrefs.Tickets, GamePrefs.CurrentLevel, GamePrefs.Coins));
    }

    /// <summary>The server knew nothing of him at his first login, and could not be reached since.</summary>
    [Fact]
    public void A_device_that_never_merged_takes_what_another_has_played()
    {
        var server = LogIn("u1");
        Init("u1");
        server.Values[Keys2.WinStreak] = "4";
        server.Values["Common.times"] = $"[{Keys2.WinStreak}:1]";
        server.Values[Keys2.CommonLastLocalTime] = "01/01/2020";
        Init("u1");
        Assert.Equal((4, "4"), (UserData.WinStreak, server.Values[Keys2.WinStreak]));
    }

    [Fact]
    public void Players_of_one_device_keep_apart()
    {
        LogIn("a");
        Init("a");
        GamePrefs.Coins = 5;
        Init("b");
        Assert.Equal(0, GamePrefs.Coins);
        Init("a");
        Assert.Equal(5, GamePrefs.Coins);
    }

    [Fact]
    public void A_late_answer_for_the_last_player_is_not_for_the_next()
    {
        var server = LogIn("a");
        Init("a");
        GamePrefs.Coins = 5;
        server.Values[Keys2.Coin] = "900";
        server.Late = () => { };
        UserData.ForceSyncCloud();
        UserData.LoadLocal("b", createIfNotExists: true);
        server.Late();
        Assert.Equal(0, GamePrefs.Coins);
    }

    [Fact]
    public void A_copy_of_a_newer_game_is_neither_read_nor_written()
    {
        var server = LogIn("u1", (Keys2.RequiredVersion, "1"), (Keys2.Coin, "900"));
        Init("u1");
        Assert.Equal([SyncCloudResult.RequireUpdateVersion], _results);
        Assert.Equal(0, GamePrefs.Coins);
        Assert.Equal(2, server.Values.Count);
    }

    [Fact]
    public void What_the_server_missed_is_sent_again_after_a_pause()
    {
        var server = LogIn("u1");
        Init("u1");
        Manager.Instance.Init(isPassedLevel1: false);
        server.LosesRequests = true;
        GamePrefs.Coins = 30;
        Host.Run(Game, 0.1);
        server.LosesRequests = false;
        Step();
        Assert.DoesNotContain(Keys2.Coin, server.Values.Keys);
        Host.Run(Game, 6);
        Assert.Equal("30", server.Values[Keys2.Coin]);
    }

    [Theory]
    [InlineData("../../elsewhere")]
    [InlineData("a/b")]
    public void An_id_that_could_lead_elsewhere_is_no_player(string userID)
    {
        LogIn(userID);
        Init(userID);
        Assert.Equal("", UserData.UserID);
        Assert.True(Directory.Exists(Folder("Default")));
    }

    [Fact]
    public void A_gift_code_is_one_entry_whatever_was_typed()
    {
        Init(null);
        UserData.AddClaimedGiftCode("one|two\nthree");
        Assert.False(UserData.ClaimedGiftCode("one"));

        UserData.SaveLocal();
        Init(null);
        Assert.True(UserData.ClaimedGiftCode("one|two\nthree"));
    }

    [Fact]
    public void A_load_keeps_the_device_and_where_it_is_asked_for_the_place()
    {
        AskForLocation(false);
        Cached.SetLocation("""{"country":"France","city":"Lyon","regionName":"Rhone","zip":"69001","query":"1.2.3.4"}""");
        Init(null);
        Assert.Equal(("test-device", ""), (UserData.DeviceIDs, UserData.Locations));

        AskForLocation(true);
        Init(null);
        Assert.Equal(("test-device", "69001_Lyon_Rhone_1.2.3.4"), (UserData.DeviceIDs, UserData.Locations));

        void AskForLocation(bool isAsked)
        {
            Assets.Add("config/remote.json", $$"""{ "set_location_enabled": {{(isAsked ? "true" : "false")}} }""");
            RemoteConfig.Init(true, null);
            Host.Run(Game, 0.1);
        }
    }

    [Fact]
    public void Clearing_the_player_leaves_nothing_behind()
    {
        LogIn("u1");
        Init("u1");
        GamePrefs.Coins = 5;
        UserData.ClearCurrentLocal();
        Assert.Equal(0, GamePrefs.Coins);
        Assert.Empty(Directory.GetDirectories(Path.GetDirectoryName(Folder("x"))!));
    }
}
