using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class LightTests : BoardObjectTest
{
    [Fact]
    public void Street_lights_go_together_when_the_last_is_lit()
    {
        Load("StreetLight StreetLight StreetLight >");
        Assert.Equal((0.5f, -1, -1, 0.5f), (Hit(0, 0), Hit(0, 0), Hit(0, 1, DamageType.RoadRoller), Hit(0, 1, DamageType.TowTruck)));
        Wait(2);
        Assert.Equal("###.", Blocked);
        Assert.Equal(1, Hit(0, 2));
        Wait(1);
        Assert.Equal(("....", 3 * Configs.StreetLightScore), (Blocked, MainGame.Score));
    }

    /// <summary>The match lies beside both lights and switches both.</summary>
    [Theory]
    [InlineData(false, ".")]
    [InlineData(true, "TrafficLight")]
    public void Traffic_lights_go_only_when_a_turn_leaves_them_all_green(bool isOneGreen, string left)
    {
        Load("# TrafficLight TrafficLight # / > r^ r^ #");
        if (isOneGreen)
            Hit(0, 1);
        Deploy(1, 0, 'r');
        AssertBoard($"# {left} {left} # / > . . #");
    }

    [Fact]
    public void Park_lights_fall_in_their_order_each_once_the_bird_sits_on_it()
    {
        Load("ParkLight_2 ParkLight ParkLight_1 ParkLight_1 >");
        var bird = Board.GetComponentInChildren<Bird>()!;
        foreach (var column in (int[])[1, 2, 3, 0])
        {
            Wait(1.5f);
            Assert.Equal(((ParkLight)Board.GetCell(0, column)!.Object!).LandPos, bird.transform.Position);
            for (var other = 0; other < 4; other++)
                Assert.True(other == column || Hit(0, other) < 0);
            Assert.Equal(0.2f, Hit(0, column));
            for (var other = 0; other < 4; other++)
                Assert.Equal(-1, Hit(0, other));
        }
        Wait(1.5f);
        Assert.False(bird.Exists());
        Assert.Equal(4 * Configs.ParkLightScore, MainGame.Score);
    }
}
