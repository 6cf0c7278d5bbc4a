using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class VehicleStateTests : BoardTest
{
    [Fact]
    public void A_match_costs_the_lock_a_level_and_spares_the_car()
    {
        Load("""
            x #  #           #
            > r^ r^,Locker_2 .
            x #  #           #
            """);
        Deploy(1, 0, 'r');
        Assert.Equal(["match r (1, 0) (1, 1) (1, 2)"], Events);
        AssertBoard("""
            x # #  #
            > . r^ .
            x # #  #
            """);
        Assert.Equal(1, ((Locker)Board.GetEntity(EntityType.Locker, 1, 2)!).Level);
    }

    [Fact]
    public void A_lock_rides_along_when_its_car_is_moved_all_the_same()
    {
        Load("> r^,Locker_2 . .");
        var (car, goal) = (Board.GetCell(0, 1)!.GetCar()!, Board.GetCell(0, 3)!);
        var locker = (Locker)Board.GetEntity(EntityType.Locker, 0, 1)!;
        var (parent, offset) = (locker.transform.Parent, locker.transform.Position - car.transform.Position);
        locker.OnVehicleStartMove();
        car.MoveToCell(goal, 0.1f);
        Host.Run(Game, 0.2);
        locker.OnVehicleMoveFinished();
        Assert.Equal((null, locker), (Board.GetEntity(EntityType.Locker, 0, 1), Board.GetEntity(EntityType.Locker, 0, 3)));
        Assert.Equal((parent, goal.Position + offset), (locker.transform.Parent, locker.transform.Position));
    }

    [Theory]
    [InlineData("r^", true)]
    [InlineData("r^,Locker_2", false)]
    public void A_locked_car_that_stays_does_not_count_for_the_combo(string sixth, bool isCombo)
    {
        Load($"x # # # # # / > r^ r^ r^ r^ {sixth}");
        Deploy(1, 0, 'r');
        Assert.Equal(isCombo, MainGame.EffectParent.gameObject.GetChildBFS("Praise") is not null);
    }

    [Theory]
    [InlineData("Sleeper", 1)]
    [InlineData("Ice", 2)]
    public void Cars_with_a_free_lane_stay_until_matches_beside_them_have_freed_them(string state, int hits)
    {
        Load($"""
            . r>,{state} . .
            < .          . .
            """);
        Deploy(1, 0, 'g');
        AssertBoard("""
            . r> . .
            < . . .
            """);
        var cell = Board.GetCell(0, 1)!;
        for (var hit = 0; hit < hits; hit++)
        {
            Assert.False(cell.GetCar()!.MoveEnabled || cell.GetCar()!.CanMatch());
            Assert.True(cell.OnDamaged(DamageType.MatchingAdjacent, DamageInfo.SharedDamageColor(EntityColor.Blue)) > 0);
        }
        Assert.True(cell.GetCar()!.MoveEnabled && cell.GetCar()!.CanMatch());
    }

    [Theory]
    [InlineData("LockerSpawner", EntityType.Locker)]
    [InlineData("Locker2Spawner", EntityType.Locker2)]
    [InlineData("SleeperSpawner", EntityType.Sleeper)]
    [InlineData("IceSpawner", EntityType.Ice)]
    public void A_spawner_holds_cars_and_what_jokers_become(string spawner, EntityType state)
    {
        Load($"""
            > . {spawner} . .
            > . {spawner} . .
            """, targetCount: 9);
        Deploy(0, 0, 'b');
        Deploy(1, 0, Nimbril.CarType.Joker);
        AssertBoard("""
            > . b> . .
            > . b> . .
            """);
        for (var row = 0; row < 2; row++)
        {
            var cell = Board.GetCell(row, 2)!;
            Assert.True(cell.HasEntityAbove(state));
            Assert.False(cell.GetCar()!.MoveEnabled);
            cell.OnDamaged(DamageType.PoliceCar, null);
        }
        AssertBoard("""
            > . . . .
            > . . . .
            """);
    }

    [Fact]
    public void A_state_without_a_vehicle_is_left_out()
    {
        Load(". Locker,Sleeper,Ice <");
        Assert.Empty(Board.GetEntities(EntityType.Locker));
        Assert.Empty(Board.GetEntities(EntityType.Ice));
    }

    [Fact]
    public void In_a_demonstration_a_sleeper_breathes_again_after_each_pass()
    {
        Load("> r^,Sleeper . #");
        var sleeper = (Sleeper)Board.GetEntity(EntityType.Sleeper, 0, 1)!;
        sleeper.InfoOnly = true;
        sleeper.InfoOnDestroyed();
        Host.Run(Game, 0.5);
        sleeper.InfoReset();
        Assert.NotNull(sleeper.GetComponentInChildren<PingPongZoom>());
    }
}
