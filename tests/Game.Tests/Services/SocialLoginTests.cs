using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Pellwright.Server;
using Xunit;

namespace Game.Tests.Services;

public sealed class SocialLoginTests : FlowTest
{
    private void ComeHome()
    {
        GoHome(5);
        SettleHome();
    }

    private void Press<T>(string button) where T : class, IPopup
    {
        UntilPopup<T>();
        TapPart<T>(button);
    }

    private void PressSettingsButton()
    {
        TapHome("SettingTab");
        TapHome(nameof(ConnectEntry));
    }

    [Fact]
    public void The_first_login_pays_and_brings_a_name_and_a_picture_that_outlast_a_restart()
    {
        ComeHome();
        var coins = GamePrefs.Coins;
        PressSettingsButton();
        Assert.NotNull(FindOrNull(Find(HomePanel.gameObject, nameof(ConnectEntry)), "Bonus"));
        Press<ITestAccount>("LoginButton");
        Press<IPopupConfirm>("OkButton");
        ClaimReward();
        RestartGame();
        SettleHome();
        Assert.Equal((coins + 20, LocalSocialClient.UserName, -1), (GamePrefs.Coins, GamePrefs.UserName, GamePrefs.AvatarID));
        Assert.NotNull(Nimbril.Helper.GetAvatarCurrentUser(LocalSocialClient.UserID));

        PressSettingsButton();
        Assert.True(GamePrefs.AvatarID >= 0 && !FacebookManager.IsLoggedIn);
        Assert.Null(FindOrNull(Find(HomePanel.gameObject, nameof(ConnectEntry)), "Bonus"));
        Assert.Null(Nimbril.Helper.GetAvatarCurrentUser(LocalSocialClient.UserID));
        TapHome(nameof(ConnectEntry));
        Press<ITestAccount>("LoginButton");
        Press<IPopupConfirm>("OkButton");
        SettleHome();
        Assert.Equal((coins + 20, -1), (GamePrefs.Coins, GamePrefs.AvatarID));
    }

    [Fact]
    public void Closing_the_game_before_the_reward_does_not_lose_it()
    {
        ComeHome();
        var coins = GamePrefs.Coins;
        PressSettingsButton();
        Press<ITestAccount>("LoginButton");
        UntilPopup<IPopupConfirm>();
        RestartGame();
        Until(static () => MainMenu.Active, "the home screen");
        ClaimReward();
        Assert.Equal(coins + 20, GamePrefs.Coins);
    }

    [Theory]
    [InlineData(true, "LoginButton")]
    [InlineData(false, "LoginButton")]
    [InlineData(false, "CloseButton")]
    public void The_popup_of_a_level_makes_room_for_the_login_and_comes_back(bool afterWin, string answer)
    {
        if (afterWin)
        {
            Until(() => Game.LogLines.Any(static line => line.Text == "Level 1 started"), "the board");
            PanelHelper.GetInstance<IWin>()!.OnShow(1, 100, 0, false, true, true, null, null);
        }
        else
        {
            ComeHome();
            TapHome("PlayButton");
        }
        Until(static () => UserInput.Enabled && OpenPopups.Any(static popup => popup.IsOpen), "the popup");
        var (popup, logsIn) = (OpenPopups.Last(), answer == "LoginButton");
        Tap(Find(popup.gameObject, "ConnectButton"));
        Press<ITestAccount>(answer);
        Assert.False(popup.IsOpen);
        Press<IPopupConfirm>("OkButton");
        if (logsIn)
            ClaimReward();
        Until(() => popup.IsOpen && UserInput.Enabled, "its return");
        Assert.Equal((logsIn, logsIn), (GamePrefs.IsLoginFB, FindOrNull(popup.gameObject, "ConnectButton") is null));
    }

