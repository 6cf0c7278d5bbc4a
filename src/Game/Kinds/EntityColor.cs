namespace Nimbril;

public enum EntityColor
{
    None = -1,
    Red,
    Green,
    Blue,
    Yellow,
    Purple,
}
