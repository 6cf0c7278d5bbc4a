namespace Nimbril;

public enum EndType
{
    Win = 0,
    Lose,
    Restart,
    Quit,
}
