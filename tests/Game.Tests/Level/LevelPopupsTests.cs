using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

/// <summary>
/// What is shown around a level: who is asked first, what is carried over, and what happens when there is nothing to show.
/// </summary>
public sealed class LevelPopupsTests : PopupTest
{
    private string _answer = "";

    private void Write(string line) => _answer += line + " ";

    [Theory]
    [InlineData(LevelType.Saga, 1, false, "")]
    [InlineData(LevelType.Saga, 1, true, "goes on ")]
    [InlineData(LevelType.Saga, 5, false, "goes on ")]
    [InlineData(LevelType.Rush, 1, false, "goes on ")]
    public void Where_the_story_has_nothing_new_to_say_the_game_goes_on_at_once(LevelType type, int level, bool wasShown, string expected)
    {
        MainGame.LevelType = type;
        if (wasShown)
            LocalPrefs.SetInt(string.Format(Configs.FORMAT_SAVE_DIALOGUE, level, (int)LocationDialogue.menu), 1);
        PanelHelper.ShowDialogue(level, LocationDialogue.menu, activeShadow: true, () => Write("goes on"), () => Write("closed"));
        Settle();
        Assert.Equal(expected, _answer);
        Assert.Equal(expected.Length == 0, PanelHelper.GetInstance<IDialogue>(autoSpawn: false)?.gameObject.ActiveSelf ?? false);
    }

    [Theory]
    [InlineData("StartRush", "PlayButton")]
    [InlineData("RushLose", "RetryButton")]
    [InlineData("RewardRush", "ClaimButton")]
    [InlineData("RushAddMove", "KeepPlayingButton")]
    [InlineData("AddMoveOption", "KeepPlayingButton")]
    [InlineData("AddMoveOption", "ManyMovesButton")]
    public void Its_button_accepts_and_its_cross_declines(string popup, string button)
    {
        GamePrefs.Coins = 1000;
        Assert.Equal("accepted ", Press(popup, button));
        _answer = "";
        Assert.Equal("declined ", Press(popup, "CloseButton"));
    }

    private string Press(string popup, string button)
    {
        Callback accept = () => Write("accepted");
        Callback<int> acceptMoves = _ => Write("accepted");
        Callback decline = () => Write("declined");
        switch (popup)
        {
            case "StartRush": PanelHelper.ShowStartRush(accept, decline); break;
            case "RushLose": PanelHelper.ShowRushLose(3, null, accept, decline); break;
            case "RewardRush": PanelHelper.ShowRewardRush(accept, decline); break;
            case "RushAddMove": PanelHelper.ShowRushAddMove(0, acceptMoves, decline, hardLevel: false); break;
            default: PanelHelper.ShowAddMoveOption(0, acceptMoves, decline, hardLevel: false); break;
        }
        Wait(1);
        Tap(PoolManager.instance._ParentPopup.GetComponentsInChildren<Transform>().First(part => part.Name == button).gameObject);
        Wait(1);
        return _answer;
    }

    /// <summary>What a video does not bring leaves everything as it was.</summary>
    [Theory]
    [InlineData(RewardedAdResult.Closed, "", true)]
    [InlineData(RewardedAdResult.Rewarded, "+3 ", false)]
    public void Moves_for_a_video(RewardedAdResult result, string expected, bool staysOpen)
    {
        AdsManager.Init(new InstantAds(result));
        PanelHelper.ShowRushAddMoveOption(0, null, moves => Write($"+{moves}"), () => Write("declined"), hardLevel: false);
        Wait(1);
        var popup = Get<IRushAddMoveOption>();
        Tap(Part(popup, "VideoButton"));
        Wait(1);
        Assert.Equal((expected, staysOpen), (_answer, popup.gameObject.ActiveSelf));
        Assert.False(AdsManager.ShowingAd);
    }

    [Fact]
    public void Points_of_a_won_level_go_to_the_home_screen_once()
    {
        (EasterRaceAssetBundle.Instance, EasterRaceConfigsAssetBundle.Instance) = (new(), new());
        GamePrefs.TournamentState = TournamentState.Introduced;
        MainGame.WinPoints = 30;
        ShowWin();
        Assert.Equal("+30", TextOf(Get<IWin>(), "EventPoints"));
        Assert.Equal((0, 30, 30), (MainGame.WinPoints, MainGame.WinPoints2, MainMenu.WinPoints));
        Assert.Equal((30, 0, 0), (MainMenu.TournamentPoints, MainMenu.SeasonPoints, MainMenu.RollAndWinPoints));

        Get<IWin>().ClosePopup();
        Wait(1);
        ShowWin();
        Assert.False(Part(Get<IWin>(), "EventPoints").ActiveSelf);
        Assert.Equal((30, 30, 30), (MainGame.WinPoints2, MainMenu.WinPoints, MainMenu.TournamentPoints));
    }

