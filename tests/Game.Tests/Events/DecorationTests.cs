using System;
using System.IO;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Events;

public sealed class DecorationTests : EventLifeTest
{
    private const string Tuning = "bundles/decosimulation_configs/DecoSimulationConfigsAssetBundle.json";
    private const int Wheel = 0, Circus = 1;

    /// <summary>
    /// The lesson builds the circus for 10 of its 10 points. Every stage has a bit of its own in the count of clowns, which nothing
    /// else gives to this player.
    /// </summary>
    private const string SmallFair = """
        { "upgradeDatas": [
            { "Name": "Wheel", "Datas": [{ "Cost": 30 }, { "Cost": 60 }] },
            { "Name": "Circus", "Datas": [{ "Cost": 10 }, { "Cost": 20 }] }],
          "firstReward": { "Item1": "EventItem|10" }, "rewardPoints": [20, 30, 100, 110],
          "rewards": [{ "Item": "Clown|1" }, { "Item": "Clown|2" }, { "Item": "Clown|4" }, { "Item": "Clown|8" }] }
        """;

    private static GameObject Frame => PanelHelper.GetInstance<IPopupDecoSimulation>()!.gameObject;

    private static GameObject Map => PanelHelper.GetInstance<IDecoSimulationSaga>(parent: null)!.gameObject;

    private static string[] Prices
        => [.. Map.GetComponentsInChildren<WorldText>().Where(static text => text.Name == "Cost").Select(static text => text.Text)];

    private static int GiftBoxes => Frame.GetComponentsInChildren<ItemRewardEventDecoration>().Count();

    private static (int Points, int Wheel, int Clowns) State
        => (GamePrefs.DecoSimulationPoints, GamePrefs.GetDecoObjectLevel(Wheel), GamePrefs.Clowns);

    private int RestCount => Game.LogLines.Count(static line => line.Text == "Fair ready");

    /// <summary>The events that open earlier would only make him wait for his turn.</summary>
    private void Arrive(string? tuning, bool isAlone = true)
    {
        if (tuning is not null)
            Assets.Add(Tuning, tuning);
        if (isAlone)
        {
            File.WriteAllText(System.IO.Path.Combine(Host.Folders.Data, "remote.json"), """
                { "season_enabled": false, "tournament_enabled": false, "parking_jam_enabled": false, "rollandwin_enabled": false }
                """);
        }
        Begin(RemoteConfig.LevelUnlockDecoSimulation);
    }

    /// <summary>Leaves him on the map of the small fair, after its lesson.</summary>
    private void Join(int points)
    {
        Arrive(SmallFair);
        VisitUntil(static () => GamePrefs.DecoSimulationStarted);
        (GamePrefs.DecoSimulationPoints, GamePrefs.Clowns) = (points, 0);
        OpenMap();
    }

    /// <summary>Deals with all that follows, until he is left alone with the fair.</summary>
    private void Do(Action act)
    {
        var before = RestCount;
        act();
        LiveUntil(() => RestCount > before);
    }

    private void OpenMap() => Do(PanelHelper.GetSagaIcon<IconSimulation>(null, typeof(IPopupDecoSimulation))!.OnClickButton);

    private void Touch(int index) => TapAt(Find(Map, DecoPlot.All[index].Name).transform.Position);

    private void Build(int index)
    {
        Do(() => Touch(index));
        Do(() => Tap(Find(Frame, "BuildButton")));
    }

