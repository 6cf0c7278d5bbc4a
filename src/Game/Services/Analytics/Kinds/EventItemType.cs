namespace Nimbril;

/// <summary>What is collected in a seasonal event.</summary>
public enum EventItemType
{
    Pumpkin,
    Turkey,
    XmasTree,
}
