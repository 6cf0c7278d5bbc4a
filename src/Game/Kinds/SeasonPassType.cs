namespace Nimbril;

public enum SeasonPassType
{
    Non = -1,
    Free,
    Silver,
    Golden,
}
