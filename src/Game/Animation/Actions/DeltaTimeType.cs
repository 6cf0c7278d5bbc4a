namespace Nimbril.Actions;

/// <summary>Which time an action runs in.</summary>
public enum DeltaTimeType
{
    Scaled = 0,

    /// <summary>Real time, also while the game's time stands still.</summary>
    Unscaled,

    /// <summary>Real time, but still with the game's time.</summary>
    UnscaledIfGreaterThanZero,
}
