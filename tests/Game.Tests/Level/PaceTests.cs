using System.Numerics;
using Game.Tests.Board;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>A quick player is neither kept waiting nor left without an answer.</summary>
public sealed class PaceTests : BoardTest
{
    public PaceTests() : base(withShippedAssets: true) => Load("> . . r> r> #/> . . . . #/> . . g> b> #/> # . . . #");

    [Fact]
    public void A_car_can_be_sent_in_while_it_rolls_up_and_the_next_one_finds_the_stand()
    {
        Host.Run(Game, 1);
        var stand = MainGame.MoveController.CarPosition;
        Deploy(1, 0, 'g');
        Assert.True(Vector3.Distance(stand, MainGame.MoveController.CarPosition) > 0.3f, "The turn waited for the car.");
        Deploy(1, 0, 'b');
        Host.Run(Game, 1);
        Assert.Equal(0, Vector3.Distance(stand, MainGame.MoveController.CarPosition), 3);
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(0.7)]
    public void A_tap_during_a_match_squashes_its_deployer_and_sends_no_car(double wait)
    {
        MainGame.SetMoveCar(new MoveCarData(Nimbril.CarType.RedCar));
        MainGame.Deploy(0, 0, Direction.Right, isTutorialBooster: false);
        Until(() => Events.Count > 0);
        Host.Run(Game, wait);
        var deployer = Board.GetCell(1, 0)!.GetDeployer()!;
        TapCell(1, 0);
        Host.Run(Game, 0.05);
        Assert.InRange(deployer.transform.LocalScale.X, 0.8f, 0.95f);

        Host.Run(Game, 3);
        Assert.Equal((1, 1), (MainGame.UsedMoves, deployer.transform.LocalScale.X));
    }

    [Fact]
    public void A_double_click_sends_one_car()
    {
        MainGame.SetMoveCar(new MoveCarData(Nimbril.CarType.GreenCar));
        TapCell(3, 0);
        Host.Run(Game, 0.15);
        TapCell(1, 0);
        Host.Run(Game, 3);
        Assert.Equal(1, MainGame.UsedMoves);
    }

    [Fact]
    public void Scores_that_come_at_one_place_stand_apart_until_the_first_has_gone()
    {
        var (places, size) = (new ScorePlaces(), new Vector2(1, 0.5f));
        Vector3 Take(float y = 0, float rise = 0)
            => places.Take(new Vector3(0, y, 0), size, place => new ScoreWay(place, place + new Vector3(0, rise, 0), Duration: 0.5f));
        Assert.Equal([default, new(0, 0.5f, 0), new(0, -0.5f, 0), new(1, 0, 0)], [Take(), Take(), Take(), Take()]);
        Host.Run(Game, 0.6);
        Assert.Equal(default, Take());
        // From below it would rise through the other.
        Assert.Equal(new Vector3(1, -1, 0), Take(y: -1, rise: 2));
    }

    private void TapCell(int row, int column) => TapAt(Board.GetCellPosition(row, column));
}
