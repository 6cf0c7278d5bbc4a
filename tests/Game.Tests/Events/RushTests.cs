using System;
using System.Linq;
using Engine;
using Game.Tests.Home;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class RushTests : ChallengeTest
{
    private static int ClaimedCoins
        => Enumerable.Range(0, RushManager.TotalZone).Where(RushManager.IsFreeRewardClaimed).SelectMany(RushManager.GetFreeReward)
            .Where(static item => item.itemType == ItemType.Coin).Sum(static item => item.number);

    [Fact]
    public void A_player_wins_it_whole_is_paid_each_stage_once_and_finds_a_new_one_the_next_day()
    {
        var (coins, lives) = (GamePrefs.Coins, GamePrefs.Lives);
        TapHome(nameof(IconRush));
        for (var level = 1; level <= RushConfig.MaxLevel; level++)
        {
            SettleMap(() => Assert.Equal(coins + ClaimedCoins, GamePrefs.Coins));
            Assert.Equal([level], PlayableLevels);
            Play(level);
            WinAndGoOn();
        }
        SettleMap(() => Assert.Equal(coins + ClaimedCoins, GamePrefs.Coins));
        Assert.Equal((coins + 55, lives, 1), (GamePrefs.Coins, GamePrefs.Lives, GamePrefs.GetChallengeWinCount(ChallengeType.Rush)));
        Assert.Empty(PlayableLevels);

        SettleHome();
        TapHome("RushTab");
        Assert.Null(Map);
        var sublevels = GamePrefs.GetChallengeSublevels(ChallengeType.Rush)!.ToArray();
        PassTime(Day);
        TapHome("RushTab");
        SettleMap();
        Assert.Equal([1], PlayableLevels);
        Assert.Equal(coins + 55, GamePrefs.Coins);
        Assert.All(sublevels.Zip(GamePrefs.GetChallengeSublevels(ChallengeType.Rush)!),
            static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Theory]
    [InlineData(8, "CloseButton")]
    [InlineData(6, "CloseButton")]
    [InlineData(8, "RetryButton")]
    public void A_loss_leads_back_to_the_first_level_of_the_stage(int level, string button)
    {
        ClaimStages(1);
        OpenMap(level);
        SettleMap();
        Play(level);
        // Closing the game now is a loss too.
        Assert.Equal(6, RushManager.NextLevel);
        RunOutOfMoves();
        Answer<IRushAddMoveOption>("CloseButton");
        Answer<IRushLose>(button);
        if (button == "RetryButton")
        {
            UntilTurn(6);
            return;
        }
        SettleMap();
        Assert.Equal([6], PlayableLevels);
    }

    [Fact]
    public void A_level_begins_with_the_cars_of_its_tutorial()
    {
        UseOneBoard(Host.Assets, (path, board) => Assets.Add(path, board.TrimEnd()[..^1] + ",r:0_4]"));
        OpenMap();
        SettleMap();
        Play(1);
        Assert.Equal(MoveCarSourceType.Tutorial, MainGame.Instance.CurrentCarSource);
    }

    [Fact]
    public void The_last_level_of_a_stage_offers_no_video()
    {
        OpenMap(5);
        SettleMap();
        Play(5);
        RunOutOfMoves();
        UntilPopup<IRushAddMove>();
    }

    [Fact]
    public void A_hard_level_sells_its_moves_on_a_hard_sheet()
    {
        UseOneBoard(Host.Assets, (path, board) => Assets.Add(path, board.Replace("[a:", "[k:1,a:")));
        OpenMap();
        SettleMap();
        Play(1);
        RunOutOfMoves();
        UntilPopup<IRushAddMoveOption>();
        Assert.Equal(UIFactory.GetBoardPopup(isHard: true), Find(PanelHelper.GetInstance<IRushAddMoveOption>()!.gameObject, "Sheet")
            .GetComponent<Image>()!.Sprite);
    }

    [Theory]
    [InlineData(5, 6)]
    [InlineData(15, 16)]
    public void A_present_that_is_left_on_its_popup_is_paid_after_all(int current, int next)
    {
        var coins = GamePrefs.Coins;
        OpenMap(current, next);
        Answer<IRewardRush>("CloseButton");
        SettleMap();
        Assert.False(RushManager.HasReward);
        Assert.Equal((next, coins + (next == 6 ? 10 : 55)), (RushManager.CurrentLevel, GamePrefs.Coins));
    }

    [Fact]
    public void A_stage_that_is_won_after_the_time_is_up_is_paid_with_the_next_rush()
    {
        OpenMap(5);
        SettleMap();
        Play(5);
        var coins = GamePrefs.Coins;
        PassTime(Day);
        WinAndGoOn();
        UntilPopup<IReward>();
        SettleMap();
        Assert.Equal([1], PlayableLevels);
        Assert.Equal(coins + 10, GamePrefs.Coins);
    }

    [Fact]
    public void Whoever_comes_back_after_two_months_gets_what_was_left_and_sees_the_tickets_of_an_adventure()
    {
        GamePrefs.AdventureUnlocked = true;
        var coins = GamePrefs.Coins;
        (RushManager.CurrentLevel, RushManager.NextLevel) = (10, 11);
        LoadLevel(29);
        Until(static () => MainGame.Active, "a level");
        PassTime(TimeSpan.FromDays(60));
        GoHome(29);
        ClaimReward();
        Assert.Equal((1, false, coins + 25), (RushManager.NextLevel, RushManager.IsRushEnded, GamePrefs.Coins));
        Assert.NotNull(FindOrNull(HomePanel.gameObject, "Tickets"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_left_is_shown_after_the_next_level_whatever_else_comes_up(bool beginsAtHome)
    {
        (RushManager.CurrentLevel, RushManager.NextLevel) = (10, 11);
        if (beginsAtHome)
            PassTime(Day);
        LoadLevel(29);
        UntilTurn(29);
        if (!beginsAtHome)
            PassTime(Day);
        Interruption.Note();
        WinAndGoOn();
        ClaimReward();
    }

    [Fact]
    public void What_was_left_waits_while_the_game_is_closed_and_flies_to_the_counter_once()
    {
        var coins = GamePrefs.Coins;
        (RushManager.CurrentLevel, RushManager.NextLevel) = (10, 11);
        PassTime(Day);
        RestartGame(() => Host.WallClockOffset += Day);
        UntilPopup<IReward>();
        Assert.Equal(coins, HomePanel.GetComponentInChildren<UserCoins>()?.CurrentValue);
        ClaimReward();
        Assert.Equal(coins + 25, HomePanel.GetComponentInChildren<UserCoins>()?.CurrentValue);
        RestartGame();
        SettleHome();
        Assert.Equal((coins + 25, ""), (GamePrefs.Coins, UserData.OwedChallengeRewards));
    }

    [Fact]
    public void The_next_challenge_waits_for_the_open_present_and_then_takes_over_the_map()
    {
        GamePrefs.AdventureUnlocked = true;
        var coins = GamePrefs.Coins;
        MainMenu.ChallengeNewLevel = true;
        OpenMap(5, 6);
        UntilPopup<IRewardRush>();
        PassTime(Day);
        Assert.Equal(ChallengeType.Rush, GamePrefs.CurrentChallengeType);
        SettleMap();
        Assert.IsType<Adventure>(Map);
        Assert.Equal([1], PlayableLevels);
        Assert.Equal(coins + 10, GamePrefs.Coins);
    }

    [Theory]
    [InlineData(2, 1, true, "RRARRA")]
    [InlineData(1, 0, true, "RRRRRR")]
    [InlineData(0, 1, true, "RAAAAA")]
    [InlineData(1, 1, false, "RRRRRR")]
    public void The_types_take_turns_as_the_remote_counts_say(int rushes, int adventures, bool isUnlocked, string expected)
    {
        OverrideRemote($$"""{ "rush_count": {{rushes}}, "adventure_count": {{adventures}} }""");
        GamePrefs.AdventureUnlocked = isUnlocked;
        var order = "";
        foreach (var _ in expected)
        {
            order += GamePrefs.CurrentChallengeType.ToString()[0];
            PassTime(Day);
        }
        Assert.Equal(expected, order);
    }

    [Fact]
    public void A_chest_shows_what_it_holds_and_the_coins_lead_to_the_shop()
    {
        OpenMap();
        SettleMap();
        Click(Find(Map!.gameObject, "Chest2"));
        var popup = PanelHelper.GetInstance<IPopupChallenge>()!.gameObject;
        Assert.Equal(2, popup.GetComponentsInChildren<ItemReward>().Length);
        Tap(Find(popup, "Coins"));
        Host.Run(Game, 1);
        Assert.Equal((null, MainPanelID.ShopIAP), (Map, HomePanel.CurrentPage));
    }

    [Fact]
    public void Whoever_goes_from_its_map_to_the_shop_is_left_alone_there()
    {
        Probes.Due.Add(nameof(Must2));
        MainGame.LevelType = LevelType.Rush;
        GoHome(29);
        UntilPopup<IPopupChallenge>();
        SettleMap();
        Tap(Find(PanelHelper.GetInstance<IPopupChallenge>()!.gameObject, "Coins"));
        Until(
            static () => MainMenu.Instance!.Visit.IsSettled || OpenPopups.Any(static popup => popup is not PopupChallenge),
            "the last step");
        Assert.Equal(MainPanelID.ShopIAP, HomePanel.CurrentPage);
        Assert.Empty(OpenPopups);
    }

    [Fact]
    public void A_chest_in_a_popup_shows_its_items_until_the_next_touch_and_goes_when_they_are_claimed()
    {
        var chest = Pellwright.PoolManager.instance._ParentPopup.gameObject.RectChild("Chest");
        chest.AddComponent<ItemChestAdventure>().Build(0);
        var bubble = Find(chest, "Rewards").transform;
        Step();
        foreach (var scale in (float[])[1, 0])
        {
            Tap(chest);
            Host.Run(Game, 0.5);
            Assert.Equal(scale, bubble.LocalScale.X);
        }
        RushManager.ClaimFreeReward(0, null);
        SettleHome();
        Until(() => !chest.ActiveSelf, "the end of the chest");
    }

    [Fact]
    public void The_label_of_the_rush_tells_once_that_its_time_is_up()
    {
        var ends = 0;
        Messenger.AddListener(EventID.RewardRushEnd, () => ends++);
        PassTime(GamePrefs.RushEndTime!.Value - TimeHelper.CurrentDateTime - TimeSpan.FromSeconds(6));
        GameObject.CreateRect("Time").With<TimeCountdown>().With<TextEventCooldown>();
        Host.Run(Game, 2);
        Assert.Equal(0, ends);
        Host.Run(Game, 8);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void The_tab_tells_of_a_waiting_present_until_it_is_taken()
    {
        (RushManager.CurrentLevel, RushManager.NextLevel) = (15, 16);
        GoHome(29);
        SettleHome();
        var tab = Find(HomePanel.gameObject, "RushTab");
        Assert.Contains(tab.GetComponentsInChildren<UiText>(), static text => text.Text == "Collect");
        TapHome("RushTab");
        SettleMap();
        SettleHome();
        Assert.DoesNotContain(tab.GetComponentsInChildren<UiText>(), static text => text.Text == "Collect");
    }
}
