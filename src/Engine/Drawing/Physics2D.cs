using System.Collections.Generic;
using System.Numerics;

namespace Engine;

public static class Physics2D
{
    private static readonly PerGame<List<Collider2D>> _colliders = new(() => []);

    internal static List<Collider2D> Colliders => _colliders.Value;

    /// <summary>Appends every working collider at a point of the world, in the order in which they began to work.</summary>
    public static void OverlapPoint(Vector2 point, List<Collider2D> result)
    {
        foreach (var collider in Colliders)
        {
            if (!collider.IsDestroyed && collider.OverlapPoint(point))
                result.Add(collider);
        }
    }
}
