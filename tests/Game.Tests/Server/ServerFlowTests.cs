using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Pellwright.Server;
using Pellwright.Server.Local;
using Xunit;

namespace Game.Tests.Server;

/// <summary>What the player sees of the server on the home screen.</summary>
public sealed class ServerFlowTests : FlowTest
{
    private static ServerStore Store => StandInWeb.Get<LocalGameServer>().Store;

    private static List<RemoteCommandData> Commands => Store.Users[ServerHelper.UserID!].Commands;

    private void UntilReloaded()
    {
        Until(() => Game.Scenes.Active.Name == Scenes.Loading, "the reload");
        Until(() => Game.Scenes.Active.Name != Scenes.Loading, "its end");
    }

    [Fact]
    public void A_command_pays_once_even_when_the_server_misses_the_word_of_it()
    {
        Commands.Add(new("c1", "0_500,18", "Sorry", "Here is something for your trouble."));
        Host.Web.Answer = static request => request.Address.EndsWith("/SetCmdExec") ? WebReply.Unreachable() : null;
        GoHome();
        UntilPopup<IPopupConfirm>();
        var coins = GamePrefs.Coins;
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 1);
        TapPart<IPopupConfirm>("OkButton");
        UntilPopup<IReward>();
        Assert.Equal((coins + 500, true), (GamePrefs.Coins, GamePrefs.AdsRemoved));
        ClaimReward();
        SettleHome();

