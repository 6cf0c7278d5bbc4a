using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class OutlineTests
{
    [Theory]
    [InlineData("111/111", "TopLeft TopRight BottomRight Bottom Bottom BottomLeft")]
    [InlineData("1/1", "TopLeft TopRight BottomRight BottomLeft")]
    [InlineData("10/11", "TopLeft TopRight (BottomLeft) TopRight BottomRight Bottom BottomLeft")]
    [InlineData("11/10", "TopLeft TopRight BottomRight (TopLeft) BottomRight BottomLeft")]
    [InlineData("111/101/111", "TopLeft TopRight BottomRight Bottom Bottom BottomLeft")]
    [InlineData("01/10", "TopLeft TopRight BottomRight BottomLeft", "TopLeft TopRight BottomRight BottomLeft")]
    [InlineData("0")]
    public void Rings_run_clockwise_around_each_group(string grid, params string[] rings)
        => Assert.Equal(rings, Walk(grid.Split('/')).Select(static ring =>
            string.Join(' ', ring.Select(static node => node.Outer ? $"({node.CornerType})" : $"{node.CornerType}"))));

    /// <summary>Also where groups touch at corners: there a walk that sees them all never comes back.</summary>
    [Fact]
    public void Every_ring_closes()
    {
        var random = new Random(1);
        foreach (var rings in Enumerable.Range(0, 2000).Select(_ => Walk(CreateGrid(random))).Append(Walk(["110", "101", "110"])))
        {
            foreach (var ring in rings)
            {
                Assert.Equal(ring.Count, ring.Distinct().Count());
                var area = ring.Select((node, i) => (node, next: ring[(i + 1) % ring.Count]))
                    .Sum(static side => side.node.X * side.next.Y - side.next.X * side.node.Y);
                Assert.True(area < 0, "It runs counter-clockwise, or around nothing.");
                Assert.All(ring.Select((node, i) => (node, next: ring[(i + 1) % ring.Count])),
                    static side => Assert.True(side.node.X == side.next.X || side.node.Y == side.next.Y));
            }
        }
    }

    private static string[] CreateGrid(Random random)
    {
        var columns = random.Next(1, 10);
        return [.. Enumerable.Range(0, random.Next(1, 10))
            .Select(_ => string.Concat(Enumerable.Range(0, columns).Select(_ => random.Next(5) > 1 ? '1' : '0')))];
    }

    private static List<List<BorderNode>> Walk(string[] grid)
        => BorderHelper.CreateBorders(grid.Length, grid[0].Length, 1, (row, column) => grid[row][column] == '1');
}
