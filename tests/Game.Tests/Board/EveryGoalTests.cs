using System;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>Each goal is won by sending cars of one colour in, through all deployers in turn, in exactly so many moves.</summary>
public sealed class EveryGoalTests() : BoardTest(withShippedAssets: true)
{
    /// <summary>Every third car makes a match beside the thing.</summary>
    private static string Beside(string token) => $"> . . {token} . . / x x x . . . / x x x . . .";

    /// <summary>One match clears the cone off the pad.</summary>
    private static string Pad(string token) => Beside($"{token},49_1_0");

    public static TheoryData<TargetType, string, int> Goals => new()
    {
        { TargetType.None, "> r> r> 41", 1 },
        { TargetType.HelpHelicopter, Pad("3"), 3 },
        { TargetType.HelpSpaceship, Pad("5"), 3 },
        { TargetType.HelpAirlander, Pad("10_0"), 3 },
        { TargetType.HelpPlane, Pad("6_3_3"), 3 },
        { TargetType.HelpAircraft, Pad("7_4_3"), 3 },
        { TargetType.CollectSculpture, "> 8 . . 41 / > . . . 41", 6 },
        { TargetType.RepairMiniCooper, "x 123 122 x x / > . . 124 41", 6 },
        { TargetType.CollectPumpkin, "x 139_3_1 . x / > . . 41", 6 },
        { TargetType.ClearSnow, "> . 1 41", 3 },
        { TargetType.PlantGrass, "> . 2 41", 3 },
        { TargetType.FixBrokenRoad, "> . 9 41", 6 },
        { TargetType.CollectBox, Beside("109"), 3 },
        { TargetType.CollectGarbage, Beside("55"), 3 },
        { TargetType.CollectGasBarrel, Beside("108"), 3 },
        { TargetType.CollectPhoneBox, Beside("60"), 3 },
        { TargetType.CollectTree, Beside("72"), 3 },
        { TargetType.CollectAtomicBarrel, Beside("78"), 3 },
        { TargetType.CollectMailbox, Beside("80"), 3 },
        { TargetType.CollectWateringCan, Beside("102"), 3 },
        { TargetType.CollectTrashCan, Beside("114_1"), 3 },
        { TargetType.CollectMail, Beside("121"), 3 },
        { TargetType.CollectGasPump, Beside("58"), 6 },
        { TargetType.HelpUFO, Beside("111"), 6 },
        { TargetType.RepairWreck, Beside("50"), 9 },
        { TargetType.CollectCarryTruck, Beside("59"), 9 },
        { TargetType.CollectSnowman, Beside("73"), 9 },
        { TargetType.CollectColoredSnowman, Beside("120_1"), 9 },
        { TargetType.BlowBalloon, Beside("130"), 9 },
        { TargetType.CollectStar, Beside("142"), 9 },
        { TargetType.RepairScooter, Beside("117"), 12 },
        { TargetType.BuildCarStatue, Beside("136"), 12 },
        { TargetType.CollectFountain, Beside("63"), 12 },
        { TargetType.CollectFountain1x2, Beside("116"), 6 },
        { TargetType.CollectBench, Beside("67_2"), 9 },
        { TargetType.CollectTire, Beside("107_1"), 3 },
        { TargetType.CollectBall, Beside("113_1_1_1_1"), 3 },
        { TargetType.CollectFlowerpot, Beside("79"), 6 },
        { TargetType.FixFireHydrant, Beside("125_0"), 6 },
        { TargetType.CollectTrophyBox, Beside("141"), 3 },
        { TargetType.CollectConstruction, "> r> r> 64 r< r< <", 2 },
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
