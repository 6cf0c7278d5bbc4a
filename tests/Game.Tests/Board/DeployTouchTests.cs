using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>A finger on the board.</summary>
public class DeployTouchTests : BoardTest
{
    private const string Rows = """
        x #  #  x
        > r^ r^ .
        > .  #  x
        """;

    private string Highlight => string.Join(' ', ShowsLane("Background") ? "lane" : "", ShowsLane("Border") ? "frame" : "").Trim();

    private bool ShowsLane(string part)
    {
        var highlight = Board.GetComponentInChildren<DeployHighlight>(includeInactive: true)!.gameObject;
        return highlight.ActiveInHierarchy && highlight.GetChild(part)?.GetComponent<SpriteRenderer>() is { Color.A: > 0 };
    }

    private void Touch(int row, int column, bool isDown = false)
    {
        var place = Camera.Main!.WorldToScreen(Board.GetCellPosition(row, column));
        if (isDown)
            Host.Input.Down(place);
        else
            Host.Input.Move(place);
        Step();
    }

    private void Release()
    {
        Host.Input.Up(Host.Input.Pointer);
        Step();
    }

    private void Wait(float seconds)
    {
        for (var time = 0f; time < seconds; time += 1 / 60f)
            Step();
    }

    [Fact]
    public void A_deployer_shows_its_lane_then_its_end_and_sends_the_car_in()
    {
        Load(Rows);
        MainGame.SetMoveCar(new MoveCarData(Nimbril.CarType.RedCar));
        Touch(1, 0, isDown: true);
        Assert.Equal("lane", Highlight);
        Wait(0.2f);
        Assert.Equal("lane frame", Highlight);
        Release();
        Assert.False(MainGame.Interactable);
        Until(() => MainGame.Interactable);
        Assert.Equal(["match r (1, 0) (1, 1) (1, 2)"], Events);
        Assert.Equal("", Highlight);
    }

    [Fact]
    public void It_counts_where_the_finger_is_lifted()
    {
        Load(Rows);
        Touch(1, 0, isDown: true);
        Touch(2, 0);
        Assert.Equal("lane frame", Highlight);
        Release();
        Until(() => MainGame.Interactable);
        Assert.NotNull(Board.GetCar(2, 1));
    }

    [Fact]
    public void A_hand_that_trembles_across_the_edge_means_the_deployer_that_it_pressed()
    {
        Load(Rows);
        var edge = Camera.Main!.WorldToScreen((Board.GetCellPosition(1, 0) + Board.GetCellPosition(2, 0)) / 2);
        Host.Input.Down(edge + new Vector2(0, 5));
        Step();
        Host.Input.Move(edge - new Vector2(0, 5));
        Step();
        Release();
        Until(() => MainGame.Interactable);
        Assert.Null(Board.GetCar(2, 1));
        Assert.Equal(1, MainGame.UsedMoves);
    }

    [Fact]
    public void While_the_board_moves_a_finger_sends_no_car()
    {
        Load(Rows);
        MainGame.SetMoveCar(new MoveCarData(Nimbril.CarType.RedCar));
        var isNextTurn = false;
        Tap(1, 0);
        MainGameEvent.AddListener(MainGameEventID.MoveStarted, () => isNextTurn = true);
        while (!isNextTurn)
            Tap(2, 0);
        Wait(0.5f);
        Assert.Equal(1, MainGame.UsedMoves);
    }

    [Fact]
    public void A_finger_that_came_down_while_the_board_moved_counts_only_when_it_comes_down_again()
    {
        Load(Rows);
        Tap(1, 0);
        Touch(2, 0, isDown: true);
        Until(() => MainGame.Interactable);
        Touch(1, 0);
        Wait(0.2f);
        Assert.Equal("", Highlight);
        Release();
        Assert.True(MainGame.Interactable);

        Tap(2, 0);
        Assert.False(MainGame.Interactable);
    }

