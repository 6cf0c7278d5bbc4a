namespace Nimbril;

public enum MoveType
{
    In = 0,
    InBack,
    Out,
}
