using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.MiniGames.UnblockCar;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class UnblockCarRulesTests : UnblockCarTest
{
    /// <summary>A lorry blocks the ambulance; a taxi at 4,1 has a van at 4,5 in its row.</summary>
    private const string Street = "2_0_0|0_3_3|4_1_2|4_5_1";

    [Theory]
    [InlineData(2, 0.45f, 4, 1)]
    [InlineData(2, 0.5f, 4, 2)]
    [InlineData(2, -0.5f, 4, 1)]
    [InlineData(2, -0.55f, 4, 0)]
    [InlineData(2, 3.4f, 4, 3)]
    [InlineData(2, -2, 4, 0)]
    [InlineData(3, -0.5f, 4, 5)]
    [InlineData(3, -1.5f, 3, 5)]
    [InlineData(3, 1, 4, 5)]
    [InlineData(1, 0.5f, 1, 3)]
    public void A_car_stops_at_neighbours_and_edges_and_snaps_to_cells(int car, float cells, int row, int column)
    {
        Open(Street);
        Drag(Board.Cars[car], cells);
        Assert.Equal((row, column), (Board.Cars[car].Row, Board.Cars[car].Column));
        Assert.Distinct(TakenCells());
    }

    [Fact]
    public void A_larger_board_fits_into_the_window_too()
    {
        Open(1);
        Board.Construct(LevelData.Deserialize("[a:7,b:9,c:[3_0_0]]"));
        Assert.InRange(Board.Board.SizeWithFrame.X, 0, Nimbril.Context.CameraWidth);
    }

    [Fact]
    public void The_board_slides_in_at_once_and_rests_before_the_ambulance_shines()
    {
        Game.Scenes.Load(Nimbril.Scenes.UnblockCar);
        while (UnblockCarController.Instance is null || Board.transform.Position.X == 0)
            Step();
        Assert.InRange(CountFrames(static () => Board.transform.Position.X == 0), 15, 25);
        Assert.InRange(CountFrames(static () => Board.Ambulance.transform.LocalScale.X > 1), 28, 36);
    }

    private int CountFrames(Func<bool> isDone)
    {
        var frames = 0;
        for (; !isDone() && frames < 100; frames++)
            Step();
        return frames;
    }

    [Fact]
    public void The_ambulance_flashes_now_and_then()
    {
        Open(Street);
        var lit = 0;
        for (var frame = 0; frame < 600; frame++)
        {
            Step();
            lit += Board.Ambulance.LampRenderer.gameObject.ActiveSelf ? 1 : 0;
        }
        Assert.InRange(lit, 100, 500);
    }

    [Fact]
    public void The_edge_between_two_cars_belongs_to_the_earlier_one()
    {
        Open("2_0_0|0_3_3|4_2_2|4_0_2");
        Assert.True(Board.OnTouchPressed(new Vector3(Board.GetLeft(2), Board.GetTop(4) - 0.1f, 0)));
        Assert.Equal([false, false, true, false], Board.Cars.Select(static car => car.CarRenderer.Color != Color.White));
    }

    [Fact]
    public void A_restart_during_a_drag_puts_every_car_back_and_lets_go()
    {
        Open(Street);
        var start = TakenCells();
        Drag(Board.Cars[3], -3);
        var place = Camera.Main!.WorldToScreen(Board.Cars[2].transform.Position);
        Host.Input.Down(place);
        Step();
        Board.Restart();
        Host.Input.Up(place + new Vector2(200, 0));
        Step();

        Assert.Equal(start, TakenCells());
        Assert.Equal(Color.White, Board.Cars[2].CarRenderer.Color);
        Drag(Board.Cars[2], 3);
        Assert.Equal(3, Board.Cars[2].Column);
    }

    [Fact]
    public void A_press_on_the_interface_moves_no_car()
    {
        Open(Street);
        PanelHelper.ShowSettingInGame();
        Host.Run(Game, 1);
        Drag(Board.Cars[2], 1);
        Assert.Equal(1, Board.Cars[2].Column);
    }

    [Fact]
    public void The_demonstration_repeats_and_gives_the_board_back()
    {
        Open(Street);
        Tap(Puzzle.Controls.SelectMany(static group => group.GetComponentsInChildren<Transform>())
            .First(static part => part.Name == "HelpButton").gameObject);
        var ambulance = Nimbril.Helper.FindComponent<UnblockCarInfo>()!
            .GetComponentInChildren<Ambulance>()!;
        var exits = 0;
        for (var (frame, wasOut) = (0, false); frame < 900; frame++)
        {
            Step();
            exits += !wasOut && ambulance.Left > 2 ? 1 : 0;
            wasOut = ambulance.Left > 2;
        }
        Assert.Equal(2, exits);

        Drag(Board.Cars[2], 0);
        Host.Run(Game, 1);
        Drag(Board.Cars[2], 1);
        Assert.Equal((false, 2), (ambulance.Exists(), Board.Cars[2].Column));
    }

    [Theory]
    [InlineData(11)]
    [InlineData(21)]
    [InlineData(30)]
    public void Wild_drags_never_put_two_cars_on_a_cell_or_leave_the_input_off(int level)
    {
        Open(level);
        var random = new Random(level);
        var start = TakenCells();
        var hasMoved = false;
        for (var i = 0; i < 400 && Puzzle.Interactable; i++)
        {
            Drag(Anywhere(3), Anywhere(6));
            var cells = TakenCells();
            Assert.Distinct(cells);
            Assert.All(cells, static cell => Assert.True(cell is { Row: >= 0 and < 6, Column: >= 0 and < 6 }));
            hasMoved |= !cells.SequenceEqual(start);
        }
        Assert.True(hasMoved);
        Assert.True(Puzzle.Interactable || !TakenCells().Any(static cell => cell.Row == 2 && cell.Column > Board.Ambulance.LastColumn));

        Vector3 Anywhere(float reach) => new Vector3(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1, 0) * reach;
    }
}
