using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using MatchThree;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class MatchThreeRulesTests : MatchThreeTest
{
    [Theory]
    [InlineData("r r g r / b y r b", "1,2U", ItemType.Rocket, Direction.Up)]
    [InlineData("r b / r y / g r / r b", "2,1L", ItemType.Rocket, Direction.Right)]
    [InlineData("r r g r r / b y r b y", "1,2U", ItemType.LightBall, null)]
    [InlineData("r b y / r y b / g r r / r b y", "3,0U", ItemType.Tnt, null)]
    [InlineData("b r y / y r b / r g r / b r y", "3,1U", ItemType.Tnt, null)]
    [InlineData("r r b / r g r", "1,2L", ItemType.Propeller, null)]
    public void A_pattern_makes_its_power_up(string board, string move, ItemType type, Direction? way)
    {
        Load(board);

        Swipe.Parse(move).Make(Board);
        for (var frame = 0; frame < 100 && Match.MoveLeft == 20; frame++)
            Advance();

        var made = Assert.Single(Board.GetAllCell().Select(static cell => cell.PowerUp).OfType<PowerUp>());
        Assert.Equal((type, way ?? made.Orientation), (made.Type, made.Orientation));
    }

    /// <summary>The cells are found from the first one on, to the right before the left.</summary>
    [Theory]
    [InlineData("r r p r r", 2)]
    [InlineData("y y r y y / r r p r r", 4)]
    public void A_light_ball_comes_on_the_third_cell_that_is_found(string board, int column)
    {
        Load(board);
        var gap = Board.GetAllCell().Find(static cell => cell.Type == ItemType.Purple)!;
        gap.ReturnItemToPool();
        Board.GenerateItem(gap, ItemType.Red);

        Assert.Equal(column, Assert.Single(Board.MatchController.CheckForMatch()).Origin!.Column);
    }

    /// <summary>With a red piece at the star.</summary>
    [Theory]
    [InlineData("y r r / g * g / y r r / g y r", MatchPatern.Match3, "0,2 2,2 3,2")]
    [InlineData("g r / r r / * g / r r / y r", MatchPatern.Match4Vertical, "0,1 1,1 3,1 4,1")]
    [InlineData("r * r / g r g / r r g / r g y", MatchPatern.MatchL, "0,0 0,1 0,2 2,0 3,0")]
    public void Pieces_that_hang_together_also_count_behind_a_gap(string board, MatchPatern pattern, string matched)
    {
        Load(board.Replace('*', 'p'));
        var star = Board.GetAllCell().Find(static cell => cell.Type == ItemType.Purple)!;
        star.ReturnItemToPool();
        Board.GenerateItem(star, ItemType.Red);

        var match = Assert.Single(Board.MatchController.CheckForMatch());

        Assert.Equal(pattern, match.PatternType);
        Assert.Equal(matched, string.Join(' ', match.Result.Select(static cell => $"{cell.Row},{cell.Column}").Order()));
    }

    /// <summary>In column 1; the three in column 2 are found later and win.</summary>
    [Fact]
    public void The_line_that_a_swap_makes_goes_also_when_one_with_a_gap_beats_it()
    {
        Load("y r r b / r g b y / y r r g / g y r b");

        Swipe.Parse("1,0R").Make(Board);
        for (var frame = 0; frame < 100 && Match.MoveLeft == 20; frame++)
            Advance();

        Assert.DoesNotContain(Board.GetAllCell(), static cell => cell.Type == ItemType.Red);
    }

    /// <summary>The red ones go, and a blue one falls between three others.</summary>
    [Fact]
    public void A_four_that_forms_after_a_swap_also_makes_its_power_up_at_the_swapped_piece()
    {
        Load("y g b g / g y r y / y g r g / b r b b");

        Play("3,1R");

        Assert.Equal(ItemType.Rocket, Board.Cells[3, 1].Type);
    }

    /// <summary>The top row keeps new pieces out.</summary>
    [Theory]
    [InlineData("# # # / # H # / # # #", "1,1N", "###/.../###")]
    [InlineData("# # # / # H~ # / # # #", "1,1N", "###/.../###")]
    [InlineData("# # # # / # # # # / # # # # / T # # #", "3,0N", "####/...#/...#/...#")]
    [InlineData("# # # # / # # # # / # F # # / # # # R", "2,1N", "####/#.##/...#/#.#.")]
    public void A_power_up_breaks_what_it_reaches(string board, string move, string left)
    {
        Load(board, "BoxRed 99");

        Play(move);

        Assert.Equal(left, Boxes());
        Assert.Equal(19, Match.MoveLeft);
    }

    /// <summary>In the middle of 11 by 11 boxes.</summary>
    [Theory]
    [InlineData("H H", 19)]
    [InlineData("T H", 55)]
    [InlineData("T T", 79)]
    [InlineData("L L", 119)]
    [InlineData("F F", 6)]
    public void Two_power_ups_together_reach_further(string pair, int broken)
    {
        var rows = Enumerable.Repeat("# # # # # # # # # # #", 11).ToArray();
        rows[5] = $"# # # # {pair} # # # # #";
        Load(string.Join('/', rows), "WoodenBox 119");

        Swipe.Parse("5,4R").Make(Board);
        for (var frame = 0; frame < 300 && (frame == 0 || !Board.IsSettled) && !Board.Falling; frame++)
            Advance();

        Assert.Equal(broken, 119 - Boxes().Count(static letter => letter == '#'));
        Assert.Equal(19, Match.MoveLeft);
    }

    /// <summary>It flies to the red box. The holes keep new pieces out.</summary>
    [Theory]
    [InlineData("T", Direction.None, "###.../###.../###.../######/#.####/...###")]
    [InlineData("H", Direction.Right, "....../######/######/######/#.####/...###")]
    [InlineData("H", Direction.Up, "#####./#####./#####./#####./#.###./...##.")]
    public void A_propeller_carries_its_partner_to_a_goal(string partner, Direction way, string left)
    {
        Load($"x x x x x x / # # # # # R / # # # # # # / # # # # # # / # # # # # # / # # # # # # / F {partner} # # # #", "BoxRed 9");
        Board.Cells[6, 1].Item!.SetOrientation(way);

        Play("6,0R");

        Assert.Equal(left, Boxes());
    }

    [Theory]
    [InlineData("# # / r # / x # / T #", 3, 0)]
    [InlineData("# # # / # r # / # # # / # # T", 1, 1)]
    [InlineData("# # # / # r # / T # T", 2, 2)]
    [InlineData("# # # / # r # / T # #", 2, 0)]
    public void A_piece_falls_through_holes_and_slides_right_before_left(string board, int row, int column)
    {
        Load(board);

        Board.GetAllCell().FindAll(static cell => cell.PowerUp is not null).ForEach(static cell => cell.ReturnItemToPool());
        Board.OnItemMatch();
        Settle();

        // With no move left, the board turns its only piece into a propeller.
        Assert.Same(Board.Cells[row, column], Assert.Single(Board.GetAllCell(), static cell => cell.Item is { IsMovable: true }));
    }

    [Fact]
    public void A_train_with_a_free_way_leaves_with_its_two_carriages()
    {
        Load("# # # # # / 0 1# 2H 3# 4#", "Train 1, TrainChild 2");

        Play("1,2N");

        Assert.True(Match.Targets.Finished);
        Assert.Null(Board.TrainController);
        Assert.DoesNotContain(ItemManager.LiveItems, static item => item is TrainPart);
    }

    [Fact]
    public void A_train_that_has_left_has_its_carriages_again_after_a_restart()
    {
        Load("# # # # # / 0 1# 2H 3# 4#", "TrainChild 2, BoxRed 1");
        Play("1,2N");
        Match.Replay();
        Settle();
        Assert.True(Match.Targets.IsNeeded(ItemType.TrainChild));

        Play("1,2N");

        Assert.False(Match.Targets.IsNeeded(ItemType.TrainChild));
    }

    [Theory]
    [InlineData(1f, true)]
    [InlineData(0f, false)]
    public void A_chance_that_hits_gives_the_coming_pieces_the_colour_that_completes_a_line(float chance, bool isPlanted)
    {
        Load("g T T / # # #");
        var cells = Board.GetSimpleCellData();
        cells[0, 1].CreateItem(ItemType.PlaceHolder);
        cells[0, 2].CreateItem(ItemType.PlaceHolder);

        ProbabilityController.Search(cells, new(99, [new(MatchPatern.Match3, chance), new(MatchPatern.Match5, 1)]));

        Assert.All([cells[0, 1], cells[0, 2]], cell => Assert.Equal(isPlanted ? ItemType.Green : ItemType.PlaceHolder, cell.Type));
    }

    [Fact]
    public void A_light_ball_with_nothing_to_strike_ends_by_itself_and_harms_nothing()
    {
        Load("# # # / # L #");

        Play("1,1N");

        Assert.Equal(("###/#.#", 19), (Boxes(), Match.MoveLeft));
        Assert.Empty(ItemManager.LiveItems.OfType<LightBall>());
    }

    [Fact]
    public void Each_layer_of_a_cell_is_emptied_by_itself()
    {
        Load("0 1r~ 2T");
        var cell = Board.Cells[0, 1];

        cell.ReturnTopItemToPool();
        Assert.True(cell is { TopItem: null, Item: MatchableItem, BotItem: RailRoad });
        cell.ReturnBotItemToPool();
        Assert.True(cell is { Item: MatchableItem, BotItem: null });
    }

    [Fact]
    public void A_given_item_takes_the_place_of_a_free_piece_while_there_is_one()
    {
        Load("# g~ r T");

        Assert.Same(Board.Cells[0, 2], Match.GiveItem(ItemType.Tnt)!.Cell);
        Assert.Null(Match.GiveItem(ItemType.Tnt));
        Assert.Equal([new(ItemType.Green, 1), new(ItemType.Tnt, 2)], Match.GetItemCount().ToArray());
    }

    [Fact]
    public void Paused_checks_keep_pieces_in_the_air()
    {
        Load("# # / r # / T T");
        Match.PauseCheck(true);
        Board.Cells[2, 0].ReturnItemToPool();
        Board.ForceCycleFall();
        Host.Run(Game, 1);
        Assert.Equal([Board.Cells[2, 0]], Board.GetRandomEmptyCells(3));

        Match.PauseCheck(false);
        Settle();

        Assert.Equal(ItemType.Red, Board.Cells[2, 0].Type);
    }

    [Fact]
    public void Lines_of_cells_keep_the_places_of_holes()
    {
        Load("0 1# 2# 3# / # x T #");
        var cells = Board.Cells;

        Assert.Equal([cells[1, 0], null, cells[1, 2], cells[1, 3]], Board.GetCellsInRow(1));
        Assert.Equal([cells[0, 1], cells[1, 1]], Board.GetCellsInCol(1));
        Assert.Equal([null, cells[0, 1]], Board.GetCellsInColUp(1));
        Assert.Null(Board.GetCellsInRowAtCol(0, 4));
        Assert.Equal([cells[1, 3], null, cells[1, 2], cells[1, 0]], Cell.GetCellBetwen(cells[1, 3], cells[1, 0]));
        Assert.Equal([cells[0, 2], cells[0, 1]], Board.GetTrainPath(cells[0, 3], 2));
        Assert.Empty(Board.GetTrainPath(cells[1, 0], 2)!);
    }

    [Theory]
    [InlineData("T")]
    [InlineData("H")]
    [InlineData("F")]
    public void A_light_ball_turns_the_commonest_colour_into_its_partner_and_sets_them_off(string partner)
    {
        Load($"# # # # # # / L {partner} # # # # / # # # # # # / # # # # # # / # # # # B # / # # # B r B / # # # # B #", "BoxBlue 99");

        Play("1,0R");

        Assert.InRange(Boxes().Count(static letter => letter == 'B'), 0, 2);
        Assert.Equal(19, Match.MoveLeft);
    }

    [Theory]
    [InlineData("T")]
    [InlineData("H")]
    [InlineData("F")]
    public void A_piece_under_ice_is_turned_too_and_breaks_its_ice_as_it_goes_off(string partner)
    {
        Load($"# # # # # # / L {partner} # # # # / # # # # # # / # # # # # # / # # # # B # / # # # B r~ B / # # # # B #", "BoxBlue 99");

        Play("1,0R");

        Assert.InRange(Boxes().Count(static letter => letter == 'B'), 0, 2);
        Assert.Null(Board.Cells[5, 4].TopItem);
    }

    [Fact]
    public void A_light_ball_takes_the_colour_that_it_is_swapped_with()
    {
        Load("R R R R R / L g b y p / g y g p r", "Green 3, Blue 1");

        Play("1,0R");

        Assert.Equal((false, true), (Match.Targets.IsNeeded(ItemType.Green), Match.Targets.IsNeeded(ItemType.Blue)));
    }

    [Fact]
    public void A_hit_draws_a_barrier_in_by_one_cell()
    {
        Load("# # # # # / # # # # F / > . . . . / # # # # #", "BoxRed 1");
        Assert.Equal(4, Board.GetAllCell().Count(static cell => cell.Item is BarrierChild));

        Board.Cells[2, 2].OnDamaged(new(DamageType.Tnt));
        Settle();

        Assert.Equal([1, 2, 3], Board.GetAllCell().Where(static cell => cell.Item is BarrierChild).Select(static cell => cell.Column));
    }

    [Fact]
    public void A_train_drives_into_the_room_that_a_match_makes()
    {
        Load("R R R R R R / 0 1g 2g 3b 4y 5p / y b p g r b", "Train 1");
        Assert.IsType<Train>(Board.Cells[1, 0].Item);

        Play("2,3U");

        Assert.IsType<Train>(Board.Cells[1, 3].Item);
    }

    [Fact]
    public void A_restart_ends_the_flights_of_the_game_before()
    {
        Load("# # # # / # F F # / # # # #", "WoodenBox 99");
        Swipe.Parse("1,1R").Make(Board);
        Host.Run(Game, 0.4);
        Assert.Equal((19, false), (Match.MoveLeft, Board.IsSettled));

        Match.Replay();
        Host.Run(Game, 4);

        Assert.Equal(("####/#..#/####", 20, true), (Boxes(), Match.MoveLeft, Board.AcceptsInput));
    }

    [Fact]
    public void A_board_at_rest_allocates_nothing()
    {
        Load(LevelData.Load(30)!);
        Host.Run(Game, 5);
        Assert.Equal(0, CountAllocated(1));
    }

    [Fact]
    public void A_swap_without_a_match_goes_back_and_costs_nothing()
    {
        Load("r g b / y p T");

        Play("0,0R");

        Assert.Equal((ItemType.Red, ItemType.Green, 20), (Board.Cells[0, 0].Type, Board.Cells[0, 1].Type, Match.MoveLeft));
    }

    /// <summary>Seven frames long, as quick as a hand is.</summary>
    [Theory]
    [InlineData(75, 0, Direction.Right)]
    [InlineData(65, 45, Direction.Right)]
    [InlineData(65, -45, Direction.Right)]
    [InlineData(-65, 45, Direction.Left)]
    [InlineData(45, 65, Direction.Up)]
    [InlineData(60, 60, Direction.Up)]
    [InlineData(60, -60, Direction.Down)]
    [InlineData(-60, 60, Direction.Up)]
    [InlineData(-60, -60, Direction.Down)]
    public void A_slanting_swipe_goes_where_it_mostly_leads(int right, int up, Direction expected)
    {
        Load("g y r b / b r g p / y p r g / p g y b");
        List<Direction> swipes = [];
        MainGameEventID.SwipeItem.AddEventListener<Direction>(swipes.Add);
        var start = Camera.Main!.WorldToScreen(Board.Cells[1, 1].Position);
        Host.Input.Down(start);
        Step();
        for (var frame = 1; frame <= 7; frame++)
        {
            Host.Input.Move(start + new Vector2(right, up) * frame / 7);
            Step();
        }
        Host.Input.Up(start + new Vector2(right, up));
        Settle();
        Assert.Equal([expected], swipes);
    }

    [Fact]
    public void A_match_breaks_wood_ice_and_boxes_of_its_own_colour()
    {
        Load("# # # # / y~ # # # / r r g r / # R B # / b~ # # #");

        Play("2,3L");

        Assert.Equal("####/...#/..../..B#/.###", Boxes());
        Assert.Null(Board.Cells[1, 0].TopItem);
        Assert.NotNull(Board.Cells[4, 0].TopItem);
    }

    [Theory]
    [InlineData("WoodenBox 3", true)]
    [InlineData("WoodenBox 4", false)]
    public void The_last_move_ends_the_level_also_when_it_is_a_combination(string goal, bool isWon)
    {
        Load("# # # # / H H # #", goal, moves: 1);

        Play("1,0R");

        Assert.Equal((true, false, isWon), (Match.Ended, Board.AcceptsInput, Nimbril.GamePrefs.IsWonMiniGame));
    }

    [Fact]
    public void A_board_without_a_move_is_dealt_anew()
    {
        Load("r g b y / b y r g / r g b y / b y r g");

        Assert.NotEmpty(Detector3.FindMoves(Board.GetSimpleCellData()));
        Assert.Equal(20, Match.MoveLeft);
    }

    [Theory]
    [InlineData("1. 2. / x 3.", 0, 1, -1, -1)]
    [InlineData("x 3. / 1. 2.", 1, 1, -1, 1)]
    [InlineData("2. 3. / 1. x", 0, 0, 1, -1)]
    [InlineData("1. x / 2. 3.", 1, 0, 1, 1)]
    public void A_curve_is_turned_to_join_the_rails_beside_it(string board, int row, int column, int x, int y)
    {
        Load(board);
        // Unturned, the drawing joins the left side with the lower one.
        var picture = Board.Cells[row, column].BotItem!.GetComponentInChildren<SpriteRenderer>()!.transform;
        var bend = picture.ToWorld(new Vector3(-1, -1, 0)) - picture.Position;
        Assert.Equal((x, y), (Math.Sign(bend.X), Math.Sign(bend.Y)));
    }
}
