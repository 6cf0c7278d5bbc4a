/*
 * Ways to compare texts, numbered from 0 in this order, so new ones belong at the end to keep
 * existing values.
 */
namespace Nimbril;

public enum StringCompareType
{
    Equals,
    LessThan,
    GreaterThan,
    LessThanOrEquals,
    GreaterThanOrEquals,
    Contains,
    StartsWith,
    EndsWith,
    Empty,
    NotEmpty,
}
