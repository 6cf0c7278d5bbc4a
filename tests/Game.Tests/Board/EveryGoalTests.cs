using System;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>Each goal is won by sending cars of one colour in, through all deployers in turn, in exactly this many moves.</summary>
public sealed class EveryGoalTests() : BoardTest(withShippedAssets: true)
{
    /// <summary>Every third car makes a match beside the thing.</summary>
    private static string Beside(string token) => $"> . . {token} . . / x x x . . . / x x x . . .";

    /// <summary>One match clears the cone off the pad.</summary>
    private static string Pad(string token) => Beside($"{token},TrafficCone_1_0");

    public static TheoryData<TargetType, string, int> Goals => new()
    {
        { TargetType.None, "> r> r> #", 1 },
        { TargetType.HelpHelicopter, Pad("Helipad"), 3 },
        { TargetType.HelpSpaceship, Pad("SpaceshipPad"), 3 },
        { TargetType.HelpAirlander, Pad("AirlanderPad_0"), 3 },
        { TargetType.HelpPlane, Pad("Runway_3_3"), 3 },
        { TargetType.HelpAircraft, Pad("Runway2_4_3"), 3 },
        { TargetType.CollectSculpture, "> Sculpture . . # / > . . . #", 6 },
        { TargetType.RepairMiniCooper, "x MiniCooperDoor MiniCooper x x / > . . MiniCooperTire #", 6 },
        { TargetType.CollectPumpkin, "x PumpkinTree_3_1 . x / > . . #", 6 },
        { TargetType.ClearSnow, "> . Snow #", 3 },
        { TargetType.PlantGrass, "> . Grass #", 3 },
        { TargetType.FixBrokenRoad, "> . BrokenRoad #", 6 },
        { TargetType.CollectBox, Beside("Box"), 3 },
        { TargetType.CollectGarbage, Beside("Garbage"), 3 },
        { TargetType.CollectGasBarrel, Beside("GasBarrel"), 3 },
        { TargetType.CollectPhoneBox, Beside("PhoneBox"), 3 },
        { TargetType.CollectTree, Beside("Tree"), 3 },
        { TargetType.CollectAtomicBarrel, Beside("AtomicBarrel"), 3 },
        { TargetType.CollectMailbox, Beside("Mailbox"), 3 },
        { TargetType.CollectWateringCan, Beside("WateringCan"), 3 },
        { TargetType.CollectTrashCan, Beside("TrashCan_1"), 3 },
        { TargetType.CollectMail, Beside("Mailbox2"), 3 },
        { TargetType.CollectGasPump, Beside("GasPump"), 6 },
        { TargetType.HelpUFO, Beside("UFO"), 6 },
        { TargetType.RepairWreck, Beside("Wreck"), 9 },
        { TargetType.CollectCarryTruck, Beside("CarryTruck"), 9 },
        { TargetType.CollectSnowman, Beside("Snowman"), 9 },
        { TargetType.CollectColoredSnowman, Beside("ColoredSnowman_1"), 9 },
        { TargetType.BlowBalloon, Beside("Balloon"), 9 },
        { TargetType.CollectStar, Beside("StarBox"), 9 },
        { TargetType.RepairScooter, Beside("Scooter"), 12 },
        { TargetType.BuildCarStatue, Beside("CarStatue"), 12 },
        { TargetType.CollectFountain, Beside("Fountain"), 12 },
        { TargetType.CollectFountain1x2, Beside("Fountain1x2"), 6 },
        { TargetType.CollectBench, Beside("Bench_2"), 9 },
        { TargetType.CollectTire, Beside("TireTray_1"), 3 },
        { TargetType.CollectBall, Beside("BallTray_1_1_1_1"), 3 },
        { TargetType.CollectFlowerpot, Beside("Flowerpot"), 6 },
        { TargetType.FixFireHydrant, Beside("FireHydrant_0"), 6 },
        { TargetType.CollectTrophyBox, Beside("TrophyBox"), 3 },
        { TargetType.CollectConstruction, "> r> r> Construction r< r< <", 2 },
    };

    [Theory]
    [MemberData(nameof(Goals))]
    public void It_is_won_by_deploys(TargetType goal, string rows, int moves)
    {
        Load(rows, goal);
        for (var move = 0; move < 30 && !MainGame.IsEnded; move++)
            Play(goal, move);
        Assert.Equal((true, moves), (TargetController.Instance!.Finished, MainGame.UsedMoves));
        Assert.NotNull(TargetController.Instance.Icon.Sprite);
        Assert.Empty(Errors);
    }

    /// <summary>A further pass would give bollards and their like a second step, in the middle of the player's next move.</summary>
    [Theory]
    [MemberData(nameof(Goals))]
    public void What_is_collected_starts_no_pass_after_its_turn(TargetType goal, string rows, int moves)
    {
        Load(rows, goal, targetCount: 100);
        for (var move = 0; move < moves && !MainGame.IsEnded; move++)
        {
            Play(goal, move);
            Host.Run(Game, 1.5);
            Assert.Equal(1, SettleCount);
        }
    }

    private void Play(TargetType goal, int move)
    {
        var color = goal.GetEntityColor() is not EntityColor.None and var needed ? needed : EntityColor.Red;
        var deployer = Board.Deployers[move % Board.Deployers.Count];
        Deploy(deployer.Row, deployer.Column, (Nimbril.CarType)color);
    }

    [Fact]
    public void No_goal_is_left_out()
        => Assert.Equal(Enum.GetValues<TargetType>().Order(),
            Goals.Concat<object[]>(GoalVehicleTests.Goals).Select(static row => (TargetType)row[0]).Order());
}
