using System;
using System.IO;
using System.Linq;
using System.Numerics;
using Engine;
using Game.Tests.Level;
using Nimbril;
using Xunit;

namespace Game.Tests.MiniGames;

/// <summary>A player who has the puzzles.</summary>
public abstract class BrainOutTest : LevelFlowTest
{
    /// <summary>Below the events, whose popups and gifts would come in between.</summary>
    protected const int PlayerLevel = 25;

    /// <summary>A line for each puzzle: its number, then the deployers as row_column.</summary>
    private static readonly string[] _wins = File.ReadAllLines(System.IO.Path.Combine(AppContext.BaseDirectory, "PuzzleWins.txt"));

    protected BrainOutTest()
    {
        GamePrefs.UnlockBrainOut();
        GamePrefs.SetMaxLevel(PlayerLevel);
        GamePrefs.RatedUs = GamePrefs.PlayedTutorialMergeRainbowBus = true;
    }

    protected void Load(int puzzle, int tickets)
    {
        (GamePrefs.BrainOutMaxLevel, GamePrefs.BrainOutTickets, MainGame.LevelType) = (puzzle, tickets, LevelType.BrainOut);
        PlayAgain();
    }

    protected void Press(Cell cell)
    {
        var point = Camera.Main!.WorldToScreen(cell.Position);
        Host.Input.Down(point);
        Step();
        Host.Input.Up(point);
    }

    /// <summary>By taps on the board.</summary>
    protected void Solve()
    {
        var level = Level;
        foreach (var place in _wins[level.Level - 1].Split(' ').Skip(1).Select(static move => move.Split('_').Select(int.Parse).ToArray()))
        {
            Until(() => level.Interactable && UserInput.Enabled, $"a turn in puzzle {level.Level}");
            var moves = level.UsedMoves;
            Press(Nimbril.Board.Instance.GetCell(place[0], place[1])!);
            Until(() => level.UsedMoves > moves, $"move {moves + 1} of puzzle {level.Level}");
        }
        Until(() => level.IsEnded || PanelHelper.IsOpen<IAddMove>(), $"the end of puzzle {level.Level}");
    }
}

public sealed class BrainOutLevelsTests : BrainOutTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Every_puzzle_is_solved_by_its_recorded_taps_whatever_the_seed(ulong seed)
    {
        Chance.Seed(seed);
        for (var puzzle = 1; puzzle <= BrainOutConfig.MaxLevel; puzzle++)
        {
            Load(puzzle, tickets: 1);
            Solve();
            Assert.Equal((puzzle + 1, 0), (GamePrefs.BrainOutMaxLevel, Level.MoveController.Moves));
        }
    }

    /// <summary>Its board then comes in other colours, and so must the cars that it queues.</summary>
    [Fact]
    public void A_puzzle_that_keeps_no_colours_is_solved_by_the_same_taps()
    {
        const string path = "levels/Classic/BrainOut/8.txt";
        var text = FolderAssets.BesideProgram().ReadText(path)!;
        Assets.Add(path, text[..text.IndexOf(",r2:", StringComparison.Ordinal)] + "]");
        for (var seed = 1UL; seed <= 4; seed++)
        {
            Chance.Seed(seed);
            Load(8, tickets: 1);
            Solve();
            Assert.Equal(9, GamePrefs.BrainOutMaxLevel);
        }
    }

    [Fact]
    public void Random_taps_end_every_puzzle_without_an_error()
    {
        var random = new Random(1);
        for (var puzzle = 1; puzzle <= BrainOutConfig.MaxLevel; puzzle++)
        {
            Load(puzzle, tickets: 1);
            var board = Nimbril.Board.Instance;
            Until(() =>
            {
                Press(board.Deployers[random.Next(board.Deployers.Count)].Cell!);
                return Level.IsEnded || PanelHelper.IsOpen<IAddMove>();
            }, $"the end of puzzle {puzzle}");
        }
        Assert.DoesNotContain(Game.LogLines, static line => line.Level == LogLevel.Error);
    }
}

public sealed class BrainOutUnlockTests : LevelFlowTest
{
    [Fact]
    public void The_announcement_brings_the_first_tickets()
    {
        GamePrefs.JumpToLevel(RemoteConfig.BrainOutUnlockLevel + 1);
        GoHome();
        UntilPopup<IPopupUnlock>();
        Assert.Equal(0, GamePrefs.BrainOutTickets);
        SettleHome();
        Assert.Equal(BrainOutConfig.TicketUnlock, GamePrefs.BrainOutTickets);
    }
}

