namespace Nimbril;

/// <summary>How the straight runs of at least three meet in one of their members.</summary>
public enum LinkType
{
    None = 0,

    /// <summary>One run goes through it or ends here.</summary>
    I,

    /// <summary>Two runs end here.</summary>
    L,

    /// <summary>A run ends in the middle of another.</summary>
    T,

    /// <summary>Two runs cross.</summary>
    X,
}
