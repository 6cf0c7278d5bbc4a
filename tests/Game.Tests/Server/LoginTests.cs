using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright.Server;
using Pellwright.Server.Local;
using Xunit;

namespace Game.Tests.Server;

public sealed class LoginTests : ServerTest
{
    private bool? Delete()
    {
        bool? result = null;
        ServerHelper.RemoveCurrentUserAndAddNewUser(isDeleted => result = isDeleted);
        Run();
        return result;
    }

    [Fact]
    public void A_device_gets_a_user_and_keeps_it()
    {
        Start();
        var userID = ServerHelper.UserID;
        Assert.Equal(["/GetUIDs", "/LogDEV2", "/SetDevInfo", "/GetUDs"], TakePaths().Take(4));
        Assert.Equal($$"""{"loginType":2,"loginID":"test-device","userID":"{{userID}}"}""", LocalPrefs.GetString("lld"));

        Start();
        Assert.Equal(["/LogUID", "/GetUDs"], TakePaths().Take(2));
        Assert.Equal((userID, userID), (ServerHelper.UserID, UserData.UserID));
    }

    [Theory]
    [InlineData("/LogUID", true)]
    [InlineData("/GetUIDs", false)]
    [InlineData("/GetUD", false)]
    public void A_time_out_ends_the_chain_and_it_is_tried_again_later(string path, bool hasLastLogin)
    {
        Start();
        var userID = ServerHelper.UserID;
        if (!hasLastLogin)
            ServerHelper.LastLoginData = null;
        Answer(path, TimedOut);
        Start();
        Assert.Equal((null, path), (ServerHelper.UserID, TakePaths()[^1]));

        GamePrefs.Coins = 12;
        Host.Web.Answer = null;
        Wait(25);
        Assert.Equal((userID, "12"), (ServerHelper.UserID, Account.Values[Keys2.Coin]));
    }

    [Theory]
    [InlineData("#4")]
    [InlineData("[]")]
    [InlineData("null")]
    public void A_new_player_is_stored_however_the_server_tells_that_he_has_no_values(string reply)
    {
        Answer("/GetUDs", WebReply.Ok(reply));
        Start();
        GamePrefs.Coins = 12;
        Wait(25);
        Assert.Equal((ServerHelper.UserID, "12"), (UserData.UserID, Account.Values[Keys2.Coin]));
    }

    [Theory]
    [InlineData("#5", true)]
    [InlineData("#10", false)]
    public void An_error_in_place_of_the_mark_of_a_deletion_is_none_unless_it_tells_of_one(string reply, bool isLoggedIn)
    {
        Start();
        ServerHelper.LastLoginData = null;
        Answer("/GetUD", WebReply.Ok(reply));
        Start();
        Assert.Equal(isLoggedIn, TakePaths().Contains("/LogUID"));
    }

    [Theory]
    [InlineData("/GetUIDs", "/LogDEV2")]
    [InlineData("/GetUD", "/LogUID")]
    public void What_the_server_does_not_find_puts_no_login_off(string path, string next)
    {
        Start();
        ServerHelper.LastLoginData = null;
        Answer(path, WebReply.Refused(404));
        Start();
        Assert.Contains(next, TakePaths());
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("ada@junction.org")]
    [InlineData("<html>Welcome to our hotel</html>")]
    public void A_reply_that_is_no_id_is_no_login_and_the_log_tells(string reply)
    {
        Answer("/LogDEV2", WebReply.Ok(reply));
        Start();
        Assert.Equal((null, null), (ServerHelper.UserID, ServerHelper.LastLoginData));
        Assert.Contains(Log.Recent, static line => line.Text.Contains("no user id"));
    }

    [Fact]
    public void Everybody_who_asks_for_the_login_hears_of_its_end()
    {
        var heard = new List<string?>();
        Start(prepare: () => ServerHelper.Init(() => heard.Add(ServerHelper.UserID)));
        ServerHelper.Init(() => heard.Add(UserData.UserID));
        Assert.Equal([ServerHelper.UserID, ServerHelper.UserID], heard);
    }

    [Fact]
    public void A_store_that_is_lost_costs_the_player_nothing()
    {
        Start();
        UserData.ForceSetCoins(500);
        GamePrefs.MaxLevel = 9;
        Run();
        Start(prepare: static () => FileHelper.DeleteFile(LocalGameServer.Filename));
        Assert.Equal((500, 9, "500"), (GamePrefs.Coins, GamePrefs.MaxLevel, Account.Values[Keys2.Coin]));
    }

