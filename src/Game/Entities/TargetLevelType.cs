/*
 * Numbers the targets from 0, so inserting one shifts those after it.
 */
namespace Nimbril;

public enum TargetLevelType
{
    None = 0,
    Jokers,
    Ambulances,
    PoliceCars,
}