public sealed class BrainOutTests : BrainOutTest
{
    [Fact]
    public void A_solved_puzzle_is_paid_once_at_home_where_the_next_one_is_shown()
    {
        GamePrefs.BrainOutVideoChangeCarCount = 1;
        OpenFromHome();
        TapPart<IPopupBrainOut>("StartButton");
        UntilTurn(1);
        var coins = GamePrefs.Coins;
        Solve();
        Assert.Equal((4, 0, coins), (GamePrefs.BrainOutTickets, GamePrefs.BrainOutVideoChangeCarCount, GamePrefs.Coins));
        UntilPopup<IWin>();
        TapPart<IWin>("NextButton");
        Until(static () => MainMenu.Active, "the home screen");
        ClaimReward();
        UntilPopup<IPopupBrainOut>();
        Assert.Contains(Texts<IPopupBrainOut>(), static text => text == "Puzzle 02");
        SettleHome();
        GoHome(PlayerLevel);
        SettleHome();
        Assert.Equal(coins + Configs.GetBrainOutReward(1)![0].number, GamePrefs.Coins);
    }

    [Fact]
    public void A_win_that_is_closed_leads_to_the_map_and_not_to_the_next_puzzle()
    {
        Load(1, tickets: 1);
        Solve();
        UntilPopup<IWin>();
        TapPart<IWin>("CloseButton");
        Until(static () => MainMenu.Active, "the home screen");
        ClaimReward();
        Until(static () => MainMenu.Instance!.Visit.IsSettled, "the end of the visit's steps");
        Assert.Empty(OpenPopups);
    }

    [Theory]
    [InlineData("Tickets")]
    [InlineData("StartButton")]
    public void A_player_without_coins_for_tickets_is_left_alone_with_the_shop(string way)
    {
        GamePrefs.BrainOutTickets = GamePrefs.Coins = 0;
        OpenFromHome();
        GamePrefs.BrainOutTickets = 0;
        TapPart<IPopupBrainOut>(way);
        UntilPopup<IBuyBrainOutTicketMainMenu>();
        TapPart<IBuyBrainOutTicketMainMenu>("BuyButton");
        Host.Run(Game, 2);
        Assert.Equal(MainPanelID.ShopIAP, HomePanel.CurrentPage);
        Assert.Empty(OpenPopups);
        Assert.Equal("You need a few more coins for that.", Notice);
    }

    [Fact]
    public void Every_try_costs_a_ticket_and_without_one_the_retry_offers_more()
    {
        Load(2, tickets: 2);
        Fail();
        TapPart<IRetryAndHelp>("RetryButton");
        UntilTurn(2);
        Assert.Equal(0, GamePrefs.BrainOutTickets);

        Fail();
        TapPart<IRetryAndHelp>("RetryButton");
        UntilPopup<IBuyItemByCoin>();
        TapPart<IBuyItemByCoin>("CloseButton");
        UntilPopup<IRetryAndHelp>();
        TapPart<IRetryAndHelp>("RetryButton");
        Buy<IBuyItemByCoin>();
        UntilTurn(2);
        Assert.Equal(BrainOutConfig.TicketPerBuy - 1, GamePrefs.BrainOutTickets);
    }

