using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class BombTests : BoardTest
{
    [Fact]
    public void Paint_makes_the_cars_beside_it_match()
    {
        Load("""
            # #           #  #  #
            > r^          r^ #  #
            # ColorBomb_3 gv bv bv
            # #           #  #  #
            """);
        Deploy(1, 0, 'r');
        Assert.Equal(["match r (1, 0) (1, 1) (1, 2)", "match b (2, 2) (2, 3) (2, 4)"], Events);
        Assert.False(Board.HasColor());
    }

    [Theory]
    [InlineData(1, 1, 5)]
    [InlineData(0, 1, 4)]
    public void Snow_covers_the_cells_around_its_bomb(int row, int column, int count)
    {
        Load(row == 0 ? """
            . SnowBomb . <
            . Snow     . .
            . .        . .
            """ : """
            . .        . <
            . SnowBomb . .
            . Snow     . .
            """);
        var cell = Board.GetCell(row, column)!;
        Assert.True(cell.OnDamaged(DamageType.MatchingAdjacent, null) > 0);
        Assert.Equal(-1, cell.OnDamaged(DamageType.PoliceCar, null));
        Until(() => cell.HasSnow);
        Assert.Equal(count, Board.GetEntities(EntityType.Snow).Count);
    }
}
