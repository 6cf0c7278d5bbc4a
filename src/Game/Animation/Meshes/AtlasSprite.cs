using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A piece in a row of sprites.</summary>
public class AtlasSprite : Component
{
    public float Width { get; set; }

    public float Height { get; set; }

    /// <summary>From its lower left corner, in world units.</summary>
    public Vector2 Pivot { get; set; }

    public virtual void SetBottomLeft(float bottom, float left)
        => transform.LocalPosition = new Vector3(Pivot.X + left, Pivot.Y + bottom, 0);
}
