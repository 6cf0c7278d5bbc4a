using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Level;

/// <summary>From the first picture on, as a new player sees it.</summary>
public sealed class LevelFlowTests : GameTest
{
    public LevelFlowTests()
        : base(withShippedAssets: true)
    {
        Game.Scenes.Load(Scenes.Loading);
        UntilTurn(1);
    }

    private static MainGame Level => MainGame.Instance;

    private void Until(Func<bool> condition, string what)
    {
        for (var frame = 0; !condition(); frame++)
        {
            Assert.True(frame < 6000, $"Never came: {what}\n{string.Join('\n', Game.LogLines.Select(static line => line.Text))}");
            Step();
        }
    }

    private void UntilTurn(int level)
        => Until(() => MainGame.Active && Level.Level == level && Level.Interactable, $"a turn in level {level}");

    private void UntilPopup<T>() where T : class, IPopup
        => Until(() => PanelHelper.GetInstance<T>() is { } popup && popup.gameObject.ActiveInHierarchy && UserInput.Enabled,
            typeof(T).Name);

    private void TapPart<T>(string name) where T : class, IPopup
        => Tap(PanelHelper.GetInstance<T>()!.gameObject.GetComponentsInChildren<Transform>().First(part => part.Name == name).gameObject);

    /// <summary>As the hints say.</summary>
    private void Win()
    {
        var level = Level;
        while (!level.IsEnded)
        {
            var cell = Nimbril.Board.Instance.GetHint(level.CurrentCarType.GetEntityColor(), isSmart: true, out _, []);
            Assert.NotNull(cell);
            Deploy(cell);
        }
    }

    private void Deploy(Cell cell)
    {
        var level = Level;
        level.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
        Until(() => level.Interactable || level.IsEnded, "the end of the turn");
    }

    /// <summary>However hard the level is: all that its goal counts is there.</summary>
    private void WinAtOnce()
    {
        for (var left = Level.LevelData.TargetCount; left > 0; left--)
        {
            MainGameEvent.BroadcastTarget(Level.LevelData.TargetType);
            TargetController.Instance!.OnTargetCollected();
        }
        Deploy(FindFreeCell());
    }

    private static Cell FindFreeCell()
        => Nimbril.Board.Instance.Deployers.Select(static deployer => deployer.Cell!).First(static cell => !cell.HasObject);

    [Fact]
    public void A_win_is_kept_at_once_and_opens_the_next_level()
    {
        var coins = GamePrefs.Coins;
        Win();
        Assert.Equal((2, 2), (GamePrefs.MaxLevel, GamePrefs.CurrentLevel));
        Assert.True(GamePrefs.Coins > coins);
        Assert.True(GamePrefs.GetStar(1) >= 0);

        UntilPopup<IWin>();
        Assert.Equal(0, Level.MoveController.Moves);
        Assert.Equal(Level.Score, GamePrefs.GetScores(1));
        Assert.Equal(Level.LevelData.GetStars(Level.Score), GamePrefs.GetStar(1));
        TapPart<IWin>("NextButton");
        UntilTurn(2);
    }

