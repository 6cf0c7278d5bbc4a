/*
 * Checks the outlines that BorderHelper draws around groups of filled cells and around the holes
 * in them. Grids are rows of '1' and '0'; Walk hands them to one of the two create methods, and
 * the result is either described as corner names and compared with fixed cases, or tested for its
 * geometry on many random grids.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class OutlineTests
{
    /// <summary>
    /// Names in brackets are nodes marked Outer, as in the notch of "10/11". A bottom edge gets an
    /// extra Bottom node between neighbouring cells, so three columns give two. Cells that touch at
    /// a corner alone, as in "01/10", are separate groups.
    /// </summary>
    [Theory]
    [InlineData("111/111", "TopLeft TopRight BottomRight Bottom Bottom BottomLeft")]
    [InlineData("1/1", "TopLeft TopRight BottomRight BottomLeft")]
    [InlineData("10/11", "TopLeft TopRight (BottomLeft) TopRight BottomRight Bottom BottomLeft")]
    [InlineData("11/10", "TopLeft TopRight BottomRight (TopLeft) BottomRight BottomLeft")]
    [InlineData("111/101/111", "TopLeft TopRight BottomRight Bottom Bottom BottomLeft")]
    [InlineData("01/10", "TopLeft TopRight BottomRight BottomLeft", "TopLeft TopRight BottomRight BottomLeft")]
    [InlineData("0")]
    public void Rings_run_clockwise_around_each_group(string grid, params string[] rings)
        => Assert.Equal(rings, Describe(BorderHelper.CreateBorders, grid));

    /// <summary>
    /// Holes run the other way round than groups. A single empty cell gets no ring, and neither
    /// does a gap that reaches the edge of the grid, as in the last case.
    /// </summary>
    [Theory]
    [InlineData("1111/1001/1111", "(TopLeft) (BottomLeft) (BottomRight) (TopRight) Bottom")]
    [InlineData("1111/1011/1001/1111", "(TopLeft) (BottomLeft) (BottomRight) (TopRight) BottomLeft (TopRight)")]
    [InlineData("11111/10001/10101/10001/11111", "(TopLeft) (BottomLeft) (BottomRight) (TopRight) Bottom Bottom")]
    [InlineData("111/101/111")]
    [InlineData("1111/1001/1011/1011")]
    public void A_hole_of_several_cells_has_a_ring_of_its_own(string grid, params string[] rings)
        => Assert.Equal(rings, Describe(BorderHelper.CreateHoleBorders, grid));

    /// <summary>Also where groups touch at corners: there a walk that sees them all never comes back.</summary>
    [Fact]
    public void Every_ring_closes()
    {
        // The fixed seed gives the same grids on each run, so a failure can be repeated.
        var random = new Random(1);
        foreach (var grid in Enumerable.Range(0, 2000).Select(_ => CreateGrid(random)).Append(["110", "101", "110"]))
        {
            Assert.All(Walk(BorderHelper.CreateBorders, grid), static ring => AssertClosed(ring, isClockwise: true));
            Assert.All(Walk(BorderHelper.CreateHoleBorders, grid), static ring => AssertClosed(ring, isClockwise: false));
        }
    }

    private static void AssertClosed(List<BorderNode> ring, bool isClockwise)
    {
        // A node that came twice would mean that the walk crossed itself or went round again.
        Assert.Equal(ring.Count, ring.Distinct().Count());
        var sides = ring.Select((node, i) => (node, next: ring[(i + 1) % ring.Count])).ToList();
        // This is the shoelace sum, twice the signed area. With y growing upward, a unit square
        // walked clockwise gives -2, and a ring around nothing gives 0.
        var area = sides.Sum(static side => side.node.X * side.next.Y - side.next.X * side.node.Y);
        Assert.True(isClockwise ? area < 0 : area > 0, "It runs the wrong way, or around nothing.");
        Assert.All(sides, static side => Assert.True(side.node.X == side.next.X || side.node.Y == side.next.Y));
    }

    private static IEnumerable<string> Describe(Func<int, int, float, Func<int, int, bool>, List<List<BorderNode>>> create, string grid)
        => Walk(create, grid.Split('/')).Select(static ring =>
            string.Join(' ', ring.Select(static node => node.Outer ? $"({node.CornerType})" : $"{node.CornerType}")));

    private static string[] CreateGrid(Random random)
    {
        // The width is drawn once for the whole grid, as rows must be equally long. Three cells in
        // five are filled on average.
        var columns = random.Next(1, 10);
        return [.. Enumerable.Range(0, random.Next(1, 10))
            .Select(_ => string.Concat(Enumerable.Range(0, columns).Select(_ => random.Next(5) > 1 ? '1' : '0')))];
    }

    /// <summary>
    /// The cell size is 1. A question about a cell outside the grid would throw here, so the create
    /// methods have to check the bounds themselves.
    /// </summary>
    private static List<List<BorderNode>> Walk(
        Func<int, int, float, Func<int, int, bool>, List<List<BorderNode>>> create, string[] grid)
        => create(grid.Length, grid[0].Length, 1, (row, column) => grid[row][column] == '1');
}
