using System.Collections.Generic;
using System.Linq;
using System.Numerics;

namespace Nimbril;

/// <summary>Cuts a polygon that doesn't cross itself into triangles, ear by ear. Only x and y count.</summary>
public static class Triangulator
{
    /// <summary>Three indices of points for each triangle; none for fewer than three points.</summary>
    public static List<int> GetIndices(IReadOnlyList<Vector3> points)
    {
        var result = new List<int>();
        if (points.Count < 3)
            return result;
        var ring = Enumerable.Range(0, points.Count).ToList();
        if (Area(points) < 0)
            ring.Reverse();
        // A polygon that crosses itself may have no ear left; then two rounds without one are enough.
        var tries = 2 * ring.Count;
        for (var at = 0; ring.Count > 2 && tries > 0; tries--)
        {
            at %= ring.Count;
            var (before, after) = ((at + ring.Count - 1) % ring.Count, (at + 1) % ring.Count);
            if (!Snip(points, ring, before, at, after))
            {
                at++;
                continue;
            }
            result.AddRange([ring[before], ring[at], ring[after]]);
            ring.RemoveAt(at);
            tries = 2 * ring.Count + 1;
        }
        return result;
    }

    /// <summary>Positive when the points run counter-clockwise.</summary>
    public static float Area(IReadOnlyList<Vector3> points)
    {
        var sum = 0f;
        for (var i = 0; i < points.Count; i++)
        {
            var (from, to) = (points[i], points[(i + 1) % points.Count]);
            sum += from.X * to.Y - to.X * from.Y;
        }
        return sum / 2;
    }

    /// <summary>Whether the corner can be cut off: it points outwards and no other point lies in it.</summary>
    private static bool Snip(IReadOnlyList<Vector3> points, List<int> ring, int before, int at, int after)
    {
        var (a, b, c) = (points[ring[before]], points[ring[at]], points[ring[after]]);
        if (Cross(a, b, c) < float.Epsilon)
            return false;
        for (var i = 0; i < ring.Count; i++)
        {
            if (i != before && i != at && i != after && InsideTriangle(a, b, c, points[ring[i]]))
                return false;
        }
        return true;
    }

    private static bool InsideTriangle(Vector3 a, Vector3 b, Vector3 c, Vector3 point)
        => Cross(a, b, point) >= 0 && Cross(b, c, point) >= 0 && Cross(c, a, point) >= 0;

    private static float Cross(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
