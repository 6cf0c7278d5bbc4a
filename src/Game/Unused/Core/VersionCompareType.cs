namespace Nimbril;

public enum VersionCompareType
{
    Equals,
    LessThan,
    GreaterThan,
    LessThanOrEquals,
    GreaterThanOrEquals,
}
