using System;
using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class ChestTests : PrizeTest
{
    [Theory]
    [InlineData(2, 0, 115, 22, "The next chest is still on its way.")]
    [InlineData(50, 6, 110, -2, "Stars still to win: 15")]
    public void A_chest_takes_twenty_stars_and_a_day(int hoursReady, int opened, int coins, int hoursToNext, string refusal)
    {
        var now = TimeHelper.CurrentDateTime;
        (GamePrefs.ChestStars, GamePrefs.CountStarChest, GamePrefs.StarChestStartTime) = (25, opened, now.AddHours(-hoursReady));
        TapHome("StarChest");
        UntilLog("Chest dropped");
        TapPart<IOpenChest>("OpenButton");
        SettleHome();
        TapHome("StarChest");
        Assert.Equal((5, opened + 1, coins, refusal), (GamePrefs.ChestStars, GamePrefs.CountStarChest, GamePrefs.Coins, Notice));
        Assert.Equal(coins, HomePanel.gameObject.GetComponentInChildren<UserCoins>()!.CurrentValue);
        Assert.Equal(now.AddHours(hoursToNext), GamePrefs.StarChestStartTime!.Value, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void Three_stars_fly_for_five_and_the_last_brings_the_rest()
    {
        GamePrefs.ChestStars = 5;
        GoHome();
        SortedSet<int> shown = [];
        Until(() =>
        {
            shown.Add(StarChest.PreStarNumber);
            return MainMenu.Instance!.Visit.IsSettled;
        }, "the stars");
        Assert.Equal([0, 1, 2, 5], shown);
    }

    [Theory]
    [InlineData(25, 4, "22 19 16 13 10 8 6 4 2 0", "3 2 1 0")]
    [InlineData(0, 0, "", "")]
    public void What_is_left_of_an_event_is_booked_at_once_and_then_flies_into_the_chest(int tickets, int ice, string seen1, string seen2)
    {
        (GamePrefs.ParkingJamTickets, GamePrefs.ParkingJamIceBooster) = (tickets, ice);
        var screen = Resources.Load<GameObject>("Samples/ChestReveal")!.Copy(HomePanel.transform);
        var (counts1, counts2, completions) = (new List<int>(), new List<int>(), 0);
        Messenger.AddListener<int>(EventID.MiniGamesTicketChange, counts1.Add);
        Messenger.AddListener<int>(EventID.ParkingJamIceBoosterChange, counts2.Add);
        screen.GetComponent<IShowChestRewards>()!.OnShowChestReward([new(ItemType.Coin, 50)], tickets, ice, () => completions++);
        Assert.Equal((0, 0, 150), (GamePrefs.ParkingJamTickets, GamePrefs.ParkingJamIceBooster, GamePrefs.Coins));
        Until(static () => UserInput.Enabled, "the open chest");
        Tap(Find(screen, "Chest"));
        Host.Run(Game, 4);
        Assert.Equal((seen1, seen2, 1, 150), (string.Join(' ', counts1), string.Join(' ', counts2), completions, GamePrefs.Coins));
    }

    [Fact]
    public void A_single_slot_sends_its_item_flying_once()
    {
        var slot = GameObject.CreateRect("Slot").AddComponent<ItemRewardChest>();
        slot.Build(100);
        slot.SetData(new ItemData(ItemType.Dice, 2));
        var flown = 0;
        Messenger.AddListener<ItemData, System.Numerics.Vector3>(EventID.CollectReward, (item, _) => flown += item.number);
        slot.CollectItem();
        slot.CollectItem();
        Assert.Equal((2, false), (flown, slot.activeSelf));
    }
}
