namespace Nimbril;

public enum CarRemovedType
{
    Matched = 0,
    Exited,
    DestroyedBySpecialCar,
    DestroyedByRoadRoller,
}
