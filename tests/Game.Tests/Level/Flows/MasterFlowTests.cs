using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>Playing on behind the last level.</summary>
public sealed class MasterFlowTests : LevelFlowTest
{
    /// <summary>Other levels of the saga come again, under one number.</summary>
    [Fact]
    public void Behind_the_last_level_the_game_goes_on()
    {
        var end = Configs.MAX_LEVEL + 1;
        Interruption.Note();
        LoadLevel(end);
        UntilPopup<ILevelMessage>();
        TapPart<ILevelMessage>("ContinueButton");
        UntilTurn(end);
        var (stars, played) = (GamePrefs.TotalStars, GamePrefs.MasterCurrentLevel);
        Assert.Equal(played, Level.Sublevel);
        var coins = GamePrefs.Coins;
        WinAtOnce();
        Assert.Equal((end, stars), (GamePrefs.MaxLevel, GamePrefs.TotalStars));
        Assert.Equal(Configs.GetLevelReward(played, LevelConfig.IsHardLevel(played))[0].number, GamePrefs.Coins - coins);
        UntilPopup<IWin>();
        TapPart<IWin>("NextButton");
        SettleHome();
        PlayNewestLevel();
        UntilTurn(end);
    }

    [Fact]
    public void Nothing_but_a_gift_and_the_welcome_comes_between_the_last_level_and_the_first_master_level()
    {
        // So that no race has yet to begin.
        GamePrefs.JumpToLevel(Configs.MAX_LEVEL);
        LoadLevel(Configs.MAX_LEVEL);
        UntilTurn(Configs.MAX_LEVEL);
        WinAtOnce();
        UntilPopup<IWin>();
        TapPart<IWin>("NextButton");
        ClaimReward();
        Until(static () => OpenPopups.LastOrDefault() is LevelInfo { IsOpen: true } && UserInput.Enabled, "the level's info");
        Tap(Find(OpenPopups.Last().gameObject, "StartButton"));
        UntilPopup<ILevelMessage>();
    }

    [Fact]
    public void With_master_levels_switched_off_the_last_level_stays_the_newest()
    {
        OverrideRemote("""{ "infinity_level": false, "max_level": 15 }""");
        var last = Configs.MAX_LEVEL;
        LoadLevel(last);
        GamePrefs.RatedUs = true;
        UntilTurn(last);
        WinAtOnce();
        UntilPopup<IWin>();
        TapPart<IWin>("NextButton");
        SettleHome();
        Assert.DoesNotContain(Game.LogLines, static line => line.Text == "Popup PopupLevelInfo");
        Assert.Equal($"Level {last}", Find(HomePanel.gameObject, "PlayButton").GetComponentInChildren<UiText>()!.Text);
    }

    [Fact]
    public void A_lost_level_behind_the_last_one_has_no_number()
    {
        AdsManager.Init(new InstantAds(RewardedAdResult.Rewarded));
        LoadLevel(Configs.MAX_LEVEL + 1);
        UntilPopup<ILevelMessage>();
        TapPart<ILevelMessage>("ContinueButton");
        UntilTurn(Configs.MAX_LEVEL + 1);
        Lose();
        UntilPopup<IRetryAndHelp>();
        Assert.Contains(PanelHelper.GetInstance<IRetryAndHelp>()!.gameObject.GetComponentsInChildren<UiText>(),
            static text => text.Text == "Master Level");
    }
}
