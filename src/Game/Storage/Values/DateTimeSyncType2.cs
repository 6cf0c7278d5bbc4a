namespace Nimbril;

/// <summary>Which date remains when this device's and the server's are merged.</summary>
public enum DateTimeSyncType2
{
    /// <summary>The date never leaves the device.</summary>
    None = -1,
    Latest,

    /// <summary>The earlier one.</summary>
    LessThan,

    /// <summary>The later one.</summary>
    GreaterThan,
}
