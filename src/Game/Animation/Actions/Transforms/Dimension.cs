using System.Numerics;

namespace Nimbril.Actions;

/// <summary>An axis; the value is its place in a vector.</summary>
public enum Dimension
{
    X = 0,
    Y,
    Z,
}

internal static class DimensionExtensions
{
    public static Vector3 With(this Vector3 vector, Dimension dimension, float value)
    {
        vector[(int)dimension] = value;
        return vector;
    }

    /// <summary>Without z: that changes nothing.</summary>
    public static Vector2 With(this Vector2 vector, Dimension dimension, float value)
    {
        if (dimension != Dimension.Z)
            vector[(int)dimension] = value;
        return vector;
    }
}
