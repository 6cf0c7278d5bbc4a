using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests;

/// <summary>What the reward popup books and writes, in a scene without counters.</summary>
public sealed class RewardGrantTests : PopupTest
{
    public RewardGrantTests() => GamePrefs.Init(new GameData());

    private static ItemReward[] Shown => Get<IReward>().gameObject.GetComponentsInChildren<ItemReward>();

    private static string Texts => string.Join(' ', Shown.Select(static item => item.TextAmount!.GetComponent<UiText>()!.Text));

    private static bool IsClaimable => Part(Get<IReward>(), "Buttons").transform.LocalScale.X > 0;

    [Fact]
    public void Everything_is_booked_before_anything_shows()
    {
        var (coins, clowns, dice) = (GamePrefs.Coins, GamePrefs.Clowns, GamePrefs.RollAndWinDices);
        var (tickets, ice) = (GamePrefs.ParkingJamTickets, GamePrefs.ParkingJamIceBooster);
        PanelHelper.ShowReward(ItemData.GetConfigs("Coin|50,Jackpot|2,Dice|3,ParkingJamTicket|4,ParkingJamIceBooster|5,RemoveAds|1"), null);
        Assert.Equal((coins + 50, clowns + 2, dice + 3), (GamePrefs.Coins, GamePrefs.Clowns, GamePrefs.RollAndWinDices));
        Assert.Equal((tickets + 4, ice + 5, true), (GamePrefs.ParkingJamTickets, GamePrefs.ParkingJamIceBooster, GamePrefs.AdsRemoved));
    }

    [Fact]
    public void Each_kind_is_written_in_its_own_way()
    {
        var coins = GamePrefs.Coins;
        PanelHelper.ShowReward2(ItemData.GetConfigs("Coin|50,Live|2,Live|-90,Live|-45,UnlimitedLive|90,UnlimitedLive|30,MaxLive|9"), null);
        Wait(4);
        Assert.Equal("50 +2 1h 45m 1h 30m 30m Max", Texts);
        Assert.Equal(("5", coins), (Shown[^1].TextCenterIcon!.GetComponent<UiText>()!.Text, GamePrefs.Coins));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(4, 2)]
    [InlineData(5, 3)]
    public void It_can_be_claimed_when_all_rows_have_had_their_time(int count, double seconds)
    {
        PanelHelper.ShowReward([.. Enumerable.Repeat(new ItemData(ItemType.Joker, 1), count)], null);
        Wait(seconds - 0.2);
        Assert.Equal((count, false), (Shown.Length, IsClaimable));
        Wait(0.4);
        Assert.True(IsClaimable);
    }

    [Fact]
    public void A_key_first_hurries_and_then_claims()
    {
        PanelHelper.ShowReward(ItemData.GetConfigs("Coin|1,Joker|1,Clown|1,Ticket|1"), () => Heard.Add("closed"));
        Settle();
        Press(Key.Escape);
        Settle();
        Assert.Equal((4, 0), (Shown.Length, Heard.Count));
        Press(Key.Escape);
        Settle();
        Assert.Equal(["closed"], Heard);
    }

    [Theory]
    [InlineData(RewardedAdResult.Rewarded, "100 1h", 100, 60)]
    [InlineData(RewardedAdResult.Closed, "50 30m", 50, 30)]
    public void A_watched_video_doubles_once(RewardedAdResult result, string texts, int gained, int minutes)
    {
        AdsManager.Init(new InstantAds(result));
        var (coins, start) = (GamePrefs.Coins, TimeHelper.CurrentDateTime);
        PanelHelper.ShowRewardX2(RewardedVideoFromType.X2DailyReward, ItemData.GetConfigs("Coin|50,UnlimitedLive|30"), null,
            isWatched => Heard.Add($"{isWatched}"));
        Wait(1.5);
        Tap(Part(Get<IReward>(), "VideoButton"));
        Settle();
        var popup = (PanelReward)Get<IReward>();
        popup.WatchAds();
        popup.WatchAds();
        Settle();
        Assert.Equal((texts, coins + gained), (Texts, GamePrefs.Coins));
        Assert.Equal(minutes, (GamePrefs.UnlimitedLivesEndTime!.Value - start).TotalMinutes, 0.1);
        Assert.Equal(result == RewardedAdResult.Rewarded ? ["True"] : ["False", "False"], Heard);
    }

