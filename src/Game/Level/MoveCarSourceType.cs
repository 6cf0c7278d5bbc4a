namespace Nimbril;

/// <summary>Why a car came into the queue.</summary>
public enum MoveCarSourceType
{
    None = 0,
    Info,
    Tutorial,
    Merged,
    Garage,
    Booster,
    Video,
}
