using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

/// <summary>Rewards on their way to the counters, in the real scenes.</summary>
public sealed class RewardFlightTests : FlowTest
{
    private static UserCoins Coins => HomePanel.GetComponentInChildren<UserCoins>()!;

    private void StartAtHome()
    {
        GoHome();
        SettleHome();
    }

    [Fact]
    public void The_counter_counts_up_as_the_coins_land_and_the_caller_hears_of_the_last()
    {
        StartAtHome();
        var (before, seen, atClose) = (GamePrefs.Coins, new SortedSet<int>(), 0);
        Messenger.AddListener<ItemType, int>(EventID.ItemChanged, (_, _) => seen.Add(Coins.CurrentValue - before));
        PanelHelper.ShowReward(ItemData.GetConfigs("Coin|50,Joker|7"), () => atClose = Coins.CurrentValue - before);
        Host.Run(Game, 1);
        Assert.Equal(before, Coins.CurrentValue);
        ClaimReward();
        Assert.Equal([10, 20, 30, 40, 50], seen);
        Assert.Equal((50, true), (atClose, UserInput.Enabled));
    }

    [Theory]
    [InlineData(ItemType.Dice, 3)]
    [InlineData(ItemType.Coin, 0)]
    [InlineData(ItemType.Live, -30)]
    public void A_claim_ends_whether_something_flies_or_not(ItemType kind, int number)
    {
        StartAtHome();
        PanelHelper.ShowReward(kind, number, null);
        ClaimReward();
        var lives = HomePanel.GetComponentInChildren<UserLives>()!;
        Assert.Equal((true, GamePrefs.Lives, kind != ItemType.Live), (UserInput.Enabled, lives.CurrentValue, lives.TextNumber!.ActiveSelf));
    }

    [Theory]
    [InlineData("hidden", 1)]
    [InlineData("destroyed", 1)]
    [InlineData("left", 0)]
    public void A_flight_that_is_cut_short_blocks_neither_the_player_nor_the_next_one(string counterIs, int calls)
    {
        StartAtHome();
        var landed = 0;
        CollectItemRewards.Fly(new ItemData(ItemType.Coin, 50), Vector3.Zero, () => landed++);
        Host.Run(Game, 0.3);
        Assert.False(UserInput.Enabled);
        if (counterIs == "hidden")
            Coins.gameObject.SetActive(false);
        else if (counterIs == "destroyed")
            Coins.gameObject.Destroy();
        else
            StartAtHome();
        Host.Run(Game, 0.1);
        Assert.Equal((calls, true), (landed, UserInput.Enabled));
        CollectItemRewards.Fly(new ItemData(ItemType.Joker, 1), Vector3.Zero, () => landed++);
        Host.Run(Game, 1.5);
        Assert.Equal((calls + 1, true), (landed, UserInput.Enabled));
    }

    [Fact]
    public void In_a_level_the_coin_bar_comes_with_the_old_total_and_leaves_with_the_new()
    {
        Until(static () => MainGame.Instance.Interactable, "a turn");
        var (before, seen) = (GamePrefs.Coins, new List<int>());
        PanelHelper.ShowReward(ItemType.Coin, 3, null);
        var bar = PanelHelper.GetInstance<ICurrentCoin>()!.gameObject;
        Messenger.AddListener(EventID.MovingItemRewardCompleted, Note);
        Messenger.AddListener<ItemData, Vector3>(EventID.CollectReward, (_, _) => Note());
        ClaimReward();
        Assert.Equal([0, 3], seen);
        Assert.False(bar.ActiveSelf);

        void Note() => seen.Add(bar.GetComponentsInChildren<UserCoins>().Single().CurrentValue - before);
    }

    /// <summary>That mode leaves the bar out, and a reward that waited for it would never close.</summary>
    [Fact]
    public void While_popups_are_tested_coins_fly_without_the_bar()
    {
        PanelHelper.IsTestPopup = true;
        var isReady = false;
        new GameObject().AddComponent<ShowCurrentCoinHandler>().OnShowToCollectCoin(() => isReady = true, null);
        Assert.True(isReady);
    }

    [Fact]
    public void A_new_level_restarts_the_game_at_its_own_claim_only()
    {
        StartAtHome();
        var menu = MainMenu.Instance;
        PanelHelper.ShowReward(ItemData.GetConfigs("Coin|100,Level|12"), null);
        Assert.Equal(12, GamePrefs.MaxLevel);
        Host.Run(Game, 1.5);
        TapPart<IReward>("ClaimButton");
        Until(() => MainMenu.Active && MainMenu.Instance != menu, "a new start");
        SettleHome();
        menu = MainMenu.Instance;
        PanelHelper.ShowReward(ItemType.Coin, 1, null);
        ClaimReward();
        Assert.Same(menu, MainMenu.Instance);
    }
}
