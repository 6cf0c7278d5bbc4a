using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class TrayTests : BoardTest
{
    private const string RedGreenBlueYellow = "BallTray_1_2_3_4";

    private EntityTray LoadTray(string token, TargetType target, int count)
    {
        Load($"""
            . . . .
            . {token} . .
            . . . .
            < . . .
            """, target, count);
        return (EntityTray)Board.GetCell(1, 1)!.Object!;
    }

    private float Hit(int row, int column, int matchedCars, EntityColor color)
    {
        var info = DamageInfo.SharedDamageColor(color);
        info.AdjacentDamageCount = matchedCars;
        return Board.GetCell(row, column)!.OnDamaged(DamageType.MatchingAdjacent, info);
    }

    [Fact]
    public void Tires_go_from_the_top_of_the_pile_and_the_tray_with_the_last()
    {
        var tray = LoadTray("TireTray_6", TargetType.CollectTire, 6);
        Assert.Equal([1, 1, 1, 1, 2, 2], tray.Items.Select(static tire => tire.Layer));
        Assert.True(Hit(2, 1, matchedCars: 1, EntityColor.Red) > 0);
        Assert.True(Board.GetCell(1, 2)!.OnDamaged(DamageType.PoliceCar, null) > 0);
        Assert.Equal([1, 1, 1, 2], tray.Items.Select(static tire => tire.Layer));
        Hit(1, 1, matchedCars: 4, EntityColor.Red);
        Assert.Equal(-1, Hit(1, 1, matchedCars: 1, EntityColor.Red));
        Until(() => !tray.Exists());
        Assert.Equal(Configs.TireTrayScore, MainGame.Score);
        Assert.True(TargetController.Instance!.Finished);
        AssertBoard("""
            . . . .
            . . . .
            . . . .
            < . . .
            """);
    }

    [Fact]
    public void Balls_go_with_matches_of_their_colour()
    {
        var tray = LoadTray(RedGreenBlueYellow, TargetType.CollectBall, 4);
        Assert.Equal(EntityColor.Yellow, Board.GetCell(2, 2)!.TargetColor);
        Assert.Equal(-1, Hit(1, 1, matchedCars: 2, EntityColor.Purple));
        Assert.True(Hit(1, 1, matchedCars: 2, EntityColor.Yellow) > 0);
        Assert.Equal([EntityColor.Red, EntityColor.Green, EntityColor.Blue], tray.Items.Select(static ball => ball.Color));
        Assert.Equal(EntityColor.None, Board.GetCell(2, 2)!.TargetColor);
        Assert.False(Board.HasColor(EntityColor.Yellow));
        Assert.Equal(EntityColor.Red, Board.GetCell(1, 1)!.TargetColor);
    }
}