    [Theory]
    [InlineData("123", "Anna-Maria Wonderful", false, "Anna-Maria Wonde", "Anna-Maria Wonde", -1)]
    [InlineData("123", "Anna", true, "Old", "Anna", -1)]
    [InlineData("123", "{}", false, "Old", "", -1)]
    [InlineData("../123", "Anna", false, "Old", "", 0)]
    [InlineData(null, null, false, "Old", "", 0)]
    public void What_the_network_tells_of_the_player_is_checked(
        string? id, string? name, bool hasChosenName, string userName, string socialName, int avatar)
    {
        (GamePrefs.UserName, GamePrefs.IsNameChanged, GamePrefs.AvatarID) = ("Old", hasChosenName, 0);
        FacebookManager.Client = new Network(id is null ? new SocialQueryResult("Down")
            : new SocialQueryResult(null, new Dictionary<string, string> { ["id"] = id, ["name"] = name! }, new Texture(2, 2)));
        FacebookManager.Instance.LoginFB();
        Assert.Equal((userName, socialName, avatar, avatar < 0 ? id : ""),
            (GamePrefs.UserName, GamePrefs.FacebookName, GamePrefs.AvatarID, GamePrefs.FacebookID));
    }

    [Fact]
    public void A_login_that_is_switched_off_is_not_offered()
    {
        Assets.Add("config/remote.json", """{ "Active_FB": 1 }""");
        RemoteConfig.Init(true, null);
        ComeHome();
        PressSettingsButton();
        Assert.Empty(OpenPopups);
        Assert.Null(FindOrNull(Find(HomePanel.gameObject, nameof(ConnectEntry)), "Bonus"));
        TapHome("SelectLevelTab");
        TapHome("PlayButton");
        Assert.Null(FindOrNull(OpenPopups.Last().gameObject, "ConnectButton"));
    }

    [Fact]
    public void Another_account_logs_out_also_after_a_change_of_scene()
    {
        FacebookManager.Client = new Network(new SocialQueryResult("Down"));
        GamePrefs.IsLoginFB = true;
        FacebookManager.Client.LogIn([], static _ => { });
        ComeHome();
        Messenger.Broadcast(EventID.CloudAccountChanged);
        Assert.False(FacebookManager.IsLoggedIn);
    }

    [Fact]
    public void Whoever_deletes_his_data_is_logged_out()
    {
        FacebookManager.Client = new Network(new SocialQueryResult("Down"));
        FacebookManager.Client.LogIn([], static _ => { });
        var isDeleted = false;
        ServerHelper.RemoveCurrentUserAndAddNewUser(result => isDeleted = result);
        Host.Run(Game, 1);
        Assert.Equal((true, false), (isDeleted, FacebookManager.IsLoggedIn));
    }

    [Theory]
    [InlineData(24, true)]
    [InlineData(-1, false)]
    public void A_picture_that_cannot_be_had_takes_no_other_away(int chosen, bool isKept)
    {
        FacebookManager.Client = new Network(new SocialQueryResult("Down"));
        (GamePrefs.FacebookID, GamePrefs.AvatarID) = ("123", chosen);
        Nimbril.Helper.GetAvatarUser("123", static (Sprite? _) => { }, isMine: true);
        Host.Run(Game, 0.2);
        Assert.Equal(isKept, GamePrefs.AvatarID == chosen);
    }

    [Theory]
    [InlineData("123", true, true, 1)]
    [InlineData("123", false, false, 2)]
    [InlineData("1/../me", true, false, 0)]
    public void A_picture_that_the_client_lacks_is_sought_on_the_web(string id, bool isPicture, bool isFound, int failures)
    {
        Host.Web.Answer = request => !request.Address.Contains("/picture?", StringComparison.Ordinal) ? null
            : WebReply.Ok(isPicture ? Png.Write(new Texture(4, 4)) : [1, 2, 3]);
        var answers = new List<bool>();
        FacebookHelper.GetFacebookAvatar(id, picture => answers.Add(picture is not null));
        Host.Run(Game, 0.2);
        Assert.Equal([isFound], answers);
        Assert.Equal(failures, Reports.Take().Count(static line => line.Contains("15_GetFBAvatarFailed", StringComparison.Ordinal)));
    }

    private sealed class Network(SocialQueryResult answer) : ISocialClient
    {
        public bool IsInitialized => true;

        public bool IsLoggedIn { get; private set; }

        public void Init(Callback onComplete) => onComplete();

        public void ActivateApp() { }

        public void RefreshAccessToken() { }

        public void LogOut() => IsLoggedIn = false;

        public void Query(string path, Action<SocialQueryResult> callback) => callback(answer);

        public void LogIn(IReadOnlyList<string> readPermissions, Action<SocialLoginResult?> callback)
        {
            IsLoggedIn = true;
            callback(new SocialLoginResult(null, Cancelled: false, "token"));
        }
    }
}
