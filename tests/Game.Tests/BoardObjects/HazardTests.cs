using System.Numerics;
using Engine;
using Nimbril;
using Xunit;
using static Nimbril.IceShooter;

namespace Game.Tests.Board;

public class HazardTests : BoardObjectTest
{
    private IceShooter GetShooter(int column) => (IceShooter)Board.GetCell(0, column)!.Object!;

    private int Count(EntityType type) => Board.GetEntities(type).Count;

    [Fact]
    public void A_shooter_freezes_with_the_third_move_and_the_first_of_two_takes_the_car()
    {
        Load("IceShooter r> IceShooter g<,Sleeper / . . . >");
        Pass(2);
        PassWithBooster();
        Assert.Equal(0, Count(EntityType.Ice));
        Pass();
        Assert.True(Board.GetCar(0, 1)!.Freezed);
        Assert.Equal((1, 1), (Count(EntityType.Ice), Count(EntityType.Sleeper)));
        Assert.Equal((ShooterState.Empty, ShooterState.Full), (GetShooter(0).State, GetShooter(2).State));
    }

    [Fact]
    public void A_shooter_leaves_a_car_in_a_box_alone()
    {
        Load("IceShooter r>,Container_1_1 . / . . >");
        Pass(4);
        Assert.Equal((0, ShooterState.Full), (Count(EntityType.Ice), GetShooter(0).State));
    }

    [Fact]
    public void A_frozen_car_waits_on_its_teleporter_until_the_ice_is_broken()
    {
        Load("""
            > .                         Teleporter_2_1 . .
            x x                         IceShooter_0   x x
            . Teleporter_0_2,g^,Sleeper .              . #
            . .                         .              . >
            """, targetCount: 9);
        Deploy(0, 0, 'r');
        Pass(6);
        Assert.True(Board.GetCar(0, 2)!.Freezed);
        Hit(2, 1, DamageType.PoliceCar);
        Wait(0.5f);
        Pass();
        Assert.True(Board.GetCar(0, 2)!.Freezed);
        Hit(1, 2, DamageType.PoliceCar);
        Hit(0, 2);
        Hit(0, 2);
        Wait(0.5f);
        Pass();
        Assert.Equal((null, EntityColor.Red), (Board.GetCar(0, 2), Board.GetCar(2, 3)?.Color));
    }

    [Theory]
    [InlineData(DamageType.MatchingAdjacent, ShooterState.Half)]
    [InlineData(DamageType.PoliceCar, ShooterState.Empty)]
    public void A_hit_sets_a_shooter_back_and_costs_it_a_step(DamageType type, ShooterState state)
    {
        Load("IceShooter_0 . / . >");
        Assert.Equal(-1, Hit(0, 0, type));
        Pass(2);
        Assert.Equal(0.2f, Hit(0, 0, type));
        Pass();
        Assert.Equal(state, GetShooter(0).State);
        Pass();
        Assert.Equal(state + 1, GetShooter(0).State);
    }

    [Theory]
    [InlineData("Smog Smog . . . #", EntityType.Smog)]
    [InlineData("r>,Virus r>,Virus r> r> g> #", EntityType.Virus)]
    public void One_spreads_each_turn_but_not_in_the_first_nor_after_a_hit(string row, EntityType type)
    {
        Load($"{row} / # # # # # >");
        Assert.Equal(2, Count(type));
        Pass();
        Assert.Equal(3, Count(type));
        Assert.True(Hit(0, 0) > 0);
        Pass();
        Assert.Equal(2, Count(type));
        Pass();
        Assert.Equal(3, Count(type));
    }

    /// <summary>A sunk bollard makes every pass of the board wait, so a needless one would end the next turn too early.</summary>
    [Fact]
    public void A_virus_that_spreads_starts_no_pass_of_the_board()
    {
        Load("Bollard_0,r>,Virus r> # / # # >");
        Pass();
        Step();
        Assert.Equal((2, false), (Count(EntityType.Virus), Board.Processing));
    }

    [Fact]
    public void A_virus_keeps_to_its_colour_and_off_clamped_cars()
    {
        Load("r>,Locker2 r>,Virus g> # / # # # >");
        Pass(3);
        Assert.Equal((1, 1), (Count(EntityType.Virus), Count(EntityType.Locker2)));
    }

    /// <summary>It drives over the clamp, through the teleporters, and up to two cars with which it would match.</summary>
    [Fact]
    public void A_virus_rides_along_and_its_car_matches_only_when_cured()
    {
        Load("r>,Virus Locker2Spawner Teleporter_1_0 # # / Teleporter_0_2 . r> r> # / # # # # >");
        Pass();
        var virus = Board.GetEntity(EntityType.Virus, 1, 1)!;
        Assert.InRange(Vector3.Distance(virus.transform.Position, Board.GetCellPosition(1, 1)), 0, 0.001f);
        Assert.False(Board.GetCar(1, 1)!.CanMatch());
        Hit(1, 1);
        Hit(1, 2);
        Wait(1);
        Assert.Contains("match r (1, 1) (1, 2) (1, 3)", Events);
    }

    /// <summary>So the other one doesn't spread in the next turn.</summary>
    [Fact]
    public void A_tow_truck_cures_the_car_that_it_takes()
    {
        Load("> r>,Virus # r>,Virus r> #");
        Deploy(0, 0, Nimbril.CarType.Clown);
        Assert.Equal(1, Count(EntityType.Virus));
        Assert.Equal(Configs.CarScore + MainGameConfig.Instance!.VirusScore, MainGame.Score);
    }

    [Fact]
    public void A_virus_leaves_the_board_with_its_car()
    {
        Load("r>,Virus . . / . . >");
        var virus = Board.GetEntity(EntityType.Virus, 0, 0);
        Pass(3);
        Assert.False(virus.Exists());
        Assert.Empty(Errors);
    }
}