    /// <summary>What follows the first one must not cover the second.</summary>
    [Fact]
    public void A_reward_that_comes_during_another_is_booked_at_once_and_shown_before_anything_follows()
    {
        var jokers = GamePrefs.Jokers;
        PanelHelper.ShowReward(ItemType.Coin, 7, () => Heard.Add("first"));
        PanelHelper.ShowRewardX2(RewardedVideoFromType.Non, [new(ItemType.Joker, 2)], () => Heard.Add("second"), null);
        Assert.Equal(jokers + 2, GamePrefs.Jokers);
        foreach (var (text, hasVideo) in new[] { ("7", false), ("+2", true) })
        {
            Wait(1.5);
            Assert.Equal((text, hasVideo, 0), (Texts, Part(Get<IReward>(), "VideoButton").ActiveSelf, Heard.Count));
            Tap(Part(Get<IReward>(), "ClaimButton"));
        }
        Settle();
        Assert.Equal(["first", "second"], Heard);
    }

    [Fact]
    public void What_follows_a_reward_also_waits_for_one_that_follows_another()
    {
        PanelHelper.ShowReward(ItemType.Coin, 7, () => PanelHelper.ShowReward(ItemType.Coin, 9, () => Heard.Add("third")));
        PanelHelper.ShowReward(ItemType.Coin, 8, () => Heard.Add("second"));
        foreach (var text in new[] { "7", "8", "9" })
        {
            Wait(1.5);
            Assert.Equal((text, 0), (Texts, Heard.Count));
            Tap(Part(Get<IReward>(), "ClaimButton"));
        }
        Settle();
        Assert.Equal(["second", "third"], Heard);
    }

    [Fact]
    public void With_nothing_to_show_the_caller_goes_on_and_keeps_its_list()
    {
        List<ItemData> items = [new(ItemType.EventItem, 5), new(ItemType.RemoveAds, 1)];
        PanelHelper.ShowRewardX2(RewardedVideoFromType.Non, items, () => Heard.Add("closed"), null);
        Assert.Equal((1, 2, false), (Heard.Count, items.Count, PanelHelper.IsOpen<IReward>()));
    }

    [Theory]
    [InlineData(3, "[[a:0,b:50],[a:2,b:1]]", "Coin|50,Joker|1")]
    [InlineData(0, "", null)]
    public void A_day_of_the_membership_brings_the_daily_items(int day, string stored, string? expected)
    {
        GamePrefs.MembershipRewardsReceiveDaily = stored;
        expected ??= string.Join(',', Configs.GetIAPDataByType(TypeIAP.membership_daily).itemShopDatas.Select(static item => item.ToCSV()));
        PanelHelper.ShowReward([new(ItemType.DayReceivedMembership, day)], null);
        Wait(4);
        Assert.Equal(expected, string.Join(',', Shown.Select(static item => item.Data.ToCSV())));
        Assert.Equal(day + 1, GamePrefs.DayReceivedMembershipRewards);
        Assert.StartsWith("[[a:", GamePrefs.MembershipRewardsReceiveDaily);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3, 3, 1)]
    [InlineData(50, 5, 10)]
    [InlineData(2500, 7, 358)]
    [InlineData(7000, 11, 637)]
    [InlineData(100_000, 22, 4546)]
    public void An_amount_is_split_into_icons_that_add_up_to_it(int amount, int icons, int firstShare)
    {
        var flight = new MovingItemRewardData(ItemType.Coin, Vector3.Zero, null!, amount);
        Assert.Equal((icons, firstShare), (flight.Number, flight.GetShare(0)));
        Assert.Equal(amount, Enumerable.Range(0, icons).Sum(flight.GetShare));
    }
}
