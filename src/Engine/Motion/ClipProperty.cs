namespace Engine;

/// <summary>
/// What a curve of a <see cref="Clip"/> changes. Each counts from how the part stood when it began to move: places and
/// angles are added, scales and colours multiplied.
/// </summary>
public enum ClipProperty
{
    X,
    Y,
    Angle,

    /// <summary>Both axes.</summary>
    Scale,
    ScaleX,
    ScaleY,
    Alpha,

    /// <summary>Shown while the value is above 0.</summary>
    Active,
}