    [Fact]
    public void Ten_levels_a_day_build_most_of_the_fair_and_then_the_next_begins()
    {
        Arrive(tuning: null, isAlone: false);
        VisitUntil(static () => GamePrefs.DecoSimulationStarted);
        Assert.Equal([typeof(IPopupStartDecoSimulation), typeof(IPopupDecoSimulation), typeof(IReward)],
            Seen.SkipWhile(static popup => popup != typeof(IPopupStartDecoSimulation)).Distinct().Take(3));
        Assert.Equal((20, 1), (GamePrefs.DecoSimulationPoints, GamePrefs.GetDecoObjectLevel(DecoPlot.TutorialIndex)));
        Assert.Equal((true, false), (Seen.Contains(typeof(IPopupHowToPlay)), Seen.Contains(typeof(IDecoSimulationOffer))));
        VisitUntil(() => Seen.Contains(typeof(IDecoSimulationOffer)));
        var id = GamePrefs.DecoSimulationSaveData.Id;

        var reminders = 0;
        for (var day = 0; day < 13; day++)
        {
            ComeBackAfter(TimeSpan.FromDays(day == 0 ? 0 : 1));
            Settle();
            WinLevels(10);
            Settle();
            reminders += Seen.Count(static popup => popup == typeof(IPopupDuringEvent));
            OpenMap();
            while (Enumerable.Range(0, 5).Where(CanBuild).ToList() is [var index, ..])
                Build(index);
            Settle();
        }
        Assert.InRange(reminders, 6, 12);
        Assert.InRange(GamePrefs.DecoSimulationRewardPoints, 740, 1000);
        Assert.False(GamePrefs.HasDecoSimulationReward());
        Assert.Equal(GamePrefs.DecoSimulationTotalPoints, GamePrefs.DecoSimulationRewardPoints + GamePrefs.DecoSimulationPoints);

        ComeBackAfter(TimeSpan.FromDays(2));
        VisitUntil(static () => GamePrefs.DecoSimulationStarted);
        Assert.Equal((id + 1, 20, 0, 10), (GamePrefs.DecoSimulationSaveData.Id, GamePrefs.DecoSimulationPoints,
            GamePrefs.GetDecoObjectLevel(Wheel), GamePrefs.DecoSimulationRewardPoints));

        static bool CanBuild(int index)
            => !GamePrefs.GetUpgradeDecoSimulationCost(index, out var cost) && cost <= GamePrefs.DecoSimulationPoints;
    }

    [Fact]
    public void Escape_leads_out_of_the_lesson_which_comes_again_at_the_next_opening()
    {
        Arrive(SmallFair);
        LiveUntil<IPopupStartDecoSimulation>();
        LiveUntil(() => Game.LogLines.Any(static line => line.Text == "Fair lesson waits"));
        Host.Input.Press(Key.Escape);
        Settle();
        Assert.Equal((0, 0), (GamePrefs.DecoSimulationPoints, GamePrefs.GetDecoObjectLevel(Circus)));
        OpenMap();
        Assert.Equal(1, GamePrefs.GetDecoObjectLevel(Circus));
    }

    [Fact]
    public void A_build_pays_one_stage_and_the_last_build_all_that_are_left()
    {
        Join(points: 115);
        Assert.Equal(["30", "20"], Prices);
        Build(Wheel);
        Assert.Equal(((85, 1, 1), 3), (State, GiftBoxes));
        Assert.Equal("1/2", Find(Frame, "Count").GetComponent<UiText>()!.Text);

        Build(Circus);
        Assert.Equal(((65, 1, 3), 2), (State, GiftBoxes));
        Assert.Equal(["60"], Prices);
        Touch(Circus);
        Host.Run(Game, 0.5);
        Assert.DoesNotContain(Frame.GetComponentsInChildren<Transform>(), static part => part.Name == "BuildButton");

        Build(Wheel);
        Assert.Equal(((5, 2, 15), 4, 110), (State, GiftBoxes, GamePrefs.DecoSimulationRewardPoints));
        Assert.Equal("5", Find(Find(Frame, "Points"), "Text").GetComponent<UiText>()!.Text);
        // The last of its parts, though it has but two levels.
        Assert.NotNull(FindOrNull(Find(Map, "Wheel"), $"Part{DecoPlot.All[Wheel].Parts.Length - 1}"));
        Assert.Equal((true, false), (GamePrefs.WonDecoSimulation, GamePrefs.CanCollectDecoSimulationPoint));

        Assert.False(Manager.GetWinPoints(LevelType.Saga, GamePrefs.MaxLevel, out _, out _));
        Manager.AddWinPoints(LevelType.Saga, GamePrefs.MaxLevel, 5);
        Assert.Equal(5, GamePrefs.DecoSimulationPoints);
    }

    [Fact]
    public void A_tap_hurries_the_build_that_it_falls_into_and_no_later_one()
    {
        Arrive(tuning: null);
        VisitUntil(static () => GamePrefs.DecoSimulationStarted);
        // The stages' rewards would be timed too.
        GamePrefs.SetDecoSimulationRewardPoints(500);
        GamePrefs.DecoSimulationPoints = 100;
        OpenMap();
        var (hurried, usual) = (TimeBuild(Wheel, isTapped: true), TimeBuild(Circus, isTapped: false));
        Assert.InRange(usual - hurried, 2, 4);
        Assert.Equal((30, 1), (GamePrefs.DecoSimulationPoints, GamePrefs.GetDecoObjectLevel(Wheel)));

        double TimeBuild(int index, bool isTapped)
        {
            Do(() => Touch(index));
            var start = Clock.RealTime;
            Do(() =>
            {
                Tap(Find(Frame, "BuildButton"));
                Host.Run(Game, 0.5);
                if (isTapped)
                    Touch(Circus);
            });
            return Clock.RealTime - start;
        }
    }

