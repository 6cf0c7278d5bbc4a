using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using Engine;
using Game.Tests.Player;
using Nimbril;
using Xunit;
using static Nimbril.AnalyticsManager;

namespace Game.Tests.Services;

/// <summary>The events as the game server gets them. In the expected lines ' stands for ".</summary>
public sealed class AnalyticsTests : PlayerTest
{
    private static readonly DateTime _noon = new(2027, 3, 5, 12, 0, 0);

    private static readonly (Action Report, string Expected)[] _events =
    [
        (() => LogPlayLevel(LevelType.Saga, 7, 0, 0),
            "PlayLevel {'coins':40,'lives':3,'boosters':'0|0|2','maxLevel':7,'levelType':0,'level':7}"),
        (() => LogEndLevel(new EndLevelData { Level = 7, UsedMoves = 4 }), "EndLevel {'level':7,'uMoves':4}"),
        (() => LogEndLevel(new EndLevelData { EndType = EndType.Quit, LeveType = LevelType.Rush, HasAddMoves = true, UsedCoins = 9 }),
            "EndLevel {'endType':3,'levelType':1,'+3Moves':1,'uCoins':9}"),
        (() => LogRetry(LevelType.Saga, 7, 0), "Retry {'maxLevel':7,'levelType':0,'level':7,'loseCount':1}"),
        (() => LogRetry(LevelType.Rush, 7, 2), "Retry {'maxLevel':7,'levelType':1,'level':7,'sublevel':2}"),
        (() => LogEndMiniGame(MiniGameType.MatchThree, 2, EndType.Lose, [new(ItemType.Coin, 5)]),
            "EndMiniGame {'type':1,'level':2,'endType':1}"),
        (() => LogEndMiniGame(MiniGameType.UnblockCar, 2, EndType.Win, [new(ItemType.Coin, 5), new(ItemType.Joker, 1)]),
            "EndMiniGame {'type':0,'level':2,'endType':0,'rewards':{'Coin':5,'Joker':1}}"),
        (() => LogBuyBooster(new(ItemType.Joker, 3)), "BuyItem {'itemType':2,'amount':3,'from':1,'maxLevel':7,'levelType':0,'level':7}"),
        (() => LogGetItem(ItemType.Live, -30, GetFromType.LuckyCards), "GetItem {'itemType':6,'amount':30,'from':2,'maxLevel':7}"),
        (() => LogGetItem(ItemType.Coin, 1, GetFromType.WinLevelRewards, 12), "GetItem {'itemType':0,'amount':1,'from':17,'maxLevel':7}"),
        (() => LogGetItem(ItemType.EventItem, 5, GetFromType.WinLevelRewards, 0, 12),
            "GetItem {'itemType':15,'amount':5,'total':5,'from':17,'level':12,'maxLevel':7}"),
        (() => LogGetItems([new(ItemType.Coin, 5)], GetFromType.GiftCodeRewards, "[x"),
            "GetItem {'itemType':0,'amount':5,'from':6,'string':'[x','maxLevel':7}"),
        (() => LogClaimSeasonRewards(SeasonPassType.Golden, 4, [new(ItemType.Coin, 5)]),
            "ClaimSeasonRewards {'type':2,'stage':4,'maxLevel':7} GetItem {'itemType':0,'amount':5,'from':15,'stage':4,'maxLevel':7}"),
        (() => LogRefreshGift(EventItemType.Turkey, 0, "[1,\n2]"), "RefreshGift {'evtItemType':1,'current':0,'items':[1,2]}"),
        (() => LogRefreshGift(EventItemType.Turkey, 0, "[1,"), "RefreshGift {'evtItemType':1,'current':0,'items':'[1,'}"),
        (() => LogBuyIAP(TypeIAP.coin_299, PathTypeIDWrap.FullPathIDType, "", failed: true),
            "BuyIAP {'package':'coin_299','path':'Unknow','coins':40,'lives':3,'PCs':2,'maxLevel':7,'level':7,'location':'None',"
            + "'country':'None','currency':'None','secsFromStart':0,'secsFromInstall':0,'daysFromInstall':0,'failed':1}"),
        (() => LogShopEngagement2(ShopLocationType.GamePlay, ShopFromType.AddMoves, ShopType.Weekend, 8, 1, 2, false, TypeIAP.Non,
                TypeIAP.coin_399, "x", 3, 4),
            "ShopEngagement2 {'location':1,'from':6,'shopType':3,'duration':8,'session':1,'count':2,'click':0,'bought':-1,'coins':40,"
            + "'boosters':'0|0|2','extra':'0|0|0|0|0|1|x|3|4|0','maxLevel':7}"),
        (() => LogShowInterstitial(InterstitialFromType.RetryLevel), "Interstitial {'from':2,'maxLevel':7}"),
        (() => LogShowRewardedVideo(RewardedVideoFromType.DailyRewards),
            "RewardedVideo {'from':0,'maxLevel':7,'days':0,'levelType':0,'level':7,'sublevel':0}"),
        (() => LogStartSession(1, _noon, _noon, null, 7, 0, 5),
            "StartSession {'count':1,'startTime':'05/03/2027 12:00:00','lastSeconds':0,'offSeconds':0,'MaxLevel':7}"),
        (() => LogEvent("T", ""), "Custom {'title':'T'}"),
        (() => EventAnalyticConfigs.LogEventClaimPremiumReward(2),
            "Custom {'title':'8_ClaimPremiumReward','value':'2|-1||7|0|0|3|40|0|0|2|7'}"),
        (() => LogEventShowSubscription(TypeIAP.coin_299), "Custom2 {'title':'2_ShowSubscription','value':'coin_299|7|40|0|0|2|0'}"),
        (LogSeasonEnded, ""),
        (() => LogClaimRewardNewEvent(0, NewEventType.DecoXmas), "EventReward {'eventType':'DecoXmas','stage':0}"),
        (LogTournamentExpired, "TournamentExpired {'tournamentID':'','tableID':'','points':0,'maxLevel':7,'coins':40,'boosters':'0|0|2'}"),
    ];

