/*
 * Numbers the games by position; inserting one shifts those after it.
 */
namespace Nimbril;

public enum TypeGameProto
{
    Unblock = 0,
    PlantZombie,
    Luxor,
    Tetris,
}