    [Fact]
    public void Too_few_points_lead_to_the_next_level_whose_points_fly_to_the_icon()
    {
        Join(points: 29);
        Do(() => Touch(Wheel));
        Tap(Find(Frame, "BuildButton"));
        LiveUntil<IBaseLevelInfo>();
        Assert.Equal((29, 0, 0), State);
        Assert.Contains(" 1. ", Notice);

        Tap(Find(OpenPopups.Last().gameObject, "StartButton"));
        LiveUntil(static () => MainGame.Active && Level.Interactable);
        WinAtOnce();
        LiveUntil(static () => MainMenu.Active);
        LiveUntil(static () => RewardFlights.IsFlying);
        Settle();
        Assert.InRange(GamePrefs.DecoSimulationPoints, 34, 39);
    }

    [Fact]
    public void The_frame_comes_back_after_a_refill_of_lives_that_was_declined()
    {
        Join(points: 0);
        LetPass(TimeSpan.FromHours(5));
        GamePrefs.AddFreeLives(-GamePrefs.Lives);
        Do(() => Touch(Wheel));
        Tap(Find(Frame, "BuildButton"));
        LiveUntil<IBaseLevelInfo>();
        Do(() => Tap(Find(OpenPopups.Last().gameObject, "StartButton")));
        Assert.Contains(typeof(IBuyLiveMainMenu), Seen);
        Assert.Equal(1, Find(Frame, PopupClips.Body).GetComponent<CanvasGroup>()!.Alpha);
        Settle();
    }

    [Fact]
    public void Leaving_the_offer_for_the_shop_keeps_the_stage_for_the_next_opening()
    {
        Join(points: 20);
        Settle();
        WinLevels(0);
        Settle();
        OpenMap();
        Do(() => Touch(Circus));
        Tap(Find(Frame, "BuildButton"));
        LiveUntil<IDecoSimulationOffer>();
        ((CurrentCoinInOffer)PanelHelper.GetInstance<ICurrentCoinInOffer>()!).ClickAddCoin();
        Host.Run(Game, 2);
        Assert.Equal((true, false, 0), (UserInput.Enabled, Map.ActiveSelf, GamePrefs.Clowns));

        OpenMap();
        Assert.Equal((0, 0, 3), State);
    }

    [Fact]
    public void Both_packs_raise_the_lives_and_end_the_offer()
    {
        Join(points: 0);
        Settle();
        var lives = GamePrefs.MaxLives;
        PanelHelper.GetSagaIcon<IconDecoSimulationOffer>(null, typeof(IDecoSimulationOffer))!.OnClickButton();
        foreach (var pack in (string[])["Pack0", "Pack1"])
        {
            LiveUntil<IDecoSimulationOffer>();
            Tap(Find(Find(OpenPopups.Last().gameObject, pack), "BuyButton"));
            AnswerStore();
            LiveUntil<IReward>();
        }
        Settle();
        Assert.Equal((lives + 6, false), (GamePrefs.MaxLives, HasIcon<IDecoSimulationOffer>()));
    }

    [Fact]
    public void Closing_the_game_during_a_build_loses_nothing_and_doubles_nothing()
    {
        Join(points: 30);
        Assert.Equal([(30, 0, 0), (0, 1, 3)], KillAtEveryFrame(() => Build(Wheel), () =>
        {
            Settle();
            OpenMap();
            return State;
        }));
    }

    [Fact]
    public void The_lesson_holds_all_other_buttons_only_while_it_waits()
    {
        Join(points: 0);
        Assert.False(UserInput.BlockOtherButtons);
        GamePrefs.DecoSimulationPlayedTutorial2 = false;
        Map.GetComponent<IChallenge>()!.OnShowCompleted();
        Until(static () => UserInput.BlockOtherButtons, "the lesson");
        Assert.DoesNotContain(Frame.GetComponentsInChildren<BaseButton>(includeInactive: true), static button => button.Clickable);
        Host.Input.Press(Key.Enter);
        Step();
        Assert.False(UserInput.BlockOtherButtons);
    }

