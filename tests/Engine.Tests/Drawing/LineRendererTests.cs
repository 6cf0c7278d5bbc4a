/*
 * Checks the triangles of a line drawn through points, by reading the vertices of the last frame.
 * One test follows a right-angled corner, the other feeds points that leave a stretch without
 * length or direction.
 */
using System;
using System.Linq;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

public sealed class LineRendererTests : DrawingTest
{
    [Fact]
    public void A_corner_keeps_the_width()
    {
        var line = new GameObject("line").AddComponent<LineRenderer>();
        (line.StartWidth, line.EndWidth) = (1, 1);
        line.SetPositions(new Vector3(0, 0, 0), new Vector3(2, 0, 0), new Vector3(2, 2, 0));
        Step();
        // Rounding to halves hides small errors of the arithmetic.
        var corners = List.Vertices.ToArray().Select(vertex => Vector2.Round(vertex.Position * 2) / 2);
        // Four vertices belong to each stretch. Both share the slanted edge from (2.5, -0.5) to
        // (1.5, 0.5) at the corner, which keeps the width at 1.
        Assert.Equal(
        [
            new(0, -0.5f), new(0, 0.5f), new(2.5f, -0.5f), new(1.5f, 0.5f),
            new(2.5f, -0.5f), new(1.5f, 0.5f), new(2.5f, 2), new(1.5f, 2),
        ], corners);
        // U follows the length: the corner lies 2 along a line of 4, hence 0.5.
        Assert.Equal([0, 0, 0.5f, 0.5f, 0.5f, 0.5f, 1, 1], List.Vertices.ToArray().Select(vertex => vertex.Uv.X));
    }

    [Fact]
    public void Points_in_one_place_and_turns_on_the_spot_are_harmless()
    {
        var line = new GameObject("line").AddComponent<LineRenderer>();
        line.SetPositions(new Vector3(1, 1, 0), new Vector3(1, 1, 0));
        Step();
        Assert.Equal(0, List.Vertices.Length);
        line.SetPositions(new Vector3(0, 0, 0), new Vector3(1, 0, 0), new Vector3(1, 0, 0), new Vector3(0, 0, 0));
        Step();
        // A full turn has no finite corner point. The bound catches a long spike and also NaN,
        // which is never less than 2.
        Assert.All(List.Vertices.ToArray(), vertex => Assert.True(Math.Abs(vertex.Position.X) + Math.Abs(vertex.Position.Y) < 2));
    }
}
