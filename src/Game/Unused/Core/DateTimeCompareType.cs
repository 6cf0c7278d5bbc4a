/*
 * Names the date comparisons that CompareHelper.GetCompareFunc turns into functions.
 */
namespace Nimbril;

public enum DateTimeCompareType
{
    Equals,
    LessThan,
    GreaterThan,
    LessThanOrEquals,
    GreaterThanOrEquals,
    Null,
    NotNull,
}
