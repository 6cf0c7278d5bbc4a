namespace Pellwright;

/// <summary>Which touches reach the things on the map.</summary>
public enum Input2DType
{
    BlockAll = 0,
    AllowAll = 1,

    /// <summary>For tutorials: taps get through whatever lies above, and nothing can be dragged.</summary>
    ClickOnly = 2,
}
