namespace Nimbril;

/// <summary>Places in a sprite's eight texture coordinates: the outer rectangle, then the lines where its borders end.</summary>
public enum UVs
{
    Left,
    Top,
    Right,
    Bottom,

    /// <summary>Inner left.</summary>
    X,

    /// <summary>Inner bottom.</summary>
    Y,

    /// <summary>Inner right.</summary>
    Z,

    /// <summary>Inner top.</summary>
    W,
}
