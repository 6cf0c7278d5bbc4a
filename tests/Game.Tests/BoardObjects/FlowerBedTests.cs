using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class FlowerBedTests() : BoardTest(withShippedAssets: true)
{
    private static int CountQuads(FlowerBed bed, string layer)
        => bed.gameObject.GetChild(layer)?.GetComponent<MeshBehaviour>()!.QuadCount ?? 0;

    [Theory]
    [InlineData(". . . >", 0, 0, false)]
    [InlineData("# # # > / # # # .", 6, 7, true)]
    [InlineData("# . . > / # # . #", 4, 2, true)]
    [InlineData("# # # > / # . # . / # # # .", 8, 8, false)]
    public void Touching_blocks_are_one_bed_that_leaves_surrounded_cells_bare(string rows, int flowers, int smallFlowers, bool hasGround)
    {
        Load(rows);
        var bed = Board.FlowerBed!;
        Assert.Equal((flowers, smallFlowers), (CountQuads(bed, "Flowers"), CountQuads(bed, "Small flowers")));
        Assert.Equal(hasGround, bed.gameObject.GetChild("Ground") is not null);
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 4)]
    [InlineData(2, 3)]
    public void A_frame_is_whole_but_for_its_exit(int exitRow, int innerCorners)
    {
        var bed = EntityFactory.Instance!.FlowerBed.Copy(null).GetComponent<FlowerBed>()!;
        bed.ConstructFrame(rowCount: 3, columnCount: 4, exitRow, Configs.BoardCellSize);
        Assert.Equal((17, 16, innerCorners),
            (CountQuads(bed, "Flowers"), CountQuads(bed, "Small flowers"), CountQuads(bed, "Corners")));
    }

    /// <summary>Only the two columns on the right are plain, and the squares there would touch.</summary>
    [Fact]
    public void Ornaments_keep_off_pads_blocks_deployers_and_each_other()
    {
        Load("Helipad . # . . / . . # . . / . > # . .");
        var before = Board.transform.ChildCount;
        Board.AddBackgroundDecors(EntityFactory.Instance!.Pumpkin, [Resources.Load<Sprite>("effects/leaf")!]);
        var added = Assert.Single(Enumerable.Range(before, Board.transform.ChildCount - before).Select(Board.transform.GetChild));
        Assert.Equal(Board.GetCenterPosition(0, 3, 1, 4).X, added.Position.X, 3);
    }
}
