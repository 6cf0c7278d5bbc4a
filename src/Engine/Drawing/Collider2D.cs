using System.Numerics;

namespace Engine;

/// <summary>A shape that a touch in the world can hit. Nothing moves or bumps by it.</summary>
public abstract class Collider2D : Component
{
    /// <summary>The middle of the shape in local units.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>The smallest upright rectangle of the world around the shape.</summary>
    public Rect Bounds => new Rect(Offset - HalfSize, HalfSize * 2).Transform(transform.LocalToWorld);

    protected abstract Vector2 HalfSize { get; }

    /// <param name="point">In local units, from the middle of the shape.</param>
    protected abstract bool Contains(Vector2 point);

    /// <summary>Whether a point of the world is in the shape, its edge included.</summary>
    public bool OverlapPoint(Vector2 point)
        => Matrix3x2.Invert(transform.LocalToWorld, out var toLocal) && Contains(Vector2.Transform(point, toLocal) - Offset);

    protected internal override void OnEnabled() => Physics2D.Colliders.Add(this);

    protected internal override void OnDisabled() => Physics2D.Colliders.Remove(this);
}
