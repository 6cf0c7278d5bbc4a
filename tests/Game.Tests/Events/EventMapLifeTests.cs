using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

/// <summary>The rush, the adventure and the parking jam while the days pass and the game is started anew.</summary>
public sealed class EventMapLifeTests : EventLifeTest
{
    private const int AdventureLevel = 35;

    private static readonly TimeSpan _day = TimeSpan.FromDays(1) + TimeSpan.FromMinutes(1);

    /// <summary>Coins then come from the events alone.</summary>
    public EventMapLifeTests() => GamePrefs.WelcomeBackCount = int.MaxValue;

    private static bool IsOnMap => UserInput.Enabled && OpenPopups.LastOrDefault() is PopupEventMap or LevelInfo;

    protected override bool Answer(BasePopup popup)
    {
        if (popup is not (IRewardRush or IWin))
            return false;
        Host.Input.Press(Key.Enter);
        return true;
    }

    /// <summary>Leaves him on the home screen, in an edition that has just begun.</summary>
    private void Join(LevelType type)
    {
        if (type == LevelType.ParkingJam)
        {
            Begin(RemoteConfig.ParkingJamUnlockLevel + 1);
            VisitUntil(static () => GamePrefs.ParkingJamStarted);
            return;
        }
        ChallengeTest.UseOneBoard(Host.Assets, (path, board) => Assets.Add(path, board));
        Begin(AdventureLevel);
        Settle();
        if (GamePrefs.CurrentChallengeType.ToLevelType() != type)
            NextDay();
        Assert.Equal(type, GamePrefs.CurrentChallengeType.ToLevelType());
    }

    private void NextDay()
    {
        ComeBackAfter(_day);
        Settle();
    }

    private static void OpenMap(LevelType type)
    {
        var icon = PanelHelper.GetSagaIcon<BaseIconSaga>(null,
            type == LevelType.ParkingJam ? typeof(IParkingJam) : typeof(IPopupChallenge))!;
        Assert.True(icon.activeInHierarchy);
        icon.OnClickButton();
    }

    /// <summary>As the game is saved when a level has just been won.</summary>
    private static void MarkWon(LevelType type, int level)
    {
        if (type == LevelType.ParkingJam)
            (GamePrefs.ParkingJamCurrentLevel, GamePrefs.ParkingJamNextLevel) = (level, level + 1);
        else
            (RushManager.CurrentLevel, RushManager.NextLevel) = (level, level + 1);
    }

    /// <summary>Opens the map, wins this many levels on it, and goes home.</summary>
    private void Win(LevelType type, int count)
    {
        OpenMap(type);
        for (var won = 0; won < count; won++)
        {
            StartLevel();
            if (type == LevelType.ParkingJam)
            {
                LiveUntil(() => Game.Scenes.Active.Name == Scenes.ParkingJam && !TransitionManager.IsSwitching);
                MarkWon(type, ParkingJamController.Level);
                ParkingJamController.Quit();
            }
            else
            {
                LiveUntil(static () => MainGame.Active && Level.Interactable);
                WinAtOnce();
            }
            LiveUntil(static () => MainMenu.Active);
        }
        Settle();
    }

