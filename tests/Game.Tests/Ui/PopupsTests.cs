using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class PopupsTests : PopupTest
{
    /// <summary>What a player presses, and what the caller hears.</summary>
    private string _answer = "";

    [Fact]
    public void Every_popup_can_be_looked_at_and_left_by_Escape()
    {
        foreach (var (_, attribute) in Game.Types.With<PopupAttribute>())
        {
            var popup = Resources.Load<GameObject>(attribute.Path)!.Copy(PoolManager.instance._ParentPopup);
            Assert.Equal(attribute.PoolType, popup.GetComponent<IPool>()!.PoolType);
            Assert.True(attribute.PoolType.IsInstanceOfType(popup.GetComponent<IPopup>()), attribute.Path);
            popup.GetComponent<IExhibit>()!.Exhibit();
            Wait(4);
            Assert.Contains(Game.LogLines, line => line.Text == $"Popup {popup.Name}");
            // Escape leads from a page of the home screen to the map. A gift and another popup may have come up in front.
            var canLeave = popup.GetComponent<IPopupBehaviour>()!.CanClose && popup.GetComponent<BasePageMainMenu>() is null;
            for (var presses = 0; canLeave && popup.ActiveSelf; presses++)
            {
                Assert.True(presses < 3, $"{popup.Name} ignores Escape.");
                Press(Key.Escape);
                Wait(1);
            }
            popup.GetComponent<IPopup>()!.ClosePopup();
            Wait(1);
            Assert.False(popup.ActiveSelf, popup.Name);
            Assert.True(UserInput.Enabled, popup.Name);
            popup.Destroy();
            Step();
        }
        Assert.DoesNotContain(Game.LogLines, line => line.Level >= LogLevel.Warning);
    }

    [Theory]
    [InlineData("Popups/PopupConfirm", 1280, 4 / 3f, "Title")]
    [InlineData("Popups/Retry", 1280, 0.9f * 1280 / (540 + 358), "Character")]
    [InlineData("Popups/SeasonPass", 1280, 1, "Title")]
    [InlineData("Popups/WeekendOffer", 1280, 4 / 3f, "Title")]
    [InlineData("Popups/WeekendOffer", 800, 0.9f * 1280 * 800 / 720 / 1266, "Title")]
    public void A_popup_grows_in_a_wide_window_as_long_as_there_is_room(string path, int width, float growth, string highestPart)
    {
        var popup = Resources.Load<GameObject>(path)!.Copy(PoolManager.instance._ParentPopup).GetComponent<IPopup>()!;
        popup.GetComponent<IExhibit>()!.Exhibit();
        Settle();
        var (sheet, highest) = (Part(popup, "Sheet").Rect!, Part(popup, highestPart).Rect!);
        var before = sheet.Scale.Y;
        Host.Size = (width, 720);
        Step();
        Assert.Equal(growth, sheet.Scale.Y / before, 0.001f);
        Assert.InRange(Camera.Main!.WorldToScreen(sheet.ToWorld(new Vector3(0, sheet.Rect.YMin, 0))).Y, 0, 720);
        Assert.InRange(Camera.Main!.WorldToScreen(highest.ToWorld(new Vector3(0, highest.Rect.YMax, 0))).Y, 0, 720);
    }

    [Theory]
    [InlineData("NegativeButton", "No")]
    [InlineData("PositiveButton", "Yes")]
    [InlineData("CloseButton", "Close")]
    public void A_question_has_one_answer(string button, string expected)
    {
        PanelHelper.ShowConfirm("Really?", given => _answer += given);
        Settle();
        Tap(Part(Get<IPopupConfirmOption>(), button));
        Assert.Equal("", _answer);
        Settle();
        PanelHelper.ClosePopup<IPopupConfirmOption>(() => _answer += "!");
        Settle();
        Assert.Equal($"{expected}!", _answer);
    }

    [Fact]
    public void Leaving_the_confirm_popup_is_no_confirmation()
    {
        PanelHelper.ShowPopupConfirm(TextID2.EnterYourIssue, isConfirmed => _answer += isConfirmed);
        Settle();
        Press(Key.Escape);
        Settle();
        PanelHelper.ShowPopupConfirm(TextID2.EnterYourIssue, isConfirmed => _answer += isConfirmed);
        Settle();
        Press(Key.Enter);
        Settle();
        Assert.Equal("FalseTrue", _answer);
    }

    [Theory]
    [InlineData(100, "+5", 10)]
    [InlineData(89, "", 89)]
    public void Moves_are_sold_to_those_who_can_pay(int coins, string expected, int left)
    {
        GamePrefs.Coins = coins;
        PanelHelper.ShowAddMove(0, moves => _answer += $"+{moves}", () => _answer += "gives up", hardLevel: false);
        Wait(1);
        Assert.Equal($"{coins}", TextOf(Get<ICurrentCoin>(), "Pill"));
        Tap(Part(Get<IAddMove>(), "KeepPlayingButton"));
        Wait(1);
        Assert.Equal((expected, left), (_answer, GamePrefs.Coins));
        Assert.Equal((false, expected.Length == 0), (Get<IAddMove>().gameObject.ActiveSelf, Get<IShopInGame>().gameObject.ActiveSelf));
    }

    /// <summary>Before his first name a player can't leave without one; what is no name changes nothing.</summary>
    [Theory]
    [InlineData(" Milly ", "Milly", "confirmed")]
    [InlineData("   ", "Otto", "confirmed")]
    public void A_player_writes_his_name(string written, string name, string expected)
    {
        GamePrefs.UserName = "Otto";
        PanelHelper.ShowInputUserName(() => _answer += "confirmed", 0, () => _answer += "left");
        Settle();
        Press(Key.Escape);
        Settle();
        Part(Get<IInputName>(), "Input").GetComponent<InputField>()!.Text = written;
        Tap(Part(Get<IInputName>(), "OkButton"));
        Settle();
        Assert.Equal((name, expected), (GamePrefs.UserName, _answer));
    }

    [Fact]
    public void The_score_counts_up_to_its_end_and_the_next_level_is_a_tap_away()
    {
        PanelHelper.ShowWinLevel(TargetType.None, 2, 12345, 50, isHard: true, isShowStars: true,
            isShowScores: true, () => _answer += "next", () => _answer += "leaves");
        Wait(3);
        var win = Get<IWin>();
        Assert.Equal("12 345", TextOf(win, "Number"));
        Assert.Equal([true, true, false], win.gameObject.GetComponentsInChildren<Transform>(includeInactive: true)
            .Where(part => part.Name == "Full").Select(part => part.gameObject.ActiveSelf));
        Tap(Part(win, "NextButton"));
        Settle();
        Assert.Equal("next", _answer);
    }

    [Theory]
    [InlineData(TargetType.HelpAmbulance, "people/nurse-winning")]
    [InlineData(TargetType.CollectTree, "people/warden-winning")]
    public void Who_speaks_for_the_goal_celebrates(TargetType goal, string expected)
    {
        PanelHelper.ShowWinLevel(goal, 1, 100, 0, isHard: false, isShowStars: true, isShowScores: true, null, null);
        Assert.Equal(expected, Part(Get<IWin>(), "Figure").GetComponent<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void The_settings_of_a_level_switch_the_sound_and_lead_out()
    {
        Messenger.AddListener(EventID.SettingQuit, () => _answer += "quit");
        PanelHelper.ShowSettingInGame();
        Settle();
        var settings = Get<ISettingInGame>();
        var wasOn = GamePrefs.SoundEnabled;
        Tap(Part(settings, "SoundButton"));
        Assert.Equal(!wasOn, GamePrefs.SoundEnabled);
        Assert.Equal(!wasOn, SoundManager.SoundEnabled);
        Tap(Part(settings, "QuitButton"));
        Settle();
        Assert.Equal("quit", _answer);
    }

    [Fact]
    public void The_goal_shows_until_it_is_read_or_sent_away_and_the_next_time_for_a_glance()
    {
        PanelHelper.ShowStartLevel(TargetType.CollectTree, () => _answer += "read ");
        Wait(4);
        Assert.Equal("", _answer);
        Wait(2);
        PanelHelper.ShowStartLevel(TargetType.CollectTree, () => _answer += "known ");
        Wait(2);
        PanelHelper.ShowStartLevel(TargetType.CollectBall, () => _answer += "tapped ");
        Wait(0.5);
        Host.Input.Down(default);
        Wait(0.3);
        PanelHelper.ShowStartLevel(TargetType.CollectStar, () => _answer += "left");
        Wait(0.5);
        Press(Key.Escape);
        Wait(0.3);
        Assert.Equal("read known tapped left", _answer);
        Assert.True(UserInput.Enabled);
    }
}
