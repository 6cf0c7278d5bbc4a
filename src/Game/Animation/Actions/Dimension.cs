namespace Nimbril.Actions;

/// <summary>An axis; the value is its place in a vector.</summary>
public enum Dimension
{
    X = 0,
    Y,
    Z,
}
