using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Tutorials;

public sealed class LevelTutorialTests() : FlowTest(isTaught: true)
{
    /// <summary>Red at (1, 0) makes a joker; the last box is out of every match's reach, so the level goes on.</summary>
    private const string Street = "[a:29,b:3,c:20,d:1_2_3,e:1_1_0_0_0,f:1_0_0,g:6,h:6,i:[x|x|x|x|x|x|21_3||42_3_1|42_3_1|42_3_1|109|"
        + "21_3|||||21_1|21_3||42_3_2|42_3_2|42_3_1|109|21_3|||||21_1|x|x|x|x|x|109],o:15,r:";

    private static MainGame Level => MainGame.Instance;

    private static Nimbril.Board Board => Nimbril.Board.Instance;

    [Theory]
    [InlineData("[a:1,b:1_1_3_0|2_0_1_0]", 2)]
    [InlineData("[a:16,b:1_1_3_0|1_0_2_0]", 2)]
    [InlineData("[a:2,b:1_0_1_0|1_0_3_0]", 2)]
    [InlineData("[a:3,b:1_1_3_0_0_0_1_3_2_3_3]", 1)]
    [InlineData("[a:6,b:1_1_3_0]", 1)]
    [InlineData("[a:8,b:1_1_3_0,e:1]", 1)]
    [InlineData("[a:10,b:1_1_3_0]", 1)]
    [InlineData("[a:11,b:1_5_3_0|1_1_2_0]", 1)]
    [InlineData("[a:13,b:1_7_3_0]", 0)]
    [InlineData("[a:14,b:1_1_3_0|1_0_2_0]", 2)]
    [InlineData("[a:15,b:2_1_3_0|1_0_2_0]", 2)]
    [InlineData("1_1_2_2|1_1_20_20", 1)]
    [InlineData("[a:4,b:9_9]", 0)]
    public void Every_lesson_ends_and_leaves_the_level_to_the_player(string text, int moves)
    {
        Load(text);
        Follow(static () => Level.Tutorial is null && Level.Interactable);
        Assert.Equal(moves, Level.UsedMoves);
        Assert.False(TutorialPopup.Showing);
        Assert.False(TutorialHelper.Overlay.gameObject.ActiveSelf);
        Assert.False(TutorialHelper.Hand.ActiveSelf);
        Assert.NotNull(Helper.FindComponent<ButtonSettingIngame>());
        Assert.Equal(2, GamePrefs.Jokers);
    }

    [Fact]
    public void A_new_kind_of_thing_is_demonstrated_before_the_lesson()
    {
        Load("[a:8,b:1_1_3_0],s:41");
        Follow(static () => Info.Active);
        Follow(static () => Level.Tutorial is null && Level.Interactable);
        Assert.Equal((1, false), (Level.UsedMoves, Info.Active));
    }

