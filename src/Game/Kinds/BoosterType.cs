namespace Nimbril;

public enum BoosterType
{
    None = -1,
    Joker,
    Clown,
    PoliceCar,
    ChangeCar,
}
