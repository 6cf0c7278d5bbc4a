using System.Linq;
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

        Move.Parse(move).Make(Board);
        for (var frame = 0; frame < 100 && Match.MoveLeft == 20; frame++)
            Advance();

        var made = Assert.Single(Board.GetAllCell().Select(static cell => cell.PowerUp).OfType<PowerUp>());
        Assert.Equal((type, way ?? made.Orientation), (made.Type, made.Orientation));
    }

    /// <summary>The top row keeps new pieces out.</summary>
    [Theory]
    [InlineData("# # # / # H # / # # #", "1,1N", "###/.../###")]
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

        Move.Parse("5,4R").Make(Board);
        for (var frame = 0; frame < 300 && (frame == 0 || !Board.IsSettled) && !Board.Falling; frame++)
            Advance();

        Assert.Equal(broken, 119 - Boxes().Count(static letter => letter == '#'));
        Assert.Equal(19, Match.MoveLeft);
    }

    [Fact]
    public void A_swap_without_a_match_goes_back_and_costs_nothing()
    {
        Load("r g b / y p T");

        Play("0,0R");

        Assert.Equal((ItemType.Red, ItemType.Green, 20), (Board.Cells[0, 0].Type, Board.Cells[0, 1].Type, Match.MoveLeft));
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
}
