using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Config;

public sealed class ConfigsTests : GameTest
{
    private static string Text(IEnumerable<ItemData>? items)
        => items is null ? "none" : string.Join(",", items.Select(item => item.ToCSV()));

    [Fact]
    public void The_reward_of_a_win_follows_the_hard_levels()
    {
        Assets.Add("config/LevelConfig.json", """{ "maxLevel": 30, "hardLevels": [10] }""");
        Assets.Add("config/LevelReward.csv", "After,Item1,Item2\nhard,Coin|15,\nnormal,Coin|10,\nthis,Coin|30,Joker|1\n");
        Assert.Equal("Coin|30,Joker|1", Text(Configs.GetLevelReward(10, isHard: true)));
        Assert.Equal("Coin|15", Text(Configs.GetLevelReward(11, isHard: false)));
        Assert.Equal("Coin|10", Text(Configs.GetLevelReward(12, isHard: false)));
    }

    [Fact]
    public void A_built_in_table_ends_where_it_is_broken()
    {
        Assets.Add("config/OpenChest.csv", "Chest,Item1,Item2\n1,Coin|5,Joker|2\n2,Clown|1,\n3,Coin,\n4,Coin|9,\n");
        Assert.Equal(2, ReferenceStorage.StarChestCount);
        Assert.Equal("Coin|5,Joker|2", Text(ReferenceStorage.GetDataStarChest(0)));
    }

    [Fact]
    public void Days_make_whole_weeks_that_repeat_and_cards_whole_sets()
    {
        string Rows(int count) => string.Concat(Enumerable.Range(1, count).Select(row => $"Coin|{row},1,2,3,4\n"));
        Assets.Add("config/DailyReward.csv", "Item\n" + Rows(15));
        Assets.Add("config/LuckyCard.csv", "Item,Ratio,FreeRatio,RatioBonus,FreeRatioBonus\n" + Rows(8));
        Assert.Equal(["Coin|7", "Coin|14", "Coin|7"], [.. Enumerable.Range(0, 3).Select(LastPrize)]);
        Assert.Null(Configs.LuckyCardsDatas);

        static string LastPrize(int week) => Text(Configs.GetDailyRewardDatas(week)[6].listItem);
    }

    [Fact]
    public void The_table_of_the_season_has_the_points_first_and_then_the_tracks()
    {
        Assets.Add("config/SuperPass.csv", "PackName,Mile1,Mile2\nSeason,10,20\nfree,Coin|5,Coin|50_Joker|1\nbroken,Coin|5,7\n");
        var table = ReferenceStorage._SuperPassScriptableObject;
        Assert.Equal([10, 20], table.mileStonePass!.mileStone);
        Assert.Equal("Coin|50,Joker|1", Text(Assert.Single(table.listMileStonePassDatas).listMileStone[1].listItem));
    }

    [Theory]
    [InlineData(30, 29)]
    [InlineData(31, 30)]
    [InlineData(60, 59)]
    [InlineData(61, 30)]
    [InlineData(120, 59)]
    public void Rewards_of_levels_with_a_twist_repeat_after_sixty(int level, int row)
    {
        Assets.Add("config/BrainOutReward.csv", "Level,Item\n" + string.Concat(Enumerable.Range(0, 60).Select(i => $"{i + 1},Coin|{i}\n")));
        Assert.Equal($"Coin|{row}", Text(Configs.GetBrainOutReward(level)));
    }

    [Theory]
    [InlineData(4, "none")]
    [InlineData(5, "Coin|1")]
    [InlineData(14, "Coin|2")]
    [InlineData(40, "Coin|3")]
    public void Who_was_away_for_long_is_welcomed_back(int days, string expected)
    {
        Assets.Add("config/ComebackRewards.csv", "Days,Item\n5,Coin|1\n10,Coin|2\n15,Coin|3\n");
        Assert.Equal(expected, Text(Configs.GetWelcomeBackRewards(days)));
    }

    [Fact]
    public void Rewards_of_a_kind_add_up_unless_their_number_is_a_name()
    {
        var rewards = ItemData.GetConfigs("Coin|5,Avatar|2");
        Configs.MergeReward(ItemData.GetConfigs("Coin|10,Avatar|1"), rewards);
        Assert.Equal("Coin|15,Avatar|2,Avatar|1", Text(rewards));
    }

    [Theory]
    [InlineData(ItemType.UnlimitedLive, 5, 10)]
    [InlineData(ItemType.Live, 3, 10)]
    [InlineData(ItemType.Live, 1, 3)]
    [InlineData(ItemType.Coin, 1, 5)]
    [InlineData(ItemType.Star, 1, 999)]
    public void Items_have_a_price_in_event_items(ItemType item, int number, int price)
        => Assert.Equal(price, Configs.GetPumpkinPrice(item, number));

    [Theory]
    [InlineData(TypeIAP.coin_299, "brinvel_rovak_coin_299")]
    [InlineData(TypeIAP.retry_399, "brinvel_rovak_bundle_retry_399")]
    [InlineData(TypeIAP.bundle_coin_399, "brinvel_bundle_coin_399")]
    [InlineData(TypeIAP.weekend_999, "brinvel_bundle_weekend_999")]
    [InlineData(TypeIAP.bundle_14999, "corvel_bundle_14999")]
    [InlineData(TypeIAP.coin_9999, "brinvel_rovak_coin_9999")]
    [InlineData(TypeIAP.superpass_499, "brinvel_superpass_499")]
    public void Products_have_the_names_that_the_store_knows(TypeIAP product, string name)
        => Assert.Equal(name, Configs.GetClassicTypeIAP(product));

