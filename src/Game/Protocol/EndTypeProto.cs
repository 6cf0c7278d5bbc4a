/*
 * Numbers the ways a level can end, Win 0 to Quit 3.
 */
namespace Nimbril;

public enum EndTypeProto
{
    Win = 0,
    Lose,
    Restart,
    Quit,
}
