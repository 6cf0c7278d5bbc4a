using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Level;

/// <summary>Running out of moves, losing and trying again.</summary>
public sealed class LoseFlowTests : LevelFlowTest
{
    [Fact]
    public void The_whole_offer_of_moves_turns_hard_with_its_level_and_back()
    {
        var offer = PanelHelper.GetInstance<IAddMoveOption>()!.gameObject;
        var (skin, message) = (offer.GetComponent<IChangeSkin>()!, offer.GetComponent<BasePopupSkin>()!.Description);
        skin.ChangeSkin(isHardLevel: true);
        Assert.Equal(0, CountPlainBoards());
        Assert.NotEqual(PopupBuilding.Ink, message.Color);
        skin.ChangeSkin(isHardLevel: false);
        Assert.Equal((3, PopupBuilding.Ink), (CountPlainBoards(), message.Color));

        int CountPlainBoards() => offer.GetComponentsInChildren<Image>(includeInactive: true)
            .Count(static image => image.gameObject.Name is "Goal" or "Pack" && image.Sprite == UIFactory.GetBoardTarget(isHard: false));
    }

    [Fact]
    public void Moves_can_be_bought_and_a_lost_level_is_tried_again()
    {
        LoadLevel(8);
        UntilTurn(8);
        GamePrefs.Coins = 10_000;
        foreach (var coins in new[] { 10_000 - 90, 10_000 - 90 - 190 })
        {
            RunOutOfMoves();
            // It is spent when the car arrives.
            Assert.Equal(1, Level.MoveController.Moves);
            UntilPopup<IAddMove>();
            TapPart<IAddMove>("KeepPlayingButton");
            Until(() => Level.Interactable, "the bought moves");
            Assert.Equal((Configs.NoMoreMovesAddMoves, coins), (Level.MoveController.Moves, GamePrefs.Coins));
        }

        RunOutOfMoves();
        UntilPopup<IAddMove>();
        TapPart<IAddMove>("CloseButton");
        UntilPopup<IRetry>();
        Assert.Equal(8, GamePrefs.MaxLevel);
        var lost = Level;
        TapPart<IRetry>("RetryButton");
        Until(() => MainGame.Active && Level != lost && Level.Interactable, "another try");
        Assert.Equal(Level.LevelData.MoveCount, Level.MoveController.Moves);
    }

    /// <summary>Of 10,000 coins, when level 8 has no moves left.</summary>
    private void BuyMoves()
    {
        LoadLevel(8);
        UntilTurn(8);
        GamePrefs.Coins = 10_000;
        RunOutOfMoves();
        UntilPopup<IAddMove>();
        TapPart<IAddMove>("KeepPlayingButton");
        Until(() => Level.Interactable, "the bought moves");
    }

    [Fact]
    public void Bought_moves_that_find_no_room_are_paid_back()
    {
        BuyMoves();
        FillLanes();
        UntilPopup<ILevelMessage>();
        var unused = Configs.GetNoMoreMovesCoins(0) * (Configs.NoMoreMovesAddMoves - 1) / Configs.NoMoreMovesAddMoves;
        Assert.Equal(10_000 - Configs.GetNoMoreMovesCoins(0) + unused, GamePrefs.Coins);
        Assert.Contains($"{unused}", Level.OutOfSpaceMessage);
    }

    [Fact]
    public void Bought_moves_that_are_used_up_are_not_paid_back()
    {
        BuyMoves();
        RunOutOfMoves();
        UntilPopup<IAddMove>();
        PanelHelper.GetInstance<IAddMove>()!.GetComponent<IPopupBehaviour>()!.CloseWith(static () => Level.OnWatchAds(3));
        Until(() => Level.Interactable, "the moves for a video");
        FillLanes();
        UntilPopup<ILevelMessage>();
        Assert.Equal(10_000 - Configs.GetNoMoreMovesCoins(0), GamePrefs.Coins);
    }

    [Fact]
    public void No_moves_are_sold_where_no_car_has_room()
    {
        LoadLevel(8);
        UntilTurn(8);
        Level.MoveController.Moves = 1;
        FillLanes();
        Until(() => PanelHelper.IsOpen<ILevelMessage>() || PanelHelper.IsOpen<IAddMove>(), "the end");
        Assert.False(PanelHelper.IsOpen<IAddMove>());
    }

    [Fact]
    public void A_tap_on_a_full_lane_says_so_and_asks_for_no_lesson()
    {
        var cell = FindFreeCell();
        Nimbril.Board.Instance.CreateBox(cell.Row, cell.Column);
        for (var tap = 0; tap < 3; tap++)
            Assert.False(Level.OnCellPressed(cell.Row, cell.Column));
        Assert.Equal((TextManager.GetText(TextID.Lane_Full), false), (Notice, Info.Active));
    }

    /// <summary>The player's car takes the last free place. It doesn't match those of <see cref="LevelFlowTest.RunOutOfMoves"/>.</summary>
    private static void FillLanes()
    {
        var board = Nimbril.Board.Instance;
        var last = FindFreeCell();
        var direction = last.GetDeployDirection();
        foreach (var cell in board.Deployers.Select(static deployer => deployer.Cell!).Append(board.GetNeighbourCell(last, direction)!))
        {
            if (cell != last && !cell.HasObject)
                board.CreateBox(cell.Row, cell.Column);
        }
        Level.SetMoveCar(new MoveCarData(Nimbril.CarType.YellowCar));
        Level.Deploy(last.Row, last.Column, direction, isTutorialBooster: false);
    }