    private void StartLevel()
    {
        LiveUntil(static () => IsOnMap);
        Host.Run(Game, 0.4);
        if (OpenPopups.Last() is not LevelInfo)
        {
            var button = Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<LevelChallenge>())
                .Single(static button => button.Interactable);
            TapAt(button.transform.Position);
            Host.Run(Game, 0.6);
        }
        Tap(Find(OpenPopups.Last().gameObject, "StartButton"));
        Until(static () => !MainMenu.Active, "the level");
    }

    [Fact]
    public void Rush_and_adventure_take_turns_day_by_day_and_a_restart_within_the_day_keeps_the_place()
    {
        Join(LevelType.Rush);
        var coins = GamePrefs.Coins;
        Win(LevelType.Rush, 3);
        ComeBackAfter(TimeSpan.FromHours(2));
        Settle();
        Win(LevelType.Rush, 2);
        Assert.Equal((6, coins + 10), (RushManager.CurrentLevel, GamePrefs.Coins));

        NextDay();
        Assert.Equal((ChallengeType.Adventure, Configs.MaxTickets), (GamePrefs.CurrentChallengeType, GamePrefs.Tickets));
        Win(LevelType.Adventure, 3);
        Assert.Equal((4, coins + 20, Configs.MaxTickets - 3), (RushManager.CurrentLevel, GamePrefs.Coins, GamePrefs.Tickets));

        NextDay();
        Assert.Equal((ChallengeType.Rush, 1, coins + 20), (GamePrefs.CurrentChallengeType, RushManager.NextLevel, GamePrefs.Coins));
        Assert.False(RushManager.IsFreeRewardClaimed(0));
    }

    [Fact]
    public void Ten_levels_a_day_pay_for_the_whole_parking_jam_and_the_next_week_brings_another()
    {
        // The medal race would add its prize to the coins.
        var shipped = Host.Assets.ReadText("config/remote.json")!;
        Assets.Add("config/remote.json", shipped.Replace("\"tournament_enabled\": true", "\"tournament_enabled\": false"));
        Join(LevelType.ParkingJam);
        var (coins, edition) = (GamePrefs.Coins, GamePrefs.ParkingJamId);
        for (var day = 0; day < 7; day++)
        {
            WinLevels(10);
            Settle();
            var left = ParkingJamConfig.TotalLevel + 1 - GamePrefs.ParkingJamNextLevel;
            Win(LevelType.ParkingJam, Math.Min(left, GamePrefs.ParkingJamTickets / ParkingJamConfig.TicketPerPlay));
            Assert.Equal(edition, GamePrefs.ParkingJamId);
            NextDay();
        }
        VisitUntil(() => GamePrefs.ParkingJamId > edition);
        Assert.Equal((coins + 125, 1, 15), (GamePrefs.Coins, GamePrefs.ParkingJamNextLevel, GamePrefs.ParkingJamTickets));
    }

    [Theory]
    [InlineData(LevelType.Rush, 5, 10)]
    [InlineData(LevelType.Adventure, 3, 10)]
    [InlineData(LevelType.ParkingJam, 3, 10)]
    public void The_present_of_a_stage_comes_exactly_once_whenever_the_game_is_killed(LevelType type, int level, int present)
    {
        Join(type);
        var coins = GamePrefs.Coins;
        MarkWon(type, level);
        var results = KillAtEveryFrame(() => Win(type, 0), () =>
        {
            Settle();
            Win(type, 0);
            return GamePrefs.Coins;
        });
        Assert.Equal([coins + present], results);
    }

    [Theory]
    [InlineData(LevelType.Rush, 10, 10 + 15)]
    [InlineData(LevelType.Adventure, 6, 10 + 20)]
    [InlineData(LevelType.ParkingJam, 6, 10 + 15)]
    public void After_two_months_away_what_was_earned_is_paid_once_and_another_edition_runs(LevelType type, int level, int presents)
    {
        Join(type);
        var (coins, edition) = (GamePrefs.Coins, GamePrefs.ParkingJamId);
        MarkWon(type, level);
        ComeBackAfter(TimeSpan.FromDays(61));
        VisitUntil(() => type != LevelType.ParkingJam || GamePrefs.ParkingJamId > edition);
        Assert.Contains(typeof(IReward), Seen);

        ComeBackAfter(TimeSpan.Zero);
        Settle();
        Win(type, 0);
        Assert.Equal((coins + presents, 1, 1), (GamePrefs.Coins, RushManager.NextLevel, GamePrefs.ParkingJamNextLevel));
        Assert.False(RushManager.IsRushEnded || GamePrefs.ParkingJamOver);
    }

    [Fact]
    public void During_a_season_the_levels_and_the_present_of_a_challenge_earn_its_points()
    {
        Join(LevelType.Rush);
        GamePrefs.SetMaxLevel(RemoteConfig.LevelUnlockSeason);
        VisitUntil(HasIcon<ISeasonPass>);
        MarkWon(LevelType.Rush, 4);
        Win(LevelType.Rush, 1);
        var tuning = SeasonConfigsAssetBundle.Instance!;
        Assert.Equal(tuning.ChallengeLevelPoint + tuning.GetChallengeZoneReward(0), GamePrefs.SeasonPoints);
    }

    [Fact]
    public void Tickets_that_are_bought_at_the_counter_of_the_map_show_there()
    {
        Join(LevelType.ParkingJam);
        GamePrefs.Coins = Configs.ParkingJamTicketBuyCoins;
        var tickets = GamePrefs.ParkingJamTickets + Configs.ParkingJamTicketBuyAmount;
        OpenMap(LevelType.ParkingJam);
        LiveUntil<IPopupMinEvent>();
        var counter = Find(OpenPopups.Last().gameObject, "Tickets");
        Tap(counter);
        UntilPopup<IBuyItemByCoin>();
        Host.Run(Game, 0.5);
        TapPart<IBuyItemByCoin>("BuyButton");
        ClaimReward();
        LiveUntil<IPopupMinEvent>();
        Assert.Equal((tickets, tickets), (GamePrefs.ParkingJamTickets, counter.GetComponent<UserParkingTicket>()!.CurrentValue));
        Settle();
    }

    [Fact]
    public void Won_tickets_fly_to_the_icon_of_the_parking_jam()
    {
        Join(LevelType.ParkingJam);
        var (tickets, landed) = (GamePrefs.ParkingJamTickets, 0);
        WinLevels(2);
        Messenger.AddListener<ItemType, int>(EventID.ItemChanged, (type, count) => landed += type == ItemType.ParkingJamTicket ? count : 0);
        Settle();
        Assert.InRange(landed, 10, 20);
        Assert.Equal((tickets + landed, 0), (GamePrefs.ParkingJamTickets, MainMenu.ParkingJamTickets));
    }

    [Fact]
    public void A_game_that_is_left_open_gets_the_icon_of_the_next_parking_jam()
    {
        Join(LevelType.ParkingJam);
        var edition = GamePrefs.ParkingJamId;
        // This one ends days before the next is announced.
        GamePrefs.ParkingJamEndTime = TimeHelper.Now;
        VisitUntil(static () => GamePrefs.ParkingJamEnded);
        Assert.False(HasIcon<IParkingJam>());
        LetPass(TimeSpan.FromDays(7));
        VisitUntil(() => GamePrefs.ParkingJamId > edition);
        Assert.True(HasIcon<IParkingJam>());
    }
}