    [Fact]
    public void Closing_the_game_during_the_lesson_gives_its_points_once()
    {
        Arrive(SmallFair);
        Assert.Equal([(10, 0, 1)], KillAtEveryFrame(() => VisitUntil(static () => GamePrefs.DecoSimulationStarted), () =>
        {
            VisitUntil(HasIcon<IPopupDecoSimulation>);
            PanelHelper.ShowPopupDecoSimulation(null);
            LiveUntil<IPopupDecoSimulation>();
            Settle();
            return (GamePrefs.DecoSimulationTotalPoints, GamePrefs.DecoSimulationPoints, GamePrefs.GetDecoObjectLevel(Circus));
        }));
    }

    [Fact]
    public void Its_frame_can_be_exhibited_while_a_fair_runs()
    {
        Join(points: 0);
        ComeBackAfter(TimeSpan.FromMinutes(1));
        Settle();
        var path = Game.Types.With<PopupAttribute>().Single(static found => found.Item1 == typeof(PopupDecoSimulation)).Item2.Path;
        var frame = Resources.Load<GameObject>(path)!.Copy(PoolManager.instance._ParentPopup);
        frame.GetComponent<IExhibit>()!.Exhibit();
        for (var i = 0; i < 40; i++)
            Step(0.1);
        Assert.True(GamePrefs.DuringDecoSimulation && frame.ActiveSelf && UserInput.Enabled);
        Assert.DoesNotContain(Game.LogLines, static line => line.Level >= LogLevel.Warning);
    }

    [Fact]
    public void When_it_ends_on_the_map_the_points_can_still_be_spent()
    {
        Join(points: 20);
        LetPass(GamePrefs.DecoSimulationEndTime!.Value - TimeHelper.Now + TimeSpan.FromMinutes(1));
        Seen.Clear();
        Build(Circus);
        Assert.Equal((0, 0, 1), State);
        Assert.DoesNotContain(typeof(IDecoSimulationOffer), Seen);
        Settle();
        Assert.False(HasIcon<IPopupDecoSimulation>() || HasIcon<IDecoSimulationOffer>());
    }

    [Fact]
    public void After_two_months_away_what_was_earned_is_paid_before_the_next_fair_begins()
    {
        Join(points: 30);
        Build(Wheel);
        var id = GamePrefs.DecoSimulationSaveData.Id;

        Assets.Add(Tuning, "{");
        AssetBundleConfigs.ClearDecoSimulation();
        ComeBackAfter(TimeSpan.FromDays(60));
        Settle();
        Assert.Equal((id, 1), (GamePrefs.DecoSimulationSaveData.Id, GamePrefs.Clowns));

        Assets.Add(Tuning, SmallFair);
        VisitUntil(() => GamePrefs.DecoSimulationSaveData.Id > id);
        Assert.Equal((id + 4, 3), (GamePrefs.DecoSimulationSaveData.Id, GamePrefs.Clowns));
    }

    [Fact]
    public void A_broken_bundle_hides_the_fair_and_its_points_wait_for_it()
    {
        Arrive("{");
        VisitUntil(static () => GamePrefs.DuringDecoSimulation);
        Assert.False(HasIcon<IPopupDecoSimulation>() || HasIcon<IDecoSimulationOffer>());
        Assert.Contains(Game.LogLines, static line => line.Text.Contains("bundle decosimulation_configs"));
        Manager.AddWinPoints(LevelType.Saga, 1, 25);

        Assets.Add(Tuning, SmallFair);
        VisitUntil(static () => GamePrefs.DecoSimulationPlayedTutorial2);
        Assert.Equal((true, 25), (HasIcon<IPopupDecoSimulation>(), GamePrefs.DecoSimulationPoints));
    }

    [Fact]
    public void The_icon_is_marked_when_the_points_pay_for_the_cheapest_thing()
    {
        Arrive(SmallFair);
        VisitUntil(static () => GamePrefs.DecoSimulationStarted);
        GamePrefs.DecoSimulationPoints = 19;
        Assert.False(IconSaysSomethingWaits<IPopupDecoSimulation>());
        GamePrefs.DecoSimulationPoints = 20;
        Assert.True(IconSaysSomethingWaits<IPopupDecoSimulation>());
    }
}
