/*
 * Collects single clip values through Set and mixes two finished poses with Blend. Blend takes the
 * angle straight, without wrapping, so 350 to 10 gives 180 halfway; sprite and active flag come
 * from the target even at t = 0.
 */
using System.Numerics;

namespace Engine;

/// <summary>How a part differs from how it stands by itself.</summary>
internal record struct Pose(Vector2 Offset, float Angle, Vector2 Scale, Color Color, Sprite? Sprite = null, bool? IsActive = null)
{
    /// <summary>
    /// Start from this, not from default, whose scale is zero.
    /// </summary>
    public static Pose Rest => new(default, 0, Vector2.One, Color.White);

    /// <summary>
    /// Changes this struct in place, so a call on a copy is lost to the source.
    /// </summary>
    public void Set(ClipProperty property, float value)
    {
        switch (property)
        {
            case ClipProperty.X: Offset = Offset with { X = value }; break;
            case ClipProperty.Y: Offset = Offset with { Y = value }; break;
            case ClipProperty.Angle: Angle = value; break;
            // Overwrites both axes, so order counts: Scale 2 after ScaleX 3 gives (2, 2), before
            // it (3, 2).
            case ClipProperty.Scale: Scale = new Vector2(value); break;
            case ClipProperty.ScaleX: Scale = Scale with { X = value }; break;
            case ClipProperty.ScaleY: Scale = Scale with { Y = value }; break;
            case ClipProperty.Alpha: Color = Color.WithAlpha(value); break;
            case ClipProperty.Active: IsActive = value > 0; break;
        }
    }

    /// <summary>Pictures and what is shown change at once.</summary>
    public static Pose Blend(in Pose from, in Pose to, float t) => to with
    {
        Offset = Vector2.Lerp(from.Offset, to.Offset, t),
        Angle = from.Angle + (to.Angle - from.Angle) * t,
        Scale = Vector2.Lerp(from.Scale, to.Scale, t),
        Color = Color.Lerp(from.Color, to.Color, t),
    };
}