        (Host.Web.Answer, coins) = (null, GamePrefs.Coins);
        Assert.Single(Commands);
        CommandHelper.ExecRemoteCommands(static _ => { });
        Host.Run(Game, 1);
        Assert.Equal((coins, 0, false), (GamePrefs.Coins, Commands.Count, OpenPopups.Any()));
    }

    [Fact]
    public void A_command_waits_for_a_login_that_takes_longer_than_the_start()
    {
        Commands.Add(new("c1", "0_500", "", ""));
        Host.Web.Answer = static request => request.Address.EndsWith("/LogUID") ? WebReply.Unreachable() : null;
        GamePrefs.SetMaxLevel(4);
        RestartGame();
        SettleHome();
        Assert.Null(ServerHelper.UserID);

        Host.Web.Answer = null;
        Until(static () => ServerHelper.UserID is not null, "the login");
        GoHome();
        ClaimReward();
    }

    [Fact]
    public void Who_changes_to_another_server_takes_his_game_along_and_back_again()
    {
        var (old, user) = (ServerHelper.UserID!, new StoredUser());
        GamePrefs.MaxLevel = 4;
        foreach (var (server, userID) in new[] { ("half", old), ("u1", "u1"), ("", old), ("u1", "u1") })
        {
            (GamePrefs.Coins, GamePrefs.UserName) = (GamePrefs.Coins + 100, $"Not yet {server}");
            var coins = GamePrefs.Coins;
            ChangeTo(server, user);
            Assert.Equal((userID, coins, 4, $"Not yet {server}"),
                (UserData.UserID, GamePrefs.Coins, GamePrefs.MaxLevel, GamePrefs.UserName));
        }
    }

    [Fact]
    public void A_name_that_another_device_has_changed_since_on_the_new_server_stays()
    {
        GamePrefs.MaxLevel = 4;
        Host.Run(Game, 1);
        var values = new Dictionary<string, string>(Store.Users[ServerHelper.UserID!].Values)
        {
            [Keys2.UserName] = "Ada",
            ["Common.times"] = $"{Keys2.UserName}:{long.MaxValue / 2}",
        };
        ChangeTo("u1", new StoredUser { Values = values });
        Assert.Equal(("u1", "Ada"), (UserData.UserID, GamePrefs.UserName));
    }

    /// <param name="name">Of the server and of the device's user there. From "half" no values can be had; empty for the stand-in.</param>
    private void ChangeTo(string name, StoredUser user)
    {
        var store = new ServerStore();
        (store.Users[name], store.Devices[Host.Device.Id]) = (user, new StoredDevice { UserIDs = [name] });
        var server = new GameServer(store, static () => default, static () => 1);
        Host.Web.Answer = request => new Uri(request.Address) is var address && address.Host != name + ".test" ? null
            : address.AbsolutePath == "/LogUID" && !request.Body!.Contains($"\"{name}\"") ? WebReply.Ok($"#{(int)ErrorCode.UserNotFound}")
            : address.AbsolutePath == "/GetUDs" && name == "half" ? WebReply.Unreachable()
            : server.Answer(address.AbsolutePath, request.Body);
        SkipTeaching(name.Length == 0 ? "{}" : $$"""{ "user_data_url": "https://{{name}}.test" }""");
        RestartGame();
        SettleHome();
    }

    [Fact]
    public void The_cloud_button_opens_the_home_screen_anew_for_what_was_played_elsewhere()
    {
        GoHome();
        SettleHome();
        GamePrefs.UnlimitedLivesEndTime = TimeHelper.Now.AddMinutes(1);
        Host.Run(Game, 1);
        TapHome("SettingTab");
        TapHome(nameof(CloudEntry));
        Until(static () => Notice.Length > 0, "the notice");
        Assert.Equal("Test server: saved on this computer only.", Notice);
        SettleHome();

        Store.Users[ServerHelper.UserID!].Values[Keys2.MaxLevel] = "9";
        var old = MainMenu.Instance;
        TapHome("SettingTab");
        TapHome(nameof(CloudEntry));
        UntilPopup<IPopupConfirm>();
        TapPart<IPopupConfirm>("OkButton");
        Until(() => MainMenu.Active && MainMenu.Instance != old, "the new home screen");
        Assert.Equal(9, GamePrefs.MaxLevel);
    }

    [Fact]
    public void The_sample_page_logs_in_and_stores_and_deletes_a_value()
    {
        // The first frame of a scene takes no answers.
        Step();
        var page = Resources.Load<GameObject>("Samples/Server")!.Copy(PoolManager.instance._ParentPopup).GetComponent<TestServer>()!;
        foreach (var (operation,
            pet) in new (Action, string?)[] { (page.LoginWithDevice, null), (page.SetValue, "dog"), (page.DeleteKey, null) })
        {
            operation();
            Step();
            Assert.Equal(pet, Store.Users[page.UserID].Values.GetValueOrDefault("pet"));
        }
    }

    [Theory]
    [InlineData("19_9")]
    [InlineData("15_5,19_9")]
    public void A_higher_level_loads_the_game_anew(string command)
    {
        Commands.Add(new("c1", command, "", ""));
        GoHome();
        UntilReloaded();
        Assert.Equal((9, 0), (GamePrefs.MaxLevel, Commands.Count));
    }

    [Theory]
    [InlineData("101", "PositiveButton", true)]
    [InlineData("101", "NegativeButton", false)]
    [InlineData("100_other", "PositiveButton", false)]
    public void Only_a_confirmed_clear_clears(string command, string button, bool isCleared)
    {
        var commands = Commands;
        commands.Add(new("c1", command, "A fresh start", "You asked us to clear your game."));
        GoHome();
        UntilPopup<IPopupConfirmOption>();
        TapPart<IPopupConfirmOption>(button);
        if (isCleared)
            UntilReloaded();
        else
            SettleHome();
        Assert.Equal(isCleared ? (1, 0) : (4, 1), (GamePrefs.MaxLevel, commands.Count));
    }

    [Fact]
    public void Loading_waits_until_the_player_has_read_that_the_saved_game_is_a_newer_versions()
    {
        Store.Users[ServerHelper.UserID!].Values[Keys2.RequiredVersion] = "1";
        RestartGame();
        UntilPopup<IPopupConfirm>();
        Host.Run(Game, 12);
        Assert.Equal(Scenes.Loading, Game.Scenes.Active.Name);
        TapPart<IPopupConfirm>("OkButton");
        Until(static () => MainGame.Active, "the level");
    }

    [Fact]
    public void An_account_that_came_too_late_for_the_start_is_loaded_on_the_home_screen()
    {
        Store.Users["late"] = new() { Values = new() { [Keys2.MaxLevel] = "8" } };
        ServerHelper.LoginWithUserID("late", null);
        GoHome();
        UntilReloaded();
        Assert.Equal(("late", 8), (UserData.UserID, GamePrefs.MaxLevel));
    }
}
