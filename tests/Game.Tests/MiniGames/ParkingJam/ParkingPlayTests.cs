using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class ParkingPlayTests : ParkingJamTest
{
    private const string AllRed = "[a:0,b:5,c:4,d:2,e:0.5]";

    [Fact]
    public void The_front_line_comes_first_and_parked_cars_stand_on_their_slots_at_any_scale()
    {
        Load(AllRed);
        var board = ParkingJamAssetBundle.BoardPrefab.Copy(null).GetComponent<ParkingBoard>()!;
        board.Construct([EntityColor.Blue], [2], [.. Enumerable.Range(0, 5).Select(static i => (EntityColor)i)], 2, 0.5f, false);
        Assert.Equal(["Red 2 Blue 1", "Green 2 Yellow 1"],
            board.TopCars.Select(static car => $"{car!.Color} {car.LineId} {car.LastCar.Color} {car.LastCar.LineId}"));
        var slots = board.Parkings[0].GetComponentsInChildren<SpriteRenderer>();
        var parked = board.GetComponentsInChildren<ParkingCar>().Where(car => car.transform.Parent == board.transform);
        Assert.Equal(slots[1].transform.Position.Y, parked.Last().transform.Position.Y, 0.001f);
    }

    /// <summary>The cars come in threes: here two more than it has room for.</summary>
    [Fact]
    public void A_level_with_two_lanes_has_no_line_too_many()
    {
        Load("[a:0,b:2,c:2]");
        Assert.Equal(2, Jam.TopCar!.LineId);
    }

    [Theory]
    [InlineData(0, 1, Direction.Up, 0)]
    [InlineData(1, 1, Direction.Up, -45)]
    [InlineData(-1, 1, Direction.Up, 45)]
    [InlineData(2, 1, Direction.Right, 26.6f)]
    [InlineData(-2, 1, Direction.Left, -26.6f)]
    [InlineData(-2, -1, Direction.Left, 0)]
    public void A_car_shows_its_side_on_a_flat_way(float x, float y, Direction heading, float tilt)
    {
        var turn = ParkingCar.GetHeading(new Vector2(x, y));
        Assert.Equal(heading, turn.Heading);
        Assert.Equal(tilt, turn.Tilt, 0.1f);
    }

    [Fact]
    public void A_parking_counts_arriving_cars_and_stays_shut_for_a_moment_after_its_match()
    {
        Load(AllRed);
        var parking = Board.Parkings[0];
        var cars = Board.TopCars.ToArray();
        var arrived = 0;
        for (var lane = 0; lane < 3; lane++)
            Board.Send(cars[lane]!, parking, () => arrived++);
        Assert.False(parking.EnableToEnter(cars[3]!));
        Until(() => arrived == 3);
        Assert.Equal(3, cars[..3].Select(static car => car!.transform.Position.Y).Distinct().Count());
        Assert.False(parking.EnableToEnter(cars[3]!));
        Wait(0.7);
        Assert.True(parking.EnableToEnter(cars[3]!));
        Assert.DoesNotContain(cars[..3], static car => car.Exists());
    }

    [Fact]
    public void A_car_stays_selected_until_another_is_pressed_or_it_is_dragged_into_its_own_parking()
    {
        Load("[a:0|1,b:3,c:4,d:2,e:0.5]");
        var (first, second) = (Board.TopCars[0]!, Board.TopCars[1]!);
        TapCar(0);
        Tap(new Vector3(3.4f, 0, 0));
        Assert.Same(first, Jam.SelectedCar);

        Touch(Host.Input.Down, second.transform.Position);
        Assert.Equal((false, true), (first.Pressed, second.Pressed));
        Touch(Host.Input.Move, Board.Parkings[1 - (int)second.Color].GetEnterPosition());
        Assert.Same(second, Board.TopCars[1]);
        Touch(Host.Input.Move, Board.Parkings[(int)second.Color].GetEnterPosition());
        Assert.NotSame(second, Board.TopCars[1]);

        Wait(1);
        var parked = second.transform.Position;
        Wait(1);
        Assert.Equal((parked, Vector3.One), (second.transform.Position, second.transform.LocalScale));
    }

    [Fact]
    public void Settings_hold_the_queue_and_the_cars_but_not_the_reopening_of_a_parking()
    {
        Load(AllRed);
        var (parking, car) = (Board.Parkings[0], Board.TopCars[0]!);
        Send(0, 0);
        Game.Pause(true);
        Game.Pause(false);
        var before = (QueueY, car.transform.Position);
        Wait(2);
        Assert.Equal(before, (QueueY, car.transform.Position));
        Press("CloseButton");
        Assert.True(MeasureClimb() > 0);

        Send(1, 0);
        Send(2, 0);
        Until(() => parking.TakenSlots == 0);
        PanelHelper.ShowSettingInGame();
        Wait(0.5);
        Assert.True(parking.EnableToEnter(Board.TopCars[3]!));
    }

    [Fact]
    public void A_stopped_car_stays_on_its_way_and_never_parks()
    {
        Load("[a:0,b:1,c:2,e:0]");
        Wait(1);
        var car = Jam.GetTopCar(9)!;
        Assert.Same(car, car.NextCar!.PrevCar);
        Send(0, 0);
        car.StopRun();
        var place = car.transform.Position;
        Wait(1);
        Assert.Equal(place, car.transform.Position);
    }

    [Fact]
    public void A_speed_of_nothing_still_climbs()
    {
        Load("[e:0]");
        Assert.Equal(0.03f / 1.22f, MeasureClimb(), 0.002f);
    }

    [Fact]
    public void The_first_level_is_shown_and_then_waits_for_three_cars()
    {
        ParkingJamController.ShowedHowToPlay = ParkingJamTutorial.PlayedTutorialLevel1 = false;
        Load(1);
        Until(static () => TutorialPopup.WaitsForTap);
        var shown = Helper.FindComponent<ParkingJamInfo>()!.GetComponentInChildren<ParkingBoard>()!;
        var held = QueueY;
        Wait(90);
        Assert.All(shown.TopCars, car => Assert.InRange(car!.transform.Position.Y, shown.TunnelPosY - 1, shown.LosePosY));
        Assert.True(shown.TopCars[0]!.LineId < -10);
        Tap(Vector3.Zero);
        Until(static () => Jam is { Interactable: true, Paused: false });

        TapCar(0);
        Assert.Null(Jam.SelectedCar);
        Send(2, 0);
        Assert.Null(Find("Hand"));
        Wait(2.2);
        Assert.NotNull(Find("Hand"));
        Send(1, 1);
        Assert.Equal(held, QueueY);
        Send(0, 1);
        Assert.True(MeasureClimb() > 0);
        Assert.All(Board.Parkings, static parking => Assert.Equal(0, parking.TakenSlots));
        Assert.True(ParkingJamController.ShowedHowToPlay && ParkingJamTutorial.PlayedTutorialLevel1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Escape_leaves_the_lesson_and_the_queue_starts()
    {
        ParkingJamTutorial.PlayedTutorialLevel1 = false;
        Load(1);
        Until(static () => Jam.Interactable);
        Host.Input.Press(Key.Escape);
        Wait(1);
        Assert.False(TutorialPopup.Showing);
        Assert.True(MeasureClimb() > 0);
        Send(0, 1);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(11)]
    public void Wild_taps_and_drags_never_put_two_cars_on_one_slot_or_leave_input_off(int level)
    {
        ParkingJamController.ShowedHowToPlay = ParkingJamTutorial.PlayedTutorialLevel1 = false;
        (GamePrefs.ParkingJamTickets, GamePrefs.ParkingJamIceBooster) = (1000, 100);
        Load(level);
        var dice = new System.Random(level);
        var shutFrames = 0;
        for (var turn = 0; turn < 700; turn++)
        {
            if (HasLeft)
            {
                Until(static () => !TransitionManager.IsSwitching);
                Load(level);
            }
            Touch(Host.Input.Down, Anywhere());
            Touch(Host.Input.Move, Anywhere());
            Touch(Host.Input.Up, Anywhere());
            if (dice.Next(80) == 0)
                Host.Input.Press(dice.Next(2) == 0 ? Key.Escape : Key.Enter);

            shutFrames = UserInput.Enabled ? 0 : shutFrames + 3;
            Assert.InRange(shutFrames, 0, 50);
            Assert.Empty(Errors);
            if (ParkingJamController.Instance?.Board is not { } board)
                continue;
            Assert.All(board.Parkings, static parking => Assert.InRange(parking.TakenSlots, 0, 3));
            Assert.Distinct(board.GetComponentsInChildren<ParkingCar>().Select(static car => car.transform.Position));
        }

        Vector3 Anywhere() => new(dice.NextSingle() * 7 - 3.5f, dice.NextSingle() * 12.6f - 6.3f, 0);
    }
}