    /// <summary>At a hard level, and further on in the saga.</summary>
    [Fact]
    public void Who_loses_later_levels_finds_more_help()
    {
        const int Hard = 20;
        GamePrefs.SetMaxLevel(Hard);
        GamePrefs.JokerUnlocked = true;
        Game.Scenes.Load(Scenes.MainGame);
        UntilTurn(Hard);
        GamePrefs.Coins = 1000;
        var moves = Level.LevelData.MoveCount;
        RunOutOfMoves();
        UntilPopup<IAddMoveOption>();
        Host.Run(Game, 1);
        // Pressed out of habit, it buys nothing.
        Host.Input.Press(Key.Enter);
        Host.Run(Game, 1);
        TapPart<IAddMoveOption>("ManyMovesButton");
        Until(() => Level.Interactable, "the bought moves");
        Assert.Equal((12, 820), (Level.MoveController.Moves, GamePrefs.Coins));

        Lose();
        UntilPopup<IRetryAndHelp>();
        Assert.Contains(PanelHelper.GetInstance<IRetryAndHelp>()!.gameObject.GetComponentsInChildren<Transform>(),
            static part => part.Name == "CloseButton");
        var lost = Level;
        TapPart<IRetryAndHelp>("HelpButton");
        Until(() => MainGame.Active && Level != lost && Level.Interactable, "another try");
        Assert.Equal((moves + Configs.MovesPerItemAddmoves, 770), (Level.MoveController.Moves, GamePrefs.Coins));

        Deploy(FindFreeCell());
        Lose();
        UntilPopup<ILoseReward>();
        TapPart<ILoseReward>("ClaimButton");
        UntilPopup<IRetryAndHelp>();
        lost = Level;
        TapPart<IRetryAndHelp>("RetryButton");
        Until(() => MainGame.Active && Level != lost && Level.Interactable, "another try");
        Assert.Equal((moves, 770), (Level.MoveController.Moves, GamePrefs.Coins));
    }

    [Fact]
    public void The_next_try_has_the_moves_and_takes_the_life_that_were_shown()
    {
        LoadLevel(17);
        UntilTurn(17);
        for (var losses = 0; losses < 2; losses++)
        {
            // A loss after fewer moves counts for nothing.
            Deploy(FindFreeCell());
            Deploy(FindFreeCell());
            Lose();
            UntilPopup<IRetryAndHelp>();
            var (lost, moves, lives) = (Level, ReadNumber("Pack"), ReadNumber("Lives"));
            TapPart<IRetryAndHelp>("RetryButton");
            Until(() => MainGame.Active && Level != lost && Level.Interactable, "another try");
            Assert.Equal((moves, lives), (Level.MoveController.Moves - Level.LevelData.MoveCount, GamePrefs.Lives + 1));
        }

        static int ReadNumber(string part) => int.Parse(
            Find(Find(PanelHelper.GetInstance<IRetryAndHelp>()!.gameObject, part), "Number").GetComponent<UiText>()!.Text);
    }

    /// <summary>
    /// He has no life left for them, closes the game, and plays something else until he has one. Then he closes it again before he sends
    /// a car. Some are paid with coins, others with a video.
    /// </summary>
    [Fact]
    public void Moves_that_are_paid_for_wait_until_he_comes_back()
    {
        LoadLevel(17);
        UntilTurn(17);
        (GamePrefs._FreeLives, GamePrefs.Coins) = (0, 100);
        Lose();
        UntilPopup<IRetryAndHelp>();
        TapPart<IRetryAndHelp>("HelpButton");
        UntilPopup<IBuyLiveIngame>();
        MainGame.VideoAddStartMoves = 2;
        ComeBack();
        MainGame.LevelType = LevelType.BrainOut;
        TransitionManager.LoadMainGame();
        UntilTurn(1);
        Assert.Equal(Level.LevelData.MoveCount, Level.MoveController.Moves);
        Deploy(FindFreeCell());
        for (var start = 0; start < 2; start++)
        {
            GamePrefs._FreeLives = 1;
            LoadLevel(17);
            UntilTurn(17);
            Assert.Equal((Level.LevelData.MoveCount + Configs.MovesPerItemAddmoves + 2, 50), (Level.MoveController.Moves, GamePrefs.Coins));
            ComeBack();
        }
        LoadLevel(17);
        UntilTurn(17);
        Deploy(FindFreeCell());
        Assert.Equal((0, false), (MainGame.VideoAddStartMoves, MainGame.HasPaidMoves));

        void ComeBack()
        {
            RestartGame();
            Until(static () => MainMenu.Instance is { Visit.IsSettled: true }, "the home screen");
        }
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

    [Theory]
    [InlineData(1, 0, 1, 0)]
    [InlineData(1, 0, 2, 1)]
    [InlineData(1, 0, 5, 2)]
    [InlineData(1, 0, 30, 2)]
    [InlineData(1, 2, 4, 2)]
    [InlineData(1, 1, 1, 0)]
    [InlineData(2, 0, 30, 0)]
    public void A_level_gets_easier_for_those_who_lose_it(int maxLevel, int ownLoseCount, int losses, int expected)
    {
        GamePrefs.SetMaxLevel(maxLevel);
        GamePrefs.LoseCount = losses;
        LuckyRatioController.OnStartLevel(LevelType.Saga, 1);
        var level = LevelData.LoadSaga(1)!;
        (level.VariantDatas, level.VariantLoseCount) = ([new VariantData(), new VariantData()], ownLoseCount);
        Assert.Equal(expected, Level.GameController.GetVariant(level));
    }
}
