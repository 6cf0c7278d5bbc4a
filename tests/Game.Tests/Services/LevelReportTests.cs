using System.Linq;
using System.Text.Json;
using Engine;
using Game.Tests.Level;
using Nimbril;
using Xunit;

namespace Game.Tests.Services;

/// <summary>What a level reports, and the ads around it, in the whole game.</summary>
public sealed class LevelReportTests : LevelFlowTest
{
    [Fact]
    public void A_start_and_a_won_level_leave_exactly_their_events()
    {
        var level = Level;
        Host.Run(Game, 5);
        Win();
        UntilPopup<IWin>();
        var events = Reports.Take();
        Assert.Equal(["StartSession", "PlayLevel", "EndLevel"], events.Select(NameOf));
        Assert.Equal($"level:1 maxLevel:1 sMoves:{level.LevelData.MoveCount} uMoves:{level.UsedMoves} scores:{level.Score}",
            Describe(events[2], but: ["playTime", "ver"]));
        Assert.InRange(ValuesOf(events[2]).GetProperty("playTime").GetInt32(), 5, 5 + 3 * level.UsedMoves);
        Assert.Equal(["PlayLevel_1"], Reports.TakeNames("analytics"));
    }

    [Fact]
    public void A_lost_try_tells_what_was_bought_and_used_and_the_retry_follows()
    {
        Enter(12);
        (GamePrefs.Coins, GamePrefs.Jokers) = (1000, 1);
        Level.OnBoosterClicked(BoosterType.Joker);
        Deploy(FindFreeCell());
        RunOutOfMoves();
        UntilPopup<IAddMoveOption>();
        TapPart<IAddMoveOption>("KeepPlayingButton");
        UntilTurn(12);
        var price = 1000 - GamePrefs.Coins;
        Lose();
        UntilPopup<IRetryAndHelp>();
        Host.Input.Press(Key.Enter);
        UntilAnotherTry(Level);

        var events = Reports.Take();
        Assert.Equal(["BuyMoreMoves", "EndLevel", "Retry", "PlayLevel"], events.Select(NameOf));
        Assert.Equal($"coins:{price} maxLevel:12 levelType:0 level:12", Describe(events[0]));
        Assert.Equal($"endType:1 level:12 maxLevel:12 eMoves:{Configs.NoMoreMovesAddMoves} uMoves:2 uRBs:1 buyMoves:1 uCoins:{price}",
            Describe(events[1], but: ["playTime", "ver", "sMoves", "scores", "mRBs"]));
        Assert.Equal("maxLevel:12 levelType:0 level:12 loseCount:1", Describe(events[2]));
    }

    [Fact]
    public void A_tracked_level_tells_its_board_and_at_its_end_its_moves()
    {
        SetRemote("""{ "track_lose_levels": [12] }""");
        Enter(12);
        for (var move = 0; move < 3; move++)
            Deploy(FindFreeCell());
        Level.Restart(isRetry: false);
        var events = Reports.Take();
        Assert.Equal(["6_PlayLevel12_1", "6_PlayLevel12_3", "endType:2", "1_Restart_12"],
            events.Select(static line => Describe(line).Split(' ')[0].Replace("title:", "")));
        Assert.Equal(3, ValuesOf(events[3]).GetProperty("value").GetString()!.Split('|').Length);
    }

    [Fact]
    public void Ads_come_on_giving_up_and_on_quitting_but_not_with_the_shipped_values_at_this_level()
    {
        var ads = new InstantAds();
        AdsManager.Init(ads);
        Enter(12);
        Lose();
        UntilPopup<IRetryAndHelp>();
        Assert.Equal(0, ads.Interstitials);

        SetRemote("""{ "interstitial_unlock_level": 5 }""");
        Enter(12);
        Lose();
        UntilPopup<IRetryAndHelp>();
        Assert.Equal(["Interstitial", "EndLevel"], Reports.TakeNames());
        Enter(12);
        AdsHelper.InterstitialTime = 900;
        Level.Quit();
        Until(static () => MainMenu.Active, "the home screen");
        Assert.Equal(["endType:3", "from:3"], Reports.Take().Take(2).Select(static line => Describe(line).Split(' ')[0]));
    }

    [Fact]
    public void The_ad_after_a_win_holds_the_next_level_back_until_it_is_closed()
    {
        SetRemote("""{ "interstitial_unlock_level": 1 }""");
        Win();
        UntilPopup<IWin>();
        Host.Run(Game, 3);
        Host.Input.Press(Key.Enter);
        UntilPopup<ITestAd>();
        Host.Run(Game, 5);
        Assert.Equal(1, Level.Level);
        TapPart<ITestAd>("OkButton");
        UntilTurn(2);
        Assert.Equal(["Interstitial", "PlayLevel"], Reports.TakeNames().TakeLast(2));
    }

    [Fact]
    public void What_is_bought_on_the_map_belongs_to_the_level_played_last()
    {
        Enter(12);
        Level.Quit();
        Until(static () => MainMenu.Active, "the home screen");
        Reports.Take();
        AnalyticsManager.LogBuyItemMenu(new ItemData(ItemType.Live, 1));
        Assert.EndsWith("levelType:0 level:12", Describe(Assert.Single(Reports.Take())));
    }

    private static string NameOf(string line) => line[..line.IndexOf(' ')];

    private static JsonElement ValuesOf(string line) => JsonElement.Parse(line[line.IndexOf(' ')..]);

    private static string Describe(string line, params string[] but)
        => string.Join(' ', ValuesOf(line).EnumerateObject().Where(value => !but.Contains(value.Name))
            .Select(static value => $"{value.Name}:{value.Value}"));

    private void SetRemote(string values)
    {
        Assets.Add("config/remote.json", values);
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.1);
    }

    /// <summary>Forgets what was reported up to the first turn.</summary>
    private void Enter(int level)
    {
        var old = Level;
        LoadLevel(level);
        UntilAnotherTry(old);
        Reports.Take();
    }

    private void UntilAnotherTry(MainGame old) => Until(() => MainGame.Active && Level != old && Level.Interactable, "another try");
}