    /// <param name="way">In cells, from the lower half of one deployer towards the one below it.</param>
    [Theory]
    [InlineData(0.2f, 0.6f, 2)]
    [InlineData(0.2f, 0.3f, 1)]
    [InlineData(0.4f, 0.3f, 2)]
    [InlineData(1, 0.3f, 2)]
    public void A_slow_double_click_spends_one_move(float way, float pause, int moves)
    {
        // The cars can't drive on, so the next turn comes before the second click.
        Load("> # / > #");
        var (upper, lower) = (Board.GetCellPosition(0, 0), Board.GetCellPosition(1, 0));
        var start = Vector3.Lerp(upper, lower, 0.35f);
        TapAt(start);
        Wait(pause);
        TapAt(start + (lower - upper) * way);
        Wait(2);
        Assert.Equal(moves, MainGame.UsedMoves);
    }

    private static GameObject Ask()
    {
        var question = GameObject.CreateRect("Question").With<Canvas>().With<GraphicRaycaster>();
        question.RectChild("Shade").With<TouchArea>().With<WindowCover>();
        return question;
    }

    [Theory]
    [InlineData(0.3f, 0)]
    [InlineData(0.6f, 1)]
    public void A_double_click_that_closes_a_question_spends_no_move(float pause, int moves)
    {
        Load(Rows);
        var edge = (Board.GetCellPosition(1, 0) + Board.GetCellPosition(2, 0)) / 2;
        var question = Ask();
        // A demonstration in a wide window looks elsewhere.
        var elsewhere = new Vector3(1, 2, 0);
        Camera.Main!.transform.Position += elsewhere;
        Step();
        TapAt(edge + new Vector3(0, 0.07f, 0) + elsewhere);
        question.SetActive(false);
        Camera.Main.transform.Position -= elsewhere;
        Wait(pause);
        TapAt(edge - new Vector3(0, 0.07f, 0));
        Wait(2);
        Assert.Equal(moves, MainGame.UsedMoves);
    }

    [Fact]
    public void A_question_that_comes_up_takes_the_finger_off_the_board()
    {
        Load(Rows);
        Touch(1, 0, isDown: true);
        Wait(0.2f);
        Ask();
        Wait(0.5f);
        Assert.Equal("", Highlight);
        Release();
        Assert.True(MainGame.Interactable);
    }

    private void Tap(int row, int column)
    {
        Touch(row, column, isDown: true);
        Release();
    }

    /// <summary>Sliding off takes the preview back, even before it is complete.</summary>
    [Fact]
    public void Beside_a_deployer_nothing_is_sent()
    {
        Load(Rows);
        Touch(1, 0, isDown: true);
        Touch(1, 1);
        Wait(0.3f);
        Assert.Equal("", Highlight);
        Release();
        Assert.True(MainGame.Interactable);
        Assert.Equal(2, Board.Cars.Count);

        // Who thinks again at once is heard.
        Tap(1, 0);
        Assert.False(MainGame.Interactable);
    }

    /// <summary>Lifted while the preview still fades, the finger must not bring it back.</summary>
    [Fact]
    public void A_lane_that_fades_only_gets_paler()
    {
        Load(Rows);
        Touch(1, 0, isDown: true);
        Touch(1, 1);
        Wait(0.05f);
        var band = Board.GetComponentInChildren<DeployHighlight>()!.Background;
        Release();
        var last = band.Color.A;
        Assert.NotEqual(0, last);
        for (var frame = 0; frame < 60; frame++, last = band.Color.A)
        {
            Step();
            Assert.InRange(band.Color.A, 0, last);
        }
        Assert.Equal("", Highlight);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    [InlineData(5, 5)]
    public void Elsewhere_a_press_is_no_deploy(int row, int column)
    {
        Load(Rows);
        Touch(row, column, isDown: true);
        Touch(1, 0);
        Release();
        Assert.Equal("", Highlight);
        Assert.True(MainGame.Interactable);
    }
}
