using System.Numerics;
using Engine;

namespace Nimbril;

// Place, size and turn of scene objects. Angles are in degrees.
public static partial class ExtensionMethods
{
    public static void SetScale(this Transform transform, float scale) => transform.LocalScale = new Vector3(scale, scale, 1);

    /// <summary>The mean of its width and height, as far as its own scale goes.</summary>
    public static float GetScale(this Transform transform) => (transform.LocalScale.X + transform.LocalScale.Y) * 0.5f;

    public static void ResetScale(this Component component) => component.transform.LocalScale = Vector3.One;

    public static void ResetLocalPosition(this Component component) => component.transform.LocalPosition = Vector3.Zero;

    public static void ResetLocalPosition(this GameObject go) => go.transform.ResetLocalPosition();

    /// <summary>In the world.</summary>
    public static void SetPositionY(this Transform transform, float y)
        => transform.Position = transform.Position with { Y = y };

    /// <summary>Relative to its parent, unlike that of a transform.</summary>
    public static void SetAngle(this GameObject go, float angle) => go.transform.LocalAngle = angle;
}
