namespace Nimbril;

/// <summary>Which moment of the frame something is ticked in.</summary>
public enum UpdateType
{
    Update = 0,
    FixedUpdate,
    LateFixedUpdate,
    LateUpdate,
}
