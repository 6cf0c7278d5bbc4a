using System.Numerics;

namespace Engine;

public sealed class CircleCollider2D : Collider2D
{
    public float Radius { get; set; } = 0.5f;

    protected override Vector2 HalfSize => new(Radius);

    protected override bool Contains(Vector2 point) => point.LengthSquared() <= Radius * Radius;
}
