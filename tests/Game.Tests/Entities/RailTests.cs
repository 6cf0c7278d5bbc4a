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
        Load("Train_4 . . / > # . / < # #", TargetType.HelpTrain, "[0_0,0_2,2_2]");
        var train = Train.Current!;
        Assert.Equal([false, true, true, true], train.Carriages.Select(IsMasked));
        Deploy(1, 0, 'b');

        AssertBoard("Train Train Train / b> # Train / < # #");
        Assert.Equal([Direction.Down, Direction.Down, Direction.Right, Direction.Right],
            train.Carriages.Select(static part => part.Direction));
        Assert.All(train.Carriages, static part => Assert.True(Vector3.Distance(part.transform.Position, part.Cell!.Position) < 0.01f));
        Assert.DoesNotContain(train.Carriages, IsMasked);
    }

    private static bool IsMasked(Carriage carriage) => carriage.Body.GetComponent<SpriteRenderer>()!.IsMasked;

    /// <summary>The play may begin later, when the goal has been told.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_train_smokes_as_soon_as_the_board_is_laid_out(bool isSkipped)
    {
        var level = CreateLevel("Train_1 . . / > # <", TargetType.HelpTrain);
        level.AddPaths("[0_0,0_2]");
        Begin(level);
        bool? smokes = null;
        MainGameEvent.AddListener(MainGameEventID.BoardHighlighted,
            () => smokes = Train.Current!.Head.GetComponentInChildren<ParticleSystem>() is { IsPlaying: true });
        if (isSkipped)
            Board.SkipLayout();
        Until(() => smokes is not null);
        Assert.True(smokes);
    }

    [Fact]
    public void Taps_hurry_a_train_that_leaves()
    {
        var frames = new int[2];
        for (var taps = 0; taps < 2; taps++)
        {
            Load("Train_5 . . . / > # . <", TargetType.HelpTrain, "[0_0,0_3]");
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
        Load("x Tram_1 x / Tram_1 . # / > # <", TargetType.HelpTram, "[0_1,2_1]|[1_0,1_2]", count: 2);
        Deploy(2, 0, 'b');
        AssertBoard("x . x / Tram Tram # / b> # <");
        Assert.Empty(BoardCheck.FindFaults(Board).Concat(Errors));
    }

    [Fact]
    public void Each_race_car_takes_its_own_road_and_goes_on_where_it_had_to_stop()
    {
        Load("""
            RaceCar .  .  RaceCar .
            #       .  #  #       #
            #       r< r< <       #
            >       #  #  #       #
            """, TargetType.HelpRaceCar, "[0_0,0_1,2_1]|[0_3,0_4]", count: 2);
        Deploy(3, 0, 'b');
        AssertBoard(". . . . . / # RaceCar_4 # # # / # r< r< < # / b> # # # #");
        Assert.Equal(1, RaceCar.Count);
        Deploy(2, 3, 'r');
        Assert.True(TargetController.Instance!.Finished);
    }

    [Theory]
    [InlineData("Bus . . .", 1, "Bus_3 . EmptyObject .")]
    [InlineData("Bus . # .", 1, "Bus_3 . # .")]
    [InlineData("Bus . x .", 1, "Bus_3 . x .")]
    [InlineData("Bus . < .", 1, "Bus_3 . < .")]
    [InlineData("Bus . . .", 2, "Bus_3 . . .")]
    public void A_bus_stop_stands_where_the_road_ends_with_a_single_step_and_has_room_behind(string row, int end, string built)
    {
        Load($"{row} / > . . .", TargetType.HelpBus, $"[0_0,0_{end}]");
        AssertBoard($"{built} / > . . .");
    }

    [Theory]
    [InlineData(TargetType.HelpTrain, "Train_2")]
    [InlineData(TargetType.HelpTram, "Tram_2")]
    [InlineData(TargetType.HelpRaceCar, "RaceCar")]
    [InlineData(TargetType.HelpBus, "Bus")]
    public void The_next_level_knows_nothing_of_one_that_was_not_freed(TargetType goal, string token)
    {
        Load($"{token} # / > .", goal, "[0_0,0_1]");
        Load("> .");
        Assert.Equal((null, 0, 0, 0), (Train.Current, Tram.Count, RaceCar.Count, Bus.Count));
    }

    [Theory]
    [InlineData(TargetType.HelpTrain, ". . Train_1", "no path of its own")]
    [InlineData(TargetType.HelpTrain, "Train_1 Train_1 .", "column 1 stands on no path")]
    [InlineData(TargetType.HelpTram, "# Tram_2 .", "no room for its carriages")]
    [InlineData(TargetType.HelpTram, "Tram . .", "carriages")]
    [InlineData(TargetType.HelpBus, "RaceCar . .", "no path of its own")]
    [InlineData(TargetType.HelpRaceCar, "RaceCar RaceCar .", "column 1 stands on no path")]
    public void A_vehicle_without_a_path_or_room_is_refused(TargetType goal, string row, string fault)
    {
        var level = CreateLevel($"{row} / > . .", goal);
        level.AddPaths("[0_0,0_2]");
        Assert.Contains(fault, level.FindFault());
    }
}