    [Fact]
    public void The_booster_for_a_hard_level_is_shown_beside_the_coins()
    {
        GamePrefs.SetMaxLevel(10);
        Game.Scenes.Load(Scenes.Loading);
        UntilTurn(10);
        var jokers = GamePrefs.Jokers;
        WinAtOnce();
        Assert.Equal(jokers + 1, GamePrefs.Jokers);
        UntilPopup<IWin>();
        var shown = PanelHelper.GetInstance<IWin>()!.gameObject.GetComponentsInChildren<UiText>().Select(static text => text.Text);
        Assert.Contains("+1", shown);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, Configs.ChangeCarBuyAmount)]
    public void A_booster_that_has_run_out_is_sold_to_those_who_have_the_coins(int spareCoins, int bought)
    {
        GamePrefs.SetMaxLevel(12);
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.Joker);
        Game.Scenes.Load(Scenes.Loading);
        UntilTurn(12);
        var coins = GamePrefs.Coins = Configs.ChangeCarBuyCoins + spareCoins;
        Level.OnBoosterClicked(BoosterType.ChangeCar);
        UntilPopup<IBuyBooster>();
        Host.Run(Game, 1);
        TapPart<IBuyBooster>("BuyButton");
        Host.Run(Game, 1);

        Assert.Equal((bought, bought > 0 ? 0 : coins), (GamePrefs.GetBoosterCount(BoosterType.ChangeCar), GamePrefs.Coins));
        Assert.Equal(bought == 0, PanelHelper.IsOpen<IBuyBooster>());
        var button = Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<BoosterButton>())
            .Single(static button => button.Type == BoosterType.ChangeCar);
        Assert.Equal($"{bought}", button.CountText.Text);
    }

    [Fact]
    public void The_end_of_a_level_waits_for_open_settings()
    {
        for (var left = Level.LevelData.TargetCount; left > 0; left--)
            MainGameEvent.BroadcastTarget(Level.LevelData.TargetType);
        var cell = FindFreeCell();
        Level.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
        ButtonSettingIngame.OnClick();
        for (var frame = 0; frame < 600; frame++)
            Step();
        Assert.Equal((false, true), (Level.IsEnded, PanelHelper.IsOpen<ISettingInGame>()));
        TapPart<ISettingInGame>("CloseButton");
        Until(() => Level.IsEnded, "the win");
        ButtonSettingIngame.OnClick();
        Assert.False(PanelHelper.IsOpen<ISettingInGame>());
    }

    [Fact]
    public void The_newest_level_earns_points_for_the_running_event()
    {
        Assets.Add("config/remote.json", """{ "tournament_unlock_level": 1 }""");
        RemoteConfig.Init(true, null);
        Step(0.1);
        EasterRaceConfigsAssetBundle.Instance = new();
        GamePrefs.TournamentState = TournamentState.Introduced;
        PlayAgain();
        var points = MainGame.WinPoints;
        Assert.True(points > 0);
        Win();
        Assert.Equal(points, GamePrefs.TournamentRankingPoints);
        UntilPopup<IWin>();
        Assert.Equal((0, points), (MainGame.WinPoints, MainMenu.TournamentPoints));
    }

    [Fact]
    public void What_the_player_takes_along_helps_once()
    {
        GamePrefs.AddMoves = 2;
        MainGame.SetBeginItem(BeginItemType.AddMove, true);
        MainGame.SetBeginItem(BeginItemType.NextCar, true);
        MainGame.SetBeginItem(BeginItemType.NextCar, false);
        MainGame.UseBeginItem();
        var moves = Level.MoveController.Moves;
        PlayAgain();
        Assert.Equal((moves + Configs.MovesPerItemAddmoves, 1, false), (Level.MoveController.Moves, GamePrefs.AddMoves, Level.HasNextCar));
        PlayAgain();
        Assert.Equal(moves, Level.MoveController.Moves);
    }

    [Fact]
    public void A_broken_level_is_named_and_left_out()
    {
        GamePrefs.SetMaxLevel(2);
        Assets.Add("levels/Classic/Levels/2.txt", "[a:29,");
        Game.Scenes.Load(Scenes.MainGame);
        UntilPopup<IPopupConfirm>();
        Assert.Contains(PanelHelper.GetInstance<IPopupConfirm>()!.gameObject.GetComponentsInChildren<UiText>(),
            static text => text.Text == "Can't load level 2!");
        TapPart<IPopupConfirm>("OkButton");
        UntilTurn(3);
        Assert.Equal(2, GamePrefs.MaxLevel);
    }

    private void PlayAgain()
    {
        var old = Level;
        Game.Scenes.Load(Scenes.MainGame);
        Until(() => MainGame.Active && Level != old && Level.Interactable, "another try");
    }

    /// <summary>Other levels of the saga come again, under one number.</summary>
    [Fact]
    public void Behind_the_last_level_the_game_goes_on()
    {
        var end = Configs.MAX_LEVEL + 1;
        GamePrefs.SetMaxLevel(end);
        Game.Scenes.Load(Scenes.Loading);
        UntilPopup<ILevelMessage>();
        TapPart<ILevelMessage>("ContinueButton");
        UntilTurn(end);
        var (stars, played) = (GamePrefs.TotalStars, GamePrefs.MasterCurrentLevel);
        Assert.Equal(played, Level.Sublevel);
        WinAtOnce();
        Assert.Equal((end, stars), (GamePrefs.MaxLevel, GamePrefs.TotalStars));
        UntilPopup<IWin>();
        TapPart<IWin>("NextButton");
        UntilTurn(end);
    }

    [Fact]
    public void A_lost_level_behind_the_last_one_has_no_number()
    {
        GamePrefs.SetMaxLevel(Configs.MAX_LEVEL + 1);
        Game.Scenes.Load(Scenes.Loading);
        UntilPopup<ILevelMessage>();
        TapPart<ILevelMessage>("ContinueButton");
        UntilTurn(Configs.MAX_LEVEL + 1);
        Lose();
        UntilPopup<IRetryAndHelp>();
        Assert.Contains(PanelHelper.GetInstance<IRetryAndHelp>()!.gameObject.GetComponentsInChildren<UiText>(),
            static text => text.Text == "Master Level");
    }

    [Fact]
    public void Moves_can_be_bought_and_a_lost_level_is_tried_again()
    {
        GamePrefs.Coins = 10_000;
        RunOutOfMoves();
        // It is spent when the car arrives.
        Assert.Equal(1, Level.MoveController.Moves);
        UntilPopup<IAddMove>();
        TapPart<IAddMove>("KeepPlayingButton");
        Until(() => Level.Interactable, "the bought moves");
        Assert.Equal((Configs.NoMoreMovesAddMoves, 10_000 - Configs.GetNoMoreMovesCoins(0)), (Level.MoveController.Moves, GamePrefs.Coins));

        RunOutOfMoves();
        UntilPopup<IAddMove>();
        TapPart<IAddMove>("CloseButton");
        UntilPopup<IRetry>();
        Assert.Equal(1, GamePrefs.MaxLevel);
        var lost = Level;
        TapPart<IRetry>("RetryButton");
        Until(() => MainGame.Active && Level != lost && Level.Interactable, "another try");
        Assert.Equal(Level.LevelData.MoveCount, Level.MoveController.Moves);
    }

    /// <summary>At a hard level, and further on in the saga.</summary>
    [Fact]
    public void Who_loses_later_levels_finds_more_help()
    {
        const int Hard = 10;
        GamePrefs.SetMaxLevel(Hard);
        GamePrefs.JokerUnlocked = true;
        Game.Scenes.Load(Scenes.MainGame);
        UntilTurn(Hard);
        GamePrefs.Coins = 1000;
        var moves = Level.LevelData.MoveCount;
        RunOutOfMoves();
        UntilPopup<IAddMoveOption>();
        TapPart<IAddMoveOption>("ManyMovesButton");
        Until(() => Level.Interactable, "the bought moves");
        Assert.Equal((12, 820), (Level.MoveController.Moves, GamePrefs.Coins));

        Lose();
        UntilPopup<IRetryAndHelp>();
        Assert.DoesNotContain(PanelHelper.GetInstance<IRetryAndHelp>()!.gameObject.GetComponentsInChildren<Transform>(),
            static part => part.Name == "CloseButton");
        var lost = Level;
        TapPart<IRetryAndHelp>("HelpButton");
        Until(() => MainGame.Active && Level != lost && Level.Interactable, "another try");
        Assert.Equal((moves + Configs.MovesPerItemAddmoves, 770), (Level.MoveController.Moves, GamePrefs.Coins));

        Lose();
        UntilPopup<ILoseReward>();
        TapPart<ILoseReward>("ClaimButton");
        UntilPopup<IRetryAndHelp>();
        lost = Level;
        TapPart<IRetryAndHelp>("RetryButton");
        Until(() => MainGame.Active && Level != lost && Level.Interactable, "another try");
        Assert.Equal((moves, 770), (Level.MoveController.Moves, GamePrefs.Coins));
    }

    private void Lose()
    {
        RunOutOfMoves();
        UntilPopup<IAddMoveOption>();
        TapPart<IAddMoveOption>("CloseButton");
    }

    /// <summary>The last one goes to the wrong place.</summary>
    private void RunOutOfMoves()
    {
        Level.MoveController.Moves = 1;
        Level.SetMoveCar(new MoveCarData(Nimbril.CarType.PurpleCar));
        var cell = FindFreeCell();
        Level.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
    }

    /// <summary>He stops a level in the middle of a turn, at any moment.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(40)]
    [InlineData(90)]
    public void A_level_can_be_begun_anew_while_its_cars_drive(int frames)
    {
        var moves = Level.MoveController.Moves;
        for (var round = 0; round < 2; round++)
        {
            var old = Level;
            var cell = Nimbril.Board.Instance.GetHint(Level.CurrentCarType.GetEntityColor(), isSmart: true, out _, [])!;
            Level.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
            for (var frame = 0; frame < frames; frame++)
                Step();
            Messenger.Broadcast(EventID.SettingRestart);
            Step();
            UntilPopup<IConfirmRestart>();
            TapPart<IConfirmRestart>("NegativeButton");
            Until(() => MainGame.Active && Level != old && Level.Interactable, "another try");
            Assert.Equal((moves, 0, 0), (Level.MoveController.Moves, Level.Score, GarageController.Instance!.Mana));
        }
        Assert.DoesNotContain(Game.LogLines, static line => line.Level >= LogLevel.Warning);
    }

    /// <summary>Whatever shows when the window is closed, the win is the player's.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(60)]
    [InlineData(300)]
    public void A_win_outlives_a_window_that_is_closed_in_its_middle(int frames)
    {
        Win();
        for (var frame = 0; frame < frames; frame++)
            Step();
        var coins = GamePrefs.Coins;
        Game.Dispose();
        using var next = new Engine.Game(Host, new TypeCatalog(typeof(Manager).Assembly));
        next.Scenes.Load(Scenes.Loading);
        Host.Run(next, 5);
        Assert.Equal((2, 2, coins), (MainGame.Instance.Level, GamePrefs.MaxLevel, GamePrefs.Coins));
    }

    [Fact]
    public void A_chosen_booster_can_be_put_back()
    {
        GamePrefs.Jokers = 1;
        var waiting = Level.CurrentCarType;
        Level.OnBoosterClicked(BoosterType.Joker);
        Assert.Equal(Nimbril.CarType.Joker, Level.CurrentCarType);
        Host.Input.Press(Key.Escape);
        Step();
        Assert.Equal((waiting, 1), (Level.CurrentCarType, GamePrefs.Jokers));
        Host.Input.Press(Key.Escape);
        UntilPopup<IConfirmRestart>();
    }

    [Theory]
    [InlineData(1, 0, 2, 0)]
    [InlineData(1, 0, 3, 1)]
    [InlineData(1, 0, 7, 2)]
    [InlineData(1, 0, 30, 2)]
    [InlineData(1, 2, 2, 1)]
    [InlineData(2, 0, 30, 0)]
    public void A_level_gets_easier_for_those_who_lose_it(int maxLevel, int ownLoseCount, int losses, int expected)
    {
        GamePrefs.SetMaxLevel(maxLevel);
        GamePrefs.LoseCount = losses;
        var level = LevelData.LoadSaga(1)!;
        (level.VariantDatas, level.VariantLoseCount) = ([new VariantData(), new VariantData()], ownLoseCount);
        Assert.Equal(expected, Level.GameController.GetVariant(level));
    }

    /// <summary>Other things fly to the counter too.</summary>
    [Fact]
    public void Only_what_the_goal_asks_for_lowers_its_count()
    {
        var goal = TargetController.Instance!;
        var count = Level.LevelData.TargetCount;
        MainGameEvent.BroadcastTarget(TargetType.CollectPhoneBox);
        goal.OnTargetCollected();
        MainGameEvent.BroadcastTarget(Level.LevelData.TargetType);
        Assert.Equal($"{count}", goal.CountText.Text);
        goal.OnTargetCollected();
        Assert.Equal($"{count - 1}", goal.CountText.Text);
    }

    /// <summary>First the deployers stir, then a hand presses where the car matches, again and again in the same place.</summary>
    [Fact]
    public void Who_waits_is_shown_where_to_go()
    {
        var (color, places) = (Level.CurrentCarType.GetEntityColor(), new HashSet<Vector3>());
        HintHand? hand = null;
        for (var frame = 0; frame < 60 * 30; frame++)
        {
            Step();
            hand ??= Level.EffectParent.gameObject.GetComponentInChildren<HintHand>();
            if (hand is { Playing: true } && hand.transform.LocalScale.X < 0.9f)
                places.Add(hand.transform.Position);
        }
        var place = Assert.Single(places);
        var deployer = Nimbril.Board.Instance.Deployers.First(deployer => Vector3.Distance(deployer.transform.Position, place) < 0.1f);
        Assert.NotNull(Nimbril.Board.Instance.GetHint(color, deployer.Cell!, out _, []));
        Deploy(deployer.Cell!);
        Assert.False(hand!.Playing);
    }
}