    public AnalyticsTests()
    {
        UserData.MaxLevel = UserData.CurrentLevel = 7;
        (GamePrefs.Coins, GamePrefs.PoliceCars, UserData.FreeLives) = (40, 2, 3);
        GamePrefs.TypeIAP = TypeIAP.coin_299;
        LocalPrefs.SetCountLoseAtLevel(7, isWin: false);
        Context.SetLevel(LevelType.Saga, 7, 0);
    }

    [Fact]
    public void Each_event_carries_its_values_in_their_order()
        => Assert.All(_events, static sample =>
        {
            sample.Report();
            Assert.Equal(sample.Expected.Replace('\'', '"'), string.Join(' ', Reports.Take()));
        });

    [Fact]
    public void The_switch_silences_the_game_server_but_not_the_analytics_service()
    {
        Assets.Add("config/remote.json", """{ "qvx_log_event_enabled_2": false }""");
        StartService();
        foreach (var (report, _) in _events)
            report();
        LogPlayLevel(LevelType.Rush, 14, 2, 0);
        LogPlayLevel(LevelType.Rush, 15, 2, 0);
        Assert.Empty(Reports.Take());
        Assert.Empty(Reports.Take("attribution"));
        Assert.Equal(
            ["PlayLevel_7", "Buy_Joker", "BuyIAP__coin_299_", "show_shop", "Admob_Rewarded_Ads_IAP_Daily", "PlayRush_14", "PlayRush_15_2"],
            Reports.TakeNames("analytics"));
    }

    [Theory]
    [InlineData("say \"hi\" \\ \n\t\0")]
    [InlineData("{\"admin\":true}")]
    [InlineData("[1,2")]
    [InlineData("Straße 🚗")]
    public void What_a_player_types_arrives_as_the_same_text(string text)
    {
        LogGiftCode(text, isFailed: true);
        LogLoginFacebookSuccess("1", text);
        SendUserData("", text, "", []);
        LogEvent("T", text);
        var values = Reports.Take().Select(static line => JsonElement.Parse(line[line.IndexOf(' ')..]));
        Assert.Equal([text, text, text, text], values.Zip(["code", "fbName", "message", "value"],
            static (value, key) => value.GetProperty(key).GetString()));
    }

    [Fact]
    public void The_file_stays_small_and_keeps_the_newest_lines_whole()
    {
        for (var i = 0; i < 200; i++)
            LogEvent($"{i}", new string('é', 4000));
        LogEvent("Huge", new string('x', ReportFile.MaxBytes));
        Assert.InRange(new FileInfo(ReportFile.Path).Length, ReportFile.MaxBytes / 4, ReportFile.MaxBytes);
        Assert.Contains("\"199\"", Reports.Take()[^2]);
    }

    [Theory]
    [InlineData(true, "Early Late")]
    [InlineData(false, "")]
    [InlineData(null, "")]
    public void Names_wait_for_the_service_and_the_start_goes_on_without_it(bool? isAvailable, string expected)
    {
        var service = new Service(isAvailable);
        AnalyticsServiceManager.Service = service;
        AnalyticsServiceManager.LogEvent("Early");
        AnalyticsServiceManager.LogEvent("Lost", "level", 1);
        StartService();
        AnalyticsServiceManager.LogEvent("Late");
        Assert.Equal(expected, string.Join(' ', service.Events));
    }