    /// <summary>In the levels as they are shipped, which the player enters from the map.</summary>
    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1600, 900)]
    public void No_text_covers_what_the_hand_points_at(int width, int height)
    {
        Host.Size = (width, height);
        GamePrefs.AddUnlimitedLives(seconds: 3600);
        foreach (var level in Enumerable.Range(1, Configs.MAX_LEVEL)
            .Where(static level => Tutorial.Create(LevelData.LoadSaga(level, DifficultyType.Normal)!) is { OnlyPush: false }))
        {
            GoHome(level);
            SettleHome();
            PlayNewestLevel();
            Until(static () => MainGame.Active && Level.Tutorial is not null, "the lesson");
            Follow(() =>
            {
                Assert.False(IsCovered(), $"In level {level}");
                return Level.Tutorial is null;
            });
        }

        static bool IsCovered()
        {
            if (TutorialPopup.WaitsForTap || Helper.FindComponent<TutorialPopup>() is not { } popup
                || Helper.FindComponent<BestMove>()!.Place is not { } place)
                return false;
            return TutorialHelper.GetHole(Find(popup.gameObject, "Bubble").Rect!).Overlaps(GetArea(place));
        }
    }

    /// <summary>In the levels that bring a piece without a demonstration, also when the window changes meanwhile.</summary>
    [Fact]
    public void Who_tells_about_a_piece_leaves_it_in_sight()
    {
        GamePrefs.AddUnlimitedLives(seconds: 3600);
        foreach (var level in Enumerable.Range(1, Configs.MAX_LEVEL).Where(IsPieceToldOf))
        {
            GoHome(level);
            SettleHome();
            PlayNewestLevel();
            UntilPopup<IDialogue>();
            Assert.True(IsInSight(), $"In level {level}");
            Host.Size = Screen.IsWide ? (720, 1280) : (1600, 900);
            Host.Run(Game, 0.1);
            Assert.True(IsInSight(), $"In level {level}, after the change");
        }

        static bool IsPieceToldOf(int level) => Configs.CheckLevelHasDialogue(level, (int)LocationDialogue.ingame)
            && LevelData.LoadSaga(level)!.NewEntityType is not EntityType.None and var piece
            && Info.CreateInfo(piece, isNew: true) is null;

        static bool IsInSight()
        {
            var dialogue = PanelHelper.GetDialogue()!.gameObject;
            var covers = new[] { "Sheet", "Left" }.Select(part => TutorialHelper.GetHole(Find(dialogue, part).Rect!)).ToArray();
            // Soil itself stands in no cell.
            var piece = Level.LevelData.NewEntityType is EntityType.Soil ? EntityType.SoilBomb : Level.LevelData.NewEntityType;
            return Board.Cells.OfType<Cell>().Any(cell => cell.HasEntity(piece)
                && !covers.Any(cover => cover.Overlaps(GetArea(cell.Position))));
        }
    }

    [Fact]
    public void A_booster_is_pointed_at_without_driving_by_first()
    {
        Load("[a:11,b:1_5_3_0]");
        Follow(static () => TutorialPopup.Showing || Helper.FindComponent<CutsceneOverlay>() is not null);
        Assert.Null(Helper.FindComponent<CutsceneOverlay>());
    }

    [Fact]
    public void The_hand_stays_at_the_booster_when_the_window_changes()
    {
        Load("[a:11,b:1_5_3_0]");
        Follow(static () => TutorialHelper.Hand.ActiveSelf);
        Host.Size = (1280, 720);
        Host.Run(Game, 0.05);
        Assert.Equal(Level.GetBoosterButton(SpecialCarType.Joker)!.Center, TutorialHelper.Hand.transform.Position);
    }

    [Fact]
    public void A_guided_move_takes_only_its_own_deployer()
    {
        Load("1_1_3_0");
        Follow(static () => Level.Interactable);
        TapAt(Board.GetCellPosition(1, 0));
        TapAt(Level.GetBoosterButton(SpecialCarType.Joker)!.Center);
        Host.Run(Game, 1);
        Assert.Equal((0, Nimbril.CarType.GreenCar), (Level.UsedMoves, Level.CurrentCarType));
        Assert.Empty(OpenPopups);
        // The deployer, the cell where the car stops, and the two cars that it will match.
        Assert.Equal(4, TutorialHelper.Overlay.OverlayWidth / Board.CellSize, 0.3);

        TapAt(Board.GetCellPosition(3, 0));
        Until(static () => Level.UsedMoves == 1, "the move");
        Assert.Null(Level.Tutorial);
    }

    [Theory]
    [InlineData("[a:1,b:1_1_3_0|2_0_1_0]", null)]
    [InlineData("[a:11,b:1_5_3_0|1_1_2_0]", null)]
    [InlineData("[a:11,b:1_5_3_0|1_1_2_0]", 0.05)]
    [InlineData("[a:11,b:1_5_3_0|1_1_2_0]", 2.0)]
    public void Escape_leaves_a_lesson_and_spends_nothing(string text, double? secondsAfterBooster)
    {
        Load(text);
        Follow(static () => Level.Interactable);
        if (secondsAfterBooster is { } seconds)
        {
            TapAt(Level.GetBoosterButton(SpecialCarType.Joker)!.Center);
            Host.Run(Game, seconds);
        }
        Host.Input.Press(Key.Escape);
        Until(static () => Level.Tutorial is null && Level.Interactable, "the free turn");
        Assert.Equal((0, 2), (Level.UsedMoves, GamePrefs.Jokers));
        Assert.True(Level.CurrentCarType.IsColorCar());
        Assert.False(TutorialPopup.Showing || TutorialHelper.Overlay.gameObject.ActiveSelf || TutorialHelper.Hand.ActiveSelf);
        TapAt(Board.GetCellPosition(1, 0));
        Until(static () => Level.UsedMoves == 1, "the player's own move");
    }

    [Fact]
    public void The_hint_of_a_joker_stirs_the_cars_whose_colour_it_would_take()
    {
        Load("0_5");
        Follow(static () => Level.Interactable);
        Level.TutorialHint(Board.GetCell(1, 0)!, Board.GetCell(1, 1)!, Direction.None, false, false, true);
        Assert.Equal([1, 1, 1], Level.HintCars.Select(static car => car.Cell!.Row));
    }

    [Fact]
    public void A_lit_cell_lifts_its_car_over_the_overlay_but_not_the_whole_highway()
    {
        Load("0_0");
        Follow(static () => Level.Interactable);
        var highway = Board.CreateHighwayController(row: 1, column: 1, length: 4, isHorizontal: true);
        Level.HighlightCells([new Point(1, 2)]);
        Assert.Equal(SortingLayers.UIID, Board.GetCar(1, 2)!.GetComponentInChildren<SortingGroup>()!.SortingLayerId);
        Assert.All(highway.GetComponentsInChildren<SpriteRenderer>(),
            static part => Assert.Equal(SortingLayers.DefaultID, part.SortingLayerId));
    }

    [Fact]
    public void Pushed_cars_come_in_order_and_the_first_merged_joker_is_explained()
    {
        Load("0_0|0_3|0_4");
        Follow(static () => Level.Interactable);
        Assert.Null(Level.Tutorial);
        TapAt(Board.GetCellPosition(1, 0));
        Until(static () => TutorialPopup.WaitsForTap, "the word about the joker");
        Assert.True(GamePrefs.PlayedTutorialMergeRainbowBus);
        Follow(static () => Level.Interactable);
        Assert.Equal([Nimbril.CarType.YellowCar, Nimbril.CarType.PurpleCar], Level.NextMoveCars.Take(2).Select(static car => car.CarType));
    }

    [Theory]
    [InlineData(false, "second ")]
    [InlineData(true, "first hidden second ")]
    public void A_hole_that_is_still_opening_calls_back_only_if_it_is_hidden_by_force(bool isForced, string expected)
    {
        Load("0_0");
        Follow(static () => Level.Interactable);
        var calls = "";
        TutorialHelper.ShowOverlay(Vector3.Zero, 1, 1, () => calls += "first ");
        Step();
        if (isForced)
            TutorialHelper.HideOverlay(() => calls += "hidden ", force: true);
        TutorialHelper.ShowOverlay(Vector3.One, 2, 3, () => calls += "second ");
        Host.Run(Game, 1);
        Assert.Equal((expected, 2, 3), (calls, TutorialHelper.Overlay.OverlayWidth, TutorialHelper.Overlay.OverlayHeight));
    }

    [Fact]
    public void A_hard_level_begins_at_each_try_with_a_word_that_goes_by_itself()
    {
        // Whatever came up before it.
        Interruption.Note();
        Load("0_0", level: 25);
        for (var losses = 0; losses < 3; losses++)
        {
            UntilPopup<IDialogue>();
            Until(static () => Level.Interactable, "the first turn");
            Assert.False(PanelHelper.IsOpen<IDialogue>());
            var old = Level;
            // The loss has a word of its own.
            Level.OnLose(0);
            UntilPopup<IDialogue>();
            Until(static () => !PanelHelper.IsOpen<IDialogue>(), "its end");
            Level.Restart(isRetry: true);
            Until(() => MainGame.Active && Level != old, "another try");
        }
    }

    [Fact]
    public void A_won_hard_level_has_its_word_though_the_next_one_begins_with_a_talk()
    {
        Load("0_0", level: 25);
        Until(static () => Level.Interactable, "the first turn");
        Level.GameController.OnWin();
        Level.RunSteps(LevelMoment.Won, static () => { });
        UntilPopup<IDialogue>();
    }

    [Fact]
    public void On_a_slow_computer_too_that_word_can_be_read_to_its_end()
    {
        Load("0_0", level: 25);
        UntilPopup<IDialogue>();
        var dialogue = (DialogueManager)PanelHelper.GetDialogue()!;
        var timeToRead = 0.0;
        while (dialogue.IsOpen)
        {
            Step(Clock.LongestFrame);
            if (dialogue.Speech == "A tricky one. You can do it!")
                timeToRead += Clock.LongestFrame;
        }
        Assert.InRange(timeToRead, 2, 2.5);
    }

    [Fact]
    public void The_guided_start_brings_the_deployers_after_its_first_words()
    {
        Settings.TestVersion60 = true;
        Load("[a:1,b:1_1_3_0|2_0_1_0]", level: 1);
        UntilPopup<IDialogue>();
        Assert.DoesNotContain(Board.Deployers, static deployer => deployer.gameObject.ActiveSelf);
        Follow(static () => Level.Tutorial is null && Level.Interactable);
        Assert.All(Board.Deployers, static deployer => Assert.True(deployer.gameObject.ActiveSelf));
    }

    [Fact]
    public void The_guided_start_leads_over_the_map_into_the_next_level()
    {
        Settings.TestVersion60 = true;
        GoHome(TestVersion60.LevelUnlockSaga);
        Until(() =>
        {
            if (UserInput.Enabled && (Helper.FindComponent<Spotlight>() is null || !TutorialHelper.Hand.ActiveSelf))
                Host.Input.Press(Key.Escape);
            else if (UserInput.Enabled)
                TapAt(TutorialHelper.Hand.transform.Position);
            return MainGame.Active;
        }, "the level");
        Assert.Equal(TestVersion60.LevelUnlockSaga, GamePrefs.CurrentLevel);
    }

    [Fact]
    public void The_map_guide_calls_back_when_its_text_stands()
    {
        GoHome(TestVersion60.LevelUnlockSaga);
        SettleHome();
        Settings.TestVersion60 = true;
        var calls = 0;
        PanelHelper.MainSaga2!.CheckShowLevelInfo(() => calls++);
        UntilPopup<IDialogue>();
        Assert.Equal(0, calls);
        Host.Input.Press(Key.Escape);
        Until(() => calls > 0, "the call");
        Assert.True(TutorialPopup.Showing);
    }

    [Theory]
    [InlineData(false, 4, true)]
    [InlineData(true, 6, false)]
    [InlineData(true, 7, true)]
    public void Lives_open_together_with_the_map(bool isGuided, int level, bool isOpen)
    {
        Settings.TestVersion60 = isGuided;
        GamePrefs.SetMaxLevel(level);
        Assert.Equal((isOpen, isOpen), (GamePrefs.SagaUnlocked, GamePrefs.LifeUnlocked));
    }

    [Theory]
    [InlineData("[a:3,b:1_1_3_0_0_0_3_2|2_0_1_0|0_4]", null)]
    [InlineData("[a:4,b:0_0]", "there is no lesson 4")]
    [InlineData("[a:1]", "it holds no action")]
    [InlineData("0_0|9_9", "\"9_9\" can't be read")]
    [InlineData("1_1_2_2", "\"1_1_2_2\" points at no deployer")]
    [InlineData("2_1_20_0", "\"2_1_20_0\" points at no deployer")]
    [InlineData("1_1_3_0_0_0_0_2", "\"1_1_3_0_0_0_0_2\" lights up a hole")]
    public void The_check_names_a_broken_tutorial_text(string text, string? fault)
    {
        Assets.Add("levels/Classic/Levels/27.txt", Street + text + "]");
        new TutorialCheck().Run();
        Assert.Equal(fault is null ? [] : [$"The tutorial of Classic/Levels/27 is broken: {fault}."],
            Game.LogLines.Where(static line => line.Level == LogLevel.Error).Select(static line => line.Text));
    }

    [Fact]
    public void A_sheet_keeps_an_early_tap_until_its_page_was_seen()
    {
        Load("0_0");
        Follow(static () => Level.Interactable);
        var (page, isFinished) = (0, false);
        TutorialFactory.Instance!.TutorialLevel1Popup.Copy(Context.MainCanvas!.transform).GetComponent<TutorialLevel1Popup>()!
            .Construct(number => page = number, () => isFinished = true);
        for (var shown = 1; shown <= 3; shown++)
        {
            Until(() => page == shown, $"page {shown}");
            TapAt(Vector3.Zero);
            Host.Run(Game, 0.5);
            Assert.Equal((shown, false), (page, isFinished));
        }
        Until(() => isFinished, "its end");
    }

    [Fact]
    public void The_sheet_that_grows_out_of_the_board_ends_with_a_tap_and_leaves_the_level_playable()
    {
        Load("0_0");
        Follow(static () => Level.Interactable);
        var (calls, garage) = (0, Level.GetBoosterButton(SpecialCarType.Joker)!.Center);
        TutorialFactory.Instance!.TutorialLevel1Popup2.Copy(Context.MainCanvas!.transform).GetComponent<TutorialLevel1Popup2>()!
            .Construct(Board.transform.Position, () => calls++);
        Host.Run(Game, 10);
        TapAt(Board.GetCellPosition(1, 0));
        Host.Run(Game, 2);
        Assert.Equal((1, 0, garage), (calls, Level.UsedMoves, Level.GetBoosterButton(SpecialCarType.Joker)!.Center));
        TapAt(Board.GetCellPosition(3, 0));
        Until(static () => Level.UsedMoves == 1, "the move");
    }

    [Fact]
    public void The_guided_start_has_a_last_word_after_the_vertical_match()
    {
        Settings.TestVersion60 = true;
        Load("[a:3,b:1_1_3_0]");
        Follow(static () => Level.UsedMoves == 1);
        Until(static () => TutorialPopup.WaitsForTap, "the last word");
        Follow(static () => Level.Tutorial is null && Level.Interactable);
        Assert.Equal((1, false), (Level.UsedMoves, TutorialPopup.Showing));
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(6, 1)]
    public void The_short_ambulance_lesson_leaves_the_move_free_except_where_they_first_come(int level, int moves)
    {
        Assets.Add("config/remote.json", """{ "optimize_tutorial_ambulance": true }""");
        RemoteConfig.Init(true, null);
        Load("[a:6,b:1_1_3_0]", level);
        Follow(static () => Level.Interactable && !TutorialPopup.WaitsForTap);
        Assert.Equal(Nimbril.CarType.GreenCar, Level.CurrentCarType);
        TapAt(Board.GetCellPosition(2, 0));
        Host.Run(Game, 5);
        Assert.Equal((moves, moves == 1), (Level.UsedMoves, Level.Tutorial is null));
    }

    [Fact]
    public void A_text_is_typed_at_the_pace_of_its_letters_without_the_marks_and_a_tap_completes_it()
    {
        Settings.TutorialWriteTextEnabled = true;
        Load("0_0");
        Follow(static () => Level.Interactable);
        TutorialHelper.ShowPopup(new($"<color=#128a62>{new string('a', 20)}</color>", null) { RaycastTarget = true });
        var text = Find(Helper.FindComponent<TutorialPopup>()!.gameObject, "Text").GetComponent<UiText>()!;
        Until(() => text.VisibleLetters > 0, "the first letter");
        Host.Run(Game, 0.25);
        Assert.InRange(text.VisibleLetters, 10, 12);
        TapAt(Vector3.Zero);
        Assert.Equal((true, true), (text.VisibleLetters >= 20, TutorialPopup.Showing));
    }

    private static Rect GetArea(Vector3 cell)
        => new(new Vector2(cell.X, cell.Y) - new Vector2(Board.CellSize) / 2, new Vector2(Board.CellSize));

    private void Load(string tutorial, int level = 27)
    {
        Assets.Add($"levels/Classic/Levels/{level}.txt", Street + tutorial + "]");
        Until(static () => !TransitionManager.IsSwitching, "the end of the last switch");
        GamePrefs.SetMaxLevel(level);
        GamePrefs.Jokers = 2;
        var old = Level;
        GameController.PlayCurrentLevel();
        Until(() => MainGame.Active && Level != old, "the level");
    }

    /// <summary>Taps what the hand shows, and every text away.</summary>
    private void Follow(System.Func<bool> isDone) => Until(() =>
    {
        if (isDone())
            return true;
        if (Helper.FindComponent<BestMove>()!.Place is { } place)
            TapAt(place);
        return false;
    }, "the end of the lesson");
}
