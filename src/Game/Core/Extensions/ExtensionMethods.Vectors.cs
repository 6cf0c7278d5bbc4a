using System.Numerics;
using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    public static Vector3 AddDeltaX(this Vector3 v, float deltaX) => v.Add(deltaX, 0);

    public static Vector3 AddDeltaY(this Vector3 v, float deltaY) => v.Add(0, deltaY);

    public static Vector3 Add(this Vector3 v, float deltaX, float deltaY) => new(v.X + deltaX, v.Y + deltaY, v.Z);

    public static Vector3 Add(this Vector3 v, Vector2 v2) => v.Add(v2.X, v2.Y);

    public static Vector3 RGB(this Color color) => new(color.R, color.G, color.B);

    public static Color ReverseRGB(this Color color) => new(1 - color.R, 1 - color.G, 1 - color.B, color.A);

    // Distances in the plane: z doesn't count.

    public static bool IsLessThan(this Vector3 v, Vector3 v2, float maxDistance)
        => PlanarSquare(v, v2) < maxDistance * maxDistance;

    public static bool IsLessThanOrEqual(this Vector3 v, Vector3 v2, float maxDistance)
        => PlanarSquare(v, v2) <= maxDistance * maxDistance;

    public static bool IsGreaterThan(this Vector3 v, Vector3 v2, float minDistance)
        => PlanarSquare(v, v2) > minDistance * minDistance;

    public static bool IsGreaterThanOrEqual(this Vector3 v, Vector3 v2, float minDistance)
        => PlanarSquare(v, v2) >= minDistance * minDistance;

    private static float PlanarSquare(Vector3 v, Vector3 v2)
        => (v2.X - v.X) * (v2.X - v.X) + (v2.Y - v.Y) * (v2.Y - v.Y);

    /// <summary>Whether their boxes in the world meet; touching counts.</summary>
    public static bool Overlap(this BoxCollider2D box, BoxCollider2D otherBox)
    {
        var (a, b) = (box.Bounds, otherBox.Bounds);
        return a.XMin <= b.XMax && a.XMax >= b.XMin && a.YMin <= b.YMax && a.YMax >= b.YMin;
    }
}