    [Fact]
    public void What_a_level_gives_beside_coins_leaves_the_events_their_points()
    {
        MainGame.WinPoints = 12;
        ShowWin();
        Get<IWin>().ShowItem(new ItemData(ItemType.Joker, 1));
        Assert.Equal(("+12", "+1"), (TextOf(Get<IWin>(), "EventPoints"), TextOf(Get<IWin>(), "Item")));
    }

    [Fact]
    public void Endless_lives_for_a_level_are_told_in_minutes()
    {
        ShowWin();
        Get<IWin>().ShowItem(new ItemData(ItemType.UnlimitedLive, 15));
        Assert.Equal("15m", TextOf(Get<IWin>(), "Item"));
    }

    [Fact]
    public void The_score_of_a_win_counts_while_the_popup_comes_in()
    {
        PanelHelper.ShowWinLevel(TargetType.None, 3, 5000, 0, isHard: false, isShowStars: true, isShowScores: true, null, null);
        Wait(0.2);
        Assert.NotEqual("0", TextOf(Get<IWin>(), "Number"));
        Wait(1);
        Assert.Equal(5000.ToScoresString(), TextOf(Get<IWin>(), "Number"));
    }

    private void ShowWin()
    {
        PanelHelper.ShowWinLevel(TargetType.None, 1, 100, 0, isHard: false, isShowStars: true, isShowScores: true, null, null);
        Wait(1);
    }

    [Fact]
    public void A_puzzle_is_worth_what_was_shown_for_it()
    {
        GamePrefs.MaxLevel = RemoteConfig.TournamentUnlockLevel;
        (EasterRaceAssetBundle.Instance, EasterRaceConfigsAssetBundle.Instance) = (new(), new());
        GamePrefs.TournamentState = TournamentState.Introduced;
        (GamePrefs.BrainOutMaxLevel, GamePrefs.BrainOutTickets) = (2, 1);
        PanelHelper.ShowBrainOut(level => Write($"plays {level}"), null);
        Settle();
        Assert.Equal(0, MainGame.WinPoints);
        var shown = Part(Get<IPopupBrainOut>(), "Extra").GetComponentInChildren<UiText>()!.Text;
        Tap(Part(Get<IPopupBrainOut>(), "StartButton"));
        Settle();
        Assert.Equal(("plays 2 ", $"+{MainGame.WinPoints}"), (_answer, shown));
        Assert.True(MainGame.WinPoints > 0);
    }

    [Fact]
    public void A_puzzle_tells_its_goal_in_the_language_of_the_moment()
    {
        Assert.NotEqual(ShowGoal(), ShowGoal(LanguageType.German));

        string ShowGoal(LanguageType language = LanguageType.English)
        {
            TextManager.CurrentLanguage = language;
            PanelHelper.ShowBrainOut(null, null);
            Settle();
            var goal = Part(Get<IPopupBrainOut>(), "Goal").GetComponentInChildren<UiText>()!.Text;
            Get<IPopupBrainOut>().ClosePopup();
            Settle();
            return goal;
        }
    }

    /// <summary>The event's things are left out while there is none; the caller's list stays as it is.</summary>
    [Fact]
    public void A_mini_game_is_celebrated_before_its_rewards_come()
    {
        List<ItemData> rewards = [new(ItemType.Coin, 20), new(ItemType.EventItem, 5)];
        PanelHelper.ShowMiniGameRewards(rewards, () => Write("claimed"));
        Wait(1);
        Assert.False(PanelHelper.IsOpen<IReward>());
        Wait(4);
        Assert.Equal(ItemType.Coin, Get<IReward>().gameObject.GetComponentsInChildren<ItemReward>().Single().Data.itemType);
        Assert.True(Part(Get<IReward>(), "VideoButton").ActiveSelf);
        Get<IReward>().ClosePopup();
        Settle();
        Assert.Equal(("claimed ", 2), (_answer, rewards.Count));
    }

    [Fact]
    public void The_comfort_comes_once_and_is_kept_at_once()
    {
        var jokers = GamePrefs.Jokers;
        PanelHelper.ShowLoseReward(() => Write("goes on"));
        Assert.Equal((jokers + Configs.LoseRewardJokers, true), (GamePrefs.Jokers, GamePrefs.GetLoseReward));
        Settle();
        Tap(Part(Get<ILoseReward>(), "ClaimButton"));
        Settle();
        Assert.Equal("goes on ", _answer);
    }
}