    [Fact]
    public void Bought_moves_bring_cars_beyond_the_end_of_the_queue_and_cost_no_ticket()
    {
        GamePrefs.Coins = 1000;
        Load(2, tickets: 2);
        while (Level.MoveController.Moves > 0)
        {
            UntilTurn(2);
            Level.SetMoveCar(new MoveCarData(Nimbril.CarType.PurpleCar));
            var moves = Level.UsedMoves;
            Press(FindFreeCell());
            Until(() => Level.UsedMoves > moves, "the move");
        }
        UntilPopup<IAddMove>();
        TapPart<IAddMove>("KeepPlayingButton");
        UntilTurn(2);
        Deploy(FindFreeCell());
        Assert.Equal(1, GamePrefs.BrainOutTickets);
        Assert.DoesNotContain(Game.LogLines, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void A_player_who_is_offered_no_moves_loses_without_an_ad()
    {
        OverrideRemote("""{ "interstitial_seconds": 1, "interstitial_unlock_level": 1 }""");
        AdsHelper.Init();
        Load(2, tickets: 1);
        UserData.MaxLevel = 5;
        RunOutOfMoves();
        Until(static () => Level.IsEnded, "the loss");
        Assert.True(AdsHelper.CheckShowInterstitialOutOfMoves());
    }

    [Fact]
    public void A_restart_whose_tickets_are_refused_plays_on()
    {
        Load(2, tickets: 1);
        var level = Level;
        Messenger.Broadcast(EventID.SettingRestart);
        UntilPopup<IConfirmRestart>();
        TapPart<IConfirmRestart>("NegativeButton");
        UntilPopup<IBuyItemByCoin>();
        TapPart<IBuyItemByCoin>("CloseButton");
        Host.Run(Game, 1);
        Solve();
        Assert.Equal((level, 3, 0), (Level, GamePrefs.BrainOutMaxLevel, GamePrefs.BrainOutTickets));
    }

    [Fact]
    public void Play_without_a_ticket_offers_some_and_starts_only_when_they_are_bought()
    {
        GamePrefs.BrainOutTickets = 0;
        OpenFromHome();
        TapPart<IPopupBrainOut>("StartButton");
        UntilPopup<IBuyBrainOutTicketMainMenu>();
        TapPart<IBuyBrainOutTicketMainMenu>("CloseButton");
        UntilPopup<IPopupBrainOut>();
        TapPart<IPopupBrainOut>("StartButton");
        Buy<IBuyBrainOutTicketMainMenu>();
        UntilTurn(1);
        Assert.Equal((LevelType.BrainOut, BrainOutConfig.TicketPerBuy - 1), (MainGame.LevelType, GamePrefs.BrainOutTickets));
    }

    [Fact]
    public void A_broken_puzzle_is_named_costs_no_ticket_and_leads_back_to_the_map()
    {
        Assets.Add("levels/Classic/BrainOut/1.txt", "[a:29,g:");
        OpenFromHome();
        TapPart<IPopupBrainOut>("StartButton");
        Until(static () => MainGame.Active, "the board");
        UntilPopup<IPopupConfirm>();
        Assert.Equal(BrainOutConfig.TicketUnlock, GamePrefs.BrainOutTickets);
        Assert.Contains(Texts<IPopupConfirm>(), static text => text.Contains("level 1", StringComparison.Ordinal));
        Host.Input.Press(Key.Escape);
        Until(static () => MainMenu.Instance is { Visit.IsSettled: true }, "the map");
    }

    [Fact]
    public void After_the_last_puzzle_the_icon_opens_nothing()
    {
        GamePrefs.BrainOutMaxLevel = BrainOutConfig.MaxLevel + 1;
        GoHome(PlayerLevel);
        SettleHome();
        TapHome(nameof(IconBrainOut));
        Assert.Empty(OpenPopups);
    }

    [Theory]
    [InlineData(1, "Current Locked Locked Locked Locked")]
    [InlineData(12, "Completed Completed Current Locked Locked")]
    [InlineData(30, "Completed Completed Completed Current ComingSoon")]
    public void The_list_opens_at_the_next_puzzle_and_leads_back(int puzzle, string marks)
    {
        GamePrefs.BrainOutMaxLevel = puzzle;
        OpenFromHome();
        TapPart<IPopupBrainOut>("ViewButton");
        UntilPopup<IPopupBrainOutReward>();
        var window = Find(PanelHelper.GetInstance<IPopupBrainOutReward>()!.gameObject, "List");
        var seen = window.GetComponentsInChildren<ItemBrainOutReward>()
            .OrderBy(row => Math.Abs(GetMiddle(row.gameObject) - GetMiddle(window))).Take(5).OrderBy(static row => row.Level);
        Assert.Equal(marks, string.Join(' ', seen.Select(static row => row.GetComponentsInChildren<Transform>()
            .First(static part => part.Name is "Current" or "Locked" or "Completed" or "ComingSoon").Name)));
        TapPart<IPopupBrainOutReward>("OkButton");
        UntilPopup<IPopupBrainOut>();

        static float GetMiddle(GameObject part) => part.Rect!.ToWorld(new Vector3(part.Rect.Rect.Center, 0)).Y;
    }

    private void OpenFromHome()
    {
        GoHome(PlayerLevel);
        SettleHome();
        TapHome(nameof(IconBrainOut));
        UntilPopup<IPopupBrainOut>();
    }

    private void Fail()
    {
        RunOutOfMoves();
        UntilPopup<IAddMove>();
        TapPart<IAddMove>("CloseButton");
        UntilPopup<IRetryAndHelp>();
    }

    private void Buy<T>() where T : class, IBuyItem
    {
        GamePrefs.Coins = BrainOutConfig.TicketPrice;
        UntilPopup<T>();
        TapPart<T>("BuyButton");
        ClaimReward();
    }

    private static string[] Texts<T>() where T : class, Pellwright.IPopup
        => [.. PanelHelper.GetInstance<T>()!.gameObject.GetComponentsInChildren<UiText>().Select(static text => text.Text)];
}
