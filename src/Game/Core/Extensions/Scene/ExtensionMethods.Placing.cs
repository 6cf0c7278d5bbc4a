using System;
using System.Numerics;
using Engine;

namespace Nimbril;

// Place, size and turn of scene objects. Angles are in degrees.
public static partial class ExtensionMethods
{
    public static void SetLocalPosition(this Component? component, Vector3 position)
    {
        if (component.Exists())
            component.transform.LocalPosition = position;
    }

    public static void SetScale(this GameObject? go, Vector3 scale)
    {
        if (go.Exists())
            go.transform.LocalScale = scale;
    }

    public static void SetScale(this Transform transform, float scale) => transform.LocalScale = new Vector3(scale, scale, 1);

    /// <summary>The mean of its width and height, as far as its own scale goes.</summary>
    public static float GetScale(this Transform transform) => (transform.LocalScale.X + transform.LocalScale.Y) * 0.5f;

    public static void ResetScale(this Component component) => component.transform.LocalScale = Vector3.One;

    public static void ResetScale(this GameObject go) => go.transform.ResetScale();

    public static void ResetLocalPosition(this Component component) => component.transform.LocalPosition = Vector3.Zero;

    public static void ResetLocalPosition(this GameObject go) => go.transform.ResetLocalPosition();

    public static void ResetRotation(this Component component) => component.transform.LocalAngle = 0;

    /// <summary>In the world.</summary>
    public static void SetPositionY(this Transform transform, float y)
        => transform.Position = transform.Position with { Y = y };

    /// <summary>Relative to its parent, unlike that of a transform.</summary>
    public static void SetAngle(this GameObject go, float angle) => go.transform.LocalAngle = angle;

    /// <summary>In the world.</summary>
    public static void SetAngle(this Transform transform, float angle) => transform.Angle = angle;

    public static float GetAngle(this Transform transform) => transform.Angle;

    /// <summary>Mirrors by the sign of the scale, whatever its size.</summary>
    public static void SetFlipX(this Transform transform, bool flip)
    {
        var scale = transform.LocalScale;
        transform.LocalScale = scale with { X = flip ? -Math.Abs(scale.X) : Math.Abs(scale.X) };
    }

    public static void SetFlipX(this GameObject go, bool flip) => go.transform.SetFlipX(flip);

    /// <summary>Moves beside the sibling, this many places behind it, and stays where it is in the world.</summary>
    public static void SetSibling(this Transform transform, Transform sibling, int deltaIndex)
    {
        transform.SetParent(sibling.Parent);
        transform.SiblingIndex = sibling.SiblingIndex + deltaIndex;
    }

    /// <summary>Back to its cell.</summary>
    public static void ResetPosition(this Entity entity) => entity.transform.Position = entity.Position;
}
