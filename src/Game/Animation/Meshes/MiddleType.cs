namespace Nimbril;

/// <summary>What becomes of a sprite that has to fill more than its size.</summary>
public enum MiddleType
{
    /// <summary>It keeps its size.</summary>
    Simple,

    /// <summary>Its middle is stretched.</summary>
    Sliced,

    /// <summary>Its middle is repeated.</summary>
    Tiled,
}