    [Fact]
    public void An_event_that_the_service_refuses_disturbs_nobody()
    {
        AnalyticsServiceManager.Service = new Service(isAvailable: true, refuses: true);
        StartService();
        LogBuyIAP(TypeIAP.coin_299, [], "", failed: false);
        Assert.Single(Reports.Take());
    }

    [Fact]
    public void An_error_is_reported_as_a_crash_once_however_often_the_game_loads()
    {
        StartService();
        StartService();
        Log.Error("Ouch");
        Assert.Equal(["""Error {"user":"2fe90d9c33ad85a1","text":"Ouch"}"""], Reports.Take("crashes"));
    }

    [Fact]
    public void A_tutorial_step_ends_when_the_next_begins_and_is_forgotten_by_a_new_level()
    {
        AnalyticsParams.Init();
        AnalyticsParams.OnPlayLevel(LevelType.Saga, 3);
        Pass(1.5);
        AnalyticsParams.OnStartTutorial("A");
        Pass(2);
        AnalyticsParams.OnStartTutorial("B");
        AnalyticsParams.OnPlayLevel(LevelType.Saga, 4);
        AnalyticsParams.OnFinishTutorial();
        Assert.Equal(
        [
            """Tutorial {"level":3,"type":"A","deltaTime":"1.5"}""",
            """Tutorial {"level":3,"type":"A","deltaTime":"2.","finish":1}""",
            """Tutorial {"level":3,"type":"B","deltaTime":"3.5"}""",
        ], Reports.Take());

        void Pass(double seconds)
        {
            for (; seconds > 0; seconds -= 0.0625)
                Step(0.0625);
        }
    }

    [Fact]
    public void The_last_screen_sets_the_path_and_the_one_before_can_come_back()
    {
        PathTypeIDWrap.MenuShop();
        PathTypeIDWrap.InGameRefillLive();
        Assert.Equal("InGame-ConfirmRetry-NoMoreLive-Shop", GetPath(PathTypeIDWrap.FullPathIDType));
        PathTypeIDWrap.SetPrevious();
        Assert.Equal("Menu-Shop", GetPath(PathTypeIDWrap.FullPathIDType));

        SetRemote("""{ "weekend_ingame": true }""");
        UserData.MaxLevel = 99;
        TimeHelper.Init();
        GamePrefs.InstallTime = Now.AddDays(-30);
        GamePrefs.SumUserBuy = RemoteConfig.ValueWeekend1;
        SetClock(new DateTime(2027, 3, 6, 12, 0, 0));
        PathTypeIDWrap.InGameRefillLive();
        Assert.Equal("InGame-ConfirmRetry-NoMoreLive-WeekenPack", GetPath(PathTypeIDWrap.FullPathIDType));
    }

    [Fact]
    public void A_loss_reaches_the_attribution_as_texts_with_its_reason_before_the_highest_level()
    {
        AttributionHelper.LogLoseMode("Rush", 4, "Quit", 30);
        Assert.Equal("""lose_mode {"mode_type":"Rush","level":"4","lose_type":"Quit","max_level":"30"}""",
            Assert.Single(Reports.Take("attribution")));
    }

    [Fact]
    public void The_engine_hears_of_a_purchase_with_the_second_in_which_it_was_made()
    {
        var sink = VantorAnalyticsCustomEvent.Instance;
        Host.Run(Game, 10);
        sink.LogEventIAP(TypeIAP.coin_299);
        var line = Assert.Single(Reports.Take("engine")).Split(' ', 2);
        var values = JsonElement.Parse(line[1]);
        Assert.Equal(("coin_299", "MainMenu"), (line[0], values.GetProperty("scene").GetString()));
        Assert.InRange(values.GetProperty("time").GetInt32(), Clock.RealTime - 2.1, Clock.RealTime);
    }

    private void StartService()
    {
        var answers = 0;
        AnalyticsServiceManager.Init(_ => answers++);
        Host.Run(Game, 0.2);
        Assert.Equal(1, answers);
    }

    /// <param name="isAvailable">Null makes it throw.</param>
    private sealed class Service(bool? isAvailable, bool refuses = false) : IAnalyticsService
    {
        public List<string> Events { get; } = [];

        public void CheckDependencies(Action<bool> onChecked) => onChecked(isAvailable ?? throw new InvalidOperationException());

        public void SetCrashUserID(string userID) { }

        public void EnableCollection(TimeSpan sessionTimeout) { }

        public void LogEvent(string eventName, params AnalyticsParameter[] parameters)
            => Events.Add(refuses ? throw new ArgumentException("The name is too long.") : eventName);
    }
}
