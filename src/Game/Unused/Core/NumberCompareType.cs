/*
 * Ways to compare two numbers, numbered from 0 in this order, so inserting one shifts those after
 * it.
 */
namespace Nimbril;

public enum NumberCompareType
{
    Equals,
    LessThan,
    GreaterThan,
    LessThanOrEquals,
    GreaterThanOrEquals,
}
