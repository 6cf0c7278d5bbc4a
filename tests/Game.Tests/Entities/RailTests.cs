using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public sealed class RailTests() : BoardTest(withShippedAssets: true)
{
    private void Load(string rows, TargetType goal, string paths, int count = 1) => Load(rows, goal, count, level => level.AddPaths(paths));

    [Fact]
    public void A_train_follows_its_rails_round_the_bend_and_stops_where_they_are_blocked()
    {
        Load("48_4 . . / > 41 . / < 41 41", TargetType.HelpTrain, "[0_0,0_2,2_2]");
        var train = Train.Current!;
        Assert.Equal([false, true, true, true], train.Carriages.Select(IsMasked));
        Deploy(1, 0, 'b');

        AssertBoard("48 48 48 / b> 41 48 / < 41 41");
        Assert.Equal([Direction.Down, Direction.Down, Direction.Right, Direction.Right],
            train.Carriages.Select(static part => part.Direction));
        Assert.All(train.Carriages, static part => Assert.True(Vector3.Distance(part.transform.Position, part.Cell!.Position) < 0.01f));
        Assert.DoesNotContain(train.Carriages, IsMasked);
    }

    private static bool IsMasked(Carriage carriage) => carriage.Body.GetComponent<SpriteRenderer>()!.IsMasked;

    [Fact]
    public void Taps_hurry_a_train_that_leaves()
    {
        var frames = new int[2];
        for (var taps = 0; taps < 2; taps++)
        {
            Load("48_5 . . . / > 41 . <", TargetType.HelpTrain, "[0_0,0_3]");
            var train = Train.Current!;
            MainGame.Deploy(1, 0, Direction.Right, isTutorialBooster: false);
            Until(() => train.Freed);
            for (; !MainGame.IsEnded && frames[taps] < 1000; frames[taps]++)
            {
                if (taps > 0)
                    Tap(TargetController.Instance!.gameObject);
                else
                    Host.Run(Game, 2 / 60.0);
            }
            Assert.Null(Train.Current);
            Step();
            Assert.DoesNotContain(train.Carriages, static part => part.Exists());
        }
        Assert.True(frames[1] < 0.7f * frames[0], $"{frames[1]} against {frames[0]}");
    }

    [Fact]
    public void Two_trams_do_not_both_stop_on_their_crossing()
    {
        Load("x 57_1 x / 57_1 . 41 / > 41 <", TargetType.HelpTram, "[0_1,2_1]|[1_0,1_2]", count: 2);
        Deploy(2, 0, 'b');
        AssertBoard("x . x / 57 57 41 / b> 41 <");
        Assert.Empty(BoardCheck.FindFaults(Board).Concat(Errors));
    }

    [Fact]
    public void Each_race_car_takes_its_own_road_and_goes_on_where_it_had_to_stop()
    {
        Load("""
            77 . . 77 .
            41 . 41 41 41
            41 r< r< < 41
            > 41 41 41 41
            """, TargetType.HelpRaceCar, "[0_0,0_1,2_1]|[0_3,0_4]", count: 2);
        Deploy(3, 0, 'b');
        AssertBoard(". . . . . / 41 77_4 41 41 41 / 41 r< r< < 41 / b> 41 41 41 41");
        Assert.Equal(1, RaceCar.Count);
        Deploy(2, 3, 'r');
        Assert.True(TargetController.Instance!.Finished);
    }

    [Theory]
    [InlineData("137 . .", "137_3 . 40")]
    [InlineData("137 . 41", "137_3 . 41")]
    [InlineData("137 . x", "137_3 . x")]
    public void A_bus_stop_stands_behind_the_end_of_the_road_where_there_is_room(string row, string built)
    {
        Load($"{row} / > . .", TargetType.HelpBus, "[0_0,0_1]");
        AssertBoard($"{built} / > . .");
    }

    [Theory]
    [InlineData(TargetType.HelpTrain, "48_2")]
    [InlineData(TargetType.HelpTram, "57_2")]
    [InlineData(TargetType.HelpRaceCar, "77")]
    [InlineData(TargetType.HelpBus, "137")]
    public void The_next_level_knows_nothing_of_one_that_was_not_freed(TargetType goal, string token)
    {
        Load($"{token} 41 / > .", goal, "[0_0,0_1]");
        Load("> .");
        Assert.Equal((null, 0, 0, 0), (Train.Current, Tram.Count, RaceCar.Count, Bus.Count));
    }

    [Theory]
    [InlineData(TargetType.HelpTrain, ". . 48_1", "no path of its own")]
    [InlineData(TargetType.HelpTrain, "48_1 48_1 .", "column 1 stands on no path")]
    [InlineData(TargetType.HelpTram, "41 57_2 .", "no room for its carriages")]
    [InlineData(TargetType.HelpTram, "57 . .", "carriages")]
    [InlineData(TargetType.HelpBus, "77 . .", "no path of its own")]
    [InlineData(TargetType.HelpRaceCar, "77 77 .", "column 1 stands on no path")]
    public void A_vehicle_without_a_path_or_room_is_refused(TargetType goal, string row, string fault)
    {
        var level = CreateLevel($"{row} / > . .", goal);
        level.AddPaths("[0_0,0_2]");
        Assert.Contains(fault, level.FindFault());
    }
}