    [Fact]
    public void Files_that_are_lost_cost_the_player_nothing()
    {
        Start();
        (GamePrefs.MaxLevel, GamePrefs.CurrentLevel, GamePrefs.Coins, UserData.GrantedTransactions) = (9, 9, 70, "t1|t2");
        GamePrefs.AddIAPMoney(5);
        Run();
        var folder = UserData.GetFolderName(UserData.UserID);
        Start(prepare: () =>
            Assert.True(FileHelper.DeleteFile($"{folder}/Common.data") && FileHelper.DeleteFile($"{folder}/Progress.data")));
        Assert.Equal((9, 9, 70, "t1|t2", 5),
            (GamePrefs.MaxLevel, GamePrefs.CurrentLevel, GamePrefs.Coins, UserData.GrantedTransactions, GamePrefs.TotalIAPMoney));
    }

    [Fact]
    public void A_deleted_player_is_gone_here_and_there_and_does_not_return()
    {
        Start();
        var (oldID, account) = (ServerHelper.UserID!, Account);
        GamePrefs.Coins = 70;
        Run();
        Assert.True(Delete());
        Assert.Equal(["rm"], account.Values.Keys);
        Assert.True(account.IsUnranked);
        Assert.Equal((0, ServerHelper.UserID), (GamePrefs.Coins, UserData.UserID));
        Assert.False(Directory.Exists(FileHelper.GetPath(UserData.GetFolderName(oldID))));

        // As if the login after the deletion had failed.
        ServerHelper.LastLoginData = null;
        Answer("/GetUIDs", WebReply.Ok($"[\"{oldID}\"]"));
        Start();
        Assert.NotEqual(oldID, ServerHelper.UserID ?? oldID);
    }

    [Theory]
    [InlineData("/GetUDs")]
    [InlineData("/SetUD")]
    [InlineData("/DelKeys")]
    public void A_deletion_that_the_server_misses_keeps_the_player(string path)
    {
        Start();
        var userID = ServerHelper.UserID;
        GamePrefs.Coins = 70;
        Run();
        Answer(path, TimedOut);
        Assert.False(Delete());
        Assert.Equal((userID, 70, "70"), (ServerHelper.UserID, GamePrefs.Coins, Account.Values[Keys2.Coin]));
        Assert.DoesNotContain("rm", Account.Values.Keys);
    }

    [Fact]
    public void An_account_whose_deletion_was_cut_off_is_no_longer_marked_as_deleted_after_the_next_login()
    {
        Start();
        Host.Web.Answer = static request => PathOf(request) is "/DelKeys" or "/DelKey" ? TimedOut : null;
        Assert.False(Delete());
        Assert.Contains("rm", Account.Values.Keys);
        Host.Web.Answer = null;
        Start();
        Assert.DoesNotContain("rm", Account.Values.Keys);
    }

    [Fact]
    public void A_linked_account_or_the_shown_id_leads_back_to_its_user()
    {
        Start();
        var (userID, shownID) = (ServerHelper.UserID, ServerHelper.DisplayUserID);
        Assert.NotEqual(userID, shownID);
        ServerHelper.LinkFacebook("77", null);
        var answers = new List<(string?, ErrorCode)>();
        ServerHelper.LogOut();
        ServerHelper.LoginWithFacebook("78", (id, error) => answers.Add((id, error)));
        ServerHelper.LoginWithDisplayUserID(shownID, (id, error) => answers.Add((id, error)));
        ServerHelper.LoginWithFacebook("77", (id, error) => answers.Add((id, error)));
        Run();
        Assert.Equal([(null, ErrorCode.LinkNotFound), (userID, ErrorCode.None), (userID, ErrorCode.None)], answers);
        Assert.Equal(new LoginData(LoginType.FacebookID, "77", userID!), ServerHelper.LastLoginData);
    }

    [Fact]
    public void The_country_is_sent_when_it_has_changed()
    {
        foreach (var (country, count) in new[] { ("Peru", 1), ("Peru", 0), ("Chile", 1) })
        {
            Start(prepare: () => Cached.SetLocation($$"""{"country":"{{country}}"}"""));
            Assert.Equal((count, country), (TakePaths().Count(static path => path == "/SetNation"), Account.Country));
        }
    }
}