    [Fact]
    public void A_dialogue_is_told_once_and_the_one_after_the_win_ends_the_level()
    {
        Assets.Add("config/Dialogue.csv",
            "level,location,idCharacter,idEmotion,idEmotionExtra,English\n"
            + "12,0,2,0,-1,\"Well, hello\"\n12,0,0,1,-1, Hi \n12,2,1,3,-1,Bye\n");
        Assert.Equal([2, 0], Configs.GetAmountCharacterInDialogue(12, 0)!);
        Assert.Equal("Well, hello\nHi\nBye\n", Configs.GetDialogue(LanguageType.English));
        Assert.True(Configs.CheckLevelHasDialogue(12, 0));
        Assert.False(Configs.CheckLevelHasDialogue(12, 1));
        LocalPrefs.SetBool("Dialogue_12_2", true);
        Assert.False(Configs.CheckLevelHasDialogue(12, 0));
    }

    [Theory]
    [InlineData(14.99, 30)]
    [InlineData(4.99, 10)]
    [InlineData(19.99, 35)]
    [InlineData(100, 175)]
    [InlineData(100.01, 0)]
    public void An_event_adds_its_items_to_products_by_price(double price, int expected)
    {
        ShopIAPData[] products
            = [new() { typeBundle = BundlePack.Bundle, bundleID = TypeIAP.bundle_299, price = (float)price, itemShopDatas = [] }];
        Configs.AddEventItem(products);
        Assert.Equal(expected, products[0].itemShopDatas.Sum(item => item.number));
    }

    [Fact]
    public void The_weekend_offer_shows_between_its_days_and_keeps_its_date()
    {
        Assets.Add("config/remote.json", """{ "day_show_weekend": 0, "day_weekend_special_start": 5 }""");
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.1);
        GamePrefs.MaxLevel = 40;
        var shown = new List<DayOfWeek>();
        for (var day = 0; day < 7; day++)
        {
            if (Configs.HasWeekendOffer)
                shown.Add(TimeHelper.CurrentDateTime.DayOfWeek);
            Host.WallClockOffset += TimeSpan.FromDays(1);
        }
        Assert.Equal([DayOfWeek.Monday, DayOfWeek.Saturday, DayOfWeek.Sunday], shown);
        Assert.Equal(DayOfWeek.Saturday, GamePrefs.NextTimeShowWeekendOffer!.Value.DayOfWeek);
    }

    [Fact]
    public void A_new_weekend_offer_begins_once_each_weekend()
    {
        Assets.Add("config/remote.json", """{ "day_show_weekend": 0, "day_weekend_special_start": 5 }""");
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.1);
        GamePrefs.MaxLevel = 40;
        Assert.True(Configs.IsResetWeekend());
        var begun = new List<DayOfWeek>();
        for (var day = 0; day < 21; day++)
        {
            Host.WallClockOffset += TimeSpan.FromDays(1);
            if (Configs.IsResetWeekend())
                begun.Add(TimeHelper.CurrentDateTime.DayOfWeek);
        }
        Assert.Equal([DayOfWeek.Sunday, DayOfWeek.Saturday, DayOfWeek.Saturday], begun);
    }

    [Fact]
    public void A_mini_game_gives_what_is_missing_and_else_something_by_lot()
    {
        GamePrefs.AddFreeLives(GamePrefs.MaxLives - 1);
        Assert.Equal("Live|1", Text(Configs.GetRandomMiniGameRewards()));

        GamePrefs.AddFreeLives(1);
        var drawn = Enumerable.Range(0, 1000).Select(_ => Text(Configs.GetRandomMiniGameRewards())).CountBy(text => text).ToDictionary();
        Assert.Equal(["Coin|10", "Joker|1", "Live|1"], drawn.Keys.Order());
        Assert.InRange(drawn["Live|1"], 800, 960);
    }

    [Theory]
    [InlineData(41, 0, 1, true)]
    [InlineData(40, 0, 1, false)]
    [InlineData(41, 1, 1, false)]
    [InlineData(41, 0, 1000, false)]
    public void The_limited_pack_is_for_those_who_buy_and_lack_something(float money, int clowns, int hours, bool expected)
    {
        GamePrefs.AddIAPMoney(money);
        GamePrefs.PoliceCars = 1;
        GamePrefs.Clowns = clowns;
        GamePrefs.LimitedPackStartTime = TimeHelper.CurrentDateTime;
        Host.WallClockOffset += TimeSpan.FromHours(hours);
        Assert.Equal(expected, Configs.CanShowLimitedPack);
    }

    [Theory]
    [InlineData(LevelGroup.Classic, "Editor/Classic/Levels/")]
    [InlineData(LevelGroup.Simulation, "Editor/Simulation/Levels3/")]
    [InlineData(LevelGroup.PaidApp, "Editor/Premium/Levels/")]
    [InlineData((LevelGroup)99, null)]
    public void Only_the_main_levels_have_a_folder_for_each_group(LevelGroup group, string? folder)
    {
        GameConfig.CurrentLevelGroup = group;
        Assert.Equal((folder, "Editor/Classic/RewardRush/"), (GameConfig.GetMainLevelFolder(2), GameConfig.GetRushLevelFolder()));
    }

    [Fact]
    public void A_seasons_coins_grow_tenfold_and_its_other_rewards_stay()
    {
        var track = new ListMileStoneData(["Coin|50_Joker|1", "Coin|7"]);
        track.UpdateCoin();
        Assert.Equal([500, 1, 70], track.listMileStone.SelectMany(static stage => stage.listItem).Select(static item => item.number));
    }
}
