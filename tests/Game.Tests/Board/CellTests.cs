using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>What a cell with several things in it answers.</summary>
public class CellTests : BoardTest
{
    private readonly List<string> _hit = [];

    private Cell Fill(params (EntityType Type, float Answer)[] things)
    {
        Load("> . .");
        var cell = Board.GetCell(0, 1)!;
        foreach (var (type, answer) in things)
        {
            var thing = new GameObject($"{type}").AddComponent<Thing>();
            (thing.Kind, thing.Answer, thing.Hit) = (type, answer, _hit);
            cell.Add(thing);
        }
        return cell;
    }

    /// <summary>The first from the top that doesn't pass it on takes a hit, also when it only stops it.</summary>
    [Theory]
    [InlineData(DamageType.Matching, "Ice Locker", 0)]
    [InlineData(DamageType.MatchingAdjacent, "Ice Locker", 0)]
    [InlineData(DamageType.SnowCar, "Ice Locker", 0)]
    [InlineData(DamageType.TowTruck, "Ice Locker Box Snow", 0.5f)]
    [InlineData(DamageType.PoliceCar, "Ice Locker Box Snow", 0.5f)]
    [InlineData(DamageType.RoadRoller, "Ice Locker Box Snow", 0.5f)]
    public void Special_cars_hit_everything_and_matches_the_first(DamageType damage, string expected, float time)
    {
        var cell = Fill((EntityType.Snow, 0.3f), (EntityType.Box, 0.5f), (EntityType.Locker, 0), (EntityType.Ice, -1));
        Assert.Equal(time, cell.OnDamaged(damage, null));
        Assert.Equal(expected, string.Join(' ', _hit));
    }

    [Fact]
    public void A_cover_can_keep_a_special_car_from_what_is_below()
    {
        var cell = Fill((EntityType.Box, 0.5f), (EntityType.Container1x2, 0.2f));
        Assert.Equal(0.2f, cell.OnDamaged(DamageType.PoliceCar, null));
        Assert.Equal(["Container1x2"], _hit);
    }

    [Fact]
    public void Nothing_there_answers_nothing() => Assert.Equal(-1, Fill().OnDamaged(DamageType.TowTruck, null));

    private sealed class Thing : Entity
    {
        public EntityType Kind { get; set; }

        public float Answer { get; set; }

        public List<string> Hit { get; set; } = null!;

        public override EntityType Type => Kind;

        public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        {
            Hit.Add($"{Kind}");
            if (Kind == EntityType.Container1x2)
                Cell!.BreakOnDamaged();
            return Answer;
        }
    }
}
