/*
 * Numbers the kinds of level by position, Saga 0 to Type8 8.
 */
namespace Nimbril;

public enum LevelTypeProto
{
    Saga = 0,
    Rush,
    Adventure,
    BrainOut,
    StarRace,
    Master,
    Type6,
    Type7,
    Type8,
}
