using System;
using System.Numerics;

namespace Engine;

public sealed class BoxCollider2D : Collider2D
{
    public Vector2 Size { get; set; } = Vector2.One;

    protected override Vector2 HalfSize => Vector2.Abs(Size) / 2;

    protected override bool Contains(Vector2 point)
        => Math.Abs(point.X) <= HalfSize.X && Math.Abs(point.Y) <= HalfSize.Y;
}
