namespace Nimbril;

public enum SpecialCarType
{
    None = -1,
    Joker,
    Clown,
    PoliceCar,
}
